#include "game/base/GameCommon/Feature/DisposablesCollector.h"

#include "engine/data/Log.h"

namespace game {

void DisposablesCollector::Track(std::shared_ptr<engine::IDisposable> disposable) {
  if (disposable) _disposables.push_back(std::move(disposable));
}

void DisposablesCollector::Untrack(const std::shared_ptr<engine::IDisposable>& disposable) {
  const auto found = std::find(_disposables.begin(), _disposables.end(), disposable);
  if (found != _disposables.end()) _disposables.erase(found);
}

void DisposablesCollector::DisposeAll() {
  for (const auto& disposable : std::exchange(_disposables, {})) {
    try {
      disposable->Dispose();
    } catch (const std::exception& exception) {
      Log::Error("Dispose failed: {}", exception.what());
    }
  }
}

}  // namespace game
