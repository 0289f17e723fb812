#pragma once

#include "game/base/GameCommon/Infrastructure/Popup.h"
#include "game/shop/AdBreakOfferModule/Infrastructure/AdBreakGameplayPopupType.h"
#include "game/shop/AdMediatorModule/Infrastructure/InterstitialBreak.h"

namespace game {

struct AdBreakGameplayPopupView final : PopupView {
  static inline const ComponentClass<AdBreakGameplayPopupView> registered;
};

// Announces the ad that follows by itself, and goes when that is over, whatever became of it.
class AdBreakGameplayPopupPresenter final : public Popup<AdBreakGameplayPopupView> {
 public:
  AdBreakGameplayPopupPresenter(PopupServices& services, IGameplayAdManager& gameplayAdManager)
      : Popup(services, {"Popups/AdBreakGameplayPopup"}), _gameplayAdManager(gameplayAdManager) {}

 protected:
  // Its animator shows each type in a way of its own, and does not know "Show".
  void Prepare(AdBreakGameplayPopupView& view) override {
    const bool isFirst = Parameter(kAdBreakGameplayPopupTypeParameter) == AdBreakGameplayPopupType::FirstShow;
    view.animator->SetTrigger(isFirst ? "ShowType1" : "ShowType2");
  }
  Task<> Run(CancellationToken token) override {
    co_await engine::Quiet(AnimatorHelpers::WaitForAnyAnimationEndsAsync(PopupView()->animator, token));
    if (token.stop_requested()) co_return;  // the level was left meanwhile
    co_await engine::Quiet(TakeInterstitialBreak(_gameplayAdManager, AdPlacementTrigger::AdBreak, token));
    Close();
  }

 private:
  IGameplayAdManager& _gameplayAdManager;
};

}  // namespace game
