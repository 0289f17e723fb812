/*
 * Keeps the player's duels as one record: the counters, the ids of started levels and the boosters
 * of the last session.
 */
#pragma once

#include <string>
#include <vector>

namespace game {

// The boosters offered for the last duel, and which of them the player took.
struct MultiplayerLastSessionData {
  // Assigns a fresh value, so a field added later is reset too. The duel counters lie outside and
  // stay.
  void Reset() { *this = {}; }

  std::vector<std::string> generatedBoosterIds;
  // Refers to generatedBoosterIds by position, so the two lists belong together and change
  // together.
  std::vector<int> selectedBoosterIndexes;

  template <class Fields>
  void Describe(Fields& fields) {
    fields("generatedBoosterIds", generatedBoosterIds)("selectedBoosterIndexes", selectedBoosterIndexes);
  }
};

struct MultiplayerProgressData {
  MultiplayerLastSessionData lastSessionData;
  int amountOfStartingDuels = 0;
  int amountOfCompletedDuels = 0;
  std::vector<std::string> startedLevelIds;

  template <class Fields>
  void Describe(Fields& fields) {
    fields("lastSessionData", lastSessionData)("amountOfStartingDuels", amountOfStartingDuels);
    fields("amountOfCompletedDuels", amountOfCompletedDuels)("startedLevelIds", startedLevelIds);
  }
};

}  // namespace game
