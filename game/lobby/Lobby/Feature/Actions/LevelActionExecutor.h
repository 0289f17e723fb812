#pragma once

#include "game/base/NavigationModule/Infrastructure/INavigation.h"
#include "game/levels/JourneyCoreModule/Infrastructure/ILevelProgressManager.h"
#include "game/levels/LevelsModule/Infrastructure/GameResultData.h"
#include "game/lobby/Lobby/Infrastructure/ILobbyActionService.h"
#include "game/lobby/Lobby/Infrastructure/LobbyPresenters.h"

namespace game {

// Puts what the lobby does after a game in order. A queue ends with the first action that fails.
class LevelActionExecutor final : public Object {
 public:
  LevelActionExecutor(ILobbyActionService& lobbyActionService, ILevelProgressManager& levelProgressManager,
                      INavigation& navigation)
      : _lobbyActionService(lobbyActionService), _levelProgressManager(levelProgressManager), _navigation(navigation) {}

  // The context outlives every queue.
  void Initialize(ILobbyContext& lobbyContext) { _lobbyContext = &lobbyContext; }

  Task<> ExecuteWinnerQueue(ModeType modeType, LevelType completeLevelType, CancellationToken token);
  Task<> ExecuteFailureQueue(ModeType modeType, CancellationToken token);
  Task<> ExecuteDefaultQueue(CancellationToken token);
  Task<> ExecuteLevelRejectedQueue(CancellationToken token);

 private:
  Task<> ExecuteLevelQueue(LevelType completeLevelType, bool isJourneyCompleted, CancellationToken token);
  Task<> GoToNextLevel(LevelType completeLevelType, CancellationToken token);
  Task<> ExecuteOfferActions(CancellationToken token);
  Task<> Execute(std::vector<LobbyAction> actions, CancellationToken token);
  // The same, but none disturbs the player in what was opened meanwhile.
  Task<> ExecuteInSight(std::vector<LobbyAction> actions, CancellationToken token);
  // Nothing on an empty road.
  Ref<BaseLevelView> ActiveLevel() const;

  ILobbyActionService& _lobbyActionService;
  ILevelProgressManager& _levelProgressManager;
  INavigation& _navigation;
  ILobbyContext* _lobbyContext = nullptr;
};

}  // namespace game
