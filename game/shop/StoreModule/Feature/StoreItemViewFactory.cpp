#include "game/shop/StoreModule/Feature/StoreItemViewFactory.h"

namespace game {

Ref<BaseStoreItemView> BoosterStoreItemViewFactory::Create(const StoreItem& item, Ref<SceneObject> parent) {
  const Ref<BaseStoreItemView> created =
      engine::Instantiate(_container, _resources.GetStoreItemPrefab(item.ItemType), std::move(parent));
  auto& view = dynamic_cast<BoosterStoreItemView&>(*created);
  view.LocalizationComponent().Localize(_l12);
  view.SetLabelText(_l12.Format(item.LabelText, {std::to_string(item.LabelParam)}).value_or(""));
  view.SetIconImage(_resources.GetStoreItemIcon(item.IconType));
  view.SetPriceText(item.LocalizedPrice);
  if (item.LabelType == StoreLabelType::BestOffer) view.ShowBestValuePanel();
  if (item.LabelType == StoreLabelType::Popular) view.ShowPopularPanel();
  return created;
}

StoreItemViewFactory::StoreItemViewFactory(const std::vector<std::shared_ptr<IStoreItemTypeViewFactory>>& factories) {
  for (const auto& factory : factories)
    if (!_factories.emplace(factory->StoreItemType(), factory).second)
      throw std::logic_error("Two factories make the views of one type of store items");
}

Ref<BaseStoreItemView> StoreItemViewFactory::Create(const StoreItem& item, Ref<SceneObject> parent) {
  const auto factory = _factories.find(item.ItemType);
  if (factory == _factories.end())
    throw std::invalid_argument("No view factory found for store item type " +
                                std::to_string(static_cast<int>(item.ItemType)));
  return factory->second->Create(item, std::move(parent));
}

}  // namespace game
