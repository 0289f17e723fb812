#pragma once

#include "engine/scene/Canvas.h"

namespace game {

// Covers the screen while the scene changes.
class SceneLoadingPopupView final : public engine::Component {
 public:
  void Bind(engine::Fields& fields) override;
  void OnCreate() override { canvasGroup->SetAlpha(0); }

  // Both end when the fading does.
  engine::Task<> FadeInAsync() { return FadeTo(1); }
  engine::Task<> FadeOutAsync() { return FadeTo(0); }

 private:
  engine::Task<> FadeTo(float alpha);

  engine::Ref<engine::CanvasGroup> canvasGroup;
  float animationDuration = 0.3f;

  static inline const engine::ComponentClass<SceneLoadingPopupView> registered;
};

}  // namespace game
