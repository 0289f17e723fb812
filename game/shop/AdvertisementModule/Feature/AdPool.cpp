#include "game/shop/AdvertisementModule/Feature/AdPool.h"

#include "game/shop/AdvertisementModule/Feature/AdLogger.h"

namespace game {

Task<> AdPool::LoadAdsAsync() {
  if (_params.adUnits.empty()) {
    AdLogger::LogError("Error, cannot create the pool. AdUnits are empty.");
    co_return;
  }
  if (_params.initializeDelayInSec > 0)
    co_await engine::Delay(_params.initializeDelayInSec, _disposed.get_token(), engine::TimeKind::Real);
  for (const std::string& id : _params.adUnits) {
    const auto loop = std::make_shared<AdLoop>(_type, _params.For(id), _services, _disposed.get_token());
    loop->RequestPermissionForLoad = [this](CancellationToken token) { return _slots.Take(std::move(token)); };
    _stateUpdates.push_back(loop->StateUpdated.Subscribe([this](AdState state) { OnStateUpdated(state); }));
    _loops.push_back(loop);
    loop->RunLoadLoop();
  }
}

void AdPool::OnStateUpdated(AdState state) {
  if (state == AdState::DelayedToLoad || state == AdState::Ready) _slots.Release();
  if (state == AdState::Error) return;
  const bool isAnyAdReady = IsAnyAdReady();
  if (std::exchange(_wasAnyAdReady, isAnyAdReady) != isAnyAdReady) AdStateChanged.Raise(isAnyAdReady);
}

std::shared_ptr<AdLoop> AdPool::GetMostValuableAd() const {
  std::shared_ptr<AdLoop> best;
  for (const std::shared_ptr<AdLoop>& loop : _loops)
    if (loop->IsAdReady() && (!best || loop->EstimatedRevenue() > best->EstimatedRevenue())) best = loop;
  return best;
}

std::string AdPool::ToString() const {
  std::string text;
  for (const std::shared_ptr<AdLoop>& loop : _loops) text += "\n" + loop->ToString();
  return text;
}

void AdPool::Dispose() {
  _disposed.request_stop();
  _stateUpdates.clear();
  for (const std::shared_ptr<AdLoop>& loop : _loops) loop->Dispose();
}

}  // namespace game
