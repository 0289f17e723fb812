#pragma once

#include "engine/draw/Painter.h"
#include "engine/scene/Component.h"
#include "engine/templates/Asset.h"

namespace engine {

// Shows a picture, a look, or nothing but a place that can be tapped.
class Image final : public Component {
 public:
  void Bind(Fields& fields) override;
  void Draw(Painter& painter) override;
  bool CatchesTap(Vector2 point) const override;

  const Asset<Sprite>& GetSprite() const { return _sprite; }
  void SetSprite(Asset<Sprite> sprite);
  const Look* GetLook() const { return _look; }
  void SetLook(const Look& look);
  LookState State() const { return _state; }
  void SetState(LookState state);
  Color GetColor() const { return _paint.color; }
  void SetColor(Color color);
  // The share that is shown, from the left.
  float Fill() const { return _paint.fill; }
  void SetFill(float share);
  // 0 shows the own colours, 0.3 dims them.
  float ColorFactor() const { return _paint.colorFactor; }
  // Null for the own colours.
  void SetMaterial(const Material* material);
  // Takes the size of its picture.
  void SetNativeSize();

  // Whether it takes the taps on its rectangle, and so keeps them from what is below.
  void SetCatchesTaps(bool catches) { _catchesTaps = catches; }

 private:
  friend class Effect;
  template <class T>
  void Change(T& value, const T& to);

  Asset<Sprite> _sprite;
  const Look* _look = nullptr;
  LookState _state = LookState::Normal;
  Paint _paint;
  bool _catchesTaps = false;

  static inline const ComponentClass<Image> registered;
};

}  // namespace engine
