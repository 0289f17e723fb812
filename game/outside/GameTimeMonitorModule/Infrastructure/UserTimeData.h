#pragma once

#include <cstdint>
#include <string>
#include <vector>

namespace game {

// Seconds of play by the name of their TimeControllerType.
struct UserTimeEntry {
  int64_t duration = 0;
  std::string type;

  template <class Fields>
  void Describe(Fields& fields) {
    fields("duration", duration)("type", type);
  }
};

// How long and when the player has played, as a record of the profile.
struct UserTimeData {
  std::vector<UserTimeEntry> timeEntries;
  int64_t lastActiveDateUnix = 0;  // in seconds, of the last day that was reported

  template <class Fields>
  void Describe(Fields& fields) {
    fields("timeEntries", timeEntries)("lastActiveDateUnix", lastActiveDateUnix);
  }
};

}  // namespace game
