#pragma once

#include "engine/animation/Animator.h"
#include "engine/scene/Canvas.h"
#include "engine/widgets/Button.h"
#include "game/play/Gameplay/Infrastructure/GameplayKeyboardView.h"
#include "game/play/Gameplay/Infrastructure/GameplayPhraseView.h"

// What both sides of a duel use. It is closed to the player in the opponent's turn.
namespace game {

// Lies over what is closed, and tells who taps it to wait.
class InputLockView final : public Component {
 public:
  void SetLocked(bool isLocked) { Owner().SetActive(isLocked); }

  void Bind(Fields& fields) override;
  void OnEnable() override {
    _clicks = lockButton->Clicked.Subscribe([this] { lockAnimator->SetTrigger("TextShow"); });
  }
  void OnDisable() override { _clicks = {}; }

 private:
  Ref<engine::Button> lockButton;
  Ref<engine::Animator> lockAnimator;
  Subscription _clicks;

  static inline const ComponentClass<InputLockView> registered;
};

class GameplayMultiplayerKeyboardView final : public Component {
 public:
  void SetInputLocked(bool isLocked) {
    inputLock->SetLocked(isLocked);
    keyboardView->ShowClosed(isLocked);
  }

  void Bind(Fields& fields) override;

  Ref<GameplayKeyboardView> keyboardView;

 private:
  Ref<InputLockView> inputLock;

  static inline const ComponentClass<GameplayMultiplayerKeyboardView> registered;
};

// It stays bright, for thinking ahead.
class GameplayMultiplayerPhraseView final : public Component {
 public:
  void SetInputLocked(bool isLocked) { inputLock->SetLocked(isLocked); }

  void Bind(Fields& fields) override;

  Ref<GameplayPhraseView> phraseView;

 private:
  Ref<InputLockView> inputLock;

  static inline const ComponentClass<GameplayMultiplayerPhraseView> registered;
};

// The opponent's pencil, which points at what they tap.
class InteractionPointerView final : public Component {
 public:
  void SetPosition(engine::Vector2 position);
  void UpdateCanvasVisibility(float alpha);

  void Bind(Fields& fields) override;

 private:
  Ref<engine::CanvasGroup> canvasGroup;
  Ref<engine::Rect> pointer;

  static inline const ComponentClass<InteractionPointerView> registered;
};

}  // namespace game
