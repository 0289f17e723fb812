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
class GameplayPopupView : public engine::Component, public IInputBlockable {
 public:
  void SetLevelType(LevelType levelType) { LevelObject::Show(levelObjects, levelType); }
  void PlayTransitionAnimationState() { animator->SetTrigger("Transition"); }
  engine::Task<> PlayIdleAnimationStateAsync(engine::CancellationToken token);
  void BlockInput() override { inputBlocker->SetCatchesTaps(true); }
  void UnblockInput() override { inputBlocker->SetCatchesTaps(false); }

  void Bind(engine::Fields& fields) override;

  engine::Ref<GameplayTopPanelView> gameplayTopPanelView;
  engine::Ref<GameplayKeyboardView> gameplayKeyboardView;
  engine::Ref<GameplayPhraseView> gameplayPhraseView;
  engine::Ref<GameplayMistakesView> gameplayMistakesView;
  engine::Ref<TutorialContainerView> tutorialContainerView;
  engine::Ref<GameplaySkipLevelPanelView> gameplaySkipLevelPanelView;
  engine::Ref<GameplayPictureView> gameplayPictureView;
  engine::Ref<engine::SceneObject> boostersPanelContainer;
  engine::Ref<StoreButtonView> storeButtonView;

 protected:
  // What every play screen has.
  void BindCommonPanels(engine::Fields& fields);

 private:
  engine::Ref<engine::Animator> animator;
  engine::Ref<engine::Image> inputBlocker;
  std::vector<LevelObject> levelObjects;

  static inline const engine::ComponentClass<GameplayPopupView> registered;
};

}  // namespace game
