#pragma once

#include "engine/core/Cancellation.h"
#include "engine/scene/Ref.h"

namespace engine {

class Container;
class Fields;
class Painter;
class Rect;
class SceneObject;

// A piece of behaviour or appearance of a scene object. Views are components too. The functions with empty bodies are
// called by the engine; an exception in one of them goes to the log, and the frame goes on.
class Component : public Mortal {
 public:
  // The object that it belongs to; throws once that is destroyed.
  SceneObject& Owner() const;
  // Where its object stands.
  Rect& GetRect() const;
  // Whether its object is active, all above it too, and the component enabled.
  bool IsActive() const { return _isActive; }
  bool Enabled() const { return _enabled; }
  void SetEnabled(bool enabled);
  // Cancelled when the component is destroyed.
  CancellationToken DestroyToken() const { return _destroyed.get_token(); }
  // Removes it alone from its object.
  void Destroy();

  // Names the fields that templates fill, and the methods that clips call.
  virtual void Bind(Fields&) {}
  // Takes the services that it needs.
  virtual void Inject(Container&) {}

  // Once, when it is instantiated, also on an inactive object: its fields are filled and its services there.
  virtual void OnCreate() {}
  // Whenever IsActive changes.
  virtual void OnEnable() {}
  virtual void OnDisable() {}
  // Once, in the first frame in which it is active.
  virtual void OnStart() {}
  // Each frame while it is active: with the ordinary awaited code, and after animations and layout.
  virtual void OnUpdate() {}
  virtual void OnLateUpdate() {}
  // The size of its rectangle changed.
  virtual void OnRectChanged() {}
  // The game gained or lost the input focus, was paused or goes on, and is about to end.
  virtual void OnFocus(bool) {}
  virtual void OnPause(bool) {}
  virtual void OnQuit() {}
  virtual void OnDestroy() {}
  // Shows it, in the space of its rectangle: the pivot is the origin. Called only when something changed, see Redraw.
  virtual void Draw(Painter&) {}

 protected:
  // To be called when what Draw shows has changed.
  void Redraw() const;

 private:
  friend class SceneObject;
  friend class SceneTree;

  Ref<SceneObject> _owner;
  CancellationTokenSource _destroyed;
  bool _enabled = true;
  bool _isCreated = false;
  bool _isActive = false;
  bool _isStarted = false;
  bool _updates = false;
  bool _lateUpdates = false;
};

namespace detail {

// Whether a class has an OnUpdate or OnLateUpdate of its own; only then they are called.
template <class T>
inline constexpr bool kUpdates = !std::is_same_v<decltype(&T::OnUpdate), void (Component::*)()>;
template <class T>
inline constexpr bool kLateUpdates = !std::is_same_v<decltype(&T::OnLateUpdate), void (Component::*)()>;

}  // namespace detail

}  // namespace engine
