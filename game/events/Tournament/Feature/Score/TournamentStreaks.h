#pragma once

#include "game/events/Tournament/Infrastructure/ITournamentCacheProvider.h"
#include "game/events/Tournament/Infrastructure/ITournamentSessionModel.h"
#include "game/events/Tournament/Infrastructure/ITournamentSettingsProvider.h"
#include "game/events/Tournament/Infrastructure/ITournamentStreaks.h"

namespace game {

class TournamentReviewDataFactory final : public ITournamentReviewDataFactory {
 public:
  TournamentReviewDataFactory(ITournamentSettingsProvider& settingsProvider, ITournamentSessionModel& sessionModel)
      : _settingsProvider(settingsProvider), _sessionModel(sessionModel) {}

  TournamentStreaks GetStreaks(int oldStreak, int newStreak) const override;
  StreakData GetStreakData(int newStreak, int oldStreak) const override;
  TournamentReviewWidgetData ResolveTournamentReviewWidgetData(
      int newStreak, int oldStreak, std::optional<int> fromPosition, std::optional<int64_t> fromScore,
      Reason openReason, std::shared_ptr<const LeaderboardSnapshot> leaderboardSnapshot) const override;

 private:
  ITournamentSettingsProvider& _settingsProvider;
  ITournamentSessionModel& _sessionModel;
};

class TournamentStreakProvider final : public ITournamentStreakProvider {
 public:
  TournamentStreakProvider(ITournamentCacheProvider& cacheProvider, ITournamentSettingsProvider& settingsProvider,
                           ITournamentReviewDataFactory& reviewDataFactory, ITournamentSessionModel& sessionModel)
      : _cacheProvider(cacheProvider),
        _settingsProvider(settingsProvider),
        _reviewDataFactory(reviewDataFactory),
        _sessionModel(sessionModel) {}

  int CurrentStreak() const override { return _stateUpdated ? _cacheProvider.CurrentStreak() : 0; }
  const StreakData& CurrentStreakData() const override { return _currentStreakData; }
  int CurrentStreakDataIndex() const override { return _currentStreakDataIndex; }

  void Initialize() override;
  void IncreaseStreak() override;
  void ResetStreak() override;

 private:
  void UpdateStreakData();

  ITournamentCacheProvider& _cacheProvider;
  ITournamentSettingsProvider& _settingsProvider;
  ITournamentReviewDataFactory& _reviewDataFactory;
  ITournamentSessionModel& _sessionModel;

  StreakData _currentStreakData;
  int _currentStreakDataIndex = -1;
  Subscription _stateUpdated;  // from the first initialisation on
};

}  // namespace game
