#pragma once

#include "content/GameplaySettings.pb.h"
#include "game/levels/LevelsModule/Infrastructure/IScratchesService.h"
#include "game/online/ProjectItems/Infrastructure/CmsCollections.h"

namespace game {

class ScratchesService final : public IScratchesService {
 public:
  explicit ScratchesService(const GameplaySettings& gameplaySettings) : _gameplaySettings(gameplaySettings) {}

  bool IsAvailable() const override { return _gameplaySettings->ScratchMechanic() == 1; }
  std::optional<ScratchesModel> CreateScratchesModel(const PhraseModel& phraseModel, MechanicType mechanics) override {
    return Has(mechanics, MechanicType::Scratch) ? std::optional(ScratchesModel(phraseModel)) : std::nullopt;
  }

 private:
  const GameplaySettings& _gameplaySettings;
};

}  // namespace game
