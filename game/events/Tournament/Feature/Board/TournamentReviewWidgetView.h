#pragma once

#include "game/events/Tournament/Feature/Board/PlayersListView.h"
#include "game/events/Tournament/Feature/Board/StreaksPanelView.h"

namespace game {

// The tournament's board: its name and the time left, the steps of the streak, and the leaderboard.
class TournamentReviewWidgetView final : public Component {
 public:
  void Bind(Fields& fields) override;

  // After a win there is nothing to do but to go on; else the player can play or leave.
  void SetInWinPopup(bool isInWinPopup);
  void SetLockerActivity(bool isActive) { locker->SetActive(isActive); }
  void SetTournamentName(const std::string& name) { tournamentName->SetText(name); }
  void SetTimer(const std::string& text) { timer->SetText(text); }

  Task<> ShowAsync(CancellationToken token);
  Task<> CloseAsync(CancellationToken token);
  // Blurs the board while it scrolls a long way.
  Task<> ScrollAsync(CancellationToken token);
  // A cup leaves the lit step and lands in the player's row.
  Task<> FlyCupAsync(CancellationToken token);

  void ForceAnimations();
  void ResetForcingAnimations();

  StreaksPanelView& StreaksPanel() const { return *streaksPanelView; }
  PlayersListView& PlayersList() const { return *playersListVIew; }
  Ref<SceneObject> PlayButtonContainer() const { return playButtonContainer; }
  engine::Button& TapToContinueButton() const { return *tapToContinueButton; }
  engine::Button& CloseButton() const { return *closeButton; }

 private:
  Ref<engine::Animator> animator;
  Ref<engine::Rect> flyingCup, targetCup;
  Ref<SceneObject> playButtonContainer, locker;
  Ref<engine::Button> tapToContinueButton, closeButton;
  Ref<StreaksPanelView> streaksPanelView;
  Ref<PlayersListView> playersListVIew;
  Ref<engine::Text> tournamentName, timer;

  static inline const ComponentClass<TournamentReviewWidgetView> registered;
};

}  // namespace game
