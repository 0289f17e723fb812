#include "engine/platform/OptionsPanelView.h"

#include "engine/templates/Template.h"

namespace engine {

void OptionsPanelView::Bind(Fields& fields) {
  fields("closeButton", _closeButton)("rows", _rows)("heading", _heading)("row", _row);
}

void OptionsPanelView::Show(const IOptionsPanel::Options& options, const std::set<std::string>& unfolded) {
  _headingTaps.clear();
  while (_rows->ChildCount() > 0) _rows->Child(0).Destroy();
  const std::string* category = nullptr;
  for (const auto& option : options) {
    const bool isUnfolded = unfolded.contains(option->category);
    if (!category || *category != option->category) AddHeading(option->category, isUnfolded);
    category = &option->category;
    if (isUnfolded) Instantiate(*_container, _row, _rows)->Show(option);
  }
}

void OptionsPanelView::AddHeading(const std::string& category, bool isUnfolded) {
  const Ref<Button> heading = Instantiate(*_container, _heading, _rows);
  heading->Owner().GetAllBelow<Text>().at(0)->SetText((isUnfolded ? "– " : "+ ") + category);
  _headingTaps.push_back(heading->Clicked.Subscribe([this, category] { CategoryTapped.Raise(category); }));
}

void OptionsPanelView::Refresh(const PanelOption& option) {
  for (const Ref<OptionRow>& row : _rows->GetAllBelow<OptionRow>())
    if (row->Option() == &option) row->Refresh();
}

}  // namespace engine
