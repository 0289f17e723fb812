#pragma once

#include "engine/templates/Template.h"
#include "game/levels/LevelsModule/Infrastructure/LevelType.h"

namespace game {

// Marks a letter of the phrase that brings the player an item of the running event.
struct LetterCollectibleItemView final : Component {
  static inline const ComponentClass<LetterCollectibleItemView> registered;
};

class ILetterCollectibleFactory {
 public:
  virtual ~ILetterCollectibleFactory() = default;
  virtual void Initialize() = 0;
  // Nothing where the event has no items for levels of this type.
  virtual Ref<LetterCollectibleItemView> Create(LevelType levelType) = 0;
};

}  // namespace game
