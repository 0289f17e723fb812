#pragma once

#include "game/player/ProfileModule/Feature/Items/ProfileItemSources.h"
#include "game/player/ProfileModule/Feature/Items/ProfileItemsService.h"
#include "game/player/ProfileModule/Feature/Popup/ProfileItemViews.h"
#include "game/player/ProfileModule/Feature/Popup/ProfileTooltipView.h"

namespace game {

// What items in the profile popup need of the game.
struct ProfileItemServices {
  ProfileItemServices(IProfileService& profile, ProfileItemsService& profileItems,
                      ProfileItemsPurchaseService& profilePurchases,
                      engine::Asset<ProfileCollection>& profileCollection)
      : service(profile), items(profileItems), purchases(profilePurchases), collection(profileCollection) {}

  IProfileService& service;
  ProfileItemsService& items;
  ProfileItemsPurchaseService& purchases;
  engine::Asset<ProfileCollection>& collection;
};

// One item on the shelves: a tap puts it on if the player has it, and else tells how to win it.
class ProfilePopupItemPresenter final : public engine::Object {
 public:
  // The player has put it on.
  engine::Event<ProfilePopupItemPresenter&> ItemSelected;
  // It may be won now.
  engine::Event<ProfilePopupItemPresenter&> ItemUpdated;
  engine::Event<> TapOnLockedItem;

  // The token ends with the popup.
  ProfilePopupItemPresenter(ProfileItemServices& services, std::shared_ptr<ProfileModel> model,
                            engine::Ref<ProfileItemView> view, engine::Ref<ProfileTooltipView> tooltip,
                            engine::CancellationToken token);

  const ProfileModel& Model() const { return *_model; }
  engine::SceneObject& Cell() const { return _view->Owner(); }

  void Select();
  void Unselect() { _view->SetSelected(false); }

 private:
  // The bar or button that leads to it; nothing for characters that are given.
  engine::Ref<ProfileItemComponent> ClaimComponent() const;
  void UpdateState();
  void ShowHint();
  engine::Task<> Claim();

  ProfileItemServices& _services;
  const std::shared_ptr<ProfileModel> _model;
  const engine::Ref<ProfileItemView> _view;
  const engine::Ref<ProfileTooltipView> _tooltip;
  const engine::CancellationToken _token;
  std::vector<engine::Subscription> _subscriptions;
  bool _isClaiming = false;
};

}  // namespace game
