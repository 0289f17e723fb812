#pragma once

#include <cstdint>

namespace game {

struct NoAdsTemporaryOfferData {
  int64_t specialOfferExpirationTimeDate = 0;
  bool needShowSpecialOffer = false;
  bool proposalBeforeFirstInterShown = false;
  bool proposalAfterFirstInterShown = false;
  int afterAdPopupLastLevelShown = 0;

  template <class Fields>
  void Describe(Fields& fields) {
    fields("specialOfferExpirationTimeDate", specialOfferExpirationTimeDate);
    fields("needShowSpecialOffer", needShowSpecialOffer);
    fields("proposalBeforeFirstInterShown", proposalBeforeFirstInterShown);
    fields("proposalAfterFirstInterShown", proposalAfterFirstInterShown);
    fields("afterAdPopupLastLevelShown", afterAdPopupLastLevelShown);
  }
};

}  // namespace game
