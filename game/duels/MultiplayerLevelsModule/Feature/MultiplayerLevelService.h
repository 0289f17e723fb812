#pragma once

#include "content/MultiplayerGlobalLevelsCollection.pb.h"
#include "content/MultiplayerLevelENCollection.pb.h"
#include "game/base/TimeProviderModule/Infrastructure/ITimeProviderSwitcher.h"
#include "game/duels/MultiplayerLevelsModule/Infrastructure/IMultiplayerConfigLoader.h"
#include "game/duels/MultiplayerLevelsModule/Infrastructure/IMultiplayerLevelService.h"
#include "game/levels/LevelsModule/Infrastructure/ILevelService.h"
#include "game/online/ProjectItems/Infrastructure/CmsCollections.h"

namespace game {

class MultiplayerLevelService final : public IMultiplayerLevelService {
 public:
  MultiplayerLevelService(const MultiplayerGlobalLevelsCollection& levels, const MultiplayerLevelENCollection& texts,
                          ILevelService& levelService, IMultiplayerConfigLoader& configLoader,
                          ITimeProviderSwitcher& timeProvider)
      : _levels(levels),
        _texts(texts),
        _levelService(levelService),
        _configLoader(configLoader),
        _timeProvider(timeProvider) {}

  std::shared_ptr<MultiplayerLevelModel> CreateLevel(const std::string& levelId,
                                                     const std::string& languageCode) override;
  std::string GetNextLevelId(const std::vector<std::string>& startedLevels, const std::string& languageCode,
                             bool isTutorial) override;

 private:
  const MultiplayerGlobalLevelsCollection& _levels;
  const MultiplayerLevelENCollection& _texts;
  ILevelService& _levelService;
  IMultiplayerConfigLoader& _configLoader;
  ITimeProviderSwitcher& _timeProvider;
};

class MultiplayerLevelCategoryService final : public IMultiplayerLevelCategoryService {
 public:
  std::vector<std::string> GetShuffledCategories(const std::string& userCategory) override;
};

}  // namespace game
