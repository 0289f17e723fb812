#pragma once

#include <cstdint>
#include <filesystem>
#include <memory>
#include <vector>

#include "engine/draw/Area.h"
#include "engine/draw/Color.h"
#include "engine/draw/Looks.h"
#include "engine/draw/Sprite.h"
#include "engine/draw/TextLayout.h"
#include "engine/draw/Transform.h"

namespace engine {

// How an image differs from its look or sprite.
struct Paint {
  Color color;                         // multiplies each colour
  const Material* material = nullptr;  // replaces the colours
  float colorFactor = 0;               // 0 shows the own colours, 0.3 dims them, 1 leaves ink alone
  float fill = 1;                      // the share that is shown, from the left
  float dissolved = 0;                 // 0 is whole, 1 is gone
  float shine = 0;                     // a band of light that passes from the left (0) to the right (1)
};

// Draws the screen. Each frame the widgets call it for all that they show; it notes this down, compares it with the
// frame before and rasterises only the regions that differ.
class Painter {
 public:
  Painter();
  ~Painter();

  // A frame of so many pixels begins, and ends with Finish, which returns the changed regions in pixels.
  void Begin(int width, int height, Color background);
  const std::vector<Area>& Finish();
  // Whether the same frame, drawn once more, would look better: pictures get sharp when they keep their size.
  bool WantsAnotherFrame() const;

  // From now on positions are in a space that leads to the screen this way; the screen has its origin at the bottom
  // left and y points up.
  void SetTransform(const Transform& toScreen);
  // Of all that follows, from 0 to 1.
  void SetOpacity(float opacity);
  // Until PopClip nothing outside this area of the screen is drawn, whatever the transform.
  void PushClip(const Area& area);
  void PopClip();

  // `area` is the box's body at rest; its ledge hangs below.
  void Draw(const Box& box, const Area& area, const Paint& paint = {});
  void Draw(const Look& look, LookState state, const Area& area, const Paint& paint = {});
  void Draw(const Sprite& sprite, const Area& area, const Paint& paint = {});
  // `corner` is the lower left corner of the text's box.
  void Draw(const TextLayout& text, Vector2 corner, const Paint& paint = {});

  // The picture as it stands after Finish.
  const Pixels& Picture() const;
  void SavePng(const std::filesystem::path& file) const;

 private:
  struct State;
  std::unique_ptr<State> _state;
};

}  // namespace engine
