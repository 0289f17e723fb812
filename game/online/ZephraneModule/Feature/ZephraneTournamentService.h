#pragma once

#include "game/online/ZephraneModule/Infrastructure/IPermissionDeniedHandler.h"
#include "game/online/ZephraneModule/Infrastructure/IZephraneTournamentService.h"

namespace game {

class ZephraneTournamentService final : public Object, public IZephraneTournamentService {
 public:
  explicit ZephraneTournamentService(IPermissionDeniedHandler& permissionDeniedHandler)
      : _permissionDeniedHandler(permissionDeniedHandler) {}

  Task<wire::tournament::v1::JoinTournamentResponse> JoinTournamentAsync(JoinTournamentParams joinTournamentParams,
                                                                         CancellationToken token) override;
  Task<wire::tournament::v1::ListTournamentsResponse> ListTournamentsAsync(std::string variationName,
                                                                           CancellationToken token) override;
  Task<wire::tournament::v1::AddTournamentScoreResponse> AddTournamentScoreAsync(
      std::vector<wire::tournament::v1::TournamentScores> scores, std::string participationId, int32_t centralPosition,
      int32_t size, CancellationToken token) override;
  Task<wire::tournament::v1::ClaimTournamentRewardResponse> CollectTournamentRewardAsync(
      std::string participationId, CancellationToken token) override;
  Task<wire::tournament::v1::GetTournamentStateResponse> GetTournamentStateAsync(int32_t centralPosition, int32_t size,
                                                                                 std::string participationUid,
                                                                                 CancellationToken token) override;
  Task<std::optional<wire::account::v1::UpdateMyProfileResponse>> UpdateUserProfile(std::string name,
                                                                                    std::string avatarId,
                                                                                    CancellationToken token) override;

 private:
  IPermissionDeniedHandler& _permissionDeniedHandler;
};

}  // namespace game
