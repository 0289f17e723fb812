#pragma once

#include "game/base/Core/Infrastructure/AssetLoaderBase.h"
#include "game/play/TutorialModule/Infrastructure/TutorialItemConfig.h"

namespace game {

class TutorialItemFactory final : public AssetLoaderBase, public ITutorialItemFactory {
 public:
  // Two items of one name are an error.
  TutorialItemFactory(IAssetProvider& assetProvider, std::vector<TutorialItemConfig*> itemsOfScreen);

  Task<Asset<BaseTutorialItemView>> Create(std::string itemName, CancellationToken token) override;

 private:
  void Add(const std::string& itemName, const std::string& prefabKey);

  std::map<std::string, std::string> _prefabKeys;
};

}  // namespace game
