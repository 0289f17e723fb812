#include "game/duels/PassiveBoostersModule/Feature/PassiveBoosterViewFactory.h"

#include "game/base/Helpers/Infrastructure/EnumNames.h"
#include "game/base/Helpers/Infrastructure/Find.h"

namespace game {

template <class View>
Ref<View> PassiveBoosterViewFactory::Create(const Asset<View>& prefab, PassiveBoosterType type) {
  const auto* const entry = Find(_container->boosters, type, &PassiveBoosterAssetEntry::boosterType);
  if (!entry) throw std::out_of_range("Booster with type " + ToStringValue(type) + " not found");
  const Ref<View> view = _gameObjectFactory.CreateFromComponentOnPrefab(*prefab);
  view->SetIcon(entry->icon);
  return view;
}

template Ref<PassiveBoosterView> PassiveBoosterViewFactory::Create(const Asset<PassiveBoosterView>&,
                                                                   PassiveBoosterType);
template Ref<PreviewPassiveBoosterView> PassiveBoosterViewFactory::Create(const Asset<PreviewPassiveBoosterView>&,
                                                                          PassiveBoosterType);

}  // namespace game
