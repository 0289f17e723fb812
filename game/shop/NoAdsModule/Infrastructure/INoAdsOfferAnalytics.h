#pragma once

#include "game/shop/NoAdsModule/Infrastructure/NoAdsOfferType.h"

namespace game {

// Reports the popups that offer a game without ads, and the player's answers.
class INoAdsOfferAnalytics {
 public:
  virtual ~INoAdsOfferAnalytics() = default;
  virtual void SendPreInterPopupShownEvent(NoAdsOfferType type) = 0;
  virtual void SendPreInterPopupActionEvent(NoAdsOfferType type, NoAdsPurchaseProposalResult result) = 0;
  virtual void SendAfterInterPopupShownEvent(NoAdsOfferType type) = 0;
  virtual void SendAfterInterPopupActionEvent(NoAdsOfferType type, NoAdsPurchaseProposalResult result) = 0;
  virtual void SendOfferPopupShownEvent(NoAdsOfferType type) = 0;
  virtual void SendOfferPopupActionEvent(NoAdsOfferType type, NoAdsPurchaseProposalResult result) = 0;
};

}  // namespace game
