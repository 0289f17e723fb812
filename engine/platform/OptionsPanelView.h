#pragma once

#include <set>

#include "engine/platform/OptionRow.h"
#include "engine/widgets/Button.h"

namespace engine {

// The list of options on the screen.
class OptionsPanelView final : public Component {
 public:
  void Bind(Fields& fields) override;
  void Inject(Container& container) override { _container = &container; }

  // The names of all categories, and the options of the unfolded ones.
  void Show(const IOptionsPanel::Options& options, const std::set<std::string>& unfolded);
  void Refresh(const PanelOption& option);
  Event<>& Closed() { return _closeButton->Clicked; }
  Event<const std::string&> CategoryTapped;

 private:
  void AddHeading(const std::string& category, bool isUnfolded);

  Container* _container = nullptr;
  Ref<Button> _closeButton;
  Ref<SceneObject> _rows;
  Asset<Button> _heading;
  Asset<OptionRow> _row;
  std::vector<Subscription> _headingTaps;

  static inline const ComponentClass<OptionsPanelView> registered;
};

}  // namespace engine
