#pragma once

#include "engine/draw/Sprite.h"
#include "engine/templates/Asset.h"
#include "game/events/Tournament/Infrastructure/TournamentRecords.h"

namespace game {

// A player's portrait on the leaderboard.
struct SessionAvatarData {
  bool isMe = false;
  std::string name;
  Asset<engine::Sprite> avatar;
  Asset<engine::Sprite> frame;
};

// Draws the portraits of a tournament: a player's frame stays the same until its end.
class ITournamentProfileService {
 public:
  virtual ~ITournamentProfileService() = default;
  // One for each of the players, in their order.
  virtual std::vector<SessionAvatarData> GetSessionAvatars(
      const std::vector<LeaderboardPlayer>& leaderboardPlayers) = 0;
  virtual Asset<engine::Sprite> GetAvatarById(const std::string& characterId) const = 0;
  virtual void ResetSessionAvatars() = 0;
};

}  // namespace game
