#pragma once

#include <filesystem>

#include "Folders.h"
#include "engine/core/Loop.h"
#include "engine/draw/Painter.h"
#include "engine/scene/Rect.h"
#include "engine/scene/SceneTree.h"
#include "engine/scene/Scenes.h"
#include "engine/scene/Screen.h"
#include "engine/widgets/Input.h"

namespace engine {

// Stands in for the player and the window (fixtures are called Test already). Each call runs the frames that it needs.
class Player {
 public:
  // The looks are there, and the screen is so large.
  static void Open(Vector2 size = {1080, 1920}) {
    Looks::Load(std::filesystem::path(kContentFolder) / "looks.xml");
    Screen::SetSize(size);
  }

  // Puts the finger down, and lifts it a frame later.
  static void Press(Vector2 point) {
    Input::PointerDown(point);
    Loop::Step();
    Input::PointerUp(point);
    Loop::Step();
  }
  // Presses the middle of an active object, whatever covers it. The path may begin anywhere in the scene.
  static void Click(std::string_view nodePath) {
    const Rect& rect = Find(nodePath).GetRect();
    Press(rect.ToWorld(rect.Bounds().Center()));
  }
  static void Drag(Vector2 from, Vector2 to, int frames = 6) {
    Input::PointerDown(from);
    Loop::Step();
    for (int i = 1; i <= frames; ++i) {
      Input::PointerMoved(from + (to - from) * (static_cast<float>(i) / static_cast<float>(frames)));
      Loop::Step();
    }
    Input::PointerUp(to);
    Loop::Step();
  }
  static void Write(std::string text) {
    Input::Typed(std::move(text));
    Loop::Step();
  }
  static void SetFocus(bool hasFocus) {
    Input::FocusChanged(hasFocus);
    Loop::Step();
  }
  static void SetPaused(bool isPaused) {
    Input::PauseChanged(isPaused);
    Loop::Step();
  }

  // The first active object at a path of names; throws when there is none.
  static SceneObject& Find(std::string_view nodePath) {
    if (const Ref<SceneObject> found = TryToFind(nodePath)) return *found;
    throw std::invalid_argument("The scene has no active " + std::string(nodePath));
  }
  static bool IsThere(std::string_view nodePath) { return bool(TryToFind(nodePath)); }

  // Leaves a picture of the screen in build/test/shots.
  static void Shoot(const std::string& name) {
    const Vector2 size = Screen::Size();
    Painter painter;
    do {
      painter.Begin(static_cast<int>(size.x), static_cast<int>(size.y), Looks::GetColor("paper"));
      SceneTree::Draw(painter);
      painter.Finish();
    } while (painter.WantsAnotherFrame());
    painter.SavePng(std::filesystem::path(kShotsFolder) / (name + ".png"));
  }

 private:
  static Ref<SceneObject> TryToFind(std::string_view nodePath) {
    for (const Ref<SceneObject>& root : Scenes::Roots())
      if (const Ref<SceneObject> found = FindIn(*root, nodePath)) return found;
    return nullptr;
  }
  static Ref<SceneObject> FindIn(SceneObject& object, std::string_view path) {
    const std::string_view name = path.substr(0, path.find('/'));
    if (!object.ActiveInHierarchy()) return nullptr;
    if (object.Name() == name) {
      if (name.size() == path.size()) return object;
      const Ref<SceneObject> found = object.Find(path.substr(name.size() + 1));
      if (found && found->ActiveInHierarchy()) return found;
    }
    for (int i = 0; i < object.ChildCount(); ++i)
      if (const Ref<SceneObject> found = FindIn(object.Child(i), path)) return found;
    return nullptr;
  }
};

}  // namespace engine
