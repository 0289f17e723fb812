#include "game/shop/StoreModule/Infrastructure/StoreButtonView.h"

#include "engine/scene/Rect.h"
#include "engine/templates/Template.h"

namespace game {

void StoreButtonView::Bind(Fields& fields) {
  fields("placement", placement)("buttonContainer", buttonContainer)("button", button);
  fields("localizationComponent", localizationComponent);
  fields.Optional("timerGiftBadgeContainer", timerGiftBadgeContainer);
}

void StoreButtonView::OnEnable() {
  _clicked = button->Clicked.Subscribe([this] { ButtonCLicked.Raise(); });
}

void StoreButtonView::ClickButton() { button->Click(); }

engine::Vector2 StoreButtonView::GetButtonPosition() const { return button->GetRect().WorldPosition(); }

}  // namespace game
