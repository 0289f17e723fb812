#pragma once

#include "game/base/Helpers/Infrastructure/IDebugMode.h"

namespace game {

// Reads the arguments of the debug link, and remembers the device of whoever used it as a tester's. Builds for players
// ignore the link: any web page could open it.
class DebugModeBase : public IDebugMode {
 public:
  std::map<std::string, std::string> GetDebugModeArguments() override;
  bool SometimeWasStartedFromDebugDeeplink() override;
  void RememberUserAsTester() override;
  std::optional<std::string> GetDebugModeArgument(const std::string& key) override;

 protected:
  DebugModeBase(const std::string& applicationId, bool isLinkAllowed)
      : _debugModeLinkBase(applicationId + "://debugTools"), _isLinkAllowed(isLinkAllowed) {}

  // The address that opened the game, if any.
  virtual std::optional<std::string> DeepLink() const = 0;

 private:
  // What follows the link's base; nothing where the game was opened in another way.
  std::optional<std::string> DebugLinkRest() const;

  const std::string _debugModeLinkBase;
  const bool _isLinkAllowed;
  std::optional<std::map<std::string, std::string>> _argumentsCache;
};

}  // namespace game
