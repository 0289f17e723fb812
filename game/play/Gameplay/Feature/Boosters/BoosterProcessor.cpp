#include "game/play/Gameplay/Feature/Boosters/BoosterProcessor.h"

#include "game/play/Gameplay/Infrastructure/BoosterUserProperties.h"

namespace game {

Task<> BoosterProcessor::ProcessBooster(std::string boosterId, IGameSession& gameSession,
                                        std::shared_ptr<LevelModel> level,
                                        std::shared_ptr<IActionReactor> actionReactor, CancellationToken token) {
  const auto processor = _typeProcessors.find(boosterId);
  if (processor == _typeProcessors.end()) throw std::logic_error("Unknown booster ID: " + boosterId);
  const std::string placement =
      BoosterUserProperties::FormatBoostersPlacement(_gameplayBoosterManager.GetBoosterNameById(boosterId));
  const bool isUsed = co_await _gameplayBoosterManager.TryUseBoosterAsync(placement, boosterId, token);
  engine::ThrowIfCancelled(token);  // the screen may have gone during an ad
  std::vector<Task<>> tasks;
  tasks.push_back(actionReactor->ExecuteActionReaction(UpdateUsedBoosterAction{boosterId}, token));
  if (isUsed) tasks.push_back(processor->second->Process(gameSession, *level, actionReactor, token));
  co_await engine::WhenAll(std::move(tasks));
}

}  // namespace game
