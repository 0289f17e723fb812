#pragma once

#include "game/shop/StoreModule/Feature/StoreItemResourceProvider.h"

namespace game {

// Makes what shows an item in the store.
class IStoreItemViewFactory {
 public:
  virtual ~IStoreItemViewFactory() = default;
  virtual engine::Ref<BaseStoreItemView> Create(const StoreItem& item, engine::Ref<engine::SceneObject> parent) = 0;
};
// The same for the items of one type.
class IStoreItemTypeViewFactory : public IStoreItemViewFactory {
 public:
  virtual game::StoreItemType StoreItemType() const = 0;
};

class BoosterStoreItemViewFactory final : public IStoreItemTypeViewFactory {
 public:
  BoosterStoreItemViewFactory(engine::Container& container, IStoreItemResourceProvider& resources, IL12& l12)
      : _container(container), _resources(resources), _l12(l12) {}

  game::StoreItemType StoreItemType() const override { return game::StoreItemType::Booster; }
  engine::Ref<BaseStoreItemView> Create(const StoreItem& item, engine::Ref<engine::SceneObject> parent) override;

 private:
  engine::Container& _container;
  IStoreItemResourceProvider& _resources;
  IL12& _l12;
};

class StoreItemViewFactory final : public IStoreItemViewFactory {
 public:
  // Two factories for one type are refused.
  explicit StoreItemViewFactory(const std::vector<std::shared_ptr<IStoreItemTypeViewFactory>>& factories);

  engine::Ref<BaseStoreItemView> Create(const StoreItem& item, engine::Ref<engine::SceneObject> parent) override;

 private:
  std::map<StoreItemType, std::shared_ptr<IStoreItemTypeViewFactory>> _factories;
};

}  // namespace game
