#include "game/start/ErrorsModule/Feature/ErrorPopupView.h"

#include "engine/templates/Template.h"

namespace game {

static const engine::ComponentClass<ErrorPopupView> registered;

void ErrorPopupView::Bind(engine::Fields& fields) {
  fields("closeButton", closeButton)("supportButton", supportButton);
}

void ErrorPopupView::OnEnable() {
  _clicks.push_back(closeButton->Clicked.Subscribe([this] { ClosePressed.Raise(); }));
  _clicks.push_back(supportButton->Clicked.Subscribe([this] { SupportPressed.Raise(); }));
}

}  // namespace game
