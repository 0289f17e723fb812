#pragma once

#include <optional>

#include "game/levels/LevelsModule/Infrastructure/LevelLocalizationProvider.h"
#include "game/levels/RuntimeConfigurationModule/Infrastructure/LevelGroup.h"

namespace game {

// Places of levels in the index of their group, counted from 0.
struct LevelChunk {
  int start = 0;
  int count = 0;

  bool operator==(const LevelChunk&) const = default;
};

// Tells which levels of a group the player needs next. The module that plays a group binds its provider.
class ILevelsLoaderGroupProvider {
 public:
  virtual ~ILevelsLoaderGroupProvider() = default;
  virtual LevelGroup Group() const = 0;
  // Otherwise its levels are fetched only when somebody asks for them.
  virtual bool PreloadOnStartup() const = 0;
  virtual bool IsSupportedLanguage(const std::string& languageCode) const = 0;
  virtual int GetCurrentProgressIndex(const std::string& languageCode) const = 0;
  virtual bool IsRangeLoaded(const std::string& languageCode, int startIndex, int count) const = 0;
  // Where the player needs levels of several places at once; otherwise those around the current one are meant.
  virtual std::optional<LevelChunk> TryGetPreloadWindow(const std::string&) const { return std::nullopt; }
};

// What the groups have in common. `Item` is the configuration's message for one of their levels.
template <class Item>
class BaseLevelsLoaderProvider : public ILevelsLoaderGroupProvider {
 public:
  explicit BaseLevelsLoaderProvider(LevelLocalizationProvider& levels) : _levels(levels) {}
  bool PreloadOnStartup() const override { return true; }
  bool IsSupportedLanguage(const std::string&) const override { return true; }
  int GetCurrentProgressIndex(const std::string&) const override { return 0; }
  bool IsRangeLoaded(const std::string& languageCode, int startIndex, int count) const override {
    return _levels.IsRangeLoaded<Item>(languageCode, startIndex, count);
  }

 private:
  LevelLocalizationProvider& _levels;
};

}  // namespace game
