#pragma once

#include "game/base/Core/Infrastructure/IAssetProvider.h"
#include "game/shop/StoreModule/Feature/StoreItemViews.h"
#include "game/shop/StoreModule/Infrastructure/StoreItem.h"

namespace game {

struct StoreItemPrefabConfig {
  StoreItemType type = StoreItemType::Unknown;
  Asset<BaseStoreItemView> prefab;
  void Bind(Fields& fields);
};
// Which template shows the items of each type.
struct StoreItemPrefabsConfig final : Component {
  std::vector<StoreItemPrefabConfig> configs;
  void Bind(Fields& fields) override;

  static inline const ComponentClass<StoreItemPrefabsConfig> registered;
};

struct StoreItemIconConfig {
  StoreIconType type = StoreIconType::Default;
  Asset<engine::Sprite> itemIcon, resultPopupIcon;
  void Bind(Fields& fields);
};
// The pictures of items, in the store and once they are bought.
struct StoreItemIconsConfig final : Component {
  std::vector<StoreItemIconConfig> configs;
  void Bind(Fields& fields) override;

  static inline const ComponentClass<StoreItemIconsConfig> registered;
};

// What the store looks like. Its answers are there after Initialize; a type that nothing is given for is an error.
class StoreItemResourceProvider final : public Object {
 public:
  static constexpr char PrefabConfigPath[] = "Configs/StoreItemPrefabsConfig";
  static constexpr char IconsConfigPath[] = "Configs/StoreItemIconsConfig";

  explicit StoreItemResourceProvider(IAssetProvider& assetProvider) : _assetProvider(assetProvider) {}

  Task<> Initialize(CancellationToken token);
  const Asset<BaseStoreItemView>& GetStoreItemPrefab(StoreItemType type) const { return _prefabs.at(type); }
  const Asset<engine::Sprite>& GetStoreItemIcon(StoreIconType type) const { return _icons.at(type).itemIcon; }
  const Asset<engine::Sprite>& GetResultPopupIcon(StoreIconType type) const { return _icons.at(type).resultPopupIcon; }

 private:
  IAssetProvider& _assetProvider;
  std::map<StoreItemType, Asset<BaseStoreItemView>> _prefabs;
  std::map<StoreIconType, StoreItemIconConfig> _icons;
};

}  // namespace game
