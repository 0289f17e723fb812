/*
 * Fades the loading cover in and out by tweening the opacity of its canvas group.
 */
#include "game/base/SceneTransitionModule/Feature/SceneLoadingPopupView.h"

#include "engine/templates/Template.h"
#include "game/base/Helpers/Infrastructure/TweenHelper.h"

namespace game {

using engine::CanvasGroup;

void SceneLoadingPopupView::Bind(Fields& fields) {
  fields("canvasGroup", canvasGroup)("animationDuration", animationDuration);
}

Task<> SceneLoadingPopupView::FadeTo(float alpha) {
  // Moved into the tween, because this function returns before the fade has run.
  engine::Property<float> opacity(*canvasGroup, &CanvasGroup::Alpha, &CanvasGroup::SetAlpha);
  return AsAwaitable(engine::Tween::To(std::move(opacity), alpha, animationDuration), DestroyToken());
}

}  // namespace game
