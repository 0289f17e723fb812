#pragma once

#include "engine/scene/Component.h"
#include "engine/templates/Assets.h"

namespace game {

struct RewardIconAsset {
  std::string rewardId;
  Asset<engine::Sprite> rewardSprite;

  void Bind(Fields& fields);
};

// The icon of each reward.
class RewardIconsAsset final : public Component {
 public:
  std::vector<RewardIconAsset> rewards;

  void Bind(Fields& fields) override;

  static inline const ComponentClass<RewardIconsAsset> registered;
};

}  // namespace game
