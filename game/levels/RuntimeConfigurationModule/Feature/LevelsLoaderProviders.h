#pragma once

#include "content/GlobalJourneyLevelsCollection.pb.h"
#include "content/HolidayStoryEventLevelsCollection.pb.h"
#include "content/StarJourneyLevelsCollection.pb.h"
#include "content/StoryEventLevelsCollection.pb.h"
#include "game/levels/JourneyCoreModule/Infrastructure/ILevelProgressManager.h"
#include "game/levels/LevelsModule/Infrastructure/IStarLevelService.h"
#include "game/levels/RuntimeConfigurationModule/Infrastructure/ILevelsLoaderGroupProvider.h"

namespace game {

class JourneyLevelsLoaderProvider final : public BaseLevelsLoaderProvider<content::GlobalJourneyLevelsItem> {
 public:
  JourneyLevelsLoaderProvider(LevelLocalizationProvider& levels, ILevelProgressManager& progressManager)
      : BaseLevelsLoaderProvider(levels), _progressManager(progressManager) {}
  LevelGroup Group() const override { return LevelGroup::Journey; }
  int GetCurrentProgressIndex(const std::string&) const override { return _progressManager.CompletedLevels(); }

 private:
  ILevelProgressManager& _progressManager;
};

class StarLevelsLoaderProvider final : public BaseLevelsLoaderProvider<content::StarJourneyLevelsItem> {
 public:
  StarLevelsLoaderProvider(LevelLocalizationProvider& levels, IStarLevelService& starLevelService)
      : BaseLevelsLoaderProvider(levels), _starLevelService(starLevelService) {}
  LevelGroup Group() const override { return LevelGroup::Star; }
  bool IsSupportedLanguage(const std::string& languageCode) const override {
    return _starLevelService.IsSupportedLanguage(languageCode);
  }
  int GetCurrentProgressIndex(const std::string& languageCode) const override {
    return _starLevelService.GetTotalCompletedStarLevels(languageCode);
  }

 private:
  IStarLevelService& _starLevelService;
};

// The events fetch their levels when they begin.
template <class Item, LevelGroup group>
class EventLevelsLoaderProvider final : public BaseLevelsLoaderProvider<Item> {
 public:
  using BaseLevelsLoaderProvider<Item>::BaseLevelsLoaderProvider;
  LevelGroup Group() const override { return group; }
  bool PreloadOnStartup() const override { return false; }
};
using StoryEventLevelsLoaderProvider = EventLevelsLoaderProvider<content::StoryEventLevelsItem, LevelGroup::StoryEvent>;
using HolidayStoryEventLevelsLoaderProvider =
    EventLevelsLoaderProvider<content::HolidayStoryEventLevelsItem, LevelGroup::HolidayStoryEvent>;

}  // namespace game
