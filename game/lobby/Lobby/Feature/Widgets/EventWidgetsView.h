#pragma once

#include "engine/templates/Template.h"
#include "engine/widgets/ScrollView.h"
#include "game/base/GameCommon/Infrastructure/LocalizationTextComponent.h"

namespace game {

// Stands in the row of widgets while that is nearly empty.
class ComingSoonWidgetView final : public Component {
 public:
  static inline const ComponentClass<ComingSoonWidgetView> registered;

  LocalizationTextComponent& LocalizationComponent() const { return *localizationTextComponent; }
  void Bind(Fields& fields) override { fields("localizationTextComponent", localizationTextComponent); }

 private:
  Ref<LocalizationTextComponent> localizationTextComponent;
};

// A row of widgets that can be dragged sideways.
class EventWidgetsView final : public Component {
 public:
  static inline const ComponentClass<EventWidgetsView> registered;

  Ref<engine::ScrollView> ScrollRect() const { return scrollRect; }
  Ref<ComingSoonWidgetView> ComingSoonView() const { return comingSoonView; }
  void SetActiveComingSoon(bool isActive) {
    if (comingSoonView) comingSoonView->Owner().SetActive(isActive);
  }
  // Scrolls a little, so that a widget that is cut off tells of the others.
  void ApplyScrollOffset() {
    const float hidden = scrollRect->Content()->Size().x - scrollRect->Viewport()->Size().x;
    const float position = hidden > 0 ? std::clamp(scrollOffset / hidden, 0.0f, 1.0f) : 0;
    scrollRect->SetPosition({position, scrollRect->Position().y});
  }

  void Bind(Fields& fields) override {
    fields("scrollRect", scrollRect)("scrollOffset", scrollOffset).Optional("comingSoonView", comingSoonView);
  }

 private:
  Ref<engine::ScrollView> scrollRect;
  Ref<ComingSoonWidgetView> comingSoonView;
  float scrollOffset = 0;
};

}  // namespace game
