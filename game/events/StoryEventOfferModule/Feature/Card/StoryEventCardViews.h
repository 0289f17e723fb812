#pragma once

#include "engine/scene/Canvas.h"
#include "engine/scene/Rect.h"
#include "engine/widgets/Button.h"
#include "engine/widgets/Slider.h"
#include "game/base/GameCommon/Infrastructure/LocalizationTextComponent.h"
#include "game/shop/OffersModule/Infrastructure/IOfferPresenter.h"

namespace game {

// The place of an event's card in the lobby, as large as the card.
struct StoryEventWidgetContainerView final : BaseOfferView {
  static inline const ComponentClass<StoryEventWidgetContainerView> registered;
};

// The card, which comes with the event: its picture, the time left and how much of the album is done.
struct StoryEventWidgetView : Component {
  void Bind(Fields& fields) override {
    fields("openButton", openButton)("timeLeftText", timeLeftText)("localizationComponent", localizationComponent);
    fields.Optional("progressText", progressText).Optional("progressSlider", progressSlider);
  }

  Ref<engine::Button> openButton;
  Ref<engine::Text> timeLeftText, progressText;
  Ref<engine::Slider> progressSlider;
  Ref<LocalizationTextComponent> localizationComponent;
  static inline const ComponentClass<StoryEventWidgetView> registered;
};

// That of a holiday also counts the player's items, and has a dot where there is something to do.
struct HolidayStoryEventWidgetView final : StoryEventWidgetView {
  void Bind(Fields& fields) override {
    StoryEventWidgetView::Bind(fields);
    fields("itemsCountText", itemsCountText)("flyingItemSpawnPoint", flyingItemSpawnPoint);
    fields("notificationContainer", notificationContainer)("notificationCanvas", notificationCanvas);
  }

  Ref<engine::Text> itemsCountText;
  Ref<engine::Rect> flyingItemSpawnPoint;
  Ref<SceneObject> notificationContainer;
  Ref<engine::DrawLayer> notificationCanvas;
  static inline const ComponentClass<HolidayStoryEventWidgetView> registered;
};

}  // namespace game
