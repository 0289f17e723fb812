#pragma once

#include <map>

#include "game/player/ProfileModule/Feature/Items/IProfileItemProgressService.h"

namespace game {

// All ways to win profile items.
class ProfileItemsService final {
 public:
  // Whatever the source. Whoever listens to a source itself hears of it after those who listen here.
  Event<const std::string&> ItemUpdated;

  // Two services for one source are an error.
  explicit ProfileItemsService(const std::vector<IProfileItemProgressService*>& services);

  Task<> TryReceiveItem(std::shared_ptr<ProfileModel> model, CancellationToken token) {
    const ProfileSourceType sourceType = model->SourceType();
    return GetService(sourceType).TryReceiveItem(std::move(model), std::move(token));
  }
  IProfileItemProgressService& GetService(ProfileSourceType sourceType) const;

 private:
  std::map<ProfileSourceType, IProfileItemProgressService*> _services;
  std::vector<Subscription> _updates;
};

}  // namespace game
