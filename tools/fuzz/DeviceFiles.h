#pragma once

#include "tools/PlayedGame.h"

namespace game {

// What the game keeps on the device. One of the files was damaged, deleted, or comes from a newer version. The next
// start must succeed, and cost the player nothing but what that file alone had.
class DeviceFiles {
 public:
  // Uses the folder for itself, and lets a player come a little way.
  explicit DeviceFiles(std::string folder);
  // Throws where a start fails or something is gone.
  void TryOne() const;

 private:
  Belongings Owed(const std::string& damagedFile, bool isNewer) const;

  const std::string _healthy, _damaged;  // folders
  Belongings _uploaded, _all;
};

}  // namespace game
