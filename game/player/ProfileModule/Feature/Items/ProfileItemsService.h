#pragma once

#include <map>

#include "game/player/ProfileModule/Feature/Items/IProfileItemProgressService.h"

namespace game {

// All ways to win profile items.
class ProfileItemsService final {
 public:
  // Whatever the source. Whoever listens to a source itself hears of it after those who listen here.
  engine::Event<const std::string&> ItemUpdated;

  // Two services for one source are an error.
  explicit ProfileItemsService(const std::vector<IProfileItemProgressService*>& services);

  engine::Task<> TryReceiveItem(std::shared_ptr<ProfileModel> model, engine::CancellationToken token) {
    const ProfileSourceType sourceType = model->SourceType();
    return GetService(sourceType).TryReceiveItem(std::move(model), std::move(token));
  }
  IProfileItemProgressService& GetService(ProfileSourceType sourceType) const;

 private:
  std::map<ProfileSourceType, IProfileItemProgressService*> _services;
  std::vector<engine::Subscription> _updates;
};

}  // namespace game
