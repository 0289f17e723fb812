#pragma once

namespace game {

// What the player has done in the journey, in all languages.
class IJourneyProgressModel {
 public:
  virtual ~IJourneyProgressModel() = default;
  virtual int GetTotalLevelsCompleted() const = 0;
};

}  // namespace game
