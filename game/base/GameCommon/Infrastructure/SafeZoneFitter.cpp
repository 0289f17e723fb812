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
  const engine::Area room = engine::Screen::Room(), free = room.And(area);
  rect.SetAnchorMin((free.min - room.min) / room.Size());
  rect.SetAnchorMax((free.max - room.min) / room.Size());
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
