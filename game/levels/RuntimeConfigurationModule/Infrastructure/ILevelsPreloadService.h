#pragma once

#include "engine/core/Task.h"
#include "game/levels/RuntimeConfigurationModule/Infrastructure/LevelGroup.h"

namespace game {

// Why levels are fetched, as analytics tells it.
enum class PreloadReason { Initial, Startup, LanguageChanged, LevelCompleted, LiveOpsPackRequested, CheatPanel };

// Fetches levels and their texts in packs, where the backend names a configuration proxy. What is loaded is not fetched
// again. Each answer tells whether nothing failed; without a proxy nothing can.
class ILevelsPreloadService {
 public:
  virtual ~ILevelsPreloadService() = default;

  // What the game starts with: the first levels of all languages, and those around the player in the current one.
  virtual Task<bool> CheckPreloadOnStartupAsync(std::vector<std::string> availableLanguages,
                                                std::string currentLanguage, CancellationToken token) = 0;
  // The levels around the player in these languages.
  virtual Task<> RunPrefetchManualAsync(PreloadReason reason, std::vector<std::string> languages,
                                        CancellationToken token) = 0;
  virtual Task<bool> EnsurePreloadNextPackAsync(PreloadReason reason, LevelGroup group, std::string languageCode,
                                                CancellationToken token) = 0;
  // Exactly these levels; indexes count from 0.
  virtual Task<bool> EnsurePreloadPackAsync(PreloadReason reason, LevelGroup group, std::string languageCode,
                                            int startIndex, int count, CancellationToken token) = 0;
  virtual Task<bool> EnsurePreloadForGroupAsync(PreloadReason reason, LevelGroup group, std::string languageCode,
                                                CancellationToken token) = 0;
};

}  // namespace game
