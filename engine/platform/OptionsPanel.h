#pragma once

#include <set>

#include "engine/core/Event.h"
#include "engine/platform/IOptionsPanel.h"
#include "engine/platform/OptionsPanelView.h"
#include "engine/platform/StandIn.h"

namespace engine {

class Container;

// Shows the options as a list, which the key F1 opens and closes. Each category unfolds when its name is tapped.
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
  void Show();

  Container& _container;
  Options _options;
  std::set<std::string> _unfolded;  // categories, also while it is closed
  Ref<OptionsPanelView> _view;
  Subscription _key;
  Subscription _close;
  Subscription _fold;
};

}  // namespace engine
