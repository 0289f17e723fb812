#include "game/events/HolidayEventOffer/Infrastructure/HolidayEventOfferData.h"
#include "game/events/HolidayEventOffer/Infrastructure/IHolidayEventOfferService.h"
#include "game/shop/OffersModule/Infrastructure/IOfferDataService.h"
#include "game/shop/OffersModule/Infrastructure/OfferNames.h"
#include "game/shop/StoreModule/Infrastructure/IDeferredPurchasesService.h"
#include "tests/events/SmallEvents.h"

namespace game {
namespace {

// What a holiday sells, by a scripted clock: it ends after ten days.
class Baskets : public SmallEvents {
 protected:
  Baskets() {
    PlaySmallFair(project);
    fair.SetEndEventTime(kStart + 10 * kDay);
    Start();
  }

  // With what the profile keeps.
  void Start() {
    content::OffersItem row;
    row.set_id(OfferNames::HolidayOffer);
    row.set_level(1);
    row.set_metadata(R"({"offers": [
        {"id": "a", "offerType": "Common", "priority": 1, "duration": 86400, "bundleKey": "a"},
        {"id": "b", "offerType": "Common", "priority": 2, "duration": 172800, "bundleKey": "b", "oneTimePurchase": true,
         "popupName": "HolidayOfferPopup_1"},
        {"id": "last", "offerType": "LastChance", "priority": 3, "duration": 86400, "secondsBeforeEventEnd": 86400},
        {"id": "extra", "offerType": "LastChanceExtended", "priority": 4, "duration": 86400},
        {"id": "unknown", "offerType": "Basket", "priority": 9}]})");
    for (const auto& data : project.ResolveAll<IOfferDataService>())
      if (data->OfferName() == row.Id()) baskets.Initialize(data->CreateOfferModel(row));
  }
  std::string At(int64_t seconds) {
    const engine::LogCapture missingAssets;
    SetClock(seconds);
    Loop::RunFor(1.5);
    const auto basket = baskets.CurrentOffer().Value();
    return basket ? basket->Config().id : "";
  }

  IHolidayStoryEventService& fair = project.Resolve<IHolidayStoryEventService>();
  IHolidayEventOfferService& baskets = project.Resolve<IHolidayEventOfferService>();
};

TEST_F(Baskets, ComeOneAfterAnotherAndTheLastBeforeTheEnd) {
  EXPECT_EQ(At(0), "b");
  EXPECT_EQ(At(2 * kDay - 10), "b");
  EXPECT_EQ(At(2 * kDay + 10), "a");
  EXPECT_EQ(At(4 * kDay), "");
  EXPECT_EQ(baskets.State().Value(), OfferState::Active);
  EXPECT_EQ(At(9 * kDay + 10), "last");
  EXPECT_EQ(baskets.CurrentOffer().Value()->EndTime(), kStart + 10 * kDay - 1800);
  EXPECT_EQ(At(10 * kDay - 1790), "");
  At(10 * kDay + 1);
  EXPECT_EQ(fair.State().Value(), StoryEventState::EventEnded);
  fair.ExtendEventTime(1);
  EXPECT_EQ(At(10 * kDay + 10), "extra");
  At(12 * kDay);
  fair.EndEvent();
  EXPECT_EQ(project.Resolve<IUserProfile>().Get<HolidayEventOfferData>().offers.size(), 0u);
}

TEST_F(Baskets, OneWithoutItsPriceIsNotShownYet) {
  EXPECT_EQ(At(0), "b");
  ASSERT_EQ(baskets.State().Value(), OfferState::Ready);
  baskets.TryOpenOffer(OpenOfferReason::Auto, {}).Forget();
  EXPECT_EQ(baskets.LastOfferShownDate(), 0);
}

TEST_F(Baskets, OneThatHadToMakeRoomDoesntComeBack) {
  fair.SetEndEventTime(kStart + kDay + 100);
  EXPECT_EQ(At(0), "b");
  EXPECT_EQ(At(200), "last");
  EXPECT_EQ(At(kDay), "");  // the last half hour
}

TEST_F(Baskets, OneThatCanBeHadOnceGoesWhenItIsPaidHoweverLate) {
  EXPECT_EQ(At(0), "b");
  const auto settle = [this](const char* bundle, bool isPaid) {
    PurchaseDetails details;
    details.bundleName = bundle;
    details.processResult = isPaid;
    project.Resolve<IDeferredPurchasesService>().OnDeferredPurchaseProcessed.Raise(details);
  };
  settle("b", false);
  EXPECT_EQ(At(10), "b");
  settle("b", true);
  EXPECT_EQ(At(20), "a");
  settle("a", true);
  EXPECT_EQ(At(30), "a") << "this one can be had again";
}

TEST_F(Baskets, AreNotForPlayersWithFindsWithoutEnd) {
  EXPECT_EQ(At(0), "b");
  inventory.counts["holiday/unlimitedCurrency"] = 1;
  EXPECT_EQ(At(10), "");
  EXPECT_EQ(At(9 * kDay + 10), "");
  At(10 * kDay + 1);
  fair.ExtendEventTime(1);
  EXPECT_EQ(At(10 * kDay + 10), "");
}

TEST_F(Baskets, ARestartFindsTheSameOne) {
  At(0);
  EXPECT_EQ(At(2 * kDay + 10), "a");
  const int64_t end = baskets.CurrentOffer().Value()->EndTime();
  Start();
  EXPECT_EQ(At(2 * kDay + 100), "a");
  EXPECT_EQ(baskets.CurrentOffer().Value()->EndTime(), end);
}

}  // namespace
}  // namespace game
