#pragma once

#include <string>

namespace game {

// Where the configuration is served, and what the game says of itself there. The application sets it before the first
// load; hosts are host[:port][/path] without "https://".
struct ConfigsSettings {
  std::string contentHost = "localhost";  // the content delivery network
  std::string storageHost = "localhost";  // what stands behind it, for testers who want the newest files
  std::string packageId = "com.phrasewalk.game";
  std::string appVersion = "1.0.0";
};

}  // namespace game
