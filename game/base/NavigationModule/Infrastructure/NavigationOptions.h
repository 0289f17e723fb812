#pragma once

#include "game/base/NavigationModule/Infrastructure/RouteParameters.h"

namespace game {

// Where a popup is drawn: the top layer covers the normal one.
enum class PopupLayer { Normal = 1, Top = 2 };

// How a screen is opened: NavigationOptions({{NavigationParams::Source, "store"}}).OnTop().KeepMemory(). Parameters
// alone will do, too.
class NavigationOptions {
 public:
  NavigationOptions() = default;
  NavigationOptions(RouteParameters routeParameters) : parameters(std::move(routeParameters)) {}
  NavigationOptions(std::initializer_list<RouteParameters::Entry> entries) : parameters(entries) {}

  // On the layer that covers the normal one.
  NavigationOptions& OnTop() { return popupLayer = PopupLayer::Top, *this; }
  // Unused assets are unloaded when a popup has closed, unless the caller goes on to use them.
  NavigationOptions& KeepMemory() { return releaseMemory = false, *this; }
  // The popup stays when a scene closes the others.
  NavigationOptions& DontDestroyOnSceneLoad() { return dontDestroyOnSceneLoad = true, *this; }

  RouteParameters parameters;
  bool releaseMemory = true;
  PopupLayer popupLayer = PopupLayer::Normal;
  bool dontDestroyOnSceneLoad = false;
};

}  // namespace game
