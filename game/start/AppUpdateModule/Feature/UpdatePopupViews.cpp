#include "game/start/AppUpdateModule/Feature/UpdatePopupViews.h"

#include "engine/templates/Template.h"

namespace game {

static const engine::ComponentClass<ForceUpdatePopupView> forceUpdate;
static const engine::ComponentClass<SoftUpdateAppPopupView> softUpdate;

void ForceUpdatePopupView::SetLocalization(std::string title, std::string description, std::string update) {
  titleText->SetText(std::move(title));
  descriptionText->SetText(std::move(description));
  updateBtnText->SetText(std::move(update));
}

void ForceUpdatePopupView::Bind(engine::Fields& fields) {
  fields("updateBtn", updateBtn)("titleText", titleText)("descriptionText", descriptionText);
  fields("updateBtnText", updateBtnText);
}

void ForceUpdatePopupView::OnEnable() {
  _updateClick = updateBtn->Clicked.Subscribe([this] { UpdateClicked.Raise(); });
}

void SoftUpdateAppPopupView::Bind(engine::Fields& fields) {
  ForceUpdatePopupView::Bind(fields);
  fields("closeBtn", closeBtn);
}

void SoftUpdateAppPopupView::OnEnable() {
  ForceUpdatePopupView::OnEnable();
  _closeClick = closeBtn->Clicked.Subscribe([this] { ClosedButtonClicked.Raise(); });
}

void SoftUpdateAppPopupView::OnDisable() {
  ForceUpdatePopupView::OnDisable();
  _closeClick.Unsubscribe();
}

}  // namespace game
