#pragma once

#include "game/player/ProfileModule/Feature/Items/ProfileItemSources.h"
#include "game/player/ProfileModule/Feature/Items/ProfileItemsService.h"
#include "game/player/ProfileModule/Feature/Popup/ProfileItemViews.h"
#include "game/player/ProfileModule/Feature/Popup/ProfileTooltipView.h"

namespace game {

// What items in the profile popup need of the game.
struct ProfileItemServices {
  IProfileService& service;
  ProfileItemsService& items;
  ProfileItemsPurchaseService& purchases;
  Asset<ProfileCollection>& collection;
};

// One item on the shelves: a tap puts it on if the player has it, and else tells how to win it.
class ProfilePopupItemPresenter final : public Object {
 public:
  // The player has put it on.
  Event<ProfilePopupItemPresenter&> ItemSelected;
  // It may be won now.
  Event<ProfilePopupItemPresenter&> ItemUpdated;
  Event<> TapOnLockedItem;

  // The token ends with the popup.
  ProfilePopupItemPresenter(ProfileItemServices& services, std::shared_ptr<ProfileModel> model,
                            Ref<ProfileItemView> view, Ref<ProfileTooltipView> tooltip, CancellationToken token);

  const ProfileModel& Model() const { return *_model; }
  SceneObject& Cell() const { return _view->Owner(); }

  void Select();
  void Unselect() { _view->SetSelected(false); }

 private:
  // The bar or button that leads to it; nothing for characters that are given.
  Ref<ProfileItemComponent> ClaimComponent() const;
  void UpdateState();
  void ShowHint();
  Task<> Claim();

  ProfileItemServices& _services;
  const std::shared_ptr<ProfileModel> _model;
  const Ref<ProfileItemView> _view;
  const Ref<ProfileTooltipView> _tooltip;
  const CancellationToken _token;
  std::vector<Subscription> _subscriptions;
  bool _isClaiming = false;
};

}  // namespace game
