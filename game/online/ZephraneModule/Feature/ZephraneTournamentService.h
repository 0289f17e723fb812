#pragma once

#include "game/online/ZephraneModule/Infrastructure/IPermissionDeniedHandler.h"
#include "game/online/ZephraneModule/Infrastructure/IZephraneTournamentService.h"

namespace game {

class ZephraneTournamentService final : public engine::Object, public IZephraneTournamentService {
 public:
  explicit ZephraneTournamentService(IPermissionDeniedHandler& permissionDeniedHandler)
      : _permissionDeniedHandler(permissionDeniedHandler) {}

  engine::Task<wire::tournament::v1::JoinTournamentResponse> JoinTournamentAsync(
      JoinTournamentParams joinTournamentParams, engine::CancellationToken token) override;
  engine::Task<wire::tournament::v1::ListTournamentsResponse> ListTournamentsAsync(
      std::string variationName, engine::CancellationToken token) override;
  engine::Task<wire::tournament::v1::AddTournamentScoreResponse> AddTournamentScoreAsync(
      std::vector<wire::tournament::v1::TournamentScores> scores, std::string participationId, int32_t centralPosition,
      int32_t size, engine::CancellationToken token) override;
  engine::Task<wire::tournament::v1::ClaimTournamentRewardResponse> CollectTournamentRewardAsync(
      std::string participationId, engine::CancellationToken token) override;
  engine::Task<wire::tournament::v1::GetTournamentStateResponse> GetTournamentStateAsync(
      int32_t centralPosition, int32_t size, std::string participationUid, engine::CancellationToken token) override;
  engine::Task<std::optional<wire::account::v1::UpdateMyProfileResponse>> UpdateUserProfile(
      std::string name, std::string avatarId, engine::CancellationToken token) override;

 private:
  IPermissionDeniedHandler& _permissionDeniedHandler;
};

}  // namespace game
