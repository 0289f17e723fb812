#include "game/lobby/Lobby/Feature/Screen/JourneyPopupPresenter.h"

#include "game/base/GameCommon/Infrastructure/AudioSoundParams.h"
#include "game/base/NavigationModule/Infrastructure/NavigationRoutes.h"
#include "game/play/Gameplay/Infrastructure/IGameplayManager.h"
#include "game/shop/AdMediatorModule/Infrastructure/InterstitialBreak.h"

namespace game {

JourneyPopupPresenter::JourneyPopupPresenter(
    IPopupsViewsSpawner& popupsViewsSpawner, std::shared_ptr<LobbyContext> lobbyContext,
    std::shared_ptr<LevelActionExecutor> levelActionExecutor, std::shared_ptr<LobbyTutorialTriggers> tutorialTriggers,
    ILobbyActionService& lobbyActionService, IGlobalStateManager& globalStateManager,
    IMultimediaController& multimediaController, INavigation& navigation,
    ISceneTransitionService& sceneTransitionService, IGameplayAdManager& gameplayAdManager,
    IDeferredPurchasesService& deferredPurchasesService)
    : PopupPresenter(popupsViewsSpawner),
      _lobbyContext(std::move(lobbyContext)),
      _levelActionExecutor(std::move(levelActionExecutor)),
      _tutorialTriggers(std::move(tutorialTriggers)),
      _lobbyActionService(lobbyActionService),
      _globalStateManager(globalStateManager),
      _multimediaController(multimediaController),
      _navigation(navigation),
      _sceneTransitionService(sceneTransitionService),
      _gameplayAdManager(gameplayAdManager),
      _deferredPurchasesService(deferredPurchasesService) {}

Task<> JourneyPopupPresenter::AfterInit() {
  co_await PopupPresenter::AfterInit();
  co_await _lobbyContext->InitializeAsync(PopupView(), Parameter(kGameResultParameter), _open.get_token());
  _levelActionExecutor->Initialize(*_lobbyContext);
  _tutorialTriggers->Initialize(*_lobbyContext);
  PopupView()->PlayShowAnimationAsync(Parameter(kPopupAnimationTypeParameter), _open.get_token()).Forget();
  _multimediaController.PlayMusic(MusicContext::Lobby);
  _deferredPurchasesService.RequestUnblockShowPurchaseResult();
  Subscribe();
}

void JourneyPopupPresenter::Subscribe() {
  const auto playLevel = [this](bool isPaidEntry) {
    ProceedToGameplay(NavigationRoutes::GameplayScene, true, isPaidEntry).Forget();
  };
  const auto playDuel = [this] {
    ProceedToGameplay(NavigationRoutes::MultiplayerGameplayScene, false, false).Forget();
  };
  _subscriptions.push_back(PopupView()->SettingMenuClicked.Subscribe([this] { OpenSettings(); }));
  _subscriptions.push_back(
      _lobbyContext->LobbyPlayButtonPresenter().PlayButtonClicked.Subscribe([playLevel] { playLevel(false); }));
  _subscriptions.push_back(_lobbyContext->LobbyLevelsGalleryPresenter().StarLevelActivated.Subscribe(playLevel));
  _subscriptions.push_back(_lobbyContext->LobbyMultiplayerButtonPresenter().DuelButtonClicked.Subscribe(playDuel));
  _subscriptions.push_back(_globalStateManager.RegisterObserver(*this));
}

void JourneyPopupPresenter::OnGameStateChanged(GameState newState) {
  if (newState == GameState::Lobby) ExecuteQueue(Parameter(kGameResultParameter)).Forget();
}

// As long as it runs, this presenter and with it the lobby's context live.
Task<> JourneyPopupPresenter::ExecuteQueue(GameResultData gameResult) {
  const CancellationToken token = _queue.get_token();
  if (gameResult.IsWinner())
    co_await _levelActionExecutor->ExecuteWinnerQueue(gameResult.ModeType(), gameResult.LevelType(), token);
  else if (gameResult.IsLevelRejected())
    co_await _levelActionExecutor->ExecuteLevelRejectedQueue(token);
  else if (gameResult.IsFailure())
    co_await _levelActionExecutor->ExecuteFailureQueue(gameResult.ModeType(), token);
  else
    co_await _levelActionExecutor->ExecuteDefaultQueue(token);
}

Task<> JourneyPopupPresenter::ProceedToGameplay(game::Route targetScene, bool showAd, bool isPaidEntry) {
  if (std::exchange(_isProceedingToGameplay, true)) co_return;
  _queue.request_stop();
  // An ad may come first, and what the cards open behind it would go unseen.
  _lobbyContext->JourneyOffersPresenter().Dispose();
  _deferredPurchasesService.RequestBlockShowPurchaseResult();
  _multimediaController.StopMusic(MusicContext::Lobby);
  if (showAd)
    co_await TakeInterstitialBreak(_gameplayAdManager, AdPlacementTrigger::LobbyPlayButton, _open.get_token());
  PopupView()->PlayCloseAnimationStateAsync(_open.get_token()).Forget();
  _sceneTransitionService.Navigate(targetScene, {{kIsPaidEntryParameter, isPaidEntry}}).Forget();
}

void JourneyPopupPresenter::OpenSettings() {
  _multimediaController.Play(AudioSoundParams::GameButtonClick, VibrationPattern::Selection);
  _navigation.Navigate(NavigationRoutes::LobbySettingPopup, NavigationOptions().OnTop()).Forget();
}

Task<> JourneyPopupPresenter::OnClose() {
  _subscriptions.clear();
  _queue.request_stop();
  _open.request_stop();
  _lobbyContext->Dispose();
  _lobbyActionService.ClearActions();
  return PopupPresenter::OnClose();
}

}  // namespace game
