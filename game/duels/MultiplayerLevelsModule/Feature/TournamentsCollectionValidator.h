#pragma once

#include "game/duels/MultiplayerLevelsModule/Infrastructure/IMultiplayerConfigLoader.h"
#include "game/duels/PassiveBoostersModule/Infrastructure/IPassiveBoosterSelectionService.h"

namespace game {

class TournamentsCollectionValidator final : public ITournamentsCollectionValidator {
 public:
  TournamentsCollectionValidator(IMultiplayerConfigLoader& loader, IPassiveBoosterSelectionService& boosters)
      : _loader(loader), _boosters(boosters) {}

  void ValidateTournamentsCollection() override;

 private:
  void ValidatePassiveBoosters(const std::vector<PassiveBoosterConfig>& boosters);

  IMultiplayerConfigLoader& _loader;
  IPassiveBoosterSelectionService& _boosters;
};

}  // namespace game
