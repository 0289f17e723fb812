#pragma once

#include "game/duels/MultiplayerGameplay/Feature/Popups/BoosterRollerPanelView.h"
#include "game/play/TutorialModule/Infrastructure/BaseTutorialPresenter.h"

namespace game {

// The choice of boosters as its lesson sees it. What it presses acts as if it were tapped.
class IBoosterSelectionPopupForTutorialPresenter {
 public:
  virtual ~IBoosterSelectionPopupForTutorialPresenter() = default;
  virtual bool IsRolling() const = 0;
  virtual const BoostersRollingPresenter::Rollers& BoosterRollerPanelViews() const = 0;
  virtual void PressToActivateGameBooster(int index) = 0;
  virtual void PressToActivateBoosterTooltip(int index) = 0;
  virtual void PressToActivateDuel() = 0;
  virtual Ref<engine::Rect> GetStartDuelButtonTransform() const = 0;
  virtual engine::Vector2 GetStartGameButtonPointerPosition() const = 0;
  virtual void ShowStartGameButton() = 0;
};

class IBoosterSelectionTypeTutorialPresenter : public virtual ITutorialPresenter {
 public:
  // Both stay until the lesson has ended.
  virtual void Initialize(Ref<SceneObject> container, IBoosterSelectionPopupForTutorialPresenter& popup) = 0;
  // Ends what plays, and takes everything from the screen.
  virtual void Dispose() = 0;
};

// The first choice of boosters: what one does, one to take, a second one, and the way into the duel.
class TutorialBoosterSelectionPresenter final : public BaseTutorialPresenter,
                                                public IBoosterSelectionTypeTutorialPresenter {
 public:
  explicit TutorialBoosterSelectionPresenter(std::shared_ptr<TutorialServices> services)
      : BaseTutorialPresenter(std::move(services)) {}
  game::TutorialType TutorialType() const override { return TutorialType::BoosterSelection; }
  void Initialize(Ref<SceneObject> container, IBoosterSelectionPopupForTutorialPresenter& popup) override;
  void Dispose() override { BaseTutorialPresenter::Dispose(); }

 protected:
  std::vector<std::string> GetTutorialStepsNames() override;
  std::vector<Step> GetTutorialSteps() override;
  Task<> InitializeTutorial(CancellationToken token) override;

 private:
  Task<> ShowBoosterSelectionInfoAsync(CancellationToken token);
  Task<> OpenBoosterDescriptionAsync(CancellationToken token);
  Task<> ChooseBoosterAsync(int index, std::string textId, CancellationToken token);
  Task<> PressButtonStartDuelAsync(CancellationToken token);
  // Points at something until the player taps the zone around it, and says what to do.
  Task<> ShowUntilTapAsync(std::string textId, Ref<engine::Rect> target, Ref<engine::Rect> zone,
                           CancellationToken token);
  void SetInfo(const std::string& textId);

  IBoosterSelectionPopupForTutorialPresenter* _boosterSelectionPopup = nullptr;
  Ref<IInfoTextTutorialItem> _toolTipInfoText;
  Ref<IInteractiveHintTutorialItem> _pointer;
  Ref<IInteractableTutorialItem> _interactableTutorialItem;
};

}  // namespace game
