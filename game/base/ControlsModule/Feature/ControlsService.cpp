#include "game/base/ControlsModule/Feature/ControlsService.h"

#include "game/base/Helpers/Infrastructure/Find.h"

namespace game {

void ControlsService::Initialize() {
  _contexts.push_back(std::make_shared<ControlsContext>("Main"));
  Listen();
}

ControlsHandle ControlsService::EnableMode(const ControlsMode& mode) {
  const std::shared_ptr<ControlsContext> context = _contexts.back();
  context->SetMode(mode, true);
  return std::make_unique<ActionDisposable>([context, &mode] { context->SetMode(mode, false); });
}

ControlsHandle ControlsService::PushContext(const std::string& name) {
  const auto context = std::make_shared<ControlsContext>(name);
  ChangeContexts([&] { _contexts.push_back(context); });
  return std::make_unique<ActionDisposable>(
      [this, context] { ChangeContexts([&] { std::erase(_contexts, context); }); });
}

void ControlsService::ChangeContexts(const std::function<void()>& change) {
  const std::shared_ptr<ControlsContext> previous = _contexts.back();
  change();
  Listen();
  const std::shared_ptr<ControlsContext> active = _contexts.back();
  const std::vector<const Control*> used = _usedControls;
  for (const Control* control : used)
    if (active->StateOf(*control) != previous->StateOf(*control)) Report(*control, active->StateOf(*control));
}

void ControlsService::Listen() {
  _activeContextChanges = _contexts.back()->ControlStateChanged.Subscribe(
      [this](const Control& control, ControlState state) { Report(control, state); });
}

void ControlsService::Report(const Control& control, ControlState state) {
  if (!Contains(_usedControls, &control)) _usedControls.push_back(&control);
  _subscriptions[&control].Raise(state);
}

Subscription ControlsService::Subscribe(const Control& control, std::function<void(ControlState)> handler) {
  return _subscriptions[&control].Subscribe(std::move(handler));
}

std::vector<const ControlsContext*> ControlsService::Contexts() const {
  std::vector<const ControlsContext*> contexts;
  for (const auto& context : _contexts) contexts.push_back(context.get());
  return contexts;
}

}  // namespace game
