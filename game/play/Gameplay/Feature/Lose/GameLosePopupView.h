#pragma once

#include "game/base/GameCommon/Infrastructure/Popup.h"
#include "game/events/Tournament/Infrastructure/TournamentStreakLosePanelView.h"
#include "game/player/RewardsModule/Infrastructure/BaseRewardView.h"

namespace game {

// The second chance, where there is one, with its price.
class ReviveButtonView final : public Component {
 public:
  void Bind(Fields& fields) override;

  engine::Button& Button() const { return *button; }
  // Shows the ways on with a second chance, or those without.
  void SetActive(bool isActive);
  // Free, or else for an ad.
  void SetFreeLabelActive(bool isActive);
  void SetDescriptionText(const std::string& text) { descriptionText->SetText(text); }

 private:
  Ref<engine::Button> button;
  Ref<SceneObject> freeLabelObject, adsIconObject, buttonPanel, panelWithoutButton;
  Ref<engine::Text> descriptionText;

  static inline const ComponentClass<ReviveButtonView> registered;
};

// The holiday items that a restart costs, and those that the player has.
class HolidayEventLosePanelView final : public Component {
 public:
  void Bind(Fields& fields) override;

  void SetItemsToLose(int itemsToLose) { itemsToLoseText->SetText(std::to_string(itemsToLose)); }
  void SetItemsBalance(int itemsBalance) { itemsBalanceText->SetText(std::to_string(itemsBalance)); }
  void SetCollectible(BaseRewardView& icon) { icon.Owner().SetParent(collectibleContainer, false); }
  void SetBalanceCollectible(BaseRewardView& icon) { icon.Owner().SetParent(balanceCollectibleContainer, false); }

 private:
  Ref<SceneObject> collectibleContainer, balanceCollectibleContainer;
  Ref<engine::Text> itemsToLoseText, itemsBalanceText;

  static inline const ComponentClass<HolidayEventLosePanelView> registered;
};

// What wins in a row are worth, from the shortest streak to the longest. They show in place of the number of mistakes.
class LosePopupTournamentStreaksPanelView final : public Component {
 public:
  void Bind(Fields& fields) override;

  const std::vector<Ref<TournamentStreakLosePanelView>>& StreakPanels() const { return streakPanels; }
  void Show();

 private:
  Ref<SceneObject> mistakesText, streaks;
  std::vector<Ref<TournamentStreakLosePanelView>> streakPanels;

  static inline const ComponentClass<LosePopupTournamentStreaksPanelView> registered;
};

struct GameLosePopupView final : PopupView {
  void Bind(Fields& fields) override;

  // The warnings: of the lost level, the streak and the holiday items.
  void PlayLossProgressConfirmation() { warningAnimator->SetTrigger("AreYouSure"); }
  void PlayLossWinStreakProgressConfirmation() { warningAnimator->SetTrigger("AreYouSureWinStreakFrame"); }
  void PlayLossHolidayProgressConfirmation() { warningAnimator->SetTrigger("AreYouSureHolidayFrame"); }
  void SetProgressLostText(const std::string& text) { progressLostText->SetText(text); }

  Ref<engine::Animator> warningAnimator;
  Ref<engine::Text> progressLostText;
  // One of each beside the second chance, and one in its place.
  std::vector<Ref<engine::Button>> restartButtons, backToLobbyButtons;
  Ref<ReviveButtonView> reviveButton;
  Ref<LosePopupTournamentStreaksPanelView> tournamentStreaksPanelView;
  Ref<HolidayEventLosePanelView> holidayEventLosePanelView;

  static inline const ComponentClass<GameLosePopupView> registered;
};

}  // namespace game
