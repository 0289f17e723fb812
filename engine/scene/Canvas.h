#pragma once

#include "engine/core/Vector2.h"
#include "engine/scene/Component.h"

namespace engine {

// Fills the screen with its object, and scales it so that at least the reference size of 1080 x 1920 layout units fits.
class Canvas final : public Component {
 public:
  static constexpr Vector2 kReferenceSize{1080, 1920};

  void Bind(Fields& fields) override;
  void OnCreate() override;
  void Surround(Surroundings& surroundings) const override { surroundings.order = _sortingOrder; }

  // Canvases with a higher order are drawn above the others, and get the taps first.
  int SortingOrder() const { return _sortingOrder; }
  void SetSortingOrder(int order);

 private:
  int _sortingOrder = 0;

  static inline const ComponentClass<Canvas> registered;
};

// Draws its object and all below it in an order of its own, as if it were a canvas.
class DrawLayer final : public Component {
 public:
  static constexpr bool kIsAttached = true;

  void Bind(Fields& fields) override;
  void Surround(Surroundings& surroundings) const override { surroundings.order = _sortingOrder; }

  int SortingOrder() const { return _sortingOrder; }
  void SetSortingOrder(int order);

 private:
  int _sortingOrder = 0;

  static inline const ComponentClass<DrawLayer> registered;
};

// Fades its object with all below it, and decides whether they take part in taps.
class CanvasGroup final : public Component {
 public:
  static constexpr bool kIsAttached = true;

  void Bind(Fields& fields) override;
  void Surround(Surroundings& surroundings) const override { surroundings.opacity *= _alpha; }

  float Alpha() const { return _alpha; }
  void SetAlpha(float alpha);
  bool Interactable() const { return _interactable; }
  void SetInteractable(bool interactable) { _interactable = interactable; }
  // Whether no group on the object or above it forbids its widgets to take part.
  static bool Allows(const SceneObject& object);

 private:
  float _alpha = 1;
  bool _interactable = true;

  static inline const ComponentClass<CanvasGroup> registered;
};

}  // namespace engine
