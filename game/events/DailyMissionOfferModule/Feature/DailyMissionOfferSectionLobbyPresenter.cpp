#include "game/events/DailyMissionOfferModule/Feature/DailyMissionOfferSectionLobbyPresenter.h"

#include "engine/core/Waits.h"
#include "game/base/GameCommon/Infrastructure/ActionDisposable.h"
#include "game/base/GameCommon/Infrastructure/AudioSoundParams.h"
#include "game/base/GameCommon/Infrastructure/TimerFormatterExtensions.h"

namespace game {

void DailyMissionOfferSectionLobbyPresenter::Initialize() {
  View()->localizationTextComponent->Localize(_l12);
  ShowGoals();
  UntilDisposed(Service().TimeLeft().AddListener(
      [this](int64_t seconds) { View()->timeLeftText->SetText(ToShortDigitsFormat(seconds)); }));
  UntilDisposed(Service().GoalsUpdatedForNewDay.Subscribe([this] { ShowGoals(); }));
  UntilDisposed(
      Service().GoalProgressUpdated.Subscribe([this](DailyGoalType type, int amount) { CountUp(type, amount); }));
  ListenTo(View()->foldButton, &DailyMissionOfferSectionLobbyPresenter::FoldInOut);
  ListenTo(View()->backgroundButton, &DailyMissionOfferSectionLobbyPresenter::FoldInOut);
  ListenTo(View()->timerHintButton, &DailyMissionOfferSectionLobbyPresenter::ShowTimerHint);
  UntilDisposed(View()->timerHint->HintInteracted.Subscribe([this] { HideTimerHint(); }));
  TryShowReward(PresenterCancellationToken()).Forget();
}

void DailyMissionOfferSectionLobbyPresenter::ShowGoals() {
  View()->ShowGoals(Service().CurrentGoals());
  View()->gift->SetCollected(Service().HasClaimedReward());
}

void DailyMissionOfferSectionLobbyPresenter::ListenTo(const Ref<engine::Button>& button,
                                                      void (DailyMissionOfferSectionLobbyPresenter::*action)()) {
  OnTap(button, [this, action] {
    if (!_isBlocked && !_isGivingReward) (this->*action)();
  });
}

void DailyMissionOfferSectionLobbyPresenter::FoldInOut() {
  View()->FoldInOut();
  _analytics.SendDailyGoalsTappedEvent(View()->IsOpened());
}

Task<> DailyMissionOfferSectionLobbyPresenter::HandleFoldInOutTutorialAsync(CancellationToken token) {
  FoldInOut();
  return View()->WaitForAnimation(std::move(token));
}

void DailyMissionOfferSectionLobbyPresenter::ShowTimerHint() {
  _multimediaController.Play(AudioSoundParams::GameButtonClick, VibrationPattern::Selection);
  const char* const text = Service().HasClaimedReward() ? "daily_mission_widget/completed_info_text"
                                                        : "daily_mission_widget/timer_info_text";
  View()->timerHint->SetHintText(_l12[text].value_or(""));
  View()->timerHint->ShowHint();
  View()->timerHintButton->SetInteractable(false);
}

void DailyMissionOfferSectionLobbyPresenter::HideTimerHint() {
  View()->timerHint->HideHint();
  View()->timerHintButton->SetInteractable(true);
}

Task<> DailyMissionOfferSectionLobbyPresenter::TryShowReward(CancellationToken token) {
  _isGivingReward = Service().IsRewardIsGoingToBeReceived();
  const ActionDisposable end([this] { _isGivingReward = false; });
  co_await engine::Delay(1, token);
  co_await _navigation.UntilLobbyIsFree(token);
  Service().ApplyProgressAndCheckIfRewardReady();
  if (!_isGivingReward) co_return;
  {
    const auto lobby = _navigation.TakeLobby();
    co_await View()->gift->Give(token);
  }
  co_await _navigation.UntilLobbyIsFree(token);
  co_await Service().CollectOffer(token);
  co_await View()->gift->Close(token);
  View()->gift->SetCollected(Service().HasClaimedReward());
}

Task<> DailyMissionOfferSectionLobbyPresenter::WaitForGift(CancellationToken token) {
  return engine::While([this] { return _isGivingReward; }, std::move(token));
}

void DailyMissionOfferSectionLobbyPresenter::CountUp(DailyGoalType type, int amount) {
  const auto panel = View()->SmallPanel(type);
  if (!panel) return;
  const std::shared_ptr<GoalProgress> goal = DailyGoals(Service().CurrentGoals())[type];
  panel->UpdateProgressText(
      goal->Current() - amount, goal->Current(), goal->Target(), 0.5f,
      [this, self = shared_from_this(), type, goal](int value) { GiveFeedback(type, value, goal->Target()); },
      [panel, goal] {
        if (goal->IsGoalAchieved()) panel->SetCompletedState();
      });
}

void DailyMissionOfferSectionLobbyPresenter::GiveFeedback(DailyGoalType type, int value, int target) {
  if (type == DailyGoalType::PlayAnyGameTime && value % 60 != 0) return;
  if (value < target) _multimediaController.PlaySound(AudioSoundParams::DailyMissionUpdateProgress);
  if (value != target) return;
  _multimediaController.PlaySound(AudioSoundParams::DailyMissionComplete, 0.7f);
  _multimediaController.PlayHapticFeedback(VibrationPattern::Success);
}

}  // namespace game
