#pragma once

#include <string>

namespace game {

// The names under which outside services know this game.
struct OutsideServicesSettings {
  std::string amplitudeProdApiKey;  // product analytics
  std::string amplitudeDevApiKey;   // the same for testers
  std::string signalOneAppId;       // push notifications

  template <class Fields>
  void Describe(Fields& fields) {
    fields("amplitudeProdApiKey", amplitudeProdApiKey)("amplitudeDevApiKey", amplitudeDevApiKey);
    fields("signalOneAppId", signalOneAppId);
  }
};

}  // namespace game
