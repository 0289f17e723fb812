#pragma once

#include "engine/scene/Ref.h"
#include "game/base/GameCommon/Infrastructure/IScreenLockController.h"

namespace game {

class ScreenLockController final : public IScreenLockController {
 public:
  void Initialize(IInputBlockable& view) override { _view = view; }

  void RequestBlockInput() override {
    if (_blockCount++ == 0 && _view) _view->BlockInput();
  }

  void RequestUnblockInput() override {
    if (_blockCount > 0) --_blockCount;
    if (_blockCount == 0 && _view) _view->UnblockInput();
  }

 private:
  Ref<IInputBlockable> _view;
  int _blockCount = 0;
};

}  // namespace game
