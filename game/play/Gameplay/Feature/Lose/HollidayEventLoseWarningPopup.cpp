/*
 * Shows what a lost holiday level costs beside the player's balance, and reports the choice as its
 * result: true for the revive, false for the restart. The resolver at the end decides which levels
 * lead to this popup.
 */
#include "game/play/Gameplay/Feature/Lose/HollidayEventLoseWarningPopup.h"

#include "game/base/NavigationModule/Infrastructure/NavigationRoutes.h"

namespace game {

void HollidayEventLoseWarningPopupView::Bind(Fields& fields) {
  PopupView::Bind(fields);
  fields("restartButton", restartButton)("reviveButton", reviveButton);
  fields("itemsToLoseText", itemsToLoseText)("itemsBalanceText", itemsBalanceText);
}

std::string HollidayEventLoseWarningPopupPresenter::RemoteResourcesGroup() const {
  const auto event = _storyEventService.ActiveStoryEvent();
  // Having no active story event is a normal case here and gives an empty group name.
  return event ? event->remoteResourcesGroup : "";
}

void HollidayEventLoseWarningPopupPresenter::Prepare(HollidayEventLoseWarningPopupView& view) {
  const auto event = _storyEventService.ActiveHolidayEvent();
  view.itemsBalanceText->SetText(std::to_string(_currencyManager.GetAmountById("currency/holiday")));
  // Without an active holiday event there is no price to ask for, so the popup shows 0.
  view.itemsToLoseText->SetText(std::to_string(event ? _storyEventLevelManager.GetLevelPrice(*event) : 0));
  OnTap(view.restartButton, [this] { Close(false); });
  OnTap(view.reviveButton, [this] { Close(true); });
}

std::optional<Route> EventLoseWarningPopupRouteResolver::Resolve(LevelType levelType) const {
  // Only holiday levels have a warning route; other types get no route, which the caller must
  // expect.
  if (levelType == LevelType::HolidayStoryEvent) return NavigationRoutes::HolidayStoryEventWarningPopup;
  return std::nullopt;
}

}  // namespace game
