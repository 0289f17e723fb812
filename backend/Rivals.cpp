/*
 * Works out what a simulated player has scored by a given hour, without storing anything. The
 * seat's name seeds a sequence of numbers, Score replays that player's days from the start with
 * it, and StreakWorth turns the streak behind each win into trophies. The order and number of
 * draws are part of the result: one draw more or less changes the scores in rooms that are already
 * open.
 */
#include "backend/Rivals.h"

#include <algorithm>
#include <cmath>

namespace backend {
namespace {

constexpr double kDay = 24, kWakingHours = 15.5, kHoursForLevel = 1. / 15;
constexpr double kMostLevelsADay = 14;
constexpr double kChanceToLoseStreak = 0.15;
constexpr int kLevelsInSitting = 6;

// The same numbers from 0 up to 1 for the same name, on every machine.
class Chance {
 public:
  explicit Chance(const std::string& name) {
    for (const unsigned char letter : name) _state = (_state ^ letter) * 0x100000001b3;
  }
  double Next() {
    uint64_t mixed = _state += 0x9e3779b97f4a7c15;
    mixed = (mixed ^ (mixed >> 30)) * 0xbf58476d1ce4e5b9;
    mixed = (mixed ^ (mixed >> 27)) * 0x94d049bb133111eb;
    return static_cast<double>((mixed ^ (mixed >> 31)) >> 11) * 0x1p-53;
  }

 private:
  uint64_t _state = 0xcbf29ce484222325;
};

}  // namespace

StreakWorth::StreakWorth(const google::protobuf::Struct& tournamentMetadata) {
  const auto tiers = tournamentMetadata.fields().find("streakWinTrophies");
  if (tiers == tournamentMetadata.fields().end()) return;
  for (const google::protobuf::Value& tier : tiers->second.list_value().values()) {
    const auto& fields = tier.struct_value().fields();
    _tiers.push_back({static_cast<int>(fields.at("streakRange").list_value().values(0).number_value()),
                      static_cast<int>(fields.at("trophies").number_value())});
  }
}

// The last tier that fits decides, so the tiers must come in rising order: with 1 worth 10 and 5
// worth 20, a streak of 6 gives 20.
int StreakWorth::operator()(int streak) const {
  int trophies = 0;
  for (const Tier& tier : _tiers)
    if (streak >= tier.from) trophies = tier.trophies;
  return trophies;
}

int64_t Rival::Score(double hours, const StreakWorth& worth) const {
  const double now = hours + kHeadStartHours;
  Chance chance(_name);
  // The cube favours small numbers: a draw of 0.5 gives 14 * 0.125 = 1.75 levels a day.
  const double levelsADay = kMostLevelsADay * std::pow(chance.Next(), 3);
  int64_t score = 0;
  int streak = 0;
  for (double morning = -kDay * chance.Next(); morning < now; morning += kDay) {
    const int levels = static_cast<int>(levelsADay * (0.5 + chance.Next()) + chance.Next());
    const int sittings = 1 + levels / kLevelsInSitting;
    for (int sitting = 0; sitting < sittings; ++sitting) {
      double time = morning + (sitting + chance.Next()) / sittings * kWakingHours;
      // Whole division leaves no level out: 13 levels in 3 sittings are 4, 4 and 5.
      for (int level = levels * sitting / sittings; level < levels * (sitting + 1) / sittings; ++level) {
        const bool isStreakLost = chance.Next() < kChanceToLoseStreak;
        time += kHoursForLevel;
        // No draw depends on now, so a later hour repeats these wins and can only add to them.
        if (time > now) return score;
        if (time < 0) continue;  // nobody plays before the room is there
        streak = isStreakLost ? 1 : streak + 1;
        score += worth(streak);
      }
    }
  }
  return score;
}

}  // namespace backend
