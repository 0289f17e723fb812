#pragma once

#include "engine/templates/Template.h"
#include "engine/widgets/Button.h"
#include "game/play/TutorialModule/Infrastructure/ITutorialItem.h"

namespace game {

// Base of the views of tutorial items.
class BaseTutorialItemView : public Component, public virtual ITutorialItem {
 public:
  const Ref<LocalizationTextComponent>& LocalizationComponent() const override { return localization; }
  void Dispose() override;
  void Show(CancellationToken token = {}) override;
  void Hide(CancellationToken token = {}) override;

  void Bind(Fields& fields) override { fields.Optional("localization", localization); }
  void OnCreate() override { Owner().SetActive(false); }

 protected:
  // Ends quietly, and leaves the item shown, when the token is cancelled.
  Task<> WaitForTapToHide(CancellationToken token);

 private:
  Ref<LocalizationTextComponent> localization;
};

class InfoTextTutorialItem : public BaseTutorialItemView, public virtual IInfoTextTutorialItem {
 public:
  void SetTarget(engine::Vector2 target) override { panelTransform->SetWorldPosition(target); }
  void SetText(const std::string& text) override { infoText->SetText(text); }
  Task<> ShowAndWaitForClose(CancellationToken token) override;
  Task<> ShowUntilNextPress(CancellationToken token) override;

  void Bind(Fields& fields) override;

 private:
  void ShowCloseInfo(bool show);

  Ref<engine::Text> infoText;
  Ref<engine::Button> button;
  Ref<SceneObject> closeInfo;  // "Tap to go on"
  Ref<engine::Rect> panelTransform;

  static inline const ComponentClass<InfoTextTutorialItem> registered;
};

class DirectionalInfoTextTutorialItem final : public InfoTextTutorialItem, public IDirectionalInfoTextTutorialItem {
 public:
  void SetAboveTarget(engine::Vector2 target) override { Place(target, abovePivot); }
  void SetAboveTargetWithCloseInfo(engine::Vector2 target) override { Place(target, aboveWithCloseInfoPivot); }
  void SetBelowTarget(engine::Vector2 target) override { Place(target, belowPivot); }

  void Bind(Fields& fields) override;

 private:
  void Place(engine::Vector2 target, float pivot);

  Ref<engine::Rect> infoTransform;
  float belowPivot = 1.2f;
  float abovePivot = -0.2f;
  float aboveWithCloseInfoPivot = -0.6f;

  static inline const ComponentClass<DirectionalInfoTextTutorialItem> registered;
};

class ToolTipInfoTextTutorialItem final : public InfoTextTutorialItem, public IToolTipInfoTextTutorialItem {
 public:
  void SetTarget(engine::Vector2 target) override;
  void ShowArrow(bool show) override { arrowTransform->Owner().SetActive(show); }

  void Bind(Fields& fields) override;

 private:
  Ref<engine::Rect> arrowTransform;
  Ref<engine::Rect> tail;  // turns over with the arrow
  float minArrowLocalPositionX = 0;
  float maxArrowLocalPositionX = 0;
  Ref<engine::Rect> toolTipTransform;
  float belowPivot = 1.35f;
  float abovePivot = -2.1f;

  static inline const ComponentClass<ToolTipInfoTextTutorialItem> registered;
};

class HighlightObjectTutorialItem : public BaseTutorialItemView, public virtual IHighlightObjectTutorialItem {
 public:
  void SetTarget(engine::Vector2 position) override { GetRect().SetWorldPosition(position); }
  void SetObjectSize(engine::Vector2 sizeDelta) override { rectTransform->SetSizeDelta(sizeDelta); }
  void SetObjectSize(engine::Vector2 anchorMin, engine::Vector2 anchorMax, engine::Vector2 pivot,
                     engine::Vector2 sizeDelta) override;
  void AdjustScale(engine::Rect& transform) override;
  const Ref<engine::Rect>& Frame() const override { return rectTransform; }

  void Bind(Fields& fields) override;

 private:
  Ref<engine::Rect> rectTransform;

  static inline const ComponentClass<HighlightObjectTutorialItem> registered;
};

class InteractableTutorialItemView : public BaseTutorialItemView, public virtual IInteractableTutorialItem {
 public:
  void SetTarget(engine::Vector2 position) override { GetRect().SetWorldPosition(position); }
  void SetRotation(float x, float y, float z) override { GetRect().SetWorldEuler(x, y, z); }
  Task<> ShowAndWaitForInteract(CancellationToken token) override;
  Task<> ShowAndWaitForInteract(Ref<engine::Rect> newInteractionZone, CancellationToken token) override;
  Task<> ShowAndWaitForInteraction(CancellationToken token) override;

  void Bind(Fields& fields) override;

 private:
  Ref<engine::Button> button;
  Ref<engine::Rect> interactionZone;

  static inline const ComponentClass<InteractableTutorialItemView> registered;
};

class InteractiveHintTutorialItemView final : public BaseTutorialItemView, public IInteractiveHintTutorialItem {
 public:
  void SetTarget(engine::Vector2 target) override { GetRect().SetWorldPosition(target); }
  void SetMovementPath(std::vector<engine::Vector2> path) override { _movementPath = std::move(path); }
  void SetRotation(float x, float y, float z) override { GetRect().SetWorldEuler(x, y, z); }
  Task<> ShowAndWaitForInteraction(CancellationToken token) override;

 private:
  std::vector<engine::Vector2> _movementPath;

  static inline const ComponentClass<InteractiveHintTutorialItemView> registered;
};

class SwipeZoneTutorialItem final : public BaseTutorialItemView, public ISwipeZoneTutorialItem {
 public:
  void SetTarget(engine::Vector2 target) override { GetRect().SetWorldPosition(target); }
  Task<> ShowAndWaitForInteraction(CancellationToken token) override;

  static inline const ComponentClass<SwipeZoneTutorialItem> registered;
};

}  // namespace game
