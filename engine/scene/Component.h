#pragma once

#include <memory>
#include <optional>
#include <typeindex>

#include "engine/core/Cancellation.h"
#include "engine/core/Vector2.h"
#include "engine/scene/Ref.h"

namespace engine {

class Container;
class Fields;
class Painter;
class Rect;
class SceneObject;

namespace detail {

// Which of the functions that are called each frame a class has of its own.
struct Hooks {
  bool update = false;
  bool lateUpdate = false;
  bool layout = false;
};
template <class T>
constexpr Hooks HooksOf();

}  // namespace detail

// What a component does to the drawing of its object and of all below it.
struct Surroundings {
  float opacity = 1;
  std::optional<int> order;  // draws all of it in this order among all layers
  // Only for what is below:
  float contentOpacity = 1;
  Vector2 contentShift;  // in layout units
};

// A piece of behaviour or appearance of a scene object. Views are components too. The functions with empty bodies are
// called by the engine; an exception in one of them goes to the log, and the frame goes on.
class Component : public Mortal {
 public:
  // The object that it belongs to; throws once the component is destroyed.
  SceneObject& Owner() const;
  // Where its object stands.
  Rect& GetRect() const;
  // Whether its object is active, all above it too, and the component enabled.
  bool IsActive() const { return _isActive; }
  bool Enabled() const { return _enabled; }
  void SetEnabled(bool enabled);
  // Cancelled when the component is destroyed.
  CancellationToken DestroyToken() const;
  // Ends it alone; its object stays.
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
  // Each frame while it is active: after the ordinary awaited code, and after animations and layout.
  virtual void OnUpdate() {}
  virtual void OnLateUpdate() {}
  // The size of its rectangle changed, or is known for the first time.
  virtual void OnRectChanged() {}
  // The game gained or lost the input focus, was paused or goes on, and is about to end.
  virtual void OnFocus(bool) {}
  virtual void OnPause(bool) {}
  virtual void OnQuit() {}
  virtual void OnDestroy() {}

  // Shows it, in the space of its rectangle: the pivot is the origin. Called only when something changed, see Redraw.
  virtual void Draw(Painter&) {}
  virtual void Surround(Surroundings&) const {}
  // Whether it takes a tap at this point of the screen, and so keeps it from what is underneath.
  virtual bool CatchesTap(Vector2) const { return false; }
  // Places its children or sizes itself. Called again until nothing moves any more.
  virtual void OnLayout() {}

 protected:
  // To be called when what Draw or Surround says has changed.
  void Redraw() const;

 private:
  friend class Layout;
  friend class Rect;
  friend class SceneObject;
  friend class SceneTree;
  friend class Template;

  void RefreshActivity();
  void End();

  SceneObject* _owner = nullptr;
  mutable std::optional<CancellationTokenSource> _destroyed;
  detail::Hooks _hooks;
  bool _enabled = true;
  bool _isCreated = false;
  bool _isActive = false;
  bool _isStarted = false;
};

template <class T>
constexpr detail::Hooks detail::HooksOf() {
  return {!std::is_same_v<decltype(&T::OnUpdate), void (Component::*)()>,
          !std::is_same_v<decltype(&T::OnLateUpdate), void (Component::*)()>,
          !std::is_same_v<decltype(&T::OnLayout), void (Component::*)()>};
}

namespace detail {

// How to make a component class of which only the name is known.
struct ComponentKind {
  std::shared_ptr<Component> (*make)();
  bool isAttached;  // joins the object that it stands in, instead of making one
  Hooks hooks;
};
template <class T>
concept IsAttached = T::kIsAttached;
void RegisterComponent(std::type_index type, ComponentKind kind);

}  // namespace detail

// Makes a component class known to templates by its name. One line in the class:
//   static inline const ComponentClass<ErrorPopupView> registered;
// A class with `static constexpr bool kIsAttached = true` adds itself to the object that its element stands in.
template <class T>
class ComponentClass {
 public:
  ComponentClass() {
    const auto make = []() -> std::shared_ptr<Component> { return std::make_shared<T>(); };
    detail::RegisterComponent(typeid(T), {make, detail::IsAttached<T>, detail::HooksOf<T>()});
  }
};

}  // namespace engine
