#pragma once

#include "engine/templates/Template.h"
#include "engine/widgets/ScrollView.h"
#include "game/base/GameCommon/Infrastructure/LocalizationTextComponent.h"
#include "game/lobby/Lobby/Feature/Road/BaseLevelView.h"

namespace game {

// The dots between the stones.
class RoadView final : public Component {
 public:
  static inline const ComponentClass<RoadView> registered;

  // In the space of its rectangle.
  void SetStones(std::vector<engine::Vector2> stones);
  void Bind(Fields& fields) override { fields("dot", dot)("dotSize", dotSize)("distance", distance); }
  void Draw(engine::Painter& painter) override;

 private:
  const engine::Look* dot = nullptr;
  float dotSize = 28;
  float distance = 62;  // from one dot to the next
  std::vector<engine::Vector2> _stones;
};

// The road: stones from left to right, on hills of their own height, to be dragged sideways.
class LevelGalleryPanelView final : public Component {
 public:
  static inline const ComponentClass<LevelGalleryPanelView> registered;
  using Levels = std::vector<Ref<BaseLevelView>>;

  void InitializeLevelGalleryItems(Levels levels, bool allLevelsCompleted);
  void ClearGalleryItems();
  // Negative ones push that edge of the viewport outwards.
  void SetViewportHorizontalPadding(float left, float right);
  // Both are nothing where there is no such stone.
  Ref<BaseLevelView> GetLevelItemByIndex(int index) const;
  Ref<BaseLevelView> GetActiveLevelItem() const;
  // Brings the active stone to the middle of the screen, once all positions are known.
  Task<> SetCenteredPositionAsync();

  Ref<LocalizationTextComponent> LocalizationComponent() const { return localizationTextComponent; }
  Ref<engine::ScrollView> ScrollRect() const { return scrollRect; }

  void Bind(Fields& fields) override;
  void OnRectChanged() override { Place(); }

 private:
  void Place();

  Ref<engine::ScrollView> scrollRect;
  Ref<engine::Rect> contentTransform;
  Ref<RoadView> road;
  Ref<engine::Rect> roadBegin;  // stands before the first level
  Ref<engine::Rect> labelView;  // stands after the last one
  Ref<LocalizationTextComponent> localizationTextComponent;
  float levelDistance = 280;
  float hillHeight = 90;
  Levels _levels;
};

}  // namespace game
