#pragma once

#include "game/levels/LevelsModule/Infrastructure/LevelModel.h"
#include "game/levels/LevelsModule/Infrastructure/LevelProgressData.h"

namespace game {

// Turns levels into what is saved of them, and back exactly as they were.
class ILevelDataConverter {
 public:
  virtual ~ILevelDataConverter() = default;

  virtual LevelProgressData ConvertToProgressData(const LevelModel& level) = 0;
  // Throws where the record does not fit together, or does not fit today's alphabets.
  virtual std::shared_ptr<LevelModel> ConvertToModel(const LevelProgressData& data) = 0;
  // Brings a record of the same level up to date; it keeps its number and id.
  virtual void UpdateLevelProgress(LevelProgressData& data, const LevelModel& level) = 0;
};

}  // namespace game
