#pragma once

#include "game/base/TimeProviderModule/Infrastructure/ITimeProviderSwitcher.h"
#include "game/events/HolidayEventOffer/Infrastructure/IHolidayEventOfferAnalytics.h"
#include "game/events/StoryEventModule/Infrastructure/IBaseStoryEventService.h"
#include "game/events/StoryEventModule/Infrastructure/IStoryEventLevels.h"
#include "game/levels/JourneyCoreModule/Infrastructure/IActiveLevelAnalytics.h"
#include "game/outside/AnalyticsModule/Infrastructure/IAnalytics.h"
#include "game/shop/StoreModule/Infrastructure/IStoreService.h"

namespace game {

class HolidayEventOfferAnalytics final : public IHolidayEventOfferAnalytics {
 public:
  HolidayEventOfferAnalytics(IAnalytics& analytics, IHolidayStoryEventService& event,
                             engine::Id<StoryEventType::Holiday, IStoryEventLevelService> levelService,
                             IHolidayStoryEventLevelManager& levelManager, IActiveLevelAnalytics& activeLevel,
                             IStoreService& store, ITimeProviderSwitcher& clock)
      : _analytics(analytics),
        _event(event),
        _levelService(levelService),
        _levelManager(levelManager),
        _activeLevel(activeLevel),
        _store(store),
        _clock(clock) {}

  void SendOfferShown(const IHolidayOffer& offer, OpenOfferReason reason) override;
  void SendOfferAction(const IHolidayOffer& offer, OfferAction action) override;

 private:
  void Send(const std::string& name, const IHolidayOffer& offer, AnalyticsParameters parameters);

  IAnalytics& _analytics;
  IHolidayStoryEventService& _event;
  IStoryEventLevelService& _levelService;
  IHolidayStoryEventLevelManager& _levelManager;
  IActiveLevelAnalytics& _activeLevel;
  IStoreService& _store;
  ITimeProviderSwitcher& _clock;
};

}  // namespace game
