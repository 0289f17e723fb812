#pragma once

#include "engine/core/Task.h"
#include "engine/scene/Rect.h"
#include "engine/scene/SceneObject.h"

namespace engine {

// All scene objects together. The frame loop moves them on by itself; the window draws them.
class SceneTree {
 public:
  // Whether anything changed since it was drawn last.
  static bool NeedsDrawing();
  static void RequestDrawing();
  static void RequestLayout();
  // Draws all that can be seen, the lowest first, between Painter::Begin and Finish.
  static void Draw(Painter& painter);

  // The objects that take a tap at a point of the screen, the topmost first.
  static std::vector<Ref<SceneObject>> At(Vector2 point);

  // The screen has another size.
  static void PlaceAnew();

  // Tell every active component.
  static void SetFocus(bool hasFocus);
  static void SetPaused(bool isPaused);
  static void Quit();

 private:
  friend class Component;
  friend class Layout;
  friend class Rect;
  friend class SceneObject;
  friend class Scenes;

  struct State;
  static State& Get();
  static const bool isReady;
  static void CallAll(const std::function<void(Component&)>& function);

  // An object with what the objects above it do to it.
  struct Item {
    const SceneObject* object;
    float opacity;
    Vector2 shift;
    int order;
    std::optional<Area> clip;
  };
  static void Collect(const SceneObject& object, Item above, std::vector<Item>& items);
  // What can be seen, in drawing order.
  static std::vector<Item> Collect();

  static void Start();
  static void Update(const std::vector<Component*>& components, void (Component::*hook)());
  static void Bury(std::shared_ptr<const Mortal> dead);
  static void Free();
  static void Shutdown();
};

}  // namespace engine
