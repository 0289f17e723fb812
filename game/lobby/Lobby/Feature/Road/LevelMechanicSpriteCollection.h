#pragma once

#include "game/base/Core/Infrastructure/BindAsset.h"
#include "game/base/Helpers/Infrastructure/Find.h"
#include "game/levels/LevelsModule/Infrastructure/MechanicType.h"

namespace game {

struct LevelMechanicSpriteData {
  MechanicType mechanic = MechanicType::None;
  Asset<engine::Sprite> sprite;

  void Bind(Fields& fields) {
    std::string name;
    fields("mechanic", name)("sprite", sprite);
    mechanic = ToMechanicType({name});
  }
};

// The small picture of each mechanic.
class LevelMechanicSpriteCollection final : public Component {
 public:
  static inline const ComponentClass<LevelMechanicSpriteCollection> registered;

  std::vector<LevelMechanicSpriteData> mechanicSprites;

  void Bind(Fields& fields) override { fields("mechanicSprites", mechanicSprites); }
  // Nothing for one that is not listed.
  Asset<engine::Sprite> GetMechanicSprite(MechanicType mechanic) const {
    const auto* const found = Find(mechanicSprites, mechanic, &LevelMechanicSpriteData::mechanic);
    return found ? found->sprite : Asset<engine::Sprite>();
  }
};

}  // namespace game
