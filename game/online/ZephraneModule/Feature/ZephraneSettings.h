#pragma once

#include "game/online/ZephraneModule/Feature/ZephraneSharedSettings.h"

namespace game {

// Where the backend is, and how the game shows itself there.
class ZephraneSettings {
 public:
  static constexpr char HostAddress[] = "https://localhost";  // the program leads the way from there
  static constexpr char ZephraneApiKey[] = "x-zephrane-api-key";
  static constexpr char AuthorizationKey[] = "Authorization";

  // Read when first asked for: the settings that ship with the game, and over them the file
  // "ZephraneSharedSettings.json" of the data folder, where the project keys belong. Throws where none ship.
  static ZephraneSharedSettings& StaticSettings();
};

}  // namespace game
