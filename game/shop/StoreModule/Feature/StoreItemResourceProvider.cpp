#include "game/shop/StoreModule/Feature/StoreItemResourceProvider.h"

namespace game {

void StoreItemPrefabConfig::Bind(Fields& fields) { fields("type", type)("prefab", prefab); }
void StoreItemPrefabsConfig::Bind(Fields& fields) { fields("configs", configs); }
void StoreItemIconConfig::Bind(Fields& fields) {
  fields("type", type)("itemIcon", itemIcon)("resultPopupIcon", resultPopupIcon);
}
void StoreItemIconsConfig::Bind(Fields& fields) { fields("configs", configs); }

Task<> StoreItemResourceProvider::Initialize(CancellationToken token) {
  const auto prefabs = co_await _assetProvider.ProvideAsset<StoreItemPrefabsConfig>(PrefabConfigPath, token);
  const auto icons = co_await _assetProvider.ProvideAsset<StoreItemIconsConfig>(IconsConfigPath, token);
  if (!prefabs || !icons) throw engine::ContentException("The store has no templates or no pictures");
  _prefabs.clear();
  _icons.clear();
  for (const StoreItemPrefabConfig& config : prefabs->configs)
    if (!_prefabs.emplace(config.type, config.prefab).second)
      throw engine::ContentException(std::string(PrefabConfigPath) + " gives two templates for one type");
  for (const StoreItemIconConfig& config : icons->configs)
    if (!_icons.emplace(config.type, config).second)
      throw engine::ContentException(std::string(IconsConfigPath) + " gives two pictures for one type");
}

}  // namespace game
