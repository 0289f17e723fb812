#pragma once

#include "game/base/Core/Infrastructure/ReactiveProperty.h"
#include "game/base/TimeProviderModule/Infrastructure/ITimeProviderSwitcher.h"
#include "game/online/ZephraneModule/Infrastructure/IInventoryProvider.h"
#include "game/player/UserProfile/Infrastructure/IUserProfile.h"
#include "game/shop/AdMediatorModule/Infrastructure/AdFacades.h"

namespace game {

// Knows from the balance what the player has bought of a game without ads, and keeps interstitials and banner away for
// as long as that lasts. Late payments, kills and new phones need no care of their own: the balance tells of them.
class AdFreePlay final : public Object, public engine::IInitializable, public engine::IDisposable {
 public:
  AdFreePlay(IInventoryProvider& inventoryProvider, IUserProfile& userProfile, ITimeProviderSwitcher& clock,
             IInterstitialAdFacade& interstitialAds, IBannerAdFacade& banner)
      : _inventoryProvider(inventoryProvider),
        _userProfile(userProfile),
        _clock(clock),
        _interstitialAds(interstitialAds),
        _banner(banner) {}

  void Initialize() override;
  void Dispose() override { _disposed.request_stop(); }

  // Bought for good.
  ReactiveProperty<bool>& IsForever() { return _isForever; }
  // Bought for some days, whose end the backend has not confirmed yet.
  ReactiveProperty<bool>& HasDays() { return _hasDays; }
  // The seconds that are left of them, by the game's clock.
  ReactiveProperty<int64_t>& TimeLeft() { return _timeLeft; }

 private:
  Task<> Begin();
  void ReadBalance();
  Task<> CountDays();
  // Testers switch ads, too, so only a change does.
  void SwitchAds();
  int64_t SecondsLeft() const;

  IInventoryProvider& _inventoryProvider;
  IUserProfile& _userProfile;
  ITimeProviderSwitcher& _clock;
  IInterstitialAdFacade& _interstitialAds;
  IBannerAdFacade& _banner;

  IInventory* _inventory = nullptr;
  ReactiveProperty<bool> _isForever, _hasDays;
  ReactiveProperty<int64_t> _timeLeft;
  bool _isCountingDays = false;
  bool _isAdFree = false;
  std::vector<Subscription> _subscriptions;
  CancellationTokenSource _disposed;
};

}  // namespace game
