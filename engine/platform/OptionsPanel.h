#pragma once

#include "engine/core/Event.h"
#include "engine/platform/IOptionsPanel.h"
#include "engine/platform/OptionsPanelView.h"
#include "engine/platform/StandIn.h"

namespace engine {

class Container;

// Shows the options as a plain list, which the key F1 opens and closes.
class OptionsPanel final : public StandIn, public IOptionsPanel {
 public:
  explicit OptionsPanel(Container& container) : StandIn("OptionsPanel"), _container(container) {}
  ~OptionsPanel() override;

  void Initialize() override;
  void Add(const Options& options) override;
  void Remove(const Options& options) override;
  void Refresh(const PanelOption& option) override;
  Options GetOptions() const override;

 private:
  void Toggle();
  void Close();

  Container& _container;
  Options _options;
  Ref<OptionsPanelView> _view;
  Subscription _key;
  Subscription _close;
};

}  // namespace engine
