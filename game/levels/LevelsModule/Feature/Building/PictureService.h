#pragma once

#include "content/GameplaySettings.pb.h"
#include "game/levels/JourneyCoreModule/Infrastructure/IJourneyProgressModel.h"
#include "game/levels/LevelsModule/Infrastructure/IPictureService.h"
#include "game/online/ProjectItems/Infrastructure/CmsCollections.h"

namespace game {

class PictureService final : public IPictureService {
 public:
  PictureService(IPictureSpriteProvider& pictureSpriteProvider, const GameplaySettings& gameplaySettings,
                 IJourneyProgressModel& journeyProgressModel)
      : _pictureSpriteProvider(pictureSpriteProvider),
        _gameplaySettings(gameplaySettings),
        _journeyProgressModel(journeyProgressModel) {}

  bool IsAvailable() const override { return _gameplaySettings->PicturesMechanic() == 1; }
  std::optional<PictureModel> CreatePictureModel(const std::optional<PictureConfig>& picture, MechanicType mechanics,
                                                 std::vector<PhraseLetterModel>& letters) override;
  std::optional<PictureModel> RestorePictureModel(const PictureConfig& picture, PictureStatsModel stats,
                                                  std::vector<PhraseLetterModel>& letters) override;
  void ModifyCipher(const std::optional<PictureConfig>& picture, RawIndexes& cipherIndices) override;

 private:
  IPictureSpriteProvider& _pictureSpriteProvider;
  const GameplaySettings& _gameplaySettings;
  IJourneyProgressModel& _journeyProgressModel;
};

}  // namespace game
