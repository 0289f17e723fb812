/*
 * Checks how modes and contexts decide whether a control is locked. A subscription writes each
 * change of the quote control as "L" or "U", so the text in heard shows both the order of changes
 * and that nothing was reported twice.
 */
#include <gtest/gtest.h>

#include "game/ControlsModule/Feature/ControlsService.h"

namespace game {
namespace {

class ControlsServiceTest : public testing::Test {
 protected:
  ControlsServiceTest() { service.Initialize(); }

  const Control quote{"QuoteControl", {}};
  // The same child is listed twice, yet must count and be reported once.
  const Control panel{"Panel", {&quote, &quote}};
  const ControlsMode gameplay{"Gameplay", {{&panel, ControlState::Unlocked}}};
  const ControlsMode picture{"Picture", {{&quote, ControlState::Locked}}};
  ControlsService service;
  std::string heard;
  const engine::Subscription subscription =
      service.Subscribe(quote, [this](ControlState state) { heard += state == ControlState::Locked ? "L" : "U"; });
};

TEST_F(ControlsServiceTest, ALockWinsOverEveryUnlock) {
  EXPECT_EQ(service.GetControlState(quote), ControlState::Locked);
  const ControlsHandle first = service.EnableMode(gameplay);
  const ControlsHandle lock = service.EnableMode(picture);
  const ControlsHandle second = service.EnableMode(gameplay);
  // The second unlock is silent because the lock still holds.
  EXPECT_EQ(heard, "UL");
  lock->Dispose();
  first->Dispose();
  EXPECT_EQ(heard, "ULU");
  // A repeated Dispose must not take away the unlock that second still holds.
  first->Dispose();  // only logs
  EXPECT_EQ(service.GetControlState(quote), ControlState::Unlocked);
}

TEST_F(ControlsServiceTest, ANewContextStartsLockedAndGivesTheOldOneBack) {
  const ControlsHandle mode = service.EnableMode(gameplay);
  {
    const ControlsHandle context = service.PushContext("Popup");
    EXPECT_EQ(service.ActiveContext().Name(), "Popup");
    EXPECT_EQ(heard, "UL");
    const ControlsHandle inner = service.EnableMode(gameplay);
    EXPECT_EQ(heard, "ULU");
    inner->Dispose();
  }
  // Leaving the block releases the context, and the older mode, still enabled, unlocks the control
  // again.
  EXPECT_EQ(heard, "ULULU");
}

}  // namespace
}  // namespace game
