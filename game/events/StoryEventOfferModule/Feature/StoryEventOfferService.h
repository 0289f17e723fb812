#pragma once

#include "game/base/NavigationModule/Infrastructure/INavigation.h"
#include "game/base/TimeProviderModule/Infrastructure/ITimeProviderSwitcher.h"
#include "game/events/StoryEventModule/Infrastructure/IBaseStoryEventService.h"
#include "game/events/StoryEventModule/Infrastructure/IStoryEventLevels.h"
#include "game/events/StoryEventModule/Infrastructure/IStoryEventRewardService.h"
#include "game/events/StoryEventOfferModule/Feature/StoryEventOfferDataService.h"
#include "game/events/StoryEventOfferModule/Infrastructure/IStoryEventOfferService.h"
#include "game/online/RemoteResourcesModule/Infrastructure/IRemoteResourcesGroup.h"
#include "game/play/TutorialModule/Infrastructure/ITutorialService.h"
#include "game/player/UserSettingsModule/Infrastructure/IUserProfileSettings.h"
#include "game/shop/OffersModule/Infrastructure/BaseOfferService.h"

namespace game {

// What the offers of all events need of the game.
struct StoryEventOfferTools {
  ILevelProgressManager& journey;
  IRemoteResourcesGroupProvider& groups;
  INavigation& navigation;
  IUserProfileSettings& settings;
  ITutorialService& tutorials;
  ITimeProviderSwitcher& clock;
};

// Shows an event as an offer while the player can have it, and leads through its beginning and its end.
template <std::derived_from<IBaseStoryEventOfferService> TService>
class BaseStoryEventOfferService : public BaseOfferService<StoryEventOfferModel, TService>, public engine::IDisposable {
 public:
  Task<bool> TryStartStoryEventIfReady(bool showWelcomePopup, StoryEventType storyEventType,
                                       CancellationToken token) override;
  Task<bool> TryEndStoryEventIfFinished(StoryEventType storyEventType, CancellationToken token) override;
  Task<> OpenAlbum(StoryEventType storyEventType, CancellationToken token) override;
  void Dispose() override;

 protected:
  BaseStoryEventOfferService(std::string offerName, StoryEventOfferTools& tools, IBaseStoryEventService& event,
                             IBaseStoryEventRewardService& rewards, TutorialType cardTutorial)
      : BaseOfferService<StoryEventOfferModel, TService>(std::move(offerName), tools.journey),
        _tools(tools),
        _event(event),
        _rewards(rewards),
        _cardTutorial(cardTutorial) {}

  void Initialize() override;
  // Whether the player may have more time.
  virtual bool CanProposeExtendEventTime() const = 0;

 private:
  void Update();
  void PreloadCard();
  bool IsFinished();
  Task<bool> End(StoryEventType type, CancellationToken token);
  // What ends here ends for good, and perhaps only the device's clock was changed.
  Task<> LookAtTimeAgain(CancellationToken token);
  Task<> Show(Route popup, CancellationToken token);

  StoryEventOfferTools& _tools;
  IBaseStoryEventService& _event;
  IBaseStoryEventRewardService& _rewards;
  const TutorialType _cardTutorial;
  std::vector<Subscription> _subscriptions;
  CancellationTokenSource _lifetime;
  bool _isEnding = false;
};

class StoryEventOfferService final : public BaseStoryEventOfferService<IStoryEventOfferService> {
 public:
  StoryEventOfferService(StoryEventOfferTools& tools, IStoryEventService& event, IStoryEventRewardService& rewards,
                         engine::Id<StoryEventType::Story, IStoryEventLevelService> levels)
      : BaseStoryEventOfferService(OfferNames::StoryEventOffer, tools, event, rewards,
                                   TutorialType::StoryEventOfferLobby),
        _storyEvent(event),
        _levels(levels),
        _clock(tools.clock) {}

 protected:
  // Players who have come far, and were there lately, may have more time.
  bool CanProposeExtendEventTime() const override;

 private:
  IStoryEventService& _storyEvent;
  IStoryEventLevelService& _levels;
  ITimeProviderSwitcher& _clock;
};

class HolidayStoryEventOfferService final : public BaseStoryEventOfferService<IHolidayStoryEventOfferService> {
 public:
  HolidayStoryEventOfferService(StoryEventOfferTools& tools, IHolidayStoryEventService& event,
                                IHolidayStoryEventRewardService& rewards)
      : BaseStoryEventOfferService(OfferNames::HolidayStoryEventOffer, tools, event, rewards,
                                   TutorialType::HolidayStoryEventOfferLobby),
        _holidayEvent(event) {}

 protected:
  // Everybody, unless the next holiday is near.
  bool CanProposeExtendEventTime() const override {
    return _holidayEvent.ActiveStoryEvent() &&
           _holidayEvent.GetTimeToNextEvent() >= _holidayEvent.ExtensionPopupTimeToNextEvent();
  }

 private:
  IHolidayStoryEventService& _holidayEvent;
};

}  // namespace game
