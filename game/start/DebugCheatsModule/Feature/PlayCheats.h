#pragma once

#include "game/base/GameCommon/Infrastructure/IGlobalStateManager.h"
#include "game/levels/BoostSystemModule/Infrastructure/IBoosterInventoryManager.h"
#include "game/outside/DebugPanel/Infrastructure/IDebugCheatNotifier.h"
#include "game/start/DebugCheatsModule/Feature/DebugCheat.h"

namespace game {

// Options that are there only while a level or a duel is played, made anew each time.
class PlayCheat : public DebugCheat, public IGameStateObserver {
 public:
  void Initialize() override { _observation = _stateManager.RegisterObserver(*this); }
  void OnGameStateChanged(GameState newState) override;

 protected:
  PlayCheat(engine::IOptionsPanel& panel, std::string category, IGlobalStateManager& stateManager)
      : DebugCheat(panel, std::move(category)), _stateManager(stateManager) {}
  virtual Options MakeOptions(GameMode mode) = 0;

 private:
  IGlobalStateManager& _stateManager;
  Subscription _observation;
  Options _options;
};

// Ends what is being played.
class GameplayOutcomeCheat final : public PlayCheat {
 public:
  GameplayOutcomeCheat(engine::IOptionsPanel& panel, IGlobalStateManager& stateManager, IDebugCheatNotifier& notifier)
      : PlayCheat(panel, "Gameplay Outcome", stateManager), _notifier(notifier) {}

 protected:
  Options MakeOptions(GameMode mode) override;

 private:
  IDebugCheatNotifier& _notifier;
};

class GameplayBoostersCheat final : public PlayCheat {
 public:
  GameplayBoostersCheat(engine::IOptionsPanel& panel, IGlobalStateManager& stateManager,
                        IBoosterInventoryManager& boosters)
      : PlayCheat(panel, "Booster Actions", stateManager), _boosters(boosters) {}

 protected:
  Options MakeOptions(GameMode mode) override;

 private:
  IBoosterInventoryManager& _boosters;
  int _count = 30;
};

}  // namespace game
