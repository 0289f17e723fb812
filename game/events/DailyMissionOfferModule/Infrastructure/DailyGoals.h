#pragma once

#include <memory>
#include <optional>
#include <string>
#include <utility>
#include <vector>

namespace game {

enum class DailyGoalType { CompleteAnyLevels = 0, PlayAnyGameTime = 1 };

// The ids by which the configuration and saved records know them.
std::optional<DailyGoalType> ToDailyGoalType(const std::string& id);
std::string ToStringValue(DailyGoalType type);

// How far a goal has come: levels, or seconds of play. What is earned waits until the lobby shows it.
class GoalProgress {
 public:
  explicit GoalProgress(int target, int current = 0, int pending = 0)
      : _current(current), _target(target), _pending(pending) {}

  int Current() const { return _current; }
  int Target() const { return _target; }
  int Pending() const { return _pending; }
  int CurrentWithPending() const { return _current + _pending; }

  void AddProgress(int amount) { _pending += amount; }
  // Returns how much was waiting.
  int ApplyPendingProgress() {
    _current += _pending;
    return std::exchange(_pending, 0);
  }
  bool IsGoalAchieved() const { return _current >= _target; }
  bool IsGoalGoingToBeAchieved() const { return CurrentWithPending() >= _target; }

 private:
  int _current, _target, _pending;
};

// Values in the order in which their keys came.
template <class Key, class Value>
struct OrderedMap : std::vector<std::pair<Key, Value>> {
  Value& operator[](const Key& key) {
    for (auto& [known, value] : *this)
      if (known == key) return value;
    return this->emplace_back(key, Value()).second;
  }
};

// The goals of a day as players see them, one of each kind. Copies share their progress.
using DailyGoals = OrderedMap<DailyGoalType, std::shared_ptr<GoalProgress>>;

}  // namespace game
