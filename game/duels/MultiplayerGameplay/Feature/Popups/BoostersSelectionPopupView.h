#pragma once

#include "game/base/GameCommon/Infrastructure/Popup.h"
#include "game/duels/MultiplayerGameplay/Feature/Popups/BoosterRollerPanelView.h"

namespace game {

// The bubble that explains one of the three boosters.
class BoosterSelectionTooltipsView final : public Component {
 public:
  void ShowTooltip(int index, const std::string& text);
  void HideTooltip() { animator->SetTrigger("Hidden"); }

  void Bind(Fields& fields) override;

 private:
  Ref<engine::Animator> animator;
  Ref<engine::Text> tooltipText;

  static inline const ComponentClass<BoosterSelectionTooltipsView> registered;
};

class BoostersSelectionPopupView final : public PopupView {
 public:
  // One asks for the first booster, one for the second, and one to start.
  void ShowTitle(int amountOfChosen);

  void Bind(Fields& fields) override;

  Ref<engine::Button> backToLobbyButton, regenerateButton, startGameButton;
  Ref<engine::Animator> buttonsAnimator;
  BoostersRollingPresenter::Rollers boosterRollerPanelViews;
  Ref<BoosterSelectionTooltipsView> tooltipsView;
  Ref<SceneObject> tutorialContainer;
  Ref<SceneObject> pointerIndicator;  // for those who wait too long
  Ref<engine::Rect> startGameButtonPointer;

 private:
  std::vector<Ref<SceneObject>> titles;

  static inline const ComponentClass<BoostersSelectionPopupView> registered;
};

}  // namespace game
