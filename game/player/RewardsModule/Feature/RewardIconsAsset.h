#pragma once

#include "engine/scene/Component.h"
#include "engine/templates/Assets.h"

namespace game {

struct RewardIconAsset {
  std::string rewardId;
  engine::Asset<engine::Sprite> rewardSprite;

  void Bind(engine::Fields& fields);
};

// The icon of each reward.
class RewardIconsAsset final : public engine::Component {
 public:
  std::vector<RewardIconAsset> rewards;

  void Bind(engine::Fields& fields) override;

  static inline const engine::ComponentClass<RewardIconsAsset> registered;
};

}  // namespace game
