#pragma once

#include "game/levels/LevelsModule/Infrastructure/LevelModel.h"

namespace game {

class IScratchesService {
 public:
  virtual ~IScratchesService() = default;
  // Whether new levels get scratch cards.
  virtual bool IsAvailable() const = 0;
  // Nothing where the level's mechanics don't name scratch cards.
  virtual std::optional<ScratchesModel> CreateScratchesModel(const PhraseModel& phraseModel,
                                                             MechanicType mechanics) = 0;
};

}  // namespace game
