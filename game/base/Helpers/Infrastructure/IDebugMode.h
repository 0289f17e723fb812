#pragma once

#include <map>
#include <optional>
#include <string>

namespace game {

// What testers say with the link that opens the game: "<application id>://debugTools?key=value&key=value".
class IDebugMode {
 public:
  virtual ~IDebugMode() = default;
  // Empty when the game was opened in another way.
  virtual std::map<std::string, std::string> GetDebugModeArguments() = 0;
  // Whether this start or any earlier one on this device came through the link.
  virtual bool SometimeWasStartedFromDebugDeeplink() = 0;
  virtual void RememberUserAsTester() = 0;
  virtual std::optional<std::string> GetDebugModeArgument(const std::string& key) = 0;
};

}  // namespace game
