#pragma once

#include "game/levels/JourneyCoreModule/Infrastructure/ILevelProgressManager.h"
#include "game/levels/LevelsModule/Infrastructure/GameResultData.h"
#include "game/lobby/Lobby/Infrastructure/ILobbyActionService.h"
#include "game/lobby/Lobby/Infrastructure/LobbyPresenters.h"

namespace game {

// Puts what the lobby does after a game in order. A queue ends with the first action that fails.
class LevelActionExecutor final : public engine::Object {
 public:
  LevelActionExecutor(ILobbyActionService& lobbyActionService, ILevelProgressManager& levelProgressManager)
      : _lobbyActionService(lobbyActionService), _levelProgressManager(levelProgressManager) {}

  // The context outlives every queue.
  void Initialize(ILobbyContext& lobbyContext) { _lobbyContext = &lobbyContext; }

  engine::Task<> ExecuteWinnerQueue(ModeType modeType, LevelType completeLevelType, engine::CancellationToken token);
  engine::Task<> ExecuteFailureQueue(ModeType modeType, engine::CancellationToken token);
  engine::Task<> ExecuteDefaultQueue(engine::CancellationToken token);
  engine::Task<> ExecuteLevelRejectedQueue(engine::CancellationToken token);

 private:
  engine::Task<> ExecuteLevelQueue(LevelType completeLevelType, bool isJourneyCompleted,
                                   engine::CancellationToken token);
  engine::Task<> GoToNextLevel(LevelType completeLevelType, engine::CancellationToken token);
  engine::Task<> ExecuteOfferActions(engine::CancellationToken token);
  engine::Task<> Execute(std::vector<LobbyAction> actions, engine::CancellationToken token);
  // Nothing on an empty road.
  engine::Ref<BaseLevelView> ActiveLevel() const;

  ILobbyActionService& _lobbyActionService;
  ILevelProgressManager& _levelProgressManager;
  ILobbyContext* _lobbyContext = nullptr;
};

}  // namespace game
