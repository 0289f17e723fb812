#pragma once

#include <algorithm>

#include "engine/templates/Template.h"
#include "game/base/Helpers/Infrastructure/Find.h"
#include "game/player/ProfileModule/Infrastructure/ProfileTypes.h"

namespace game {

struct ItemSourceData {
  ProfileSourceType sourceType = ProfileSourceType::None;
  Asset<engine::Sprite> sprite;

  void Bind(Fields& fields) { fields("sourceType", sourceType)("sprite", sprite); }
};

// The icon that stands for each way to win a profile item.
class ProfileCollection final : public Component {
 public:
  static inline const ComponentClass<ProfileCollection> registered;

  std::vector<ItemSourceData> itemsSourceData;

  void Bind(Fields& fields) override { fields("itemsSourceData", itemsSourceData); }

  // Nothing where it has none.
  Asset<engine::Sprite> GetSprite(ProfileSourceType sourceType) const {
    const auto* const data = Find(itemsSourceData, sourceType, &ItemSourceData::sourceType);
    return data ? data->sprite : Asset<engine::Sprite>();
  }
};

}  // namespace game
