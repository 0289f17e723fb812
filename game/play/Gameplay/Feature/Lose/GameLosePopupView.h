#pragma once

#include "game/base/GameCommon/Infrastructure/Popup.h"
#include "game/events/Tournament/Infrastructure/TournamentStreakLosePanelView.h"
#include "game/player/RewardsModule/Infrastructure/BaseRewardView.h"

namespace game {

// The second chance, where there is one, with its price.
class ReviveButtonView final : public engine::Component {
 public:
  void Bind(engine::Fields& fields) override;

  engine::Button& Button() const { return *button; }
  // Shows the ways on with a second chance, or those without.
  void SetActive(bool isActive);
  // Free, or else for an ad.
  void SetFreeLabelActive(bool isActive);
  void SetDescriptionText(const std::string& text) { descriptionText->SetText(text); }

 private:
  engine::Ref<engine::Button> button;
  engine::Ref<engine::SceneObject> freeLabelObject, adsIconObject, buttonPanel, panelWithoutButton;
  engine::Ref<engine::Text> descriptionText;

  static inline const engine::ComponentClass<ReviveButtonView> registered;
};

// The holiday items that a restart costs, and those that the player has.
class HolidayEventLosePanelView final : public engine::Component {
 public:
  void Bind(engine::Fields& fields) override;

  void SetItemsToLose(int itemsToLose) { itemsToLoseText->SetText(std::to_string(itemsToLose)); }
  void SetItemsBalance(int itemsBalance) { itemsBalanceText->SetText(std::to_string(itemsBalance)); }
  void SetCollectible(BaseRewardView& icon) { icon.Owner().SetParent(collectibleContainer, false); }
  void SetBalanceCollectible(BaseRewardView& icon) { icon.Owner().SetParent(balanceCollectibleContainer, false); }

 private:
  engine::Ref<engine::SceneObject> collectibleContainer, balanceCollectibleContainer;
  engine::Ref<engine::Text> itemsToLoseText, itemsBalanceText;

  static inline const engine::ComponentClass<HolidayEventLosePanelView> registered;
};

// What wins in a row are worth, from the shortest streak to the longest. They show in place of the number of mistakes.
class LosePopupTournamentStreaksPanelView final : public engine::Component {
 public:
  void Bind(engine::Fields& fields) override;

  const std::vector<engine::Ref<TournamentStreakLosePanelView>>& StreakPanels() const { return streakPanels; }
  void Show();

 private:
  engine::Ref<engine::SceneObject> mistakesText, streaks;
  std::vector<engine::Ref<TournamentStreakLosePanelView>> streakPanels;

  static inline const engine::ComponentClass<LosePopupTournamentStreaksPanelView> registered;
};

struct GameLosePopupView final : PopupView {
  void Bind(engine::Fields& fields) override;

  // The warnings: of the lost level, the streak and the holiday items.
  void PlayLossProgressConfirmation() { warningAnimator->SetTrigger("AreYouSure"); }
  void PlayLossWinStreakProgressConfirmation() { warningAnimator->SetTrigger("AreYouSureWinStreakFrame"); }
  void PlayLossHolidayProgressConfirmation() { warningAnimator->SetTrigger("AreYouSureHolidayFrame"); }
  void SetProgressLostText(const std::string& text) { progressLostText->SetText(text); }

  engine::Ref<engine::Animator> warningAnimator;
  engine::Ref<engine::Text> progressLostText;
  // One of each beside the second chance, and one in its place.
  std::vector<engine::Ref<engine::Button>> restartButtons, backToLobbyButtons;
  engine::Ref<ReviveButtonView> reviveButton;
  engine::Ref<LosePopupTournamentStreaksPanelView> tournamentStreaksPanelView;
  engine::Ref<HolidayEventLosePanelView> holidayEventLosePanelView;

  static inline const engine::ComponentClass<GameLosePopupView> registered;
};

}  // namespace game
