/*
 * Ties the fields of the lose popup to their keys and switches between parts that exclude each
 * other. ReviveButtonView flips its objects in pairs, so one of each pair is shown and the other
 * hidden after a call. The streaks panel only goes one way, from the mistakes text to the streaks.
 */
#include "game/play/Gameplay/Feature/Lose/GameLosePopupView.h"

namespace game {

void ReviveButtonView::Bind(Fields& fields) {
  fields("button", button)("freeLabelObject", freeLabelObject)("adsIconObject", adsIconObject);
  fields("buttonPanel", buttonPanel)("panelWithoutButton", panelWithoutButton)("descriptionText", descriptionText);
}

void ReviveButtonView::SetActive(bool isActive) {
  // With false, the panel with the second chance goes and the other one takes its place, so the
  // player still has a restart and a lobby button.
  buttonPanel->SetActive(isActive);
  panelWithoutButton->SetActive(!isActive);
}

void ReviveButtonView::SetFreeLabelActive(bool isActive) {
  freeLabelObject->SetActive(isActive);
  adsIconObject->SetActive(!isActive);
}

void HolidayEventLosePanelView::Bind(Fields& fields) {
  fields("collectibleContainer", collectibleContainer)("balanceCollectibleContainer", balanceCollectibleContainer);
  fields("itemsToLoseText", itemsToLoseText)("itemsBalanceText", itemsBalanceText);
}

void LosePopupTournamentStreaksPanelView::Bind(Fields& fields) {
  fields("mistakesText", mistakesText)("streaks", streaks)("streakPanels", streakPanels);
}

void LosePopupTournamentStreaksPanelView::Show() {
  mistakesText->SetActive(false);
  streaks->SetActive(true);
}

void GameLosePopupView::Bind(Fields& fields) {
  // Without this call the fields inherited from PopupView would stay unbound.
  PopupView::Bind(fields);
  fields("warningAnimator", warningAnimator)("progressLostText", progressLostText);
  // The keys differ from the members: "restartButton" fills the list restartButtons. Renaming a
  // member therefore does not call for a new key.
  fields("restartButton", restartButtons)("backToLobbyButton", backToLobbyButtons)("reviveButtonView", reviveButton);
  fields("tournamentStreaksPanelView", tournamentStreaksPanelView);
  fields("holidayEventLosePanelView", holidayEventLosePanelView);
}

}  // namespace game
