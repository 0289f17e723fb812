#pragma once

#include "engine/core/Container.h"
#include "engine/scene/Rect.h"
#include "game/base/GameCommon/Infrastructure/LocalizationTextComponent.h"

// What tutorials show on top of a screen: highlights, pointers and texts. An item is hidden at first, and holds no
// logic of its own. Positions are those of the world; a cancelled wait leaves its item shown, until it is disposed of.
namespace game {

class ITutorialItem : public engine::IDisposable {
 public:
  virtual const Ref<LocalizationTextComponent>& LocalizationComponent() const = 0;
  // Throw where the token is cancelled already.
  virtual void Show(CancellationToken token = {}) = 0;
  virtual void Hide(CancellationToken token = {}) = 0;
};

// A panel with a text.
class IInfoTextTutorialItem : public virtual ITutorialItem {
 public:
  virtual void SetTarget(engine::Vector2 target) = 0;
  virtual void SetText(const std::string& text) = 0;
  // Shows it until the player taps it.
  virtual Task<> ShowAndWaitForClose(CancellationToken token) = 0;
  // Shows it until the next press anywhere, which also does what it would do without the panel.
  virtual Task<> ShowUntilNextPress(CancellationToken token) = 0;
};

// One that stands above or below a target, and keeps its place from left to right.
class IDirectionalInfoTextTutorialItem : public virtual IInfoTextTutorialItem {
 public:
  virtual void SetAboveTarget(engine::Vector2 target) = 0;
  // Leaves room for the line that says how to close it.
  virtual void SetAboveTargetWithCloseInfo(engine::Vector2 target) = 0;
  virtual void SetBelowTarget(engine::Vector2 target) = 0;
};

// One with an arrow, which points at the target as far as it reaches.
class IToolTipInfoTextTutorialItem : public virtual IInfoTextTutorialItem {
 public:
  virtual void ShowArrow(bool show) = 0;
};

// A frame around something, or a shade over the screen.
class IHighlightObjectTutorialItem : public virtual ITutorialItem {
 public:
  virtual void SetTarget(engine::Vector2 position) = 0;
  virtual void SetObjectSize(engine::Vector2 sizeDelta) = 0;
  virtual void SetObjectSize(engine::Vector2 anchorMin, engine::Vector2 anchorMax, engine::Vector2 pivot,
                             engine::Vector2 sizeDelta) = 0;
  // Becomes as large on the screen as a child of this rectangle would be.
  virtual void AdjustScale(engine::Rect& transform) = 0;
  // What it marks.
  virtual const Ref<engine::Rect>& Frame() const = 0;
};

// An area to tap.
class IInteractableTutorialItem : public virtual ITutorialItem {
 public:
  virtual void SetTarget(engine::Vector2 position) = 0;
  // Degrees about x, y and z.
  virtual void SetRotation(float x, float y, float z) = 0;
  // Shows it until the player taps its area, or the same area in the place of another rectangle.
  virtual Task<> ShowAndWaitForInteract(CancellationToken token) = 0;
  virtual Task<> ShowAndWaitForInteract(Ref<engine::Rect> newInteractionZone, CancellationToken token) = 0;
  // Shows it until a press anywhere, also one in this very frame.
  virtual Task<> ShowAndWaitForInteraction(CancellationToken token) = 0;
};

// A hand that points, or shows a way.
class IInteractiveHintTutorialItem : public virtual ITutorialItem {
 public:
  virtual void SetTarget(engine::Vector2 target) = 0;
  virtual void SetMovementPath(std::vector<engine::Vector2> path) = 0;
  virtual void SetRotation(float x, float y, float z) = 0;
  // Shows it until a press anywhere; with a path of two positions or more it travels along it, again and again.
  virtual Task<> ShowAndWaitForInteraction(CancellationToken token) = 0;
};

// A finger that swipes.
class ISwipeZoneTutorialItem : public virtual ITutorialItem {
 public:
  virtual void SetTarget(engine::Vector2 target) = 0;
  virtual Task<> ShowAndWaitForInteraction(CancellationToken token) = 0;
};

}  // namespace game
