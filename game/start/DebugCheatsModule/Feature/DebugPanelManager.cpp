#include "game/start/DebugCheatsModule/Feature/DebugPanelManager.h"

#include "game/base/Core/Infrastructure/TypeName.h"

namespace game {

bool DebugPanelManager::IsDebugEnabled() const {
  std::string value = _debugMode.GetDebugModeArgument(DebugModeKey).value_or("");
  for (char& letter : value)
    if (letter >= 'A' && letter <= 'Z') letter = static_cast<char>(letter - 'A' + 'a');
  return value == "enabled";
}

void DebugPanelManager::InitDebugPanel() {
  if (_isInitialized || !IsDebugEnabled()) return;
  _panel.Initialize();
  _isInitialized = true;
}

Task<> DebugPanelManager::SetCheats(CancellationToken token) {
  if (!IsDebugEnabled()) return CompletedTask();
  for (IDebugCheat* const cheat : _cheats) {
    try {
      cheat->Initialize();
    } catch (const std::exception& exception) {
      if (token.stop_requested()) continue;
      _logService.LogError("Cheat " + ShortTypeName(typeid(*cheat)) + " failed with exception: " + exception.what());
    }
  }
  return CompletedTask();
}

}  // namespace game
