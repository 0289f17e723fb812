#pragma once

#include "game/play/Gameplay/Infrastructure/IGameplayManager.h"

namespace game {

class GameplayProvider final : public IGameplayProvider {
 public:
  IGameplay* Gameplay() const override { return _gameplay; }
  void Register(IGameplay& gameplay) override { _gameplay = &gameplay; }
  void UnRegister(IGameplay&) override { _gameplay = nullptr; }

 private:
  IGameplay* _gameplay = nullptr;
};

}  // namespace game
