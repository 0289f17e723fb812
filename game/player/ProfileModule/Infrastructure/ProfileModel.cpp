#include "game/player/ProfileModule/Infrastructure/ProfileModel.h"

#include <strings.h>

#include "engine/core/Time.h"
#include "engine/templates/EnumNames.h"
#include "game/base/Helpers/Infrastructure/TimestampHelper.h"

namespace game {
namespace {

ProfileItemType ItemTypeNamed(const std::string& name) {
  for (const ProfileItemType type : engine::ValuesOf<ProfileItemType>())
    if (strcasecmp(std::string(engine::NameOf(type)).c_str(), name.c_str()) == 0) return type;
  return ProfileItemType::None;
}

}  // namespace

ProfileModel::ProfileModel(ProfileSourceType sourceType, ProfileMetadataItem metadata,
                           std::shared_ptr<ProfileItemData> progressItem)
    : _sourceType(sourceType),
      _metadata(std::move(metadata)),
      _itemType(ItemTypeNamed(_metadata.type)),
      _progressItem(std::move(progressItem)) {}

void ProfileModel::SetAsReceived() {
  _progressItem->receiptTimestamp = TimestampHelper::ToUnixTimestamp(engine::Clock::UtcNow());
}

void ProfileModel::Clear() {
  _progressItem->isNew = false;
  _progressItem->receiptTimestamp = ProfileItemData::kNotReceived;
}

}  // namespace game
