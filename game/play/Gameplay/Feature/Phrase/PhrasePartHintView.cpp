#include "game/play/Gameplay/Feature/Phrase/PhrasePartHintView.h"

#include "engine/animation/Tween.h"
#include "engine/core/Waits.h"
#include "engine/scene/Rect.h"
#include "engine/templates/Template.h"

namespace game {

using engine::Rect;

namespace {

void SetWidth(Rect& rect, float width) { rect.SetSize({width, rect.Size().y}); }

}  // namespace

void PhrasePartHintView::Bind(Fields& fields) {
  fields("animator", animator)("borderSize", borderSize)("rootElementTransform", rootElementTransform);
  fields("innerElementTransforms", innerElementTransforms)("dissolveElementTransforms", dissolveElementTransforms);
  fields("animationDuration", animationDuration);
  fields("dissolvingCornerAnimationDuration", dissolvingCornerAnimationDuration);
}

void PhrasePartHintView::SetSize(float width) {
  SetWidth(*rootElementTransform, width);
  for (const auto& inner : innerElementTransforms) SetWidth(*inner, width + borderSize);
}

Task<> PhrasePartHintView::PlayHideAnimationAsync(CancellationToken token) {
  const engine::LinkedTokenSource linked(token, DestroyToken());
  std::vector<Task<>> branches;
  branches.push_back(DissolveAsync(linked.Token()));
  branches.push_back(FinishAsync(linked.Token()));
  co_await engine::WhenAll(std::move(branches));
}

Task<> PhrasePartHintView::DissolveAsync(CancellationToken token) {
  animator->SetTrigger("DissolvingStart");
  co_await engine::Delay(dissolvingCornerAnimationDuration, token);
  std::vector<Task<>> shrinking;
  for (const auto& element : dissolveElementTransforms) {
    const engine::Property<engine::Vector2> size(*element, &Rect::Size, &Rect::SetSize);
    engine::Tween tween = engine::Tween::To(size, engine::Vector2{0, element->Size().y},
                                            animationDuration - dissolvingCornerAnimationDuration);
    shrinking.push_back(Await(tween.SetEase(engine::Ease::Linear), token));
  }
  co_await engine::WhenAll(std::move(shrinking));
}

Task<> PhrasePartHintView::FinishAsync(CancellationToken token) {
  co_await engine::Delay(animationDuration - dissolvingCornerAnimationDuration, token);
  animator->SetTrigger("DissolvingFinish");
}

}  // namespace game
