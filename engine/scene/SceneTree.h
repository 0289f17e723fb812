#pragma once

#include "engine/scene/SceneObject.h"

namespace engine {

class Painter;

// All scene objects together. The frame loop moves it on by itself; the window draws it.
class SceneTree {
 public:
  // Whether anything changed since it was drawn last.
  static bool NeedsDrawing();
  static void RequestDrawing();
  // Draws all that can be seen, the lowest first, between Painter::Begin and Finish.
  static void Draw(Painter& painter);

  // Tell every component.
  static void SetFocus(bool focus);
  static void SetPaused(bool paused);
  static void Quit();
};

}  // namespace engine
