#pragma once

#include "game/player/ProfileModule/Feature/Popup/ProfilePopupItemPresenter.h"
#include "game/player/ProfileModule/Infrastructure/IProfileItemsRewardsProvider.h"

namespace game {

// Where the shelves of one item type stand, and what they are made of.
struct PanelContainer {
  ProfileItemType type = ProfileItemType::None;
  Ref<SceneObject> content;
  Asset<ProfileItemView> item;
  Asset<AvatarLockedItemView> lockedItem;  // may be missing

  void Bind(Fields& fields) {
    fields("type", type)("content", content)("item", item).Optional("lockedItem", lockedItem);
  }
};

// All that stands on the shelves of one tab.
struct ItemFactoryModel {
  // What the player has comes first, the oldest before the newest; then what can be won, by its priority.
  void PlaceItems() const;

  std::vector<std::shared_ptr<ProfilePopupItemPresenter>> presenters;
  std::vector<Ref<AvatarLockedItemView>> lockedMockItems;
  std::vector<Ref<SceneObject>> shelves;
};

// Fills the tabs of the profile popup.
class ProfilePopupItemsFactory final {
 public:
  ProfilePopupItemsFactory(engine::Container& container, IProfileItemsRewardsProvider& rewardsProvider,
                           ProfileItemServices& services)
      : _container(container), _rewardsProvider(rewardsProvider), _services(services) {}

  // What the token and the tooltip are for, see ProfilePopupItemPresenter.
  std::vector<ItemFactoryModel> GenerateItems(const std::vector<PanelContainer>& panelContainers,
                                              Ref<ProfileTooltipView> tooltip, CancellationToken token);

 private:
  ItemFactoryModel CreatePanelItems(const PanelContainer& panel, Ref<ProfileTooltipView> tooltip,
                                    const CancellationToken& token);

  engine::Container& _container;
  IProfileItemsRewardsProvider& _rewardsProvider;
  ProfileItemServices& _services;
};

}  // namespace game
