#pragma once

#include "game/base/Helpers/Infrastructure/IDebugMode.h"

namespace game {

// What the link said that opened the game; nothing, unless a test says more.
struct ScriptedDebugMode final : IDebugMode {
  std::map<std::string, std::string> GetDebugModeArguments() override { return arguments; }
  bool SometimeWasStartedFromDebugDeeplink() override { return isTester; }
  void RememberUserAsTester() override { isTester = true; }
  std::optional<std::string> GetDebugModeArgument(const std::string& key) override {
    return arguments.contains(key) ? std::optional(arguments[key]) : std::nullopt;
  }
  std::map<std::string, std::string> arguments;
  bool isTester = false;
};

}  // namespace game
