#pragma once

#include <filesystem>

#include "Folders.h"
#include "game/levels/LevelsModule/Feature/Pictures/PictureSpriteProvider.h"

namespace game {

// Loads all pictures of levels, where the game downloads those of the next ones.
inline void LoadLevelPictures(PictureSpriteProvider& pictures) {
  for (const auto& group : std::filesystem::directory_iterator(std::filesystem::path(kContentFolder) /
                                                               "downloads/pictures/PictureOnLevel")) {
    const std::string id = group.path().filename();
    pictures.Add(id, engine::Sprite::Load(group.path() / (id + ".svg")));
  }
}

}  // namespace game
