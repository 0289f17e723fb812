/*
 * Sets out what the game can ask of the tournament backend, and the failures it must expect. A
 * tournament is joined by key and variation name; scores, rewards and state are then addressed by
 * a participation id. Calls give an engine::Task and take a cancellation token, and their other
 * arguments come by value, so a running task doesn't lean on the caller's strings. The four
 * exceptions share the base std::runtime_error, so a handler for one of them must stand before a
 * handler for the base.
 */
#pragma once

#include <optional>
#include <stdexcept>
#include <string>
#include <vector>

#include "engine/core/Task.h"
#include "zephrane/protocol/functional/account/v1/profile_service.pb.h"
#include "zephrane/protocol/functional/tournament/v1/tournament_service.pb.h"

namespace game {

// The backend can't be reached just now.
class ConnectionLostException : public std::runtime_error {
 public:
  // The text is fixed, so callers tell this case by its type and not by its message.
  ConnectionLostException() : std::runtime_error("The connection was lost") {}
};
// The tournament can't go on, however often it is tried.
class TournamentFatalException : public std::runtime_error {
 public:
  // Puts a fixed label before the reason: "closed" gives "[Tournament fatal exception]: closed".
  explicit TournamentFatalException(const std::string& reason)
      : std::runtime_error("[Tournament fatal exception]: " + reason) {}
};
// Takes over the base's constructors, so it is made with a message, which what() gives back
// unchanged.
class TournamentScoreNotAcceptedException : public std::runtime_error {
 public:
  using std::runtime_error::runtime_error;
};
class UserAlreadyParticipatingException : public std::runtime_error {
 public:
  using std::runtime_error::runtime_error;
};

// Named fields keep the two strings and the three int32_t values apart; in a positional call a
// swapped pair would still compile.
struct JoinTournamentParams {
  std::string TournamentKey;
  std::string VariationName;
  // Of the same message type as the scores that AddTournamentScoreAsync sends later.
  zephrane::protocol::functional::tournament::v1::TournamentScores InitialScore;
  // The numbers start at 0, so a field that the caller leaves out is sent as 0 and not as a random
  // value.
  int32_t Level = 0;
  int32_t Size = 0;  // of the part of the leaderboard around CentralPosition
  int32_t CentralPosition = 0;
};

// The tournaments on the backend. Answers with a leaderboard hold the places around the asked position and the top
// three. Calls fail with the exceptions above, or with the backend's refusal.
class IZephraneTournamentService {
 public:
  using TournamentScores = zephrane::protocol::functional::tournament::v1::TournamentScores;
  using JoinTournamentResponse = zephrane::protocol::functional::tournament::v1::JoinTournamentResponse;
  using ListTournamentsResponse = zephrane::protocol::functional::tournament::v1::ListTournamentsResponse;
  using AddTournamentScoreResponse = zephrane::protocol::functional::tournament::v1::AddTournamentScoreResponse;
  using ClaimTournamentRewardResponse = zephrane::protocol::functional::tournament::v1::ClaimTournamentRewardResponse;
  using GetTournamentStateResponse = zephrane::protocol::functional::tournament::v1::GetTournamentStateResponse;
  using UpdateMyProfileResponse = zephrane::protocol::functional::account::v1::UpdateMyProfileResponse;

  virtual ~IZephraneTournamentService() = default;
  virtual engine::Task<JoinTournamentResponse> JoinTournamentAsync(JoinTournamentParams params,
                                                                   engine::CancellationToken token) = 0;
  virtual engine::Task<ListTournamentsResponse> ListTournamentsAsync(std::string variationName,
                                                                     engine::CancellationToken token) = 0;
  // Takes several scores in one call. centralPosition comes before size, and both are int32_t, so
  // the compiler won't notice when they are swapped.
  virtual engine::Task<AddTournamentScoreResponse> AddTournamentScoreAsync(std::vector<TournamentScores> scores,
                                                                           std::string participationId,
                                                                           int32_t centralPosition, int32_t size,
                                                                           engine::CancellationToken token) = 0;
  virtual engine::Task<ClaimTournamentRewardResponse> CollectTournamentRewardAsync(std::string participationId,
                                                                                   engine::CancellationToken token) = 0;
  // Here the position and the size come before the participation id, while AddTournamentScoreAsync
  // has them after it.
  virtual engine::Task<GetTournamentStateResponse> GetTournamentStateAsync(int32_t centralPosition, int32_t size,
                                                                           std::string participationUid,
                                                                           engine::CancellationToken token) = 0;
  // Nothing where the backend refused it.
  virtual engine::Task<std::optional<UpdateMyProfileResponse>> UpdateUserProfile(std::string name, std::string avatarId,
                                                                                 engine::CancellationToken token) = 0;
};

}  // namespace game
