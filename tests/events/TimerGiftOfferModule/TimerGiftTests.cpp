/*
 * Tests the timed gift at its service: it is ready, gets collected and counts down until it is
 * ready again. Start builds a new service from the metadata, so a second call within a test stands
 * for a restart, which has to find the countdown still running.
 */
#include "game/events/TimerGiftOfferModule/Feature/TimerGiftOfferService.h"
#include "tests/Results.h"
#include "tests/events/GiftOffers.h"

namespace game {
namespace {

class TimerGift : public GiftOffers {
 protected:
  void Start(const std::string& metadata = R"({"duration": 14400, "reward": {"lamp": 2}})") {
    offer = StartOffer<TimerGiftOfferService>("TimerGiftOfferModule", OfferNames::TimerGiftOffer, metadata);
  }
  OfferState State() { return offer->State().Value(); }

  std::shared_ptr<TimerGiftOfferService> offer;
};

TEST_F(TimerGift, IsReadyAgainSomeHoursLater) {
  SetClock(1, 9);
  Start();
  EXPECT_EQ(State(), OfferState::Ready);
  std::optional<bool> first, second;
  engine::Keep(offer->CollectOffer({}), first).Forget();
  // Asked while the first call is still under way, so it is refused and only one gift of 2 lamps
  // is paid.
  engine::Keep(offer->CollectOffer({}), second).Forget();
  ASSERT_TRUE(Loop::RunUntil([&] { return first.has_value(); }, 10));
  EXPECT_TRUE(*first);
  EXPECT_FALSE(*second);
  EXPECT_EQ(lamps, 2);
  EXPECT_EQ(State(), OfferState::Active);

  SetClock(1, 12, 59);
  Start();
  EXPECT_EQ(State(), OfferState::Active);
  // Collected at 9:00, the 14400 seconds are over at 13:00, one minute from now.
  EXPECT_EQ(offer->TimeLeft().Value(), 60);
  Loop::RunFor(58);
  EXPECT_EQ(State(), OfferState::Active);
  Loop::RunFor(3);
  EXPECT_EQ(State(), OfferState::Ready);
}

TEST_F(TimerGift, CountsDownAlsoWhenTheStoreClosesUnderItsPopup) {
  SetClock(1, 9);
  Start();
  CancellationTokenSource store;
  std::optional<bool> collected;
  engine::Keep(offer->CollectOffer(store.get_token()), collected).Forget();
  Loop::RunFor(0.5);
  EXPECT_EQ(State(), OfferState::Collecting);
  store.request_stop();
  Loop::Step();
  // The cancelled call still begins the countdown, with nearly all of its 14400 seconds left.
  EXPECT_EQ(State(), OfferState::Active);
  EXPECT_GT(offer->TimeLeft().Value(), 14000);
}

TEST_F(TimerGift, OfNothingIsNone) {
  SetClock(1, 9);
  Start(R"({"duration": 14400, "reward": {}})");
  EXPECT_EQ(State(), OfferState::Inactive);
}

}  // namespace
}  // namespace game
