/*
 * Takes a component through its life, from activation to its end. RefreshActivity derives
 * _isActive from the component and its object, and calls OnEnable or OnDisable only when it
 * changes. Destroy ends a single component by way of End, which runs the last callbacks, and then
 * hands it to SceneTree.
 */
#include "engine/scene/Component.h"

#include "engine/scene/SceneState.h"

namespace engine {

SceneObject& Component::Owner() const {
  if (!_owner || !IsAlive()) throw DeadReferenceException(typeid(SceneObject));
  return *_owner;
}

Rect& Component::GetRect() const { return Owner().GetRect(); }

void Component::SetEnabled(bool enabled) {
  _enabled = enabled;
  RefreshActivity();
}

CancellationToken Component::DestroyToken() const {
  if (!_destroyed) {
    _destroyed.emplace();
    // A token first asked for after the end is cancelled from the start.
    if (!IsAlive()) _destroyed->request_stop();
  }
  return _destroyed->get_token();
}

void Component::Destroy() {
  if (!IsAlive()) return;
  if (this == &Owner().GetRect()) throw std::logic_error("An object never loses its rectangle");
  // Keeps the component in existence when the owner's list lets go of it below.
  const std::shared_ptr<const Mortal> self = std::static_pointer_cast<const Mortal>(shared_from_this());
  SceneObject& owner = *_owner;
  End();
  std::erase_if(owner._components, [this](const auto& component) { return component.get() == this; });
  SceneTree::Bury(self);
}

void Component::Redraw() const {
  if (_isActive) SceneTree::RequestDrawing();
}

void Component::RefreshActivity() {
  const bool active = _isCreated && _enabled && IsAlive() && _owner->_activeInHierarchy;
  if (active == _isActive) return;
  // Set before the callback, so an OnEnable that disables its own component gets its OnDisable at
  // once.
  _isActive = active;
  SceneTree::State& tree = SceneTree::Get();
  tree.needsLayout = tree.needsDrawing = true;
  if (active && !_isStarted) tree.toStart.push_back(this);
  detail::CallGuarded([&] { active ? OnEnable() : OnDisable(); });
}

void Component::End() {
  if (_isActive) {
    _isActive = false;
    // Redraw would do nothing here, as _isActive is already false.
    SceneTree::RequestDrawing();
    detail::CallGuarded([&] { OnDisable(); });
  }
  if (_isCreated) detail::CallGuarded([&] { OnDestroy(); });
  _isCreated = false;
  // Waiting code is cancelled while Owner still works; only then does the component count as dead.
  if (_destroyed) _destroyed->request_stop();
  *_alive = false;
}

}  // namespace engine
