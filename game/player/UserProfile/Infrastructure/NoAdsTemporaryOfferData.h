#pragma once

#include <cstdint>

namespace game {

struct NoAdsTemporaryOfferData {
  int64_t specialOfferExpirationTimeDate = 0;
  bool needShowSpecialOffer = false;
  bool proposalBeforeFirstInterShown = false;
  bool proposalAfterFirstInterShown = false;
  int afterAdPopupLastLevelShown = 0;
  // Until when the player has bought a game without ads, and how many of the bought days that counts already.
  int64_t adFreeUntil = 0;
  int countedDays = 0;
  // The end of such days that the last special offer followed.
  int64_t specialOfferAfter = 0;

  template <class Fields>
  void Describe(Fields& fields) {
    fields("specialOfferExpirationTimeDate", specialOfferExpirationTimeDate);
    fields("needShowSpecialOffer", needShowSpecialOffer);
    fields("proposalBeforeFirstInterShown", proposalBeforeFirstInterShown);
    fields("proposalAfterFirstInterShown", proposalAfterFirstInterShown);
    fields("afterAdPopupLastLevelShown", afterAdPopupLastLevelShown);
    fields("adFreeUntil", adFreeUntil)("countedDays", countedDays);
    fields("specialOfferAfter", specialOfferAfter);
  }
};

}  // namespace game
