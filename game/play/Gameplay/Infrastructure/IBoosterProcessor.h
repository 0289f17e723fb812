#pragma once

#include "game/play/Gameplay/Infrastructure/IGameSession.h"

namespace game {

// Spends a booster and lets it act on the level.
class IBoosterProcessor {
 public:
  virtual ~IBoosterProcessor() = default;
  // What it changes in the level it changes inside the call where it can. The session outlives the task.
  virtual Task<> ProcessBooster(std::string boosterId, IGameSession& gameSession, std::shared_ptr<LevelModel> level,
                                std::shared_ptr<IActionReactor> actionReactor, CancellationToken token) = 0;
};

// What one kind of booster does to the level; it does so inside the call.
class IBoosterTypeProcessor {
 public:
  virtual ~IBoosterTypeProcessor() = default;
  virtual std::string BoosterId() const = 0;
  virtual Task<> Process(IGameSession& gameSession, LevelModel& level, std::shared_ptr<IActionReactor> actionReactor,
                         CancellationToken token) = 0;
};

// Runs a tester's cheat.
class IGameplayCheatProcessor {
 public:
  virtual ~IGameplayCheatProcessor() = default;
  virtual Task<> ProcessCheat(std::string cheatName, std::shared_ptr<LevelModel> level, IGameSession& gameSession,
                              CancellationToken token) = 0;
};

}  // namespace game
