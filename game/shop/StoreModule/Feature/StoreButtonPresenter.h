#pragma once

#include "game/base/GameCommon/Infrastructure/IMultimediaController.h"
#include "game/shop/OffersModule/Infrastructure/IOfferManager.h"
#include "game/shop/StoreModule/Infrastructure/IStoreButtonPresenter.h"
#include "game/shop/StoreModule/Infrastructure/IStoreService.h"

namespace game {

class StoreButtonPresenter final : public IStoreButtonPresenter {
 public:
  StoreButtonPresenter(IStoreService& storeService, IOfferManager& offerManager,
                       IMultimediaController& multimediaController, IL12& l12)
      : _storeService(storeService),
        _offerManager(offerManager),
        _multimediaController(multimediaController),
        _l12(l12) {}

  void Initialize(StoreButtonView& view) override;
  bool IsShown() const override { return _view->IsShown(); }
  void ClickButton() override { _view->ClickButton(); }
  engine::Vector2 GetButtonPosition() const override { return _view->GetButtonPosition(); }
  void HideTimerGiftBadge() override { _view->HideTimerGiftBadge(); }
  void ShowTimerGiftBadge() override { _view->ShowTimerGiftBadge(); }
  void Dispose() override { _subscriptions.clear(); }

 private:
  void ShowGift(OfferState state);

  IStoreService& _storeService;
  IOfferManager& _offerManager;
  IMultimediaController& _multimediaController;
  IL12& _l12;
  Ref<StoreButtonView> _view;
  std::vector<Subscription> _subscriptions;
};

}  // namespace game
