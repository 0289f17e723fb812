#pragma once

#include "engine/animation/Animator.h"
#include "engine/animation/Tween.h"
#include "engine/scene/Rect.h"
#include "engine/widgets/Button.h"
#include "engine/widgets/Text.h"
#include "game/duels/PassiveBoostersModule/Infrastructure/IPassiveBooster.h"
#include "game/duels/PassiveBoostersModule/Infrastructure/PassiveBoosterViews.h"

namespace game {

// A reel with a card for each booster, which stops at the one that was drawn, and the button that takes it.
class BoosterRollerPanelView final : public Component {
 public:
  void AddCard(PassiveBoosterType type, const Ref<PreviewPassiveBoosterView>& card);
  // The reel will stop at this one.
  void SetBooster(const IPassiveBooster& booster);

  // What is said about the booster; the cards roll without it.
  void ShowDetails();
  void HideDetails();
  // How this one stands when so many are chosen. With an ad, its button says so.
  void SetChoice(bool isChosen, int amountOfChosen, bool needsAd);
  void SetInteractable(bool isInteractable);

  // The parts of a spin, each from the beginning of the strip; they end with the movement.
  Task<> StartBoosterRollAsync(CancellationToken token);
  Task<> FastBoosterRollAsync(CancellationToken token);
  Task<> SlowBoosterRollAsync(float delay, CancellationToken token);
  // Where a spin ends.
  void SnapToBottomInstantly();

  void Bind(Fields& fields) override;

  Ref<engine::Button> activateBoosterButton, infoButton;
  Ref<SceneObject> activationImage;  // what looks like a button while the booster can be taken

 private:
  // How far the strip can travel, and one card less.
  float End() const;
  float Landing() const;
  void SetOffset(float offset);
  engine::Tween MoveTo(float offset, float seconds, engine::Ease ease) const;
  Task<> Roll(engine::Sequence way, CancellationToken token);

  Ref<engine::Animator> animator;
  Ref<engine::Rect> boosterContainer;  // the strip
  Ref<engine::Rect> reelWindow;
  Ref<engine::Text> boosterNameText, boosterEffectText;
  Ref<SceneObject> selectedBoosterImage, woodenFrameImage, adIconImage, freeIconImage, fadeImage;
  std::vector<std::pair<PassiveBoosterType, Ref<PreviewPassiveBoosterView>>> _cards;
  Ref<PreviewPassiveBoosterView> _card;  // that of the booster
  bool _hasEffect = false;
  bool _isChosen = false;

  static inline const ComponentClass<BoosterRollerPanelView> registered;
};

// Spins the reels, which stop one after another.
class BoostersRollingPresenter final : public Object {
 public:
  using Rollers = std::vector<Ref<BoosterRollerPanelView>>;

  bool IsRolling() const { return _isRolling; }
  // Ends when the last one has stopped.
  Task<> PerformBoostersRollAsync(Rollers rollers, CancellationToken token);

 private:
  bool _isRolling = false;
};

}  // namespace game
