#pragma once

#include "game/levels/LevelsModule/Infrastructure/IPhraseService.h"

namespace game {

// Makes the picture stage of a level, where its picture is there.
class IPictureService {
 public:
  virtual ~IPictureService() = default;

  virtual bool IsAvailable() const = 0;
  virtual std::optional<PictureModel> CreatePictureModel(const std::optional<PictureConfig>& picture,
                                                         MechanicType mechanics,
                                                         std::vector<PhraseLetterModel>& letters) = 0;
  // The stage of a saved level; it does not depend on today's settings.
  virtual std::optional<PictureModel> RestorePictureModel(const PictureConfig& picture, PictureStatsModel stats,
                                                          std::vector<PhraseLetterModel>& letters) = 0;
  // Opens the part of the phrase whose picture is missing.
  virtual void ModifyCipher(const std::optional<PictureConfig>& picture, RawIndexes& cipherIndices) = 0;
};

// The pictures that are ready for play.
class IPictureSpriteProvider {
 public:
  virtual ~IPictureSpriteProvider() = default;
  // Nothing where the picture is missing.
  virtual std::shared_ptr<const engine::Sprite> Provide(const std::string& pictureId) = 0;
};

}  // namespace game
