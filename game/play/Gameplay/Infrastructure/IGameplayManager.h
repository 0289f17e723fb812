#pragma once

#include "game/play/Gameplay/Infrastructure/GameModel.h"

namespace game {

// Given to the scenes of play: the level was paid for.
inline constexpr RouteParameter<bool> kIsPaidEntryParameter{"isPaidEntry"};

// Turns the wish to play into a level with its sessions: the one in progress, or a new one.
class IGameplayManager {
 public:
  virtual ~IGameplayManager() = default;
  virtual std::shared_ptr<GameModel> StartJourneyGame(bool isPaidEntry) = 0;
  virtual std::shared_ptr<GameModel> StartGame(LevelType levelType, bool isPaidEntry) = 0;
  virtual std::shared_ptr<ITutorialGameSession> StartTutorialGame() = 0;
};

// The open play screen.
class IGameplay {
 public:
  virtual ~IGameplay() = default;
  virtual void RestartGame(std::shared_ptr<GameModel> gameModel) = 0;
};

// Knows the open play screen, while there is one.
class IGameplayProvider {
 public:
  virtual ~IGameplayProvider() = default;
  virtual IGameplay* Gameplay() const = 0;
  // Until the subscription dies, or another screen registers.
  virtual Subscription Register(IGameplay& gameplay) = 0;
};

// Plays the open level from the beginning.
class IRestartLevelService {
 public:
  virtual ~IRestartLevelService() = default;
  virtual void Restart(LevelType levelType) = 0;
};

}  // namespace game
