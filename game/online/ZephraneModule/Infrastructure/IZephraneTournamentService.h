#pragma once

#include "engine/core/Task.h"
#include "game/online/ZephraneModule/Infrastructure/JoinTournamentParams.h"
#include "game/online/ZephraneModule/Infrastructure/TournamentExceptions.h"
#include "zephrane/protocol/functional/account/v1/profile_service.pb.h"

namespace game {

// The backend's tournaments. Answers with a leaderboard hold two windows of it: one around the given position, and the
// first three places. Besides RpcException, calls fail with the exceptions of TournamentExceptions.h.
class IZephraneTournamentService {
 public:
  virtual ~IZephraneTournamentService() = default;
  virtual Task<wire::tournament::v1::JoinTournamentResponse> JoinTournamentAsync(
      JoinTournamentParams joinTournamentParams, CancellationToken token = {}) = 0;
  virtual Task<wire::tournament::v1::ListTournamentsResponse> ListTournamentsAsync(std::string variationName,
                                                                                   CancellationToken token = {}) = 0;
  virtual Task<wire::tournament::v1::AddTournamentScoreResponse> AddTournamentScoreAsync(
      std::vector<wire::tournament::v1::TournamentScores> scores, std::string participationId, int32_t centralPosition,
      int32_t size, CancellationToken token = {}) = 0;
  virtual Task<wire::tournament::v1::ClaimTournamentRewardResponse> CollectTournamentRewardAsync(
      std::string participationId, CancellationToken token = {}) = 0;
  virtual Task<wire::tournament::v1::GetTournamentStateResponse> GetTournamentStateAsync(
      int32_t centralPosition, int32_t size, std::string participationUid, CancellationToken token = {}) = 0;
  // Nothing where the backend refuses the name or the avatar.
  virtual Task<std::optional<wire::account::v1::UpdateMyProfileResponse>> UpdateUserProfile(
      std::string name, std::string avatarId, CancellationToken token = {}) = 0;
};

}  // namespace game
