#pragma once

#include "game/play/Gameplay/Infrastructure/IGameplayManager.h"

namespace game {

class GameplayProvider final : public IGameplayProvider {
 public:
  IGameplay* Gameplay() const override { return *_isOpen ? _gameplay : nullptr; }
  Subscription Register(IGameplay& gameplay) override {
    _gameplay = &gameplay;
    _isOpen = std::make_shared<bool>(true);
    return Subscription(_isOpen);
  }

 private:
  IGameplay* _gameplay = nullptr;
  std::shared_ptr<bool> _isOpen = std::make_shared<bool>(false);
};

}  // namespace game
