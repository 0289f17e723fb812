#pragma once

#include "engine/widgets/Image.h"
#include "game/base/GameCommon/Infrastructure/LocalizationTextComponent.h"
#include "game/duels/MultiplayerGameplay/Feature/Panels/GameplayMultiplayerTopPanelView.h"
#include "game/duels/MultiplayerGameplay/Feature/Panels/MultiplayerPanelViews.h"
#include "game/play/TutorialModule/Infrastructure/TutorialContainerView.h"

namespace game {

// The screen of a duel: holds the panels, which their presenters fill.
class GameplayMultiplayerPopupView final : public Component, public IInputBlockable {
 public:
  void PlayTransitionAnimationState() { animator->SetTrigger("Transition"); }
  Task<> PlayIdleAnimationStateAsync(CancellationToken token);
  void BlockInput() override { inputBlocker->SetCatchesTaps(true); }
  void UnblockInput() override { inputBlocker->SetCatchesTaps(false); }

  void Bind(Fields& fields) override;

  Ref<GameplayMultiplayerTopPanelView> topPanelView;
  Ref<GameplayMultiplayerKeyboardView> keyboardView;
  Ref<GameplayMultiplayerPhraseView> phraseView;
  Ref<InteractionPointerView> interactionPointerView;
  Ref<SceneObject> boostersPanelContainer;
  Ref<TutorialContainerView> tutorialContainerView;
  Ref<engine::Button> settingsButton;
  Ref<LocalizationTextComponent> localizationTextComponent;

 private:
  Ref<engine::Animator> animator;
  Ref<engine::Image> inputBlocker;

  static inline const ComponentClass<GameplayMultiplayerPopupView> registered;
};

}  // namespace game
