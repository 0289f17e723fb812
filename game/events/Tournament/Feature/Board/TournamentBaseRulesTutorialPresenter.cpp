#include "game/events/Tournament/Feature/Board/TournamentBaseRulesTutorialPresenter.h"

#include "engine/scene/Canvas.h"
#include "game/base/GameCommon/Infrastructure/AudioSoundParams.h"
#include "game/events/Tournament/Feature/Board/TournamentMainPopup.h"

namespace game {

void TournamentBaseRulesTutorialPresenter::Initialize(TournamentMainPopupView& popup) {
  SetContainer(popup.tutorialContainer);
  _ownRow = popup.tournamentScrollPopupView->PlayersList().CurrentPlayerView().Owner();
}

std::vector<std::string> TournamentBaseRulesTutorialPresenter::GetTutorialStepsNames() {
  return {"173_tournament table", "174_tournament streak", "175_tournament click", "176_tournament room first time"};
}

std::vector<BaseTutorialPresenter::Step> TournamentBaseRulesTutorialPresenter::GetTutorialSteps() {
  return {[this](auto token) { return ShowTable(token); }, [this](auto token) { return ShowCard(1, token); },
          [this](auto token) { return ShowCard(2, token); },
          [](auto) { return CompletedTask(); }};  // reports have a fourth one
}

Task<> TournamentBaseRulesTutorialPresenter::InitializeTutorial(CancellationToken token) {
  using Names = TournamentTutorialItemNames;
  static constexpr const char* kCards[] = {Names::TournamentMainPopupStep1, Names::TournamentMainPopupStep2,
                                           Names::TournamentMainPopupStep3};
  const LocalizationArgs args{{"TournamentName", _settingsProvider.GetTournamentName(_sessionModel.TournamentName())}};
  _cards.clear();
  for (const char* const name : kCards) {
    const auto card = co_await Create<IInteractableTutorialItem>(name, token, args);
    _cards.push_back(card);
  }
}

Task<> TournamentBaseRulesTutorialPresenter::ShowTable(CancellationToken token) {
  constexpr int kAboveShade = 1000;
  const auto layer = _ownRow->Add<engine::DrawLayer>();
  layer->SetSortingOrder(kAboveShade);
  co_await ShowCard(0, token);
  layer->Destroy();
}

Task<> TournamentBaseRulesTutorialPresenter::ShowCard(size_t card, CancellationToken token) {
  co_await _cards[card]->ShowAndWaitForInteract(token);
  _feedback.Play(AudioSoundParams::GameButtonClick, VibrationPattern::Selection);
}

}  // namespace game
