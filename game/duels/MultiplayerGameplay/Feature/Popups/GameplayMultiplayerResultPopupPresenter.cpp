#include "game/duels/MultiplayerGameplay/Feature/Popups/GameplayMultiplayerResultPopupPresenter.h"

#include "game/base/Helpers/Infrastructure/Turn.h"
#include "game/base/NavigationModule/Infrastructure/NavigationParams.h"
#include "game/base/NavigationModule/Infrastructure/NavigationRoutes.h"
#include "game/levels/BoostSystemModule/Infrastructure/BoosterIds.h"

namespace game {
namespace {

constexpr float kIncreaseScoreAnimationDuration = 0.3f;  // seconds
constexpr SessionType kSides[] = {SessionType::Player, SessionType::Opponent};

}  // namespace

void GameplayMultiplayerResultPopupPresenter::Prepare(GameplayMultiplayerResultPopupView& view) {
  _options = Parameter(kMultiplayerResultGamePopupOptions);
  const LevelLocalizationModel& quote = _options.levelModel->levelLocalization;
  view.fullQuoteText->SetText(quote.quoteFull);
  view.copyRightText->SetText(quote.copyright);
  view.winEffect->SetActive(_options.participantResults.player == MatchResultState::Win);
  for (const SessionType side : kSides) ShowParticipant(side);
  ListenToAnimations(view);
  OnTap(view.backToLobbyBtn, [this] { OnBackToLobbyBtnClicked().Forget(); });
  view.PlayResultAnimations();
}

void GameplayMultiplayerResultPopupPresenter::ShowParticipant(SessionType side) {
  const BaseProfileModel& profile = *_options.participants[side];
  MatchParticipantPanelView& panel = *PopupView()->participantPanels[side];
  panel.SetScores(profile.LevelScore(), profile.currentXp, std::abs(profile.matchResultXp));
  panel.SetResultEffects(_options.participantResults[side]);
  const Ref<BaseCharacterView> character = _characterFactory.SpawnCharacter(profile.characterId, nullptr);
  if (character) panel.AttachParticipant(character);
}

void GameplayMultiplayerResultPopupPresenter::ListenToAnimations(GameplayMultiplayerResultPopupView& view) {
  IPopupFeedback& feedback = Services().feedback;
  UntilClose(view.ResultParticipantsAnimationsStarted.Subscribe([this] { ShowResults(); }));
  UntilClose(
      view.PlatformFinalPositionReached.Subscribe([&feedback] { feedback.Play("", VibrationPattern::LightImpact); }));
  UntilClose(view.PhraseBoardAppeared.Subscribe(
      [&feedback] { feedback.Play(AudioSoundParams::ResultScreenWin, VibrationPattern::None); }));
  UntilClose(view.QuoteTextRevealed.Subscribe([&feedback] { feedback.Play("", VibrationPattern::Success); }));
  for (const SessionType side : kSides)
    UntilClose(view.participantPanels[side]->PlatformLifted.Subscribe([this, side] {
      const BaseProfileModel& profile = *_options.participants[side];
      PopupView()->participantPanels[side]->AnimateScoreIncrease(profile.currentXp, profile.matchResultXp,
                                                                 kIncreaseScoreAnimationDuration);
    }));
}

void GameplayMultiplayerResultPopupPresenter::ShowResults() {
  Services().feedback.Play(AudioSoundParams::MultiplayerResultPlatformLifted, VibrationPattern::None);
  for (const SessionType side : kSides)
    PopupView()->participantPanels[side]->PlayResultState(_options.participantResults[side]);
}

Task<> GameplayMultiplayerResultPopupPresenter::OnBackToLobbyBtnClicked() {
  const Turn turn(_isOnWay);
  if (turn) co_await BackToLobby(OpenToken());
}

Task<> GameplayMultiplayerResultPopupPresenter::BackToLobby(CancellationToken) {
  return _sceneTransitionService.Navigate(NavigationRoutes::LobbyScene, ResultForLobby(_options));
}

Task<> GameplayMultiplayerTutorialResultPopupPresenter::BackToLobby(CancellationToken token) {
  _tutorial->CompleteCustomStep();
  co_await NavigateToTutorialGiftPopupAsync(token);
  engine::ThrowIfCancelled(token);
  co_await GameplayMultiplayerResultPopupPresenter::BackToLobby(token);
}

// Ends when the gift has been seen.
Task<> GameplayMultiplayerTutorialResultPopupPresenter::NavigateToTutorialGiftPopupAsync(CancellationToken token) {
  const int amount = _boosterManager.GetBoosterTutorialReward(BoosterIds::OpenLetterBooster);
  const std::string description = Services().l12["multiplayer_gameplay_tutorial/gift_popup_description"].value_or("");
  NavigationOptions gift({{NavigationParams::PriceAmount, amount}, {NavigationParams::Description, description}});
  co_await Navigation().NavigateAndWaitForClose(NavigationRoutes::TutorialGiftPopup, gift.KeepMemory(), token);
}

}  // namespace game
