#include "game/duels/MultiplayerGameplay/Feature/Tutorials/TutorialBoosterSelectionPresenter.h"

#include "engine/core/Waits.h"
#include "game/duels/MultiplayerGameplay/Infrastructure/MultiplayerTutorialItemNames.h"

namespace game {
namespace {

constexpr double kSecondsAfterRolling = 0.7;

}  // namespace

void TutorialBoosterSelectionPresenter::Initialize(Ref<SceneObject> container,
                                                   IBoosterSelectionPopupForTutorialPresenter& popup) {
  SetContainer(container);
  _boosterSelectionPopup = &popup;
}

std::vector<std::string> TutorialBoosterSelectionPresenter::GetTutorialStepsNames() {
  return {"105_duel booster animation", "106_duel boosters info", "107_duel booster choose description",
          "108_duel choose second booster", "109_duel start duel match"};
}
std::vector<BaseTutorialPresenter::Step> TutorialBoosterSelectionPresenter::GetTutorialSteps() {
  return {[this](auto token) { return ShowBoosterSelectionInfoAsync(token); },
          [this](auto token) { return OpenBoosterDescriptionAsync(token); },
          [this](auto token) {
            return ChooseBoosterAsync(1, "booster_selection_tutorial/choose_first_booster_info", token);
          },
          [this](auto token) {
            return ChooseBoosterAsync(0, "booster_selection_tutorial/choose_extra_booster_info", token);
          },
          [this](auto token) { return PressButtonStartDuelAsync(token); }};
}

Task<> TutorialBoosterSelectionPresenter::InitializeTutorial(CancellationToken token) {
  _toolTipInfoText = co_await Create<IInfoTextTutorialItem>(MultiplayerTutorialItemNames::InfoText, token);
  _pointer =
      co_await Create<IInteractiveHintTutorialItem>(TutorialItemNames::InteractiveHintAnimationTutorialItem, token);
  _interactableTutorialItem =
      co_await Create<IInteractableTutorialItem>(TutorialItemNames::InteractableTutorialItem, token);
}

void TutorialBoosterSelectionPresenter::SetInfo(const std::string& textId) {
  _toolTipInfoText->SetText(Text(textId));
  _toolTipInfoText->SetTarget(_boosterSelectionPopup->GetStartDuelButtonTransform()->WorldPosition());
}

Task<> TutorialBoosterSelectionPresenter::ShowBoosterSelectionInfoAsync(CancellationToken token) {
  SetInfo("booster_selection_tutorial/rolling_boosters_info");
  _toolTipInfoText->Show(token);
  co_await engine::While([this] { return _boosterSelectionPopup->IsRolling(); }, token);
  co_await engine::Delay(kSecondsAfterRolling, token);
  _toolTipInfoText->Hide(token);
}

Task<> TutorialBoosterSelectionPresenter::ShowUntilTapAsync(std::string textId, Ref<engine::Rect> target,
                                                            Ref<engine::Rect> zone, CancellationToken token) {
  SetInfo(textId);
  _pointer->SetTarget(target->ToWorld(target->Bounds().Center()));
  co_await ShowDuring(_interactableTutorialItem->ShowAndWaitForInteract(zone, token), token, _toolTipInfoText,
                      _pointer);
}

Task<> TutorialBoosterSelectionPresenter::OpenBoosterDescriptionAsync(CancellationToken token) {
  const Ref<BoosterRollerPanelView> panel = _boosterSelectionPopup->BoosterRollerPanelViews().at(1);
  const Ref<engine::Rect> button = panel->infoButton->GetRect();
  co_await ShowUntilTapAsync("booster_selection_tutorial/booster_details_info", button, button, token);
  _boosterSelectionPopup->PressToActivateBoosterTooltip(1);
}

Task<> TutorialBoosterSelectionPresenter::ChooseBoosterAsync(int index, std::string textId, CancellationToken token) {
  const Ref<BoosterRollerPanelView> panel = _boosterSelectionPopup->BoosterRollerPanelViews().at(index);
  co_await ShowUntilTapAsync(textId, panel->activationImage->GetRect(), panel->GetRect(), token);
  _boosterSelectionPopup->PressToActivateGameBooster(index);
}

Task<> TutorialBoosterSelectionPresenter::PressButtonStartDuelAsync(CancellationToken token) {
  _boosterSelectionPopup->ShowStartGameButton();
  _pointer->SetTarget(_boosterSelectionPopup->GetStartGameButtonPointerPosition());
  const Ref<engine::Rect> button = _boosterSelectionPopup->GetStartDuelButtonTransform();
  co_await ShowDuring(_interactableTutorialItem->ShowAndWaitForInteract(button, token), token, _pointer);
  _boosterSelectionPopup->PressToActivateDuel();
}

}  // namespace game
