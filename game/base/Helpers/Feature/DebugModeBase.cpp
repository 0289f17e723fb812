/*
 * Recognizes a link that starts with the debug base and reads the arguments after it. Both the
 * arguments and the tester check go through DebugLinkRest, which yields nothing where links are
 * not allowed. Use of such a link is stored in the prefs, so it still counts at later starts.
 */
#include "game/base/Helpers/Feature/DebugModeBase.h"

#include <sstream>

#include "engine/data/Prefs.h"

namespace game {
namespace {

constexpr char kWasStartedFromDebugLinkPrefsKey[] = "WasStartedFromDebugLink";

// Pairs "key=value" joined by "&". The first of several alike counts; what is no pair is skipped.
std::map<std::string, std::string> ParseArguments(const std::string& text) {
  std::map<std::string, std::string> arguments;
  std::istringstream pieces(text);
  for (std::string piece; std::getline(pieces, piece, '&');) {
    const size_t equals = piece.find('=');
    // A piece needs exactly one "=": "a=1&b&c=2=3&a=4" leaves only a = 1.
    if (equals == std::string::npos || piece.find('=', equals + 1) != std::string::npos) continue;
    arguments.emplace(piece.substr(0, equals), piece.substr(equals + 1));
  }
  return arguments;
}

}  // namespace

std::optional<std::string> DebugModeBase::DebugLinkRest() const {
  if (!_isLinkAllowed) return std::nullopt;
  const std::optional<std::string> link = DeepLink();
  if (!link || !link->starts_with(_debugModeLinkBase)) return std::nullopt;
  return link->substr(_debugModeLinkBase.size());
}

std::map<std::string, std::string> DebugModeBase::GetDebugModeArguments() {
  // Filled only once a link with "?" was found; until then each call looks at the link again.
  if (_argumentsCache) return *_argumentsCache;
  const std::optional<std::string> rest = DebugLinkRest();
  if (!rest || !rest->starts_with("?")) return {};
  _argumentsCache = ParseArguments(rest->substr(1));
  return *_argumentsCache;
}

std::optional<std::string> DebugModeBase::GetDebugModeArgument(const std::string& key) {
  const auto arguments = GetDebugModeArguments();
  const auto found = arguments.find(key);
  return found == arguments.end() ? std::nullopt : std::optional(found->second);
}

bool DebugModeBase::SometimeWasStartedFromDebugDeeplink() {
  if (DebugLinkRest()) {
    RememberUserAsTester();
    return true;
  }
  return engine::ObscuredPrefs::GetInt(kWasStartedFromDebugLinkPrefsKey) == 1;
}

void DebugModeBase::RememberUserAsTester() { engine::ObscuredPrefs::Set(kWasStartedFromDebugLinkPrefsKey, 1); }

}  // namespace game
