#pragma once

#include "engine/platform/OptionRow.h"
#include "engine/widgets/Button.h"

namespace engine {

// The list of options on the screen.
class OptionsPanelView final : public Component {
 public:
  void Bind(Fields& fields) override;
  void Inject(Container& container) override { _container = &container; }

  void Show(const IOptionsPanel::Options& options);
  void Refresh(const PanelOption& option);
  Event<>& Closed() { return _closeButton->Clicked; }

 private:
  Container* _container = nullptr;
  Ref<Button> _closeButton;
  Ref<SceneObject> _rows;
  Asset<Text> _heading;
  Asset<OptionRow> _row;

  static inline const ComponentClass<OptionsPanelView> registered;
};

}  // namespace engine
