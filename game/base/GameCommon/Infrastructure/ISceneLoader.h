#pragma once

#include "engine/core/Task.h"

namespace game {

// Replaces everything in the scene by the named one.
class ISceneLoader {
 public:
  virtual ~ISceneLoader() = default;
  virtual void LoadScene(const std::string& sceneName) = 0;
  virtual Task<> LoadSceneAsync(std::string sceneName) = 0;
};

}  // namespace game
