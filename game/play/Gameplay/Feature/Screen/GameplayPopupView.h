#pragma once

#include "engine/animation/Animator.h"
#include "engine/widgets/Image.h"
#include "game/base/GameCommon/Infrastructure/IScreenLockController.h"
#include "game/play/Gameplay/Feature/Panels/GameplayMistakesView.h"
#include "game/play/Gameplay/Feature/Panels/GameplayPictureView.h"
#include "game/play/Gameplay/Feature/Panels/GameplaySkipLevelPanelView.h"
#include "game/play/Gameplay/Feature/Panels/GameplayTopPanelView.h"
#include "game/play/Gameplay/Feature/Screen/LevelObject.h"
#include "game/play/Gameplay/Infrastructure/GameplayKeyboardView.h"
#include "game/play/Gameplay/Infrastructure/GameplayPhraseView.h"
#include "game/play/TutorialModule/Infrastructure/TutorialContainerView.h"
#include "game/shop/StoreModule/Infrastructure/StoreButtonView.h"

namespace game {

// The play screen: holds the panels, which their presenters fill.
class GameplayPopupView : public Component, public IInputBlockable {
 public:
  void SetLevelType(LevelType levelType) { LevelObject::Show(levelObjects, levelType); }
  void PlayTransitionAnimationState() { animator->SetTrigger("Transition"); }
  Task<> PlayIdleAnimationStateAsync(CancellationToken token);
  void BlockInput() override { inputBlocker->SetCatchesTaps(true); }
  void UnblockInput() override { inputBlocker->SetCatchesTaps(false); }

  void Bind(Fields& fields) override;

  Ref<GameplayTopPanelView> gameplayTopPanelView;
  Ref<GameplayKeyboardView> gameplayKeyboardView;
  Ref<GameplayPhraseView> gameplayPhraseView;
  Ref<GameplayMistakesView> gameplayMistakesView;
  Ref<TutorialContainerView> tutorialContainerView;
  Ref<GameplaySkipLevelPanelView> gameplaySkipLevelPanelView;
  Ref<GameplayPictureView> gameplayPictureView;
  Ref<SceneObject> boostersPanelContainer;
  Ref<StoreButtonView> storeButtonView;

 protected:
  // What every play screen has.
  void BindCommonPanels(Fields& fields);

 private:
  Ref<engine::Animator> animator;
  Ref<engine::Image> inputBlocker;
  std::vector<LevelObject> levelObjects;

  static inline const ComponentClass<GameplayPopupView> registered;
};

}  // namespace game
