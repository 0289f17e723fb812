#pragma once

#include "game/base/GameCommon/Infrastructure/IDisposablesCollector.h"

namespace game {

class DisposablesCollector final : public IDisposablesCollector, public engine::IDisposable {
 public:
  void Track(std::shared_ptr<engine::IDisposable> disposable) override;
  void Untrack(const std::shared_ptr<engine::IDisposable>& disposable) override;
  void DisposeAll();
  void Dispose() override { DisposeAll(); }

 private:
  std::vector<std::shared_ptr<engine::IDisposable>> _disposables;
};

}  // namespace game
