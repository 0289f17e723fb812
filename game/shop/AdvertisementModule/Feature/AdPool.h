#pragma once

#include "game/shop/AdvertisementModule/Feature/AdLoop.h"

namespace game {

// Keeps an ad ready in each ad unit of one type. Only so many of them load at once; the others wait for their turn.
class AdPool final : public Object {
 public:
  AdPool(AdUnitType type, AdPoolParams params, AdLoopServices& services)
      : _type(type), _params(std::move(params)), _services(services), _slots(_params.maxRequests) {}
  // Whether any ad is ready.
  Event<bool> AdStateChanged;

  Task<> LoadAdsAsync();
  bool IsAnyAdReady() const { return ReadyAdsCount() > 0; }
  int ReadyAdsCount() const { return static_cast<int>(std::ranges::count_if(_loops, &AdLoop::IsAdReady, Get)); }
  // Null where none is ready.
  std::shared_ptr<AdLoop> GetMostValuableAd() const;
  // A line for each ad unit.
  std::string ToString() const;
  void Dispose();

 private:
  static const AdLoop& Get(const std::shared_ptr<AdLoop>& loop) { return *loop; }
  void OnStateUpdated(AdState state);

  const AdUnitType _type;
  const AdPoolParams _params;
  AdLoopServices& _services;
  engine::Semaphore _slots;
  std::vector<std::shared_ptr<AdLoop>> _loops;
  std::vector<Subscription> _stateUpdates;
  bool _wasAnyAdReady = false;
  CancellationTokenSource _disposed;
};

}  // namespace game
