#include "game/play/Gameplay/Feature/Screen/WinPopupRouteResolver.h"

#include "game/base/NavigationModule/Infrastructure/NavigationRoutes.h"

namespace game {

const Route& WinPopupRouteResolver::Resolve(LevelType levelType) const {
  switch (levelType) {
    case LevelType::DailyChallenge:
      return NavigationRoutes::DailyChallengeWinPopup;
    case LevelType::StoryEvent:
      return NavigationRoutes::StoryEventWinPopup;
    case LevelType::HolidayStoryEvent:
      return NavigationRoutes::HolidayStoryEventWinPopup;
    default:
      return NavigationRoutes::WinPopup;
  }
}

}  // namespace game
