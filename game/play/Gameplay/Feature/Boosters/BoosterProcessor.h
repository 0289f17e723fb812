#pragma once

#include "game/play/Gameplay/Infrastructure/IBoosterProcessor.h"
#include "game/play/Gameplay/Infrastructure/IGameplayBoosterManager.h"

namespace game {

class BoosterProcessor final : public Object, public IBoosterProcessor {
 public:
  BoosterProcessor(IGameplayBoosterManager& gameplayBoosterManager,
                   const std::vector<IBoosterTypeProcessor*>& typeProcessors)
      : _gameplayBoosterManager(gameplayBoosterManager) {
    for (IBoosterTypeProcessor* processor : typeProcessors) _typeProcessors[processor->BoosterId()] = processor;
  }

  Task<> ProcessBooster(std::string boosterId, IGameSession& gameSession, std::shared_ptr<LevelModel> level,
                        std::shared_ptr<IActionReactor> actionReactor, CancellationToken token) override;

 private:
  IGameplayBoosterManager& _gameplayBoosterManager;
  std::map<std::string, IBoosterTypeProcessor*> _typeProcessors;
};

}  // namespace game
