#pragma once

#include "game/shop/StoreModule/Infrastructure/StoreButtonView.h"

namespace game {

// The store button of one screen, which owns and disposes it.
class IStoreButtonPresenter {
 public:
  virtual ~IStoreButtonPresenter() = default;
  virtual void Initialize(StoreButtonView& view) = 0;
  // It stays away while there is no store.
  virtual bool IsShown() const = 0;
  virtual void ClickButton() = 0;
  virtual engine::Vector2 GetButtonPosition() const = 0;
  virtual void HideTimerGiftBadge() = 0;
  virtual void ShowTimerGiftBadge() = 0;
  virtual void Dispose() = 0;
};

}  // namespace game
