#include "game/player/RewardsModule/Infrastructure/BaseRewardView.h"

#include "engine/templates/Template.h"

namespace game {

void BaseRewardView::Bind(Fields& fields) { fields("localizationTextComponent", localizationTextComponent); }

Ref<BaseRewardView> CreateRewardView(const Asset<BaseRewardView>& prefab, int amount, IL12& l12,
                                     engine::Container& container, Ref<SceneObject> parent) {
  if (!prefab) return nullptr;
  const Ref<BaseRewardView> view = engine::Instantiate(container, prefab, std::move(parent));
  view->LocalizationComponent().Localize(l12);
  view->SetRewardAmount(amount);
  return view;
}

}  // namespace game
