#pragma once

#include "game/shop/StoreModule/Feature/StoreItemResourceProvider.h"

namespace game {

// Makes what shows the items of one type in the store.
class IStoreItemTypeViewFactory {
 public:
  virtual ~IStoreItemTypeViewFactory() = default;
  virtual game::StoreItemType StoreItemType() const = 0;
  virtual Ref<BaseStoreItemView> Create(const StoreItem& item, Ref<SceneObject> parent) = 0;
};

class BoosterStoreItemViewFactory final : public IStoreItemTypeViewFactory {
 public:
  BoosterStoreItemViewFactory(engine::Container& container, StoreItemResourceProvider& resources, IL12& l12)
      : _container(container), _resources(resources), _l12(l12) {}

  game::StoreItemType StoreItemType() const override { return game::StoreItemType::Booster; }
  Ref<BaseStoreItemView> Create(const StoreItem& item, Ref<SceneObject> parent) override;

 private:
  engine::Container& _container;
  StoreItemResourceProvider& _resources;
  IL12& _l12;
};

// The same for all types.
class StoreItemViewFactory {
 public:
  // Two factories for one type are refused.
  explicit StoreItemViewFactory(const std::vector<std::shared_ptr<IStoreItemTypeViewFactory>>& factories);

  Ref<BaseStoreItemView> Create(const StoreItem& item, Ref<SceneObject> parent);

 private:
  std::map<StoreItemType, std::shared_ptr<IStoreItemTypeViewFactory>> _factories;
};

}  // namespace game
