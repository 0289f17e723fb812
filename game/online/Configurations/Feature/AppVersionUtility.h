#pragma once

#include <string>

namespace game {

// Compares versions such as "1.10.2" number by number. An empty bound is always met.
class AppVersionUtility {
 public:
  // Whether the app has at least this version.
  static bool VersionLessOrEqual(const std::string& version, const std::string& appVersion);
  // Whether the app has at most this version; "1.2" admits every 1.2.x.
  static bool VersionHigherOrEqual(const std::string& version, const std::string& appVersion);
};

}  // namespace game
