#pragma once

#include <map>

#include "game/levels/LevelsModule/Infrastructure/IPictureService.h"

namespace game {

// Holds the pictures that the loader has brought.
class PictureSpriteProvider final : public IPictureSpriteProvider {
 public:
  std::shared_ptr<const engine::Sprite> Provide(const std::string& pictureId) override {
    const auto picture = _pictures.find(pictureId);
    return picture == _pictures.end() ? nullptr : picture->second;
  }
  void Add(const std::string& pictureId, std::shared_ptr<const engine::Sprite> picture) {
    _pictures[pictureId] = std::move(picture);
  }
  void Remove(const std::string& pictureId) { _pictures.erase(pictureId); }

 private:
  std::map<std::string, std::shared_ptr<const engine::Sprite>> _pictures;
};

}  // namespace game
