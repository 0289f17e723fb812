#include "game/events/DailyChallengeModule/Feature/DailyChallengeOfferService.h"

#include "game/shop/OffersModule/Infrastructure/OfferNames.h"

namespace game {

DailyChallengeOfferService::DailyChallengeOfferService(
    ILevelProgressManager& levelProgressManager, DailyChallengeCalendarController& calendarController,
    IDailyChallengeOfferDataService& offerDataService, IDailyChallengeLevelManager& levelManager,
    IUserProfileSettings& userProfileSettings, CalendarImageLoaderProvider& imageLoaderProvider,
    ITimeProviderSwitcher& clock, INewDayObserver& newDayObserver, IGlobalStateManager& globalStateManager,
    ITutorialService& tutorialService)
    : BaseOfferService(OfferNames::DailyChallengeOffer, levelProgressManager),
      _calendarController(calendarController),
      _offerDataService(offerDataService),
      _levelManager(levelManager),
      _userProfileSettings(userProfileSettings),
      _imageLoaderProvider(imageLoaderProvider),
      _clock(clock),
      _newDayObserver(newDayObserver),
      _globalStateManager(globalStateManager),
      _tutorialService(tutorialService) {}

void DailyChallengeOfferService::Initialize() {
  UpdateOfferState();
  _newDays = _newDayObserver.NewDayStarted.Subscribe([this] { OnNewDayStarted(); });
  _languageChanges = _userProfileSettings.LanguageCodeChanged.Subscribe([this](auto&&) { UpdateOfferState(); });
  _wonLevels = _levelProgressManager.LevelCompleted.Subscribe([this](auto&&...) { UpdateOfferState(); });
}

void DailyChallengeOfferService::Dispose() {
  _newDays.Unsubscribe();
  _languageChanges.Unsubscribe();
  _wonLevels.Unsubscribe();
  _lifetime.request_stop();
}

void DailyChallengeOfferService::UpdateOfferState() {
  if (!IsLanguageSupported()) {
    State().SetValue(OfferState::Inactive);
  } else if (!IsOfferAvailable()) {
    State().SetValue(OfferState::Active);
  } else if (!TryHandleFirstInitialization()) {
    State().SetValue(OfferState::Inactive);
  } else {
    _calendarController.InitializeWithCurrentDate();  // first: whoever hears of the state looks at the calendar
    State().SetValue(OfferState::Ready);
  }
}

bool DailyChallengeOfferService::TryHandleFirstInitialization() {
  if (_tutorialService.IsTutorialCompleted(TutorialType::DailyChallengeOfferLobby)) return true;
  if (_loadingState == DailyChallengeBundlesLoadingState::WaitForLoading)
    LoadCurrentMonthAsync(_lifetime.get_token()).Forget();
  return _loadingState == DailyChallengeBundlesLoadingState::Loaded;
}

Task<> DailyChallengeOfferService::LoadCurrentMonthAsync(CancellationToken token) {
  _loadingState = DailyChallengeBundlesLoadingState::Loading;
  const Date today = ToDate(_clock.LocalNow());
  const auto loader = _imageLoaderProvider.GetOrCreateLoader(today.year, today.month);
  const bool isWaiting = !loader->IsLoaded();
  if (isWaiting) co_await loader->WaitUntilLoaded(token);
  _loadingState = DailyChallengeBundlesLoadingState::Loaded;
  if (isWaiting) UpdateOfferState();
}

void DailyChallengeOfferService::OnNewDayStarted() {
  if (_globalStateManager.CurrentState() == GameState::Lobby)
    _calendarController.InitializeWithCurrentDate();
  else
    _calendarController.InitializeWithoutCurrentDay();
}

bool DailyChallengeOfferService::IsFreeDayToPlay(const Date& selectedDay) const {
  const Date& today = _calendarController.CurrentDay.Value();
  switch (Model().freeLevelType) {
    case DailyChallengeFreeLevelType::CurrentDay:
      return selectedDay == today;
    case DailyChallengeFreeLevelType::CurrentMonth:
      return selectedDay.year == today.year && selectedDay.month == today.month;
    default:
      return true;
  }
}

void DailyChallengeOfferService::StartDayChallenge(const Date& day) {
  _offerDataService.ReserveLevelForDay(day);  // first: where it fails, nothing is given up
  if (_levelManager.IsLevelInProgress()) _levelManager.RejectLevel();
  _offerDataService.SetDayInProgress(day);
}

void DailyChallengeOfferService::CompleteMonth(int year, int month) {
  _offerDataService.CompleteMonth(year, month);
  _calendarController.RefreshMonth(year, month);
}

void DailyChallengeOfferService::ResetMonth(int year, int month) {
  _offerDataService.ResetMonth(year, month);
  _calendarController.RefreshMonth(year, month);
}

void DailyChallengeOfferService::CompleteDay(const Date& date) {
  _offerDataService.CompleteDay(date);
  _calendarController.RefreshMonth(date.year, date.month);
}

void DailyChallengeOfferService::ResetDay(const Date& date) {
  _offerDataService.ResetDay(date);
  _calendarController.RefreshMonth(date.year, date.month);
}

}  // namespace game
