#pragma once

#include "engine/core/Task.h"

namespace game {

// Fetches levels and their texts in packs, where the backend names a configuration proxy.
class ILevelsPreloadService {
 public:
  virtual ~ILevelsPreloadService() = default;
  // False where the packs that the game starts with can't be had.
  virtual engine::Task<bool> CheckPreloadOnStartupAsync(std::vector<std::string> availableLanguages,
                                                        std::string currentLanguage,
                                                        engine::CancellationToken token) = 0;
};

}  // namespace game
