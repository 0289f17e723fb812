#pragma once

#include "engine/scene/Canvas.h"

namespace game {

// Covers the screen while the scene changes.
class SceneLoadingPopupView final : public Component {
 public:
  void Bind(Fields& fields) override;
  void OnCreate() override { canvasGroup->SetAlpha(0); }

  // Both end when the fading does.
  Task<> FadeInAsync() { return FadeTo(1); }
  Task<> FadeOutAsync() { return FadeTo(0); }

 private:
  Task<> FadeTo(float alpha);

  Ref<engine::CanvasGroup> canvasGroup;
  float animationDuration = 0.3f;

  static inline const ComponentClass<SceneLoadingPopupView> registered;
};

}  // namespace game
