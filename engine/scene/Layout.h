#pragma once

#include "engine/scene/Rect.h"

namespace engine {

// Puts the children of groups in their places, once a frame and whenever somebody can't wait for it.
class Layout {
 public:
  // Settles all positions inside the call. What was moved out of its place in a group stays there until something in
  // the group changes.
  static void Now();
  // The same, and the groups at and below this rectangle put all their children back in place.
  static void Now(const Rect& rect);

 private:
  // Tells the components whose sizes have changed.
  static void Report();
};

}  // namespace engine
