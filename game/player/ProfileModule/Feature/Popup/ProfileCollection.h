#pragma once

#include <algorithm>

#include "engine/templates/Template.h"
#include "game/player/ProfileModule/Infrastructure/ProfileTypes.h"

namespace game {

struct ItemSourceData {
  ProfileSourceType sourceType = ProfileSourceType::None;
  engine::Asset<engine::Sprite> sprite;

  void Bind(engine::Fields& fields) { fields("sourceType", sourceType)("sprite", sprite); }
};

// The icon that stands for each way to win a profile item.
class ProfileCollection final : public engine::Component {
 public:
  static inline const engine::ComponentClass<ProfileCollection> registered;

  std::vector<ItemSourceData> itemsSourceData;

  void Bind(engine::Fields& fields) override { fields("itemsSourceData", itemsSourceData); }

  // Nothing where it has none.
  engine::Asset<engine::Sprite> GetSprite(ProfileSourceType sourceType) const {
    const auto data = std::ranges::find(itemsSourceData, sourceType, &ItemSourceData::sourceType);
    return data == itemsSourceData.end() ? engine::Asset<engine::Sprite>() : data->sprite;
  }
};

}  // namespace game
