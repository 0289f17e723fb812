#include "game/play/Gameplay/Infrastructure/LevelOverReason.h"

namespace game {

std::string ToAnalyticsValue(FailPopupActionResult result) {
  switch (result) {
    case FailPopupActionResult::Exit:
      return "exit";
    case FailPopupActionResult::Restart:
      return "restart";
    case FailPopupActionResult::Revive:
      return "revive";
  }
  return "unknown";
}

std::string ToAnalyticsValue(LevelOverReason reason) {
  switch (reason) {
    case LevelOverReason::RestartPause:
      return "restart pause";
    case LevelOverReason::RestartRevive:
      return "restart revive";
    case LevelOverReason::Win:
      return "win";
  }
  return "unknown";
}

}  // namespace game
