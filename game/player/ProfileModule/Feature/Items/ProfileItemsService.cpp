#include "game/player/ProfileModule/Feature/Items/ProfileItemsService.h"

#include "game/base/Helpers/Infrastructure/EnumNames.h"

namespace game {

ProfileItemsService::ProfileItemsService(const std::vector<IProfileItemProgressService*>& services) {
  for (IProfileItemProgressService* const service : services) {
    if (!_services.emplace(service->SourceType(), service).second)
      throw std::invalid_argument("Two services for source type: " + ToStringValue(service->SourceType()));
    _updates.push_back(
        service->ItemUpdated.Subscribe([this](const std::string& itemId) { ItemUpdated.Raise(itemId); }));
  }
}

IProfileItemProgressService& ProfileItemsService::GetService(ProfileSourceType sourceType) const {
  const auto service = _services.find(sourceType);
  if (service == _services.end())
    throw std::out_of_range("No service found for source type: " + ToStringValue(sourceType));
  return *service->second;
}

}  // namespace game
