#pragma once

#include "engine/core/Container.h"
#include "game/base/ControlsModule/Infrastructure/ControlsContext.h"
#include "game/base/ControlsModule/Infrastructure/IControlsEditorApi.h"

namespace game {

// Keeps the stack of contexts; what the newest says is what the player sees.
class ControlsService final : public IControlsService, public IControlsEditorApi, public engine::IInitializable {
 public:
  void Initialize() override;

  ControlsHandle EnableMode(const ControlsMode& mode) override;
  ControlsHandle PushContext(const std::string& name) override;
  ControlState GetControlState(const Control& control) override { return _contexts.back()->StateOf(control); }
  Subscription Subscribe(const Control& control, std::function<void(ControlState)> handler) override;

  const ControlsContext& ActiveContext() const override { return *_contexts.back(); }
  std::vector<const ControlsContext*> Contexts() const override;

 private:
  // Runs a change of the contexts and reports every control that looks different after it.
  void ChangeContexts(const std::function<void()>& change);
  void Listen();
  void Report(const Control& control, ControlState state);

  std::vector<std::shared_ptr<ControlsContext>> _contexts;
  std::vector<const Control*> _usedControls;  // every control whose change was ever reported
  std::unordered_map<const Control*, Event<ControlState>> _subscriptions;
  Subscription _activeContextChanges;
};

}  // namespace game
