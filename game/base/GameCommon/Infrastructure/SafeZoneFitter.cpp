#include "game/base/GameCommon/Infrastructure/SafeZoneFitter.h"

#include "engine/scene/Layout.h"
#include "engine/scene/Screen.h"
#include "engine/templates/Template.h"

namespace game {

namespace {

// In pixels of the screen.
constexpr float kMaxBannerSize = 70;
constexpr float kSpaceAfterBanner = 100;
constexpr float kTotalOffset = kMaxBannerSize + kSpaceAfterBanner;

void Fit(engine::Rect& rect, const engine::Area& area) {
  rect.SetAnchorMin(area.min / engine::Screen::Size());
  rect.SetAnchorMax(area.max / engine::Screen::Size());
}

}  // namespace

void SafeZoneFitter::OnCreate() { Fit(GetRect(), engine::Screen::SafeArea()); }

void ExtendedSafeZoneFitter::Initialize(bool isBannerAtTop) {
  engine::Area area = engine::Screen::SafeArea();
  if (isBannerAtTop)
    area.max.y -= kTotalOffset;
  else
    area.min.y += kTotalOffset;
  Fit(GetRect(), area);
  engine::Layout::Now(GetRect());
}

}  // namespace game
