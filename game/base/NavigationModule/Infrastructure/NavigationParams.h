#pragma once

#include "game/base/NavigationModule/Infrastructure/RouteParameters.h"

namespace game {

// What callers give to screens, where it is plain text or a number. The others stand beside the class of their value.
struct NavigationParams {
  using Text = RouteParameter<std::string>;
  static constexpr Text GoToUrlKey{"GoToLink"};
  static constexpr Text ErrorMessage{"ErrorMessage"};
  static constexpr RouteParameter<int> PriceAmount{"PriceAmount"};
  static constexpr Text Description{"Description"};
  static constexpr Text LevelId{"LevelId"};
  static constexpr Text ProfileItemId{"ProfileItemId"};
  static constexpr Text Source{"Source"};
  static constexpr Text Reason{"Reason"};
  static constexpr RouteParameter<bool> PopupOpenedAutomatically{"PopupOpenedAutomatically"};
  // The calendar shows how the chosen day is won, an album how its last level is.
  static constexpr RouteParameter<bool> CompleteSelectedDay{"CompleteSelectedDay"};
  static constexpr RouteParameter<bool> PlayLastLevelProgress{"PlayLastLevelProgress"};
  static constexpr Text LanguageFromId{"LanguageFromId"};
  static constexpr Text LanguageToId{"LanguageToId"};
};

}  // namespace game
