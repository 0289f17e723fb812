#pragma once

#include <cstdint>
#include <string>
#include <vector>

#include "google/protobuf/struct.pb.h"

namespace backend {

// What a win is worth after so many in a row, by the tournament's own tiers.
class StreakWorth {
 public:
  explicit StreakWorth(const google::protobuf::Struct& tournamentMetadata);
  int operator()(int streak) const;

 private:
  struct Tier {
    int from, trophies;
  };
  std::vector<Tier> _tiers;
};

// Those who fill a room. They play like people: in sittings, with a night's sleep, and lose a streak now and then; many
// play a little, a few a lot. All of it follows from room, seat and time: who asks again hears the same.
class Rival {
 public:
  // Before the first player comes, they have played for half a day.
  static constexpr double kHeadStartHours = 12;

  Rival(const std::string& room, int seat) : _name(room + '/' + std::to_string(seat)) {}
  // Their trophies when the room has been open for so long. They never fall.
  int64_t Score(double hours, const StreakWorth& worth) const;

 private:
  const std::string _name;
};

}  // namespace backend
