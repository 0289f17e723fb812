#pragma once

#include <memory>
#include <string>

namespace game {

struct MultiplayerLevelModel;

// Hands out the levels of duels, and keeps what came of them.
class IMultiplayerLevelProgressManager {
 public:
  virtual ~IMultiplayerLevelProgressManager() = default;
  // A duel counts as started as soon as it has its level.
  virtual int AmountOfStartingDuels() const = 0;
  virtual int AmountOfCompletedDuels() const = 0;
  // The next level, which thereby is started. The lesson always has the same one.
  virtual std::shared_ptr<MultiplayerLevelModel> CreateLevel(bool isTutorial) = 0;
  // The duel is over; the experience that it brought waits until the lobby takes it over. A loss takes no more than
  // there is.
  virtual void CompleteLevel(const std::string& levelId, int xpValue) = 0;
};

}  // namespace game
