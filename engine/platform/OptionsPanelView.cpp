#include "engine/platform/OptionsPanelView.h"

#include "engine/templates/Template.h"

namespace engine {

void OptionsPanelView::Bind(Fields& fields) {
  fields("closeButton", _closeButton)("rows", _rows)("heading", _heading)("row", _row);
}

void OptionsPanelView::Show(const IOptionsPanel::Options& options) {
  while (_rows->ChildCount() > 0) _rows->Child(0).Destroy();
  const std::string* category = nullptr;
  for (const auto& option : options) {
    if (!category || *category != option->category)
      Instantiate(*_container, _heading, _rows)->SetText(option->category);
    category = &option->category;
    Instantiate(*_container, _row, _rows)->Show(option);
  }
}

void OptionsPanelView::Refresh(const PanelOption& option) {
  for (const Ref<OptionRow>& row : _rows->GetAllBelow<OptionRow>())
    if (row->Option() == &option) row->Refresh();
}

}  // namespace engine
