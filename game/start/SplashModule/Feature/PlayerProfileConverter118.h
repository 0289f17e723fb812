#pragma once

#include "game/player/ProfileModule/Infrastructure/IProfileItemsProvider.h"
#include "game/player/ProfileModule/Infrastructure/IProfileService.h"
#include "game/player/SaveConverter/Infrastructure/ISaveConverter.h"

namespace game {

// Before 1.18, profile items that the player had earned were not remembered as received.
class PlayerProfileConverter118 final : public ISaveConverter {
 public:
  PlayerProfileConverter118(IProfileItemsProvider& profileItemsProvider, IProfileService& profileService)
      : _profileItemsProvider(profileItemsProvider), _profileService(profileService) {}

  game::Version Version() const override { return game::Version({1, 18}); }
  void Convert() override {
    for (const auto& item : _profileItemsProvider.CacheItems()) {
      if (!item->IsPossibleToClaim() || item->IsItemReceived()) continue;
      item->SetAsReceived();
      _profileService.SaveModel(*item);
    }
  }

 private:
  IProfileItemsProvider& _profileItemsProvider;
  IProfileService& _profileService;
};

}  // namespace game
