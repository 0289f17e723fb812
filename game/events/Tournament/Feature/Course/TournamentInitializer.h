#pragma once

#include "game/events/Tournament/Feature/Course/TournamentStateController.h"
#include "game/events/Tournament/Infrastructure/ITournamentStreaks.h"
#include "game/outside/CrashlyticsModule/Infrastructure/ICrashlyticsManager.h"
#include "game/player/UserProfile/Infrastructure/IUserProfile.h"

namespace game {

// Begins a tournament with what the backend says of it, or with what was kept.
class TournamentInitializer final : public Object, public engine::IInitializable, public engine::ILateDisposable {
 public:
  TournamentInitializer(TournamentStateController& stateController, ITournamentInteractor& interactor,
                        ITournamentSettingsProvider& settingsProvider, ITournamentStreakProvider& streakProvider,
                        ITournamentCacheProvider& cacheProvider, IUserProfile& userProfile,
                        ICrashlyticsManager& crashlyticsManager, ICharacterController& characterController,
                        ITournamentSessionModel& sessionModel)
      : _stateController(stateController),
        _interactor(interactor),
        _settingsProvider(settingsProvider),
        _streakProvider(streakProvider),
        _cacheProvider(cacheProvider),
        _userProfile(userProfile),
        _crashlyticsManager(crashlyticsManager),
        _characterController(characterController),
        _sessionModel(sessionModel) {}

  void Initialize() override;
  void LateDispose() override { _subscriptions.clear(); }

  // The journey level that opens tournaments.
  void SetAvailableFromLevel(int level) { _availableFromLevel = level; }
  // When the game starts: a prize that the player has not seen comes first. While the backend is silent, a tournament
  // that was running goes on as it was kept.
  Task<> StartAsync(CancellationToken token);
  Task<> InitializeTournamentAsync(wire::tournament::v1::UserTournament currentTournament, CancellationToken token);
  void InitializeCachedTournament();

 private:
  Task<> StartByBackend(CancellationToken token);
  Task<> StartByCacheUnlessAnswered(CancellationToken token);
  const TournamentSessionData& Kept() const { return _userProfile.Get<TournamentData>().tournamentSessionData; }
  void SetupCachedTournament();
  void InitializeSettings(std::vector<StreakConfiguration> tiers, std::vector<std::string> exclusions);

  // The backend says that the player takes part in a tournament that the game doesn't know.
  Task<> OnUserAlreadyParticipating();
  Task<> OnCharacterChanged();

  TournamentStateController& _stateController;
  ITournamentInteractor& _interactor;
  ITournamentSettingsProvider& _settingsProvider;
  ITournamentStreakProvider& _streakProvider;
  ITournamentCacheProvider& _cacheProvider;
  IUserProfile& _userProfile;
  ICrashlyticsManager& _crashlyticsManager;
  ICharacterController& _characterController;
  ITournamentSessionModel& _sessionModel;

  int _availableFromLevel = 0;
  std::vector<Subscription> _subscriptions;
};

}  // namespace game
