#include "game/play/TutorialModule/Feature/TutorialItemFactory.h"

namespace game {

TutorialItemFactory::TutorialItemFactory(IAssetProvider& assetProvider, std::vector<TutorialItemConfig*> itemsOfScreen)
    : AssetLoaderBase(assetProvider) {
  using Names = TutorialItemNames;
  for (const std::string name : {Names::InteractableTutorialItem, Names::InteractableScreenTutorialItem,
                                 Names::InteractiveHintAnimationTutorialItem, Names::FadeTutorialItem,
                                 Names::ToolTipInfoText, Names::DirectionalInfoTextTutorialItem})
    Add(name, "TutorialItems/" + name);
  for (const TutorialItemConfig* const item : itemsOfScreen) Add(item->itemName, item->prefabKey);
}

void TutorialItemFactory::Add(const std::string& itemName, const std::string& prefabKey) {
  if (!_prefabKeys.emplace(itemName, prefabKey).second)
    throw std::invalid_argument("Two tutorial items have the name " + itemName);
}

Task<Asset<BaseTutorialItemView>> TutorialItemFactory::Create(std::string itemName, CancellationToken token) {
  const auto found = _prefabKeys.find(itemName);
  if (found == _prefabKeys.end()) throw std::out_of_range("Tutorial item with name " + itemName + " not found");
  return LoadAssetAsync<BaseTutorialItemView>(found->second, std::move(token));
}

}  // namespace game
