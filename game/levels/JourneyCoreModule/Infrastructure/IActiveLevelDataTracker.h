#pragma once

#include <string>

namespace game {

// Told which level is being played, so that analytics of all modules can name it.
class IActiveLevelDataTracker {
 public:
  virtual ~IActiveLevelDataTracker() = default;
  virtual void SetActiveLevelData(const std::string& gameplayLevelId, const std::string& levelType) = 0;
  virtual void ResetActiveLevelData() = 0;
};

}  // namespace game
