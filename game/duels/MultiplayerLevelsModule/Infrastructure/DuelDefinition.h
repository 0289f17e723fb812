#pragma once

#include "content/TournamentsCollection.pb.h"
#include "game/base/Helpers/Infrastructure/Find.h"
#include "game/online/ProjectItems/Infrastructure/CmsCollections.h"

namespace game {

struct MultiplayerConstants {
  static constexpr char TournamentId[] = "MultiplayerV1";
};

// What the configuration says of duels, or null.
inline const content::TournamentsItem* FindDuelDefinition(const TournamentsCollection& tournaments) {
  return Find(tournaments, MultiplayerConstants::TournamentId, &content::TournamentsItem::Id);
}

}  // namespace game
