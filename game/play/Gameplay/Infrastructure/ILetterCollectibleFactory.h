#pragma once

#include "engine/scene/Component.h"
#include "game/levels/LevelsModule/Infrastructure/LevelType.h"

namespace game {

// Marks a letter of the phrase that brings the player an item of the running event.
class LetterCollectibleItemView : public engine::Component {};

class ILetterCollectibleFactory {
 public:
  virtual ~ILetterCollectibleFactory() = default;
  virtual void Initialize() = 0;
  // Nothing where the event has no items for levels of this type.
  virtual engine::Ref<LetterCollectibleItemView> Create(LevelType levelType) = 0;
};

}  // namespace game
