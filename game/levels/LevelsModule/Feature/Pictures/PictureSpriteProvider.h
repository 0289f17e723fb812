#pragma once

#include <map>

#include "game/base/Helpers/Infrastructure/Find.h"
#include "game/levels/LevelsModule/Infrastructure/IPictureService.h"

namespace game {

// Holds the pictures that the loader has brought.
class PictureSpriteProvider final : public IPictureSpriteProvider {
 public:
  std::shared_ptr<const engine::Sprite> Provide(const std::string& pictureId) override {
    return OrEmpty(Find(_pictures, pictureId));
  }
  void Add(const std::string& pictureId, std::shared_ptr<const engine::Sprite> picture) {
    _pictures[pictureId] = std::move(picture);
  }
  void Remove(const std::string& pictureId) { _pictures.erase(pictureId); }

 private:
  std::map<std::string, std::shared_ptr<const engine::Sprite>> _pictures;
};

}  // namespace game
