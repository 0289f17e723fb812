#pragma once

#include "game/base/GameCommon/Infrastructure/IMultimediaController.h"
#include "game/base/LocalizationService/Infrastructure/IL12.h"
#include "game/base/NavigationModule/Infrastructure/NavigationRoutes.h"
#include "game/base/NavigationModule/Infrastructure/PopupPresenter.h"
#include "game/base/SceneTransitionModule/Infrastructure/ISceneTransitionService.h"
#include "game/duels/MultiplayerCore/Infrastructure/IMultiplayerLevelProgressManager.h"
#include "game/duels/MultiplayerGameplay/Feature/Screen/GameplayMultiplayerPopupView.h"
#include "game/duels/MultiplayerGameplay/Infrastructure/IMatchRoundController.h"
#include "game/duels/MultiplayerGameplay/Infrastructure/IMultiplayerFocusTracker.h"
#include "game/duels/MultiplayerGameplay/Infrastructure/IMultiplayerGameplayAnalytics.h"
#include "game/duels/MultiplayerGameplay/Infrastructure/MultiplayerPopupOptions.h"

namespace game {

// A duel at its table: the rounds run until the phrase is solved, and the titles follow. Whoever stays away for too
// long has stopped it.
class GameplayMultiplayerPopupPresenter final : public PopupPresenter<GameplayMultiplayerPopupView> {
 public:
  GameplayMultiplayerPopupPresenter(IPopupsViewsSpawner& popupsViewsSpawner,
                                    std::shared_ptr<IGameplayMultiplayerContext> context, INavigation& navigation,
                                    IMatchRoundControllerFactory& roundControllerFactory,
                                    IMultimediaController& multimediaController, IMatchResultService& resultService,
                                    IMultiplayerLevelProgressManager& progress,
                                    IMultiplayerGameplayAnalytics& analytics, IMultiplayerFocusTracker& focusTracker,
                                    ISceneTransitionService& sceneTransitionService, IL12& l12);

 protected:
  std::string PopupViewPrefabKey() const override { return "Popups/GameplayMultiplayerPopup"; }
  Task<> BeforeSpawn() override;
  Task<> AfterInit() override;
  Task<> BeforeClose() override;
  Task<> OnClose() override;

 private:
  void SetUp();
  void ListenToAll();

  // The phrase is solved.
  void ProcessLevelCompleted();
  // Once, and as soon as the phrase is solved: the game may be killed while its last letters are still seen to open.
  void ApplyXpGains();
  Task<> NavigateToResultPopupAsync(MultiplayerResultGamePopupOptions result, CancellationToken token);
  Task<> PlayEndAsync(CancellationToken token);
  void OnFocusLostExceeded();
  // Where the popup doesn't open, nothing on this screen leads on, and the player is back in the lobby.
  Task<> GoOn(game::Route popup, RouteParameters parameters, RouteParameters ofLobby, CancellationToken token);

  void OpenPause();
  void ClosePause() { _navigation.TryToClose(NavigationRoutes::GameplayMultiplayerSettingsPopup); }
  void SendLevelOver(MultiplayerLevelOverReason reason);
  const std::shared_ptr<MultiplayerLevelModel>& Level() const { return _options.gameSession->Level(); }
  const std::shared_ptr<BaseProfileModel>& Profile(SessionType side) const {
    return _options.sessions[side]->ProfileModel();
  }
  Sides<std::shared_ptr<BaseProfileModel>> Participants() const {
    return {Profile(SessionType::Player), Profile(SessionType::Opponent)};
  }
  void EndRounds();

  const std::shared_ptr<IGameplayMultiplayerContext> _context;
  INavigation& _navigation;
  IMatchRoundControllerFactory& _roundControllerFactory;
  IMultimediaController& _multimediaController;
  IMatchResultService& _resultService;
  IMultiplayerLevelProgressManager& _progress;
  IMultiplayerGameplayAnalytics& _analytics;
  IMultiplayerFocusTracker& _focusTracker;
  ISceneTransitionService& _sceneTransitionService;
  IL12& _l12;

  MultiplayerGamePopupOptions _options;
  std::shared_ptr<IMatchRoundController> _roundController;
  std::vector<Subscription> _subscriptions;
  CancellationTokenSource _open;
  CancellationTokenSource _rounds;
  bool _isCounted = false;
};

}  // namespace game
