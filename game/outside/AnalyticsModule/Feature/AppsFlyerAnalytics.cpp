/*
 * Turns purchases, ad revenue and plain events into calls of the attribution service. SendEvent
 * and LogAdRevenue return silently while tracking is off; PurchaseStatusEvent needs no check of
 * its own, as it ends in SendEvent.
 */
#include "game/outside/AnalyticsModule/Feature/AppsFlyerAnalytics.h"

#include <fmt/format.h>

#include "engine/data/Log.h"

namespace game {

void AppsFlyerAnalytics::SendEvent(const std::string& eventName, const Parameters& parameters) {
  if (!_trackEvents) return;
  _service.SendEvent(eventName, parameters);
  Log::Info("AppsFlyerEventSent: {}{}", eventName, parameters.empty() ? "" : engine::Json::Write(parameters));
}

void AppsFlyerAnalytics::PurchaseStatusEvent(const engine::StoreProduct& product, AppsFlyerPurchaseStatus status,
                                             const std::string& contentType) {
  // The status is the index here, so the order must follow AppsFlyerPurchaseStatus: Completed is 1
  // and gives "af_purchase". A new status needs a name in its place, or the lookup reads past the
  // end.
  constexpr const char* kNames[] = {"af_initiated_checkout", "af_purchase", "purchase_cancelled", "purchase_failed"};
  const std::string price = fmt::format("{}", product.price);
  Parameters parameters = {{"af_price", price},
                           {"af_currency", product.currency},
                           {"af_quantity", "1"},
                           {"af_content_type", contentType},
                           {"af_content_id", product.id}};
  // Revenue goes with completed purchases alone, so a started, cancelled or failed one reports its
  // price but earns nothing.
  if (status == AppsFlyerPurchaseStatus::Completed) parameters["af_revenue"] = price;
  SendEvent(kNames[static_cast<size_t>(status)], parameters);
}

void AppsFlyerAnalytics::LogAdRevenue(const std::string& monetizationNetwork, double revenue,
                                      const Parameters& additionalParameters) {
  if (!_trackEvents) return;
  constexpr char kMediation[] = "mediation", kCurrency[] = "USD";
  _service.SendAdRevenue(monetizationNetwork, kMediation, kCurrency, revenue, additionalParameters);
  Log::Info("AppsFlyerAdRevenueSent: {}{}", monetizationNetwork, revenue);
}

}  // namespace game
