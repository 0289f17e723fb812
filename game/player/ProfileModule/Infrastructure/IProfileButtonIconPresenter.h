#pragma once

#include "game/player/ProfileModule/Infrastructure/ProfileButtonView.h"

namespace game {

// The profile button of one lobby, which owns and disposes it.
class IProfileButtonIconPresenter {
 public:
  virtual ~IProfileButtonIconPresenter() = default;
  virtual void Initialize(ProfileButtonView& view) = 0;
  // Where a tutorial lets the player tap.
  virtual Ref<engine::Rect> ButtonInteractionAreaTransform() const = 0;
  virtual void ClickButton() = 0;
  virtual engine::Vector2 GetButtonPosition() const = 0;
  virtual void Dispose() = 0;
};

}  // namespace game
