#pragma once

#include "engine/core/Waits.h"
#include "game/base/GameCommon/Infrastructure/IInternetConnectionChecker.h"
#include "game/base/TimeProviderModule/Infrastructure/ITimeProviderSwitcher.h"
#include "game/events/Tournament/Infrastructure/ITournamentAnalyticsSender.h"
#include "game/events/Tournament/Infrastructure/ITournamentCacheProvider.h"
#include "game/events/Tournament/Infrastructure/ITournamentSessionModel.h"
#include "game/online/ProjectItems/Infrastructure/CmsCollections.h"
#include "game/online/ZephraneModule/Infrastructure/IZephraneTournamentService.h"
#include "game/outside/CrashlyticsModule/Infrastructure/ICrashlyticsManager.h"

// The calls to the tournament's backend. Only the interactor uses them; its tournament is that of the session model.
namespace game {

// What all of them need.
struct TournamentCommandServices {
  IZephraneTournamentService& client;
  ITournamentSessionModel& model;
  ITournamentCacheProvider& cache;
  IInternetConnectionChecker& connection;
  ICrashlyticsManager& crashlytics;
};

class TournamentCommand : public Object {
 public:
  static constexpr double RepeatDelayInSec = 5;

 protected:
  static constexpr int kWindowSize = 100;

  explicit TournamentCommand(TournamentCommandServices& services) : _services(services) {}

  // Calls until there is an answer. Only a cancellation and what is fatal to the tournament reach the caller.
  template <class T>
  Task<T> RetryAsync(std::function<Task<T>()> asyncCall, CancellationToken token) {
    for (;;) {
      bool isConnectionLost = false;
      try {
        co_return co_await asyncCall();
      } catch (const TournamentFatalException&) {
        throw;
      } catch (const ConnectionLostException&) {
        isConnectionLost = true;
      } catch (const std::exception& exception) {
        _services.crashlytics.SendException(exception);
      }
      if (isConnectionLost)
        co_await WaitUntilConnectionRestored(token);
      else
        co_await engine::Delay(RepeatDelayInSec, token);
    }
  }
  Task<> WaitUntilConnectionRestored(CancellationToken token);

  // Where the player stands; 0 without a place.
  int Place() const;

  TournamentCommandServices& _services;
};

class GetAvailableTournamentCommand final : public TournamentCommand {
 public:
  explicit GetAvailableTournamentCommand(TournamentCommandServices& services) : TournamentCommand(services) {}
  // A prize that waits comes before a tournament that runs, and that before one to join.
  Task<std::optional<wire::tournament::v1::UserTournament>> ExecuteAsync(std::string tournamentVariationName,
                                                                         CancellationToken token);
};

class JoinTournamentCommand final : public TournamentCommand {
 public:
  JoinTournamentCommand(TournamentCommandServices& services, const ZephraneSettings& settings,
                        ITournamentAnalyticsSender& analyticsSender)
      : TournamentCommand(services), _settings(settings), _analyticsSender(analyticsSender) {}
  // All failures reach the caller.
  Task<std::optional<wire::tournament::v1::JoinTournamentResponse>> ExecuteAsync(
      wire::tournament::v1::TournamentScores initialScore, int level, CancellationToken token);
  // The player takes part in one tournament more.
  void Count();

 private:
  const ZephraneSettings& _settings;
  ITournamentAnalyticsSender& _analyticsSender;
};

// Sends the trophies that the backend doesn't know yet, one sending after another.
class SyncTournamentScoreCommand final : public TournamentCommand {
 public:
  using Answer = std::optional<wire::tournament::v1::AddTournamentScoreResponse>;

  explicit SyncTournamentScoreCommand(TournamentCommandServices& services) : TournamentCommand(services) {}
  // Nothing where there was nothing to send, or the backend did not take it. The new score is kept until it did, or
  // refused it.
  Task<Answer> ExecuteAsync(std::optional<ScoreDebt> newAddScore, std::string participationId, TimeSpan requestDelay,
                            CancellationToken token);
  // The same for what is kept already; failures reach the caller.
  Task<Answer> SendAsync(std::string participationId, CancellationToken token);

 private:
  bool _isSending = false;
};

class GetTournamentStateCommand final : public TournamentCommand {
 public:
  using Answer = std::optional<wire::tournament::v1::GetTournamentStateResponse>;
  Event<const wire::tournament::v1::GetTournamentStateResponse&> StateSynced;

  GetTournamentStateCommand(TournamentCommandServices& services, SyncTournamentScoreCommand& syncScore)
      : TournamentCommand(services), _syncScore(syncScore) {}
  Task<Answer> ExecuteAsync(bool syncDebt, std::string participationId, bool isRepeated, CancellationToken token);
  // Asks once and tells nobody.
  Task<Answer> AskAsync(std::string participationId, CancellationToken token);

 private:
  Task<Answer> SyncStateAsync(bool syncDebt, std::string participationId, CancellationToken token);

  SyncTournamentScoreCommand& _syncScore;
};

class ClaimTournamentRewardCommand final : public TournamentCommand {
 public:
  using Answer = std::optional<wire::tournament::v1::ClaimTournamentRewardResponse>;

  ClaimTournamentRewardCommand(TournamentCommandServices& services, SyncTournamentScoreCommand& syncScore,
                               GetTournamentStateCommand& getState, ITimeProviderSwitcher& clock)
      : TournamentCommand(services), _syncScore(syncScore), _getState(getState), _clock(clock) {}
  // Nothing where the tournament runs on, or its prize was claimed elsewhere.
  Task<Answer> ExecuteAsync(bool ignoreGetState, CancellationToken token);

 private:
  // The last trophies have to be there before the place is fixed; those that are refused don't count.
  Task<bool> SendDebtsAsync(std::string participationId, CancellationToken token);
  // Not where it runs on for longer than clocks differ: the device's was set forward.
  Task<bool> IsPendingAsync(std::string participationId, CancellationToken token);
  Task<Answer> CollectAsync(std::string participationId, CancellationToken token);

  SyncTournamentScoreCommand& _syncScore;
  GetTournamentStateCommand& _getState;
  ITimeProviderSwitcher& _clock;
};

class UpdateUserProfileCommand final : public TournamentCommand {
 public:
  explicit UpdateUserProfileCommand(TournamentCommandServices& services) : TournamentCommand(services) {}
  // Whether the backend took them.
  Task<bool> ExecuteAsync(std::string name, std::string avatarId, CancellationToken token);
};

}  // namespace game
