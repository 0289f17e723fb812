#include "game/events/DailyChallengeModule/Feature/Widget/DailyChallengeWidgetPresenter.h"

#include "engine/core/Time.h"
#include "game/base/GameCommon/Infrastructure/AudioSoundParams.h"
#include "game/base/Helpers/Infrastructure/Turn.h"
#include "game/base/NavigationModule/Infrastructure/NavigationRoutes.h"

namespace game {

namespace {

constexpr const char* kNotificationStatusId = "DailyChallenge";

}  // namespace

void DailyChallengeWidgetPresenter::Initialize() {
  UntilDisposed(_newDayObserver.NewDayStarted.Subscribe([this] { TryUpdateNotificationStatus(); }));
  ShowProgress();
  ShowState();
  _notification = _gameplayNotifications.CreateNotification(kNotificationStatusId, View()->NotificationContainer());
  TryUpdateNotificationStatus();
  OnTap(View()->PlayButton(), [this] { OpenCalendar().Forget(); });
}

void DailyChallengeWidgetPresenter::ShowProgress() {
  const Date& today = _calendar.CurrentDay.Value();
  const int total = DaysInMonth(today.year, today.month);
  const int completed = _offerDataService.GetCompletedDaysInMonth(today.month, today.year);
  const LocalizationArgs args{{"CompletedDays", std::to_string(completed)},
                              {"TotalDays", std::to_string(total)},
                              {"UnlockLevel", std::to_string(Service().UnlockLevel())}};
  View()->LocalizationComponent().Localize(_l12, args);
  View()->SetProgress(static_cast<float>(completed) / static_cast<float>(total));
}

void DailyChallengeWidgetPresenter::ShowState() {
  const bool isLocked = Service().State().Value() == OfferState::Active;
  if (!isLocked && !_tutorialManager.IsTutorialActive(TutorialType::DailyChallengeOfferLobby))
    return View()->ShowUnlockedState();
  View()->ShowLockedState();
  View()->PlayButton().SetInteractable(isLocked);  // the tutorial is about to open it
}

// The dot goes by the device's own calendar.
void DailyChallengeWidgetPresenter::UpdateNotificationStatus() {
  const Date today = ToDate(AsDateTime(engine::Clock::LocalNow()));
  if (!_gameplayNotifications.IsActive(kNotificationStatusId) &&
      ToDate(_gameplayNotifications.GetLastShownTime(kNotificationStatusId)) != today)
    _gameplayNotifications.Add(kNotificationStatusId);
}

void DailyChallengeWidgetPresenter::TryUpdateNotificationStatus() {
  if (_tutorialService.IsTutorialCompleted(TutorialType::DailyChallengeOfferLobby)) UpdateNotificationStatus();
}

Task<> DailyChallengeWidgetPresenter::OpenCalendar() {
  if (Service().State().Value() != OfferState::Ready) {
    _feedback.Play("", VibrationPattern::MediumImpact);
    View()->PlayLockTapAnimation();
    co_return;
  }
  const Turn turn(_isCalendarOpen);
  if (!turn) co_return;
  _feedback.Play(AudioSoundParams::GameButtonClick, VibrationPattern::Selection);
  _gameplayNotifications.Remove(kNotificationStatusId);
  co_await _navigation.NavigateAndWaitForClose(NavigationRoutes::DailyChallengeCalendarPopup,
                                               NavigationOptions().KeepMemory(), PresenterCancellationToken());
}

Task<> DailyChallengeWidgetPresenter::UnlockOfferAsync(CancellationToken token) {
  _feedback.Play(AudioSoundParams::LobbyWidgetUnlock, VibrationPattern::MediumImpact);
  co_await View()->UnlockAsync(token);
  co_await View()->ShowAsync(token);
  View()->PlayButton().SetInteractable(true);
  View()->ShowUnlockedState();
  UpdateNotificationStatus();
}

void DailyChallengeWidgetPresenter::Dispose() {
  BaseOfferPresenter::Dispose();
  if (const auto notification = std::exchange(_notification, nullptr)) notification->Dispose();
}

}  // namespace game
