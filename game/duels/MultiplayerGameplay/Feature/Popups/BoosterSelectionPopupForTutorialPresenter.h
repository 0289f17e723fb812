#pragma once

#include "game/duels/MultiplayerGameplay/Feature/Popups/BoostersSelectionPopupPresenter.h"
#include "game/duels/MultiplayerGameplay/Feature/Tutorials/TutorialBoosterSelectionPresenter.h"

namespace game {

// The first choice of boosters. The lesson leads through it: the draw is always the same, the second booster is free,
// and there is one way on.
class BoosterSelectionPopupForTutorialPresenter final : public BoostersSelectionPopupPresenter,
                                                        public IBoosterSelectionPopupForTutorialPresenter {
 public:
  BoosterSelectionPopupForTutorialPresenter(PopupServices& services, BoostersSelectionServices& selectionServices,
                                            std::shared_ptr<IBoosterSelectionTypeTutorialPresenter> tutorial)
      : BoostersSelectionPopupPresenter(services, selectionServices), _tutorial(std::move(tutorial)) {}

  bool IsRolling() const override { return Rolling().IsRolling(); }
  const BoostersRollingPresenter::Rollers& BoosterRollerPanelViews() const override {
    return PopupView()->boosterRollerPanelViews;
  }
  void PressToActivateGameBooster(int index) override {
    BoosterRollerPanelViews().at(index)->activateBoosterButton->Click();
  }
  void PressToActivateBoosterTooltip(int index) override { BoosterRollerPanelViews().at(index)->infoButton->Click(); }
  void PressToActivateDuel() override { PopupView()->startGameButton->Click(); }
  Ref<engine::Rect> GetStartDuelButtonTransform() const override { return PopupView()->startGameButton->GetRect(); }
  engine::Vector2 GetStartGameButtonPointerPosition() const override {
    return PopupView()->startGameButtonPointer->WorldPosition();
  }
  void ShowStartGameButton() override { BoostersSelectionPopupPresenter::ShowStartGameButton(true); }

 protected:
  void Prepare(BoostersSelectionPopupView& view) override;
  Task<> OnClose() override;
  void SelectBoosterSession() override;
  PassiveBoosters GenerateNewBoosters(const PassiveBoosters&) override {
    return Selection().GeneratePlayerTutorialBoosters();
  }
  bool IsSecondBoosterAdEnabled() const override { return false; }
  void ShowRegenerateBoostersButton(bool) override {
    BoostersSelectionPopupPresenter::ShowRegenerateBoostersButton(false);
  }
  void ShowStartGameButton(bool shouldShow) override {
    BoostersSelectionPopupPresenter::ShowStartGameButton(shouldShow && !_isTaught);
  }
  bool HasPointerHint() const override { return false; }

 private:
  // Where the lesson fails, the player chooses without it.
  Task<> Teach(CancellationToken token);

  const std::shared_ptr<IBoosterSelectionTypeTutorialPresenter> _tutorial;
  CancellationTokenSource _lesson;  // its last step closes the popup, and still counts
  bool _isTaught = true;
};

}  // namespace game
