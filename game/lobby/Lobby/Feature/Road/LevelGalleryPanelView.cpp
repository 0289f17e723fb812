#include "game/lobby/Lobby/Feature/Road/LevelGalleryPanelView.h"

#include <cmath>

#include "engine/core/Waits.h"
#include "engine/data/Log.h"
#include "game/base/GameCommon/Infrastructure/ScrollToItemExtensions.h"
#include "game/base/Helpers/Infrastructure/Find.h"

namespace game {

using engine::Vector2;

void RoadView::SetStones(std::vector<Vector2> stones) {
  _stones = std::move(stones);
  Redraw();
}

void RoadView::Draw(engine::Painter& painter) {
  const Vector2 half{dotSize / 2, dotSize / 2};
  for (size_t i = 1; i < _stones.size(); ++i) {
    const Vector2 way = _stones[i] - _stones[i - 1];
    const int count = static_cast<int>(way.Length() / distance);
    for (int dotIndex = 1; dotIndex < count; ++dotIndex) {
      const Vector2 middle = _stones[i - 1] + way * (static_cast<float>(dotIndex) / static_cast<float>(count));
      painter.Draw(*dot, engine::LookState::Normal, {middle - half, middle + half});
    }
  }
}

void LevelGalleryPanelView::Bind(Fields& fields) {
  fields("scrollRect", scrollRect)("contentTransform", contentTransform)("road", road)("roadBegin", roadBegin);
  fields("labelView", labelView)("localizationTextComponent", localizationTextComponent);
  fields("levelDistance", levelDistance)("hillHeight", hillHeight);
}

void LevelGalleryPanelView::InitializeLevelGalleryItems(Levels levels, bool allLevelsCompleted) {
  _levels = std::move(levels);
  for (const auto& level : _levels) level->Owner().SetParent(contentTransform->Owner(), false);
  roadBegin->Owner().SetActive(!_levels.empty() && _levels.front()->LevelNumber() == 1);
  labelView->Owner().SetActive(allLevelsCompleted);
  Place();
}

void LevelGalleryPanelView::ClearGalleryItems() {
  for (const auto& level : std::exchange(_levels, {}))
    if (level) level->Owner().Destroy();
}

// The height follows from the number alone, so that a level stands at the same place at every visit. A star level
// stands between its neighbours.
static float HillAt(const BaseLevelView& level) {
  const float place = static_cast<float>(level.LevelNumber()) - (level.GameMode() == GameModeType::Star ? 0.5f : 0);
  return 0.75f * std::sin(place * 2.1f - 1.2f) + 0.25f * std::sin(place * 0.7f);
}

// Half a screen of road lies before the first stone and after the last, so that both reach the middle.
void LevelGalleryPanelView::Place() {
  if (!scrollRect || _levels.empty()) return;
  const engine::Rect& viewport = *scrollRect->Viewport();
  const float middle = scrollRect->GetRect().Size().x / 2;
  const float left = middle - viewport.OffsetMin().x, right = middle + viewport.OffsetMax().x;
  const float length = left + right + levelDistance * static_cast<float>(_levels.size() - 1);
  contentTransform->SetSizeDelta({length, contentTransform->SizeDelta().y});

  std::vector<Vector2> stones;
  for (const auto& level : _levels) {
    const float x = left - length / 2 + levelDistance * static_cast<float>(stones.size());
    level->GetRect().SetAnchoredPosition({x, 0});
    level->SetHeight(hillHeight * HillAt(*level));
    stones.push_back({x, level->Height()});
  }
  roadBegin->SetAnchoredPosition({stones.front().x - levelDistance * 1.05f, 0});
  labelView->SetAnchoredPosition({stones.back().x + levelDistance, 0});
  if (roadBegin->Owner().ActiveSelf()) {
    stones.insert(stones.begin(), roadBegin->AnchoredPosition() + Vector2{0, -150});
  } else {
    stones.insert(stones.begin(), stones.front() - Vector2{levelDistance, 0});
  }
  if (!labelView->Owner().ActiveSelf()) stones.push_back(stones.back() + Vector2{levelDistance, 0});
  road->SetStones(std::move(stones));
}

void LevelGalleryPanelView::SetViewportHorizontalPadding(float left, float right) {
  engine::Rect& viewport = *scrollRect->Viewport();
  viewport.SetOffsetMin({left, viewport.OffsetMin().y});
  viewport.SetOffsetMax({-right, viewport.OffsetMax().y});
  Place();
}

Ref<BaseLevelView> LevelGalleryPanelView::GetLevelItemByIndex(int index) const {
  return OrEmpty(FindIf(_levels, [index](const auto& level) { return level->LevelIndex() == index; }));
}

Ref<BaseLevelView> LevelGalleryPanelView::GetActiveLevelItem() const {
  return OrEmpty(FindIf(_levels, [](const auto& level) { return level->LevelState() == JourneyLevelState::Active; }));
}

Task<> LevelGalleryPanelView::SetCenteredPositionAsync() {
  const Ref<BaseLevelView> active = GetActiveLevelItem();
  if (!active) {
    Log::Error("Active level item not found");
    co_return;
  }
  const bool isCancelled = co_await engine::Quiet(engine::AfterLateUpdate(DestroyToken()));
  if (!isCancelled) CenterScrollOnItem(*scrollRect, active->GetRect());
}

}  // namespace game
