#pragma once

#include "game/base/NavigationModule/Infrastructure/Route.h"
#include "game/events/StoryEventModule/Infrastructure/IBaseStoryEventService.h"
#include "game/events/StoryEventModule/Infrastructure/IStoryEventLevels.h"
#include "game/online/RemoteResourcesModule/Infrastructure/RemoteResourcePopup.h"
#include "game/player/Coins/Infrastructure/ICurrencyManager.h"

namespace game {

struct HollidayEventLoseWarningPopupView final : PopupView {
  void Bind(Fields& fields) override;

  Ref<engine::Button> restartButton, reviveButton;
  Ref<engine::Text> itemsToLoseText, itemsBalanceText;

  static inline const ComponentClass<HollidayEventLoseWarningPopupView> registered;
};

// The warning of a lost holiday level as a popup of its own, with the event's pictures. Answers whether the player
// revives the level. Nothing opens it: players meet the warning in the lose popup.
class HollidayEventLoseWarningPopupPresenter final
    : public RemoteResourcePopup<HollidayEventLoseWarningPopupView, bool> {
 public:
  HollidayEventLoseWarningPopupPresenter(PopupServices& services,
                                         IRemoteResourcesGroupProvider& remoteResourcesGroupProvider,
                                         IHolidayStoryEventService& storyEventService,
                                         ICurrencyManager& currencyManager,
                                         IHolidayStoryEventLevelManager& storyEventLevelManager)
      : RemoteResourcePopup(services, remoteResourcesGroupProvider, {"WarningPopup", "", VibrationPattern::None}),
        _storyEventService(storyEventService),
        _currencyManager(currencyManager),
        _storyEventLevelManager(storyEventLevelManager) {}

 protected:
  std::string RemoteResourcesGroup() const override;
  void Prepare(HollidayEventLoseWarningPopupView& view) override;

 private:
  IHolidayStoryEventService& _storyEventService;
  ICurrencyManager& _currencyManager;
  IHolidayStoryEventLevelManager& _storyEventLevelManager;
};

// Knows which popup of its own warns of a lost event level; nothing where there is none.
class EventLoseWarningPopupRouteResolver {
 public:
  std::optional<Route> Resolve(LevelType levelType) const;
};

}  // namespace game
