#include "game/base/GameCommon/Infrastructure/ActionDisposable.h"

#include <execinfo.h>

#include "engine/data/Log.h"

namespace game {
namespace {

std::string CurrentStackTrace() {
  void* frames[32];
  const int count = backtrace(frames, 32);
  const std::unique_ptr<char*, void (*)(void*)> lines(backtrace_symbols(frames, count), std::free);
  std::string text;
  for (int i = 1; lines && i < count; ++i) text += std::string(i > 1 ? "\n" : "") + lines.get()[i];
  return text;
}

}  // namespace

ActionDisposable::~ActionDisposable() {
  if (_isDisposed || !_action) return;
  try {
    _action();
  } catch (const std::exception& exception) {
    Log::Exception(exception);
  }
}

void ActionDisposable::Dispose() {
  if (_isDisposed) {
    Log::Error("Error: ActionDisposable is already disposed");
    Log::Error("Previous dispose stack: {}", _stackTrace);
    return;
  }
  _isDisposed = true;
  _stackTrace = CurrentStackTrace();
  if (_action) _action();
}

}  // namespace game
