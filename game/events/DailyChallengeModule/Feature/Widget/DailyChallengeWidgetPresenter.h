#pragma once

#include "game/base/GameCommon/Infrastructure/PopupServices.h"
#include "game/base/NavigationModule/Infrastructure/INavigation.h"
#include "game/events/DailyChallengeModule/Feature/Calendar/DailyChallengeCalendarController.h"
#include "game/events/DailyChallengeModule/Feature/Widget/DailyChallengeWidgetView.h"
#include "game/events/DailyChallengeModule/Infrastructure/IDailyChallengeOfferService.h"
#include "game/events/DailyChallengeModule/Infrastructure/IDailyChallengeWidgetPresenter.h"
#include "game/outside/GameTimeMonitorModule/Infrastructure/INewDayObserver.h"
#include "game/play/TutorialModule/Infrastructure/ITutorialManager.h"
#include "game/play/TutorialModule/Infrastructure/ITutorialService.h"
#include "game/player/GameplayNotifications/Infrastructure/IGameplayNotifications.h"
#include "game/shop/OffersModule/Infrastructure/BaseOfferPresenter.h"

namespace game {

// The way from the lobby to the calendar. Once a day it has a badge, until the player looks.
class DailyChallengeWidgetPresenter final
    : public BaseOfferPresenter<DailyChallengeWidgetView, IDailyChallengeOfferService>,
      public IDailyChallengeWidgetPresenter {
 public:
  DailyChallengeWidgetPresenter(IL12& l12, INavigation& navigation, DailyChallengeCalendarController& calendar,
                                IDailyChallengeOfferDataService& offerDataService, IPopupFeedback& feedback,
                                ITutorialManager& tutorialManager, IGameplayNotifications& gameplayNotifications,
                                ITutorialService& tutorialService, INewDayObserver& newDayObserver)
      : _l12(l12),
        _navigation(navigation),
        _calendar(calendar),
        _offerDataService(offerDataService),
        _feedback(feedback),
        _tutorialManager(tutorialManager),
        _gameplayNotifications(gameplayNotifications),
        _tutorialService(tutorialService),
        _newDayObserver(newDayObserver) {}

  Task<> UnlockOfferAsync(CancellationToken token) override;
  void OverrideNotificationSorting(bool value) override { View()->NotificationCanvas().SetEnabled(value); }
  void Dispose() override;

 protected:
  void Initialize() override;

 private:
  void ShowProgress();
  void ShowState();
  void UpdateNotificationStatus();
  void TryUpdateNotificationStatus();
  Task<> OpenCalendar();

  IL12& _l12;
  INavigation& _navigation;
  DailyChallengeCalendarController& _calendar;
  IDailyChallengeOfferDataService& _offerDataService;
  IPopupFeedback& _feedback;
  ITutorialManager& _tutorialManager;
  IGameplayNotifications& _gameplayNotifications;
  ITutorialService& _tutorialService;
  INewDayObserver& _newDayObserver;

  std::shared_ptr<engine::IDisposable> _notification;
  bool _isCalendarOpen = false;
};

}  // namespace game
