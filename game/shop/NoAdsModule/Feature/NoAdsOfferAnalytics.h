#pragma once

#include "game/levels/JourneyCoreModule/Infrastructure/IActiveLevelAnalytics.h"
#include "game/outside/AnalyticsModule/Infrastructure/IAnalytics.h"
#include "game/shop/NoAdsModule/Infrastructure/INoAdsOfferAnalytics.h"

namespace game {

class NoAdsOfferAnalytics final : public INoAdsOfferAnalytics {
 public:
  NoAdsOfferAnalytics(IAnalytics& analytics, IActiveLevelAnalytics& activeLevelAnalytics)
      : _analytics(analytics), _activeLevelAnalytics(activeLevelAnalytics) {}

  using Type = NoAdsOfferType;
  using Result = NoAdsPurchaseProposalResult;
  void SendPreInterPopupShownEvent(Type type) override { Send("pre-inter popup shown", type); }
  void SendPreInterPopupActionEvent(Type type, Result result) override { Send("pre-inter popup action", type, result); }
  void SendAfterInterPopupShownEvent(Type type) override { Send("after-inter popup shown", type); }
  void SendAfterInterPopupActionEvent(Type type, Result result) override {
    Send("after-inter popup action", type, result);
  }
  void SendOfferPopupShownEvent(Type type) override { Send("no ad offer popup shown", type); }
  void SendOfferPopupActionEvent(Type type, Result result) override { Send("no ad offer popup action", type, result); }

 private:
  void Send(const char* event, Type type, std::optional<Result> result = std::nullopt) {
    AnalyticsParameters parameters = {{"type", type == Type::Special ? "offer" : "standart"}};
    if (result) parameters["result"] = *result == Result::Purchased ? "Accept" : "Decline";
    _activeLevelAnalytics.AddActiveLevelParameters(parameters);
    _analytics.SendEvent(event, parameters);
  }

  IAnalytics& _analytics;
  IActiveLevelAnalytics& _activeLevelAnalytics;
};

}  // namespace game
