#pragma once

#include <string>

namespace game {

// Compares this version of the game with those that the backend asks for.
class IVersionUpdateController {
 public:
  virtual ~IVersionUpdateController() = default;
  // False for an empty version, and for the same one.
  virtual bool AppVersionLessThen(const std::string& version) const = 0;
  // Offers an update where there is one. False where the game can't go on without it.
  virtual bool CheckValidAppVersion() = 0;
};

}  // namespace game
