#include "game/duels/MultiplayerGameplay/Feature/Popups/LookingOpponentPopupPresenter.h"

#include "game/base/Helpers/Infrastructure/AtMost.h"
#include "game/base/Helpers/Infrastructure/Attempt.h"

namespace game {
namespace {

constexpr double kLongestAnimation = 5;  // seconds

}  // namespace

void LookingOpponentPopupPresenter::Prepare(LookingOpponentPopupView& view) {
  const LookingOpponentPopupOptions options = Parameter(kLookingOpponentPopupOptions);
  for (const SessionType side : {SessionType::Player, SessionType::Opponent})
    ShowParticipant(side, *options.sessionProfiles[side]);
  view.levelCategoryPanelView->SetCategories(_categoryService.GetShuffledCategories(options.levelCategory));
  IPopupFeedback& feedback = Services().feedback;
  UntilClose(view.OpponentLanding.Subscribe([&feedback] { feedback.Play("", VibrationPattern::Selection); }));
  UntilClose(view.levelCategoryPanelView->ResultHighlighted.Subscribe(
      [&feedback] { feedback.Play("", VibrationPattern::SoftImpact); }));
}

void LookingOpponentPopupPresenter::ShowParticipant(SessionType side, const BaseProfileModel& profile) {
  const ParticipantSearchPanelView& panel = *PopupView()->participantSearchPanels[side];
  const Ref<BaseCharacterView> character = _characterFactory.SpawnCharacter(profile.characterId, nullptr);
  if (character) character->SetParent(panel.participantContainer, false);
  for (const auto& booster : profile.passiveBoosters)
    _boosterViewFactory.CreatePassiveBoosterView(booster->Type())->Owner().SetParent(panel.boosterContainer, false);
  panel.xpAmountText->SetText(XpLabel(side, profile.currentXp));
}

std::string LookingOpponentPopupPresenter::XpLabel(SessionType, int currentXp) const {
  return std::to_string(currentXp);
}

Task<> LookingOpponentPopupPresenter::PrepareAsync() {
  const CancellationToken token = OpenToken();
  co_await Attempt(PresentAsync(token), token);
  Close();
}

Task<> LookingOpponentPopupPresenter::PresentAsync(CancellationToken token) {
  Task<> participants = PresentParticipantsAsync(token);
  Task<> categories = AtMost(kLongestAnimation, PopupView()->levelCategoryPanelView->PlayRouletteAsync(token), token);
  co_await engine::WhenAll(std::move(participants), std::move(categories));
  co_await AtMost(kLongestAnimation, PopupView()->PlayAsync("Hidden", token), token);
}

Task<> LookingOpponentPopupPresenter::PresentParticipantsAsync(CancellationToken token) {
  co_await AtMost(kLongestAnimation, PopupView()->PlayAsync("Show", token), token);
  co_await AtMost(kLongestAnimation, PopupView()->PlayAsync("OpponentFound", token), token);
}

void LookingOpponentPopupForTutorialPresenter::Prepare(LookingOpponentPopupView& view) {
  LookingOpponentPopupPresenter::Prepare(view);
  view.titleInfoPanel->SetActive(true);
  _tutorial->PlayTutorial(OpenToken()).Forget();
}

Task<> LookingOpponentPopupForTutorialPresenter::BeforeClose() {
  _tutorial->StopTutorial();
  return LookingOpponentPopupPresenter::BeforeClose();
}

std::string LookingOpponentPopupForTutorialPresenter::XpLabel(SessionType side, int) const {
  return Services()
      .l12[side == SessionType::Player ? "looking_opponent_tutorial_popup/player_label"
                                       : "looking_opponent_tutorial_popup/bot_label"]
      .value_or("");
}

}  // namespace game
