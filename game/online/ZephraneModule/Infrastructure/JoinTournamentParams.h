#pragma once

#include "game/online/ZephraneModule/Infrastructure/Wire.h"
#include "zephrane/protocol/functional/tournament/v1/tournament_service.pb.h"

namespace game {

struct JoinTournamentParams {
  std::string TournamentKey;
  std::string VariationName;
  wire::tournament::v1::TournamentScores InitialScore;  // what the player brings along
  int32_t Level;
  int32_t Size;  // of the leaderboard window around CentralPosition
  int32_t CentralPosition;
};

}  // namespace game
