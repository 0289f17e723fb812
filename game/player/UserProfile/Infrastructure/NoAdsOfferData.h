/*
 * Remembers whether the popup before an ad was shown; a new record says no.
 */
#pragma once

namespace game {

struct NoAdsOfferData {
  bool preAdPopupShown = false;

  template <class Fields>
  void Describe(Fields& fields) {
    fields("preAdPopupShown", preAdPopupShown);
  }
};

}  // namespace game
