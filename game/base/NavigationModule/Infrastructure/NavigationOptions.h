#pragma once

#include <any>
#include <string>
#include <unordered_map>

namespace game {

// Where a popup is drawn: the top layer covers the normal one.
enum class PopupLayer { Normal = 1, Top = 2 };

// What a caller gives to a screen, by the keys of NavigationParams.
using RouteParameters = std::unordered_map<std::string, std::any>;

struct NavigationOptions {
  RouteParameters parameters;
  bool releaseMemory = true;  // unloads unused assets when the popup has closed
  PopupLayer popupLayer = PopupLayer::Normal;
  bool dontDestroyOnSceneLoad = false;  // the popup stays when a scene closes the others
};

}  // namespace game
