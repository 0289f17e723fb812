#include "game/duels/MultiplayerGameplay/Feature/Popups/MultiplayerTitlesResultPopupPresenter.h"

#include "game/base/Helpers/Infrastructure/AtMost.h"
#include "game/base/Helpers/Infrastructure/Attempt.h"
#include "game/base/NavigationModule/Infrastructure/NavigationRoutes.h"
#include "game/shop/AdMediatorModule/Infrastructure/InterstitialBreak.h"

namespace game {
namespace {

constexpr double kLongestTitle = 4;  // seconds

const char* SoundOf(MatchResultState state) {
  switch (state) {
    case MatchResultState::Win:
      return AudioSoundParams::LevelCompleted;
    case MatchResultState::Lose:
      return AudioSoundParams::MultiplayerLostDuel;
    case MatchResultState::Draw:
      return AudioSoundParams::MultiplayerDraftDuel;
  }
  return "";
}

}  // namespace

Task<> MultiplayerTitlesResultPopupPresenter::Run(CancellationToken token) {
  co_await Attempt(PlayResultSequenceAsync(token), token);
  co_await NavigateToNextScreen(token);
}

Task<> MultiplayerTitlesResultPopupPresenter::PlayResultSequenceAsync(CancellationToken token) {
  const MultiplayerResultGamePopupOptions options = Options();
  const MatchResultState state = options.participantResults.player;
  Services().feedback.Play(SoundOf(state), VibrationPattern::None);
  co_await AtMost(kLongestTitle, PopupView()->PlayResultAnimationAsync(state, token), token);
  if (!options.isTutorialActive)
    co_await TakeInterstitialBreak(_gameplayAdManager, AdPlacementTrigger::MultiplayerLevelOver, token);
  co_await AtMost(kLongestTitle, PopupView()->HideTitleAsync(token), token);
}

Task<> MultiplayerTitlesResultPopupPresenter::NavigateToNextScreen(CancellationToken token) {
  const MultiplayerResultGamePopupOptions options = Options();
  const game::Route result = options.isTutorialActive ? NavigationRoutes::MultiplayerTutorialGameplayResultPopup
                                                      : NavigationRoutes::MultiplayerGameplayResultPopup;
  NavigationOptions navigationOptions({{kMultiplayerResultGamePopupOptions, options}});
  const bool isOpen = co_await Navigation().Navigate(result, navigationOptions.KeepMemory());
  if (!isOpen && !token.stop_requested())
    co_await _sceneTransitionService.Navigate(NavigationRoutes::LobbyScene, ResultForLobby(options));
}

}  // namespace game
