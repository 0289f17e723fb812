#pragma once

#include "game/events/Tournament/Feature/Board/TournamentReviewWidgetPresenter.h"
#include "game/events/Tournament/Infrastructure/ITournamentStreaks.h"
#include "game/outside/CrashlyticsModule/Infrastructure/ICrashlyticsManager.h"

namespace game {

// Runs the tournament's board: after a won level it shows what that has changed and goes by itself, else it stays until
// the player leaves.
class TournamentPlayersListAnimationPresenter final : public Object {
 public:
  TournamentPlayersListAnimationPresenter(std::shared_ptr<TournamentReviewWidgetPresenter> reviewWidgetPresenter,
                                          ITournamentReviewDataFactory& reviewDataFactory,
                                          ICrashlyticsManager& crashlytics)
      : _reviewWidgetPresenter(std::move(reviewWidgetPresenter)),
        _reviewDataFactory(reviewDataFactory),
        _crashlytics(crashlytics) {}

  Event<TournamentCloseReason> CloseRequested;

  void Initialize(TournamentReviewWidgetView& view, TournamentStreakData streak, const ScoreDataHistory& scoreHistory,
                  Reason openReason, std::shared_ptr<const LeaderboardSnapshot> snapshot);

  // Ends when the player can leave, or when it has asked to be closed: after a win, and where it can't be shown.
  Task<> ShowAsync(CancellationToken token);

 private:
  void RequestClose(TournamentCloseReason reason);

  const std::shared_ptr<TournamentReviewWidgetPresenter> _reviewWidgetPresenter;
  ITournamentReviewDataFactory& _reviewDataFactory;
  ICrashlyticsManager& _crashlytics;
  Reason _openReason = Reason::None;
  bool _closeRequested = false;
  Subscription _closeRequests;
};

}  // namespace game
