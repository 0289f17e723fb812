#include "game/play/TutorialModule/Infrastructure/TutorialItemViews.h"

#include "engine/animation/Tween.h"
#include "game/base/GameCommon/Infrastructure/InputExtensions.h"

namespace game {

using engine::Rect;
using engine::Vector2;

void BaseTutorialItemView::Dispose() {
  if (IsAlive()) Owner().Destroy();
}

void BaseTutorialItemView::Show(CancellationToken token) {
  engine::ThrowIfCancelled(token);
  Owner().SetActive(true);
}
void BaseTutorialItemView::Hide(CancellationToken token) {
  engine::ThrowIfCancelled(token);
  Owner().SetActive(false);
}

Task<> BaseTutorialItemView::WaitForTapToHide(CancellationToken token) {
  const engine::LinkedTokenSource linked(token, DestroyToken());
  while (!linked.Token().stop_requested() && !IsInteractionDetected()) {
    const bool isCancelled = co_await engine::Quiet(engine::NextFrame(linked.Token()));
    if (isCancelled) co_return;
  }
  if (!linked.Token().stop_requested()) Hide();
}

void InfoTextTutorialItem::Bind(Fields& fields) {
  BaseTutorialItemView::Bind(fields);
  fields("infoText", infoText)("button", button)("panelTransform", panelTransform).Optional("closeInfo", closeInfo);
}

void InfoTextTutorialItem::ShowCloseInfo(bool show) {
  if (closeInfo) closeInfo->SetActive(show);
}

Task<> InfoTextTutorialItem::ShowAndWaitForClose(CancellationToken token) {
  ShowCloseInfo(true);
  Show(token);
  co_await button->NextClick(token);
  Hide(token);
  ShowCloseInfo(false);
}

Task<> InfoTextTutorialItem::ShowUntilNextPress(CancellationToken token) {
  const engine::LinkedTokenSource linked(token, DestroyToken());
  ShowCloseInfo(true);
  Show(token);
  button->Owner().SetActive(false);
  co_await NextPress(linked.Token());
  button->Owner().SetActive(true);
  Hide(token);
  ShowCloseInfo(false);
}

void DirectionalInfoTextTutorialItem::Bind(Fields& fields) {
  InfoTextTutorialItem::Bind(fields);
  fields("infoTransform", infoTransform)("belowPivot", belowPivot)("abovePivot", abovePivot);
  fields("aboveWithCloseInfoPivot", aboveWithCloseInfoPivot);
}

void DirectionalInfoTextTutorialItem::Place(Vector2 target, float pivot) {
  infoTransform->SetPivot({infoTransform->Pivot().x, pivot});
  infoTransform->SetWorldPosition({infoTransform->WorldPosition().x, target.y});
}

void ToolTipInfoTextTutorialItem::Bind(Fields& fields) {
  InfoTextTutorialItem::Bind(fields);
  fields("arrowTransform", arrowTransform)("tail", tail)("toolTipTransform", toolTipTransform);
  fields("belowPivot", belowPivot)("abovePivot", abovePivot);
  fields("minArrowLocalPositionX", minArrowLocalPositionX)("maxArrowLocalPositionX", maxArrowLocalPositionX);
}

// Below its target. One with an arrow stands above what is in the lower half of the screen, as the keys are there.
void ToolTipInfoTextTutorialItem::SetTarget(Vector2 target) {
  const bool isAbove =
      arrowTransform->Owner().ActiveSelf() && GetRect().ToLocal(target).y < GetRect().Bounds().Center().y;
  toolTipTransform->SetPivot({toolTipTransform->Pivot().x, isAbove ? abovePivot : belowPivot});
  tail->SetLocalScale({1, isAbove ? -1.0f : 1.0f});
  toolTipTransform->SetWorldPosition({toolTipTransform->WorldPosition().x, target.y});
  arrowTransform->SetWorldPosition({target.x, arrowTransform->WorldPosition().y});
  const Vector2 arrow = arrowTransform->LocalPosition();
  arrowTransform->SetLocalPosition({std::clamp(arrow.x, minArrowLocalPositionX, maxArrowLocalPositionX), arrow.y});
}

void HighlightObjectTutorialItem::Bind(Fields& fields) {
  BaseTutorialItemView::Bind(fields);
  fields("rectTransform", rectTransform);
}

void HighlightObjectTutorialItem::SetObjectSize(Vector2 anchorMin, Vector2 anchorMax, Vector2 pivot,
                                                Vector2 sizeDelta) {
  rectTransform->SetAnchorMin(anchorMin);
  rectTransform->SetAnchorMax(anchorMax);
  rectTransform->SetPivot(pivot);
  rectTransform->SetSizeDelta(sizeDelta);
}

void HighlightObjectTutorialItem::AdjustScale(Rect& transform) {
  const Ref<SceneObject> parent = Owner().Parent();
  const int index = Owner().SiblingIndex();
  Owner().SetParent(transform.Owner());
  GetRect().SetLocalScale({1, 1});
  Owner().SetParent(parent);
  Owner().SetSiblingIndex(index);
}

void InteractableTutorialItemView::Bind(Fields& fields) {
  BaseTutorialItemView::Bind(fields);
  fields("button", button)("interactionZone", interactionZone);
}

Task<> InteractableTutorialItemView::ShowAndWaitForInteract(CancellationToken token) {
  return ShowAndWaitForInteract(nullptr, std::move(token));
}

Task<> InteractableTutorialItemView::ShowAndWaitForInteract(Ref<Rect> newInteractionZone, CancellationToken token) {
  Show(token);
  if (newInteractionZone) {
    interactionZone->SetSizeDelta(newInteractionZone->SizeDelta());
    interactionZone->SetPivot(newInteractionZone->Pivot());
    interactionZone->SetWorldPosition(newInteractionZone->WorldPosition());
  }
  co_await button->NextClick(token);
  Hide(token);
}

Task<> InteractableTutorialItemView::ShowAndWaitForInteraction(CancellationToken token) {
  Show(token);
  co_await WaitForTapToHide(token);
  Hide(token);
}

Task<> InteractiveHintTutorialItemView::ShowAndWaitForInteraction(CancellationToken token) {
  if (_movementPath.size() > 1) {
    engine::Sequence way;
    for (const Vector2 position : _movementPath) {
      const engine::Property<Vector2> place(GetRect(), &Rect::WorldPosition, &Rect::SetWorldPosition);
      way.Append(engine::Tween::To(place, position, 1.5f).SetEase(engine::Ease::SineInOut));
    }
    way.Loops(-1);
  }
  Show(token);
  return WaitForTapToHide(std::move(token));
}

Task<> SwipeZoneTutorialItem::ShowAndWaitForInteraction(CancellationToken token) {
  Show(token);
  return WaitForTapToHide(std::move(token));
}

}  // namespace game
