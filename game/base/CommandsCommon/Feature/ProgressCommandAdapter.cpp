#include "game/base/CommandsCommon/Feature/ProgressCommandAdapter.h"

namespace game {

Task<> ProgressCommandAdapter::ExecuteAsync(CancellationToken token) {
  std::exception_ptr failure;
  try {
    engine::ThrowIfCancelled(token);
    co_await _command->ExecuteAsync(token);
  } catch (...) {
    failure = std::current_exception();
  }
  _currentProgress = 1;
  OnProgressChanged.Raise(1);
  if (failure) std::rethrow_exception(failure);
}

}  // namespace game
