#include "game/shop/OffersModule/Infrastructure/FlyingGiftView.h"

#include "engine/animation/Tween.h"
#include "engine/core/Waits.h"
#include "engine/scene/Rect.h"
#include "engine/scene/SceneObject.h"
#include "engine/scene/Screen.h"
#include "engine/widgets/Image.h"

namespace game {

using engine::Image;
using engine::Rect;
using engine::Tween;

Task<> FlyingGiftView::Fly(float seconds, engine::Ease ease, float scale, CancellationToken token) {
  Owner().SetActive(true);
  Rect& rect = GetRect();
  engine::Sequence flight;
  flight.Append(Tween::To(engine::Property(rect, &Rect::WorldPosition, &Rect::SetWorldPosition),
                          engine::Screen::Room().Center(), seconds)
                    .SetEase(ease));
  flight.Join(Tween::To(engine::Property(rect, &Rect::LocalScale, &Rect::SetLocalScale), {scale, scale}, seconds)
                  .SetEase(ease));
  return engine::Await(flight, std::move(token));
}

Task<> FlyingGiftView::Land(float seconds) {
  co_await engine::Delay(seconds, DestroyToken());
  Image& image = *Owner().Get<Image>();
  const engine::Color color = image.GetColor();
  const engine::Property look(image, &Image::GetColor, &Image::SetColor);
  co_await engine::Await(Tween::To(look, color.WithAlpha(0), 0.15f), DestroyToken());
  image.SetColor(color);
  Owner().SetActive(false);
  GetRect().SetAnchoredPosition({});
  GetRect().SetLocalScale({1, 1});
}

}  // namespace game
