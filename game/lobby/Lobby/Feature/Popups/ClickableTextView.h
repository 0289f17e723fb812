/*
 * Gives a text a tap handler that opens the link under the finger, if there is one, and then
 * reports the tap. Both can happen for the same tap.
 */
#pragma once

#include "engine/templates/Template.h"
#include "engine/widgets/Receivers.h"
#include "engine/widgets/Text.h"
#include "game/base/GameCommon/Infrastructure/OpenUrlHelper.h"

namespace game {

// A text that can be tapped, and whose links open.
class ClickableTextView final : public Component, public engine::IClickReceiver {
 public:
  static constexpr bool kIsAttached = true;
  static inline const ComponentClass<ClickableTextView> registered;

  Event<const std::string&> OnTextClicked;  // with the whole text

  void SetClickableText(const std::string& value) { valueText->SetText(value); }
  void OnClick(engine::Vector2 point) override {
    // With isHyperlink off the text is not searched, so links in it stay closed and only the event
    // is raised.
    const std::string link(isHyperlink ? valueText->LinkAt(point) : "");
    if (!link.empty()) OpenUrlHelper::OpenUrl(link);
    OnTextClicked.Raise(valueText->GetText());
  }

  void Bind(Fields& fields) override { fields("valueText", valueText)("isHyperlink", isHyperlink); }

 private:
  Ref<engine::Text> valueText;
  bool isHyperlink = false;
};

}  // namespace game
