#pragma once

#include "game/base/Core/Infrastructure/IAssetProvider.h"
#include "game/shop/StoreModule/Feature/StoreItemViews.h"

namespace game {

struct StoreItemPrefabConfig {
  StoreItemType type = StoreItemType::Unknown;
  engine::Asset<BaseStoreItemView> prefab;
  void Bind(engine::Fields& fields);
};
// Which template shows the items of each type.
struct StoreItemPrefabsConfig final : engine::Component {
  std::vector<StoreItemPrefabConfig> configs;
  void Bind(engine::Fields& fields) override;

  static inline const engine::ComponentClass<StoreItemPrefabsConfig> registered;
};

struct StoreItemIconConfig {
  StoreIconType type = StoreIconType::Default;
  engine::Asset<engine::Sprite> itemIcon, resultPopupIcon;
  void Bind(engine::Fields& fields);
};
// The pictures of items, in the store and once they are bought.
struct StoreItemIconsConfig final : engine::Component {
  std::vector<StoreItemIconConfig> configs;
  void Bind(engine::Fields& fields) override;

  static inline const engine::ComponentClass<StoreItemIconsConfig> registered;
};

// What the store looks like. Its answers are there after Initialize; a type that nothing is given for is an error.
class StoreItemResourceProvider final : public engine::Object {
 public:
  static constexpr char PrefabConfigPath[] = "Configs/StoreItemPrefabsConfig";
  static constexpr char IconsConfigPath[] = "Configs/StoreItemIconsConfig";

  explicit StoreItemResourceProvider(IAssetProvider& assetProvider) : _assetProvider(assetProvider) {}

  engine::Task<> Initialize(engine::CancellationToken token);
  const engine::Asset<BaseStoreItemView>& GetStoreItemPrefab(StoreItemType type) const { return _prefabs.at(type); }
  const engine::Asset<engine::Sprite>& GetStoreItemIcon(StoreIconType type) const { return _icons.at(type).itemIcon; }
  const engine::Asset<engine::Sprite>& GetResultPopupIcon(StoreIconType type) const {
    return _icons.at(type).resultPopupIcon;
  }

 private:
  IAssetProvider& _assetProvider;
  std::map<StoreItemType, engine::Asset<BaseStoreItemView>> _prefabs;
  std::map<StoreIconType, StoreItemIconConfig> _icons;
};

}  // namespace game
