#include "game/shop/StoreModule/Feature/DeferredPurchasesService.h"

#include "engine/core/Waits.h"
#include "game/base/Helpers/Infrastructure/Attempt.h"
#include "game/base/NavigationModule/Infrastructure/NavigationRoutes.h"

namespace game {

void DeferredPurchasesService::RequestBlockShowPurchaseResult() {
  _blocked = true;
  ++_blockCount;
}

void DeferredPurchasesService::RequestUnblockShowPurchaseResult() {
  if (_blockCount > 0) --_blockCount;
  if (_blockCount == 0) _blocked = false;
}

Task<> DeferredPurchasesService::WatchHistory(CancellationToken token) {
  for (;;) {
    if (!_blocked) co_await Attempt(ShowResults(token), token);
    co_await engine::Delay(kCheckDelay, token);
  }
}

Task<> DeferredPurchasesService::UntilSeen(Route popup, CancellationToken token) {
  const auto isSeen = [this, popup] {
    if (_states.CurrentState() == GameState::Loading || _navigation.IsOpen(popup)) return false;
    return _navigation.IsLobbyFree() || !_navigation.IsOpen(NavigationRoutes::LobbyV2JourneyPopup);
  };
  return isSeen() ? CompletedTask() : engine::Until(isSeen, std::move(token));
}

Task<> DeferredPurchasesService::ShowResults(CancellationToken token) {
  const std::vector<PurchaseDetails> purchases = _history.GetAllProcessedDeferredPurchases();
  for (const PurchaseDetails& purchase : purchases) {
    engine::ThrowIfCancelled(token);
    if (_blocked) co_return;
    const StoreItemPtr item = _storeService.GetStoreItemByBundleName(purchase.bundleName);
    if (!item) continue;  // the store may know it later
    const Route popup = StoreItemExtensions::GetRewardPopupRoute(*item);
    co_await UntilSeen(popup, token);
    if (_blocked) co_return;
    _history.RemovePurchaseFromHistory(purchase.paymentReference);
    OnDeferredPurchaseProcessed.Raise(purchase);
    const PurchaseResult result = purchase.processResult ? PurchaseResult::Complete : PurchaseResult::Error;
    NavigationOptions options({{kStoreItemParameter, item}, {kPurchaseResultParameter, result}});
    co_await _navigation.NavigateAndWaitForClose(popup, std::move(options.KeepMemory()), token);
  }
}

}  // namespace game
