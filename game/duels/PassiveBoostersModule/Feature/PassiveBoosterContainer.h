#pragma once

#include "game/duels/PassiveBoostersModule/Infrastructure/PassiveBoosterViews.h"

namespace game {

struct PassiveBoosterAssetEntry {
  PassiveBoosterType boosterType{};
  Asset<engine::Sprite> icon;

  void Bind(Fields& fields);
};

// The pictures of the boosters, and the templates that show them.
class PassiveBoosterContainer final : public Component {
 public:
  Asset<PassiveBoosterView> passiveBoosterView;
  Asset<PreviewPassiveBoosterView> previewPassiveBoosterView;
  std::vector<PassiveBoosterAssetEntry> boosters;

  void Bind(Fields& fields) override;

  static inline const ComponentClass<PassiveBoosterContainer> registered;
};

}  // namespace game
