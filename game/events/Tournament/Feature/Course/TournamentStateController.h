#pragma once

#include "game/base/GameCommon/Infrastructure/IGlobalStateManager.h"
#include "game/base/NavigationModule/Infrastructure/INavigation.h"
#include "game/base/TimeProviderModule/Infrastructure/ITimeProviderSwitcher.h"
#include "game/events/Tournament/Feature/Course/TournamentInfo.h"
#include "game/events/Tournament/Infrastructure/ITournamentInteractor.h"
#include "game/events/Tournament/Infrastructure/ITournamentSettingsProvider.h"
#include "game/levels/JourneyCoreModule/Infrastructure/ILevelProgressManager.h"

namespace game {

// Where a state of the tournament leads, and when. It listens to what it waits for as long as it lives.
struct TournamentTransition {
  EventState next = EventState::None;
  std::function<bool()> isReached;  // null where nothing follows
  Subscription subscription;
};

// Makes the transitions:
//   Locked → Waiting, when the journey has reached the tournament's level
//   Waiting → Active, when the player joins
//   Active → WaitingToEnd, when the time is up
//   WaitingToEnd → None, when the player has seen the result
class TournamentStateInstancesFactory {
 public:
  TournamentStateInstancesFactory(ITournamentSettingsProvider& settingsProvider, ITournamentSessionModel& sessionModel,
                                  ITournamentInteractor& interactor, ILevelProgressManager& levelProgressManager,
                                  INavigation& navigation, IGlobalStateManager& globalStateManager)
      : _settingsProvider(settingsProvider),
        _sessionModel(sessionModel),
        _interactor(interactor),
        _levelProgressManager(levelProgressManager),
        _navigation(navigation),
        _globalStateManager(globalStateManager) {}

  TournamentTransition Create(EventState state);
  bool IsLevelReached() const;

 private:
  ITournamentSettingsProvider& _settingsProvider;
  ITournamentSessionModel& _sessionModel;
  ITournamentInteractor& _interactor;
  ILevelProgressManager& _levelProgressManager;
  INavigation& _navigation;
  IGlobalStateManager& _globalStateManager;
};

// Leads the tournament from state to state, and follows what the backend says of it.
class TournamentStateController final : public Object, public engine::ILateDisposable {
 public:
  TournamentStateController(TournamentStateInstancesFactory& states, ITournamentSettingsProvider& settingsProvider,
                            ITournamentSessionModel& sessionModel, ITournamentCacheProvider& cacheProvider,
                            ITournamentInteractor& interactor, ICharacterController& characterController,
                            ITimeProviderSwitcher& clock)
      : _states(states),
        _settingsProvider(settingsProvider),
        _sessionModel(sessionModel),
        _cacheProvider(cacheProvider),
        _interactor(interactor),
        _characterController(characterController),
        _clock(clock) {}

  // `me` and the windows are empty as long as the player takes no part.
  void Initialize(const wire::tournament::v1::UserTournament& tournament,
                  const wire::tournament::v1::LeaderboardParticipant& me, const LeaderboardWindows& windows);
  // As it was kept.
  void InitializeByCache(const TournamentSessionData& data, const std::optional<TournamentCache>& leaderboard);
  void LateDispose() override;

 private:
  void Subscribe();
  void OnGetStateReceived(const wire::tournament::v1::GetTournamentStateResponse& response);
  void OnTournamentAborted();
  // Begins anew with these data, whose score lacks the trophies that the backend doesn't know yet.
  void UpdateByServer(TournamentInfo info);
  void UpdateTournamentState(TournamentInfo info);
  // The game took the tournament for over: the device's clock was set forward.
  bool RunsOn(const TournamentInfo& info) const;
  EventState GetCurrentState(const TournamentInfo& info) const;

  Task<> StartTournamentLoopAsync(CancellationToken token);
  // Ends when the state does, and yields the next.
  Task<EventState> ExecuteAsync(std::shared_ptr<TournamentTransition> transition, CancellationToken token);

  TournamentStateInstancesFactory& _states;
  ITournamentSettingsProvider& _settingsProvider;
  ITournamentSessionModel& _sessionModel;
  ITournamentCacheProvider& _cacheProvider;
  ITournamentInteractor& _interactor;
  ICharacterController& _characterController;
  ITimeProviderSwitcher& _clock;

  CancellationTokenSource _loop;
  Subscription _stateReceived, _aborted;
};

}  // namespace game
