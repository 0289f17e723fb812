#pragma once

#include "game/base/GameCommon/Infrastructure/IGlobalStateManager.h"
#include "game/events/DailyChallengeModule/Feature/Calendar/DailyChallengeCalendarController.h"
#include "game/events/DailyChallengeModule/Infrastructure/DailyChallengeOfferModel.h"
#include "game/events/DailyChallengeModule/Infrastructure/IDailyChallengeLevelManager.h"
#include "game/events/DailyChallengeModule/Infrastructure/IDailyChallengeOfferService.h"
#include "game/outside/GameTimeMonitorModule/Infrastructure/INewDayObserver.h"
#include "game/play/TutorialModule/Infrastructure/ITutorialService.h"
#include "game/player/UserSettingsModule/Infrastructure/IUserProfileSettings.h"
#include "game/shop/OffersModule/Infrastructure/BaseOfferService.h"

namespace game {

class DailyChallengeOfferService final : public BaseOfferService<DailyChallengeOfferModel, IDailyChallengeOfferService>,
                                         public engine::IDisposable {
 public:
  DailyChallengeOfferService(ILevelProgressManager& levelProgressManager,
                             DailyChallengeCalendarController& calendarController,
                             IDailyChallengeOfferDataService& offerDataService,
                             IDailyChallengeLevelManager& levelManager, IUserProfileSettings& userProfileSettings,
                             CalendarImageLoaderProvider& imageLoaderProvider, ITimeProviderSwitcher& clock,
                             INewDayObserver& newDayObserver, IGlobalStateManager& globalStateManager,
                             ITutorialService& tutorialService);

  int UnlockLevel() const override { return Model().level; }
  bool IsFreeDayToPlay(const Date& selectedDay) const override;
  void StartDayChallenge(const Date& day) override;
  void CompleteMonth(int year, int month) override;
  void ResetMonth(int year, int month) override;
  void CompleteDay(const Date& date) override;
  void ResetDay(const Date& date) override;
  void Dispose() override;

 protected:
  void Initialize() override;
  bool IsOfferAvailable() override { return IsLanguageSupported() && BaseOfferService::IsOfferAvailable(); }

 private:
  // The first time, the challenge opens once the picture of the month is there.
  enum class DailyChallengeBundlesLoadingState { WaitForLoading = 0, Loading = 1, Loaded = 2 };

  bool IsLanguageSupported() const { return Model().supportedLanguages.contains(_userProfileSettings.LanguageCode()); }
  void UpdateOfferState();
  bool TryHandleFirstInitialization();
  Task<> LoadCurrentMonthAsync(CancellationToken token);
  void OnNewDayStarted();

  DailyChallengeCalendarController& _calendarController;
  IDailyChallengeOfferDataService& _offerDataService;
  IDailyChallengeLevelManager& _levelManager;
  IUserProfileSettings& _userProfileSettings;
  CalendarImageLoaderProvider& _imageLoaderProvider;
  ITimeProviderSwitcher& _clock;
  INewDayObserver& _newDayObserver;
  IGlobalStateManager& _globalStateManager;
  ITutorialService& _tutorialService;
  DailyChallengeBundlesLoadingState _loadingState = DailyChallengeBundlesLoadingState::WaitForLoading;
  CancellationTokenSource _lifetime;
  Subscription _newDays, _languageChanges, _wonLevels;
};

}  // namespace game
