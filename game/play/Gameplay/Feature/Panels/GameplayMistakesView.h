#pragma once

#include "engine/scene/Rect.h"
#include "engine/templates/Asset.h"
#include "game/play/Gameplay/Feature/Panels/MistakeView.h"

namespace game {

// Shows how many mistakes a level allows and how many were made.
class GameplayMistakesView final : public Component {
 public:
  // How many slots there are in this level.
  void SetActiveMistakesItems(int mistakesItemsCount);
  // Lights the first slots and no others.
  void UpdateMistakesCount(int mistakesCount);
  Task<> UpdateMistakesCountAsync(int mistakesCount, CancellationToken token);
  // A mark flies from a place in the world to the slot of this mistake, counted from 1, and lights it. Nothing happens
  // where the panel has no such slot.
  Task<> MoveMistakeFromPositionAsync(engine::Vector2 startPosition, int mistake, CancellationToken token);

  void Bind(Fields& fields) override;
  void Inject(engine::Container& container) override { _container = &container; }

 private:
  std::vector<Ref<MistakeView>> mistakes;
  Ref<SceneObject> flyingMistakesParent;
  Asset<SceneObject> flyingMistakePrefab;

  engine::Container* _container = nullptr;
  int _activeCount = 0;

  static inline const ComponentClass<GameplayMistakesView> registered;
};

}  // namespace game
