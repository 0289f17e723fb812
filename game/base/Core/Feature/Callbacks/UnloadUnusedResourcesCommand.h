#pragma once

#include "engine/templates/Assets.h"
#include "game/base/Core/Infrastructure/Callbacks/ICommand.h"

namespace game::callbacks {

// Frees the content that nobody uses any more.
class UnloadUnusedResourcesCommand final : public ICommand {
 public:
  void Execute() override {
    engine::Assets::UnloadUnused();
    if (OnSuccess) OnSuccess();
  }
  void Undo() override {}
  bool IsAvailable() const override { return true; }
  int Priority() const override { return 10000; }
};

}  // namespace game::callbacks
