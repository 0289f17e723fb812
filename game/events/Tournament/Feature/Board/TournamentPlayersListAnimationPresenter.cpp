#include "game/events/Tournament/Feature/Board/TournamentPlayersListAnimationPresenter.h"

#include "engine/data/Log.h"

namespace game {

void TournamentPlayersListAnimationPresenter::Initialize(TournamentReviewWidgetView& view, TournamentStreakData streak,
                                                         const ScoreDataHistory& scoreHistory, Reason openReason,
                                                         std::shared_ptr<const LeaderboardSnapshot> snapshot) {
  const ScoreData newScore = scoreHistory.New.value_or(snapshot->me.score);
  const ScoreData oldScore = scoreHistory.Old.value_or(newScore);
  std::optional<int> fromPosition;
  std::optional<int64_t> fromScore;
  if (oldScore.place >= 1) fromPosition = oldScore.place;
  if (oldScore.trophiesCount != newScore.trophiesCount) fromScore = oldScore.trophiesCount;
  _openReason = openReason;
  _reviewWidgetPresenter->Initialize(
      view, _reviewDataFactory.ResolveTournamentReviewWidgetData(streak.NewStreak, streak.OldStreak, fromPosition,
                                                                 fromScore, openReason, std::move(snapshot)));
  _closeRequests = _reviewWidgetPresenter->CloseRequested.Subscribe([this](auto reason) { RequestClose(reason); });
}

void TournamentPlayersListAnimationPresenter::RequestClose(TournamentCloseReason reason) {
  _closeRequested = true;
  CloseRequested.Raise(reason);
}

Task<> TournamentPlayersListAnimationPresenter::ShowAsync(CancellationToken token) {
  constexpr double kCloseDelayInSec = 1.5;
  bool goesByItself = _openReason == Reason::WinPopup;
  try {
    co_await _reviewWidgetPresenter->ShowAsync(token);
    if (goesByItself) co_await engine::Delay(kCloseDelayInSec, token);
  } catch (const engine::OperationCanceledException&) {
    goesByItself = false;
  } catch (const std::exception& exception) {
    _crashlytics.SendException(exception);
    Log::Exception(exception);
    goesByItself = true;
  }
  if (goesByItself && !_closeRequested) RequestClose(TournamentCloseReason::Auto);
}

}  // namespace game
