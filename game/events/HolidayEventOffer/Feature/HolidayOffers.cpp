/*
 * Carries a basket through its states: it waits for its condition, becomes available, runs until
 * an end time and is finished. The two purchase signals only set a flag while the basket is
 * active, and the wait in ExecuteAsync() ends on that flag or on the clock. Buying through the
 * basket itself therefore doesn't end it directly.
 */
#include "game/events/HolidayEventOffer/Feature/HolidayOffers.h"

#include "engine/core/Waits.h"
#include "game/base/Helpers/Infrastructure/TimestampHelper.h"

namespace game {

void HolidayOfferBase::Initialize(HolidayOfferConfig config, HolidayOfferState state, int64_t endTime) {
  _config = std::move(config);
  _state = state;
  _endTime = endTime;
  _purchases = _tools.purchases.PurchaseCompleted.Subscribe(
      [this](const std::string& productId, const std::string&, bool) { OnPurchaseCompleted(productId); });
  _deferredPurchases = _tools.deferredPurchases.OnDeferredPurchaseProcessed.Subscribe(
      [this](const PurchaseDetails& details) { OnDeferredPurchaseCompleted(details); });
}

// The end time and the purchase flag are cleared with the state, so a basket bought in one run
// doesn't count as bought in its next.
void HolidayOfferBase::Set(HolidayOfferState state) {
  _state = state;
  _endTime = 0;
  _isBought = false;
}

void HolidayOfferBase::Activate() {
  Set(HolidayOfferState::Active);
  // Set() zeroes the end time, so the new one has to be asked for afterwards.
  _endTime = _service.GetEndTime(*this);
}

void HolidayOfferBase::OnPurchaseCompleted(const std::string& productId) {
  if (_state != HolidayOfferState::Active) return;
  // The signal names a store product while the basket knows only its bundle, so the product is
  // looked up first; an unknown one is ignored.
  const auto product = _tools.products.TryGetByProductId(productId);
  if (product && product->bundleKey == _config.bundleKey) _isBought = true;
}

void HolidayOfferBase::OnDeferredPurchaseCompleted(const PurchaseDetails& details) {
  if (_state != HolidayOfferState::Active) return;
  Log::Info("[HolidayOffer] OnDeferredPurchaseCompleted - Product: {}, bundle: {}, placement: {}, result: {}",
            details.productId, details.bundleName, details.placement, details.processResult);
  if (details.bundleName == _config.bundleKey && details.processResult) _isBought = true;
}

bool HolidayOfferBase::IsOver() const {
  return (_config.oneTimePurchase && _isBought) || _tools.clock.UtcNow() > TimestampHelper::ToUnixTimestamp(_endTime);
}

Task<> HolidayOfferBase::ExecuteAsync(CancellationToken token) {
  auto running = engine::Until([this] { return IsOver(); }, std::move(token));
  co_await running;
}

Task<bool> HolidayOfferBase::TryBuyOfferAsync(CancellationToken token) {
  const PurchaseResult result =
      co_await _tools.store.BuyProduct(_config.bundleKey, PurchasePlacement::HolidayOfferPopup, token);
  co_return result == PurchaseResult::Complete;
}

Task<> LastChanceOfferModel::WaitForConditionAsync(CancellationToken token) {
  // Without an active event the wait goes on. With secondsBeforeEventEnd at 7200, it ends once
  // timeLeft is 7200 or less.
  auto waiting = engine::Until(
      [this] {
        const auto event = Tools().event.ActiveStoryEvent();
        return event && event->timeLeft->Value() <= Config().secondsBeforeEventEnd;
      },
      std::move(token));
  co_await waiting;
  BecomeAvailable();
}

}  // namespace game
