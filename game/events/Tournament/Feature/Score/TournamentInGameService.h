#pragma once

#include "game/events/Tournament/Infrastructure/ITournamentCacheProvider.h"
#include "game/events/Tournament/Infrastructure/ITournamentInGameService.h"
#include "game/events/Tournament/Infrastructure/ITournamentInteractor.h"
#include "game/events/Tournament/Infrastructure/ITournamentSettingsProvider.h"
#include "game/events/Tournament/Infrastructure/ITournamentStreaks.h"
#include "game/levels/JourneyCoreModule/Infrastructure/ILevelProgressManager.h"
#include "game/outside/CrashlyticsModule/Infrastructure/ICrashlyticsManager.h"

namespace game {

class TournamentInGameService final : public Object, public ITournamentInGameService {
 public:
  TournamentInGameService(ITournamentSessionModel& sessionModel, ITournamentInteractor& interactor,
                          ITournamentCacheProvider& cacheProvider, ITournamentStreakProvider& streakProvider,
                          ICrashlyticsManager& crashlyticsManager, ITournamentSettingsProvider& settingsProvider,
                          ILevelProgressManager& levelProgressManager, ITournamentReviewDataFactory& reviewDataFactory)
      : _sessionModel(sessionModel),
        _interactor(interactor),
        _cacheProvider(cacheProvider),
        _streakProvider(streakProvider),
        _crashlyticsManager(crashlyticsManager),
        _settingsProvider(settingsProvider),
        _levelProgressManager(levelProgressManager),
        _reviewDataFactory(reviewDataFactory) {}

  int CurrentStreak() const override { return _streakProvider.CurrentStreak(); }
  bool CanJoinTournament() const override;
  ITournamentSessionModel& TournamentSessionModel() const override { return _sessionModel; }
  TournamentStreakData CurrentStreakData() const override { return _currentStreakData; }
  game::ScoreDataHistory ScoreDataHistory() const override { return _scores; }

  std::shared_ptr<const LeaderboardSnapshot> UpdateTournamentState(bool isWin) override;
  Task<> TryJoinTournamentAsync(bool isWin) override;
  void Dispose() override;

 private:
  int UpdateTournamentStreak(bool isWin);
  void AddTrophies();
  int CalculateAddScore() const;
  // The leaderboard as it stands now; nothing where the player is missing in it.
  std::shared_ptr<const LeaderboardSnapshot> TakeSnapshot() const;

  ITournamentSessionModel& _sessionModel;
  ITournamentInteractor& _interactor;
  ITournamentCacheProvider& _cacheProvider;
  ITournamentStreakProvider& _streakProvider;
  ICrashlyticsManager& _crashlyticsManager;
  ITournamentSettingsProvider& _settingsProvider;
  ILevelProgressManager& _levelProgressManager;
  ITournamentReviewDataFactory& _reviewDataFactory;

  TournamentStreakData _currentStreakData;
  game::ScoreDataHistory _scores;
};

}  // namespace game
