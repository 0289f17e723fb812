#include "engine/data/Culture.h"
#include "game/base/Helpers/Infrastructure/MiscellaneousHelpers.h"
#include "game/base/Helpers/Infrastructure/TimestampHelper.h"

namespace game {
namespace {

using namespace std::chrono_literals;
using T = TimestampHelper;
using M = MiscellaneousHelpers;

TEST(Timestamps, CountWholeSecondsTowardZero) {
  EXPECT_EQ(T::ToUnixTimestamp(DateTime(-500ms)), 0);
  EXPECT_EQ(T::ToUnixTimestamp(DateTime(-1s)), -1);
  EXPECT_EQ(T::ToAmplitudeTimestamp(T::ToUnixTimestamp(int64_t{951'786'245})), "2000-02-29T01:04:05");
}

TEST(Timestamps, TellDurations) {
  engine::Culture::SetCurrent(engine::Culture::Get("en"));
  const struct {
    TimeSpan duration;
    const char *ui, *full, *either, *both;
  } cases[] = {{59min + 59s, "59:59", "00:59:59", "59.983333333333334min", "59:59"},
               {90s, "01:30", "00:01:30", "1.5min", "01:30"},
               {90min, "1h", "01:30:00", "1.5h", "01h:30m"},
               {25h, "1h", "01:00:00", "25h", "01h:00m"}};
  for (const auto& expected : cases) {
    EXPECT_EQ(T::ToUiString(expected.duration), expected.ui);
    EXPECT_EQ(T::ToFullUiString(expected.duration), expected.full);
    EXPECT_EQ(T::ToHoursOrMinutes(expected.duration), expected.either);
    EXPECT_EQ(T::ToHoursAndMinutes(expected.duration), expected.both);
  }
}

TEST(Numbers, AreGroupedByThousands) {
  EXPECT_EQ(M::FormatWholeNumber(1234567), "1,234,567");
  EXPECT_EQ(M::FormatWholeNumber(-123), "-123");
  EXPECT_EQ(M::FormatDecimalNumber(1234.5f), "1,234.50");
}

TEST(Numbers, TellMinutesAndHours) {
  const std::pair<int, const char*> cases[] = {{-5, "-5 min"},  {59, "59 min"},   {60, "1 hour"},
                                               {119, "1 hour"}, {120, "2 hours"}, {179, "2 hours"}};
  for (const auto& [minutes, text] : cases) EXPECT_EQ(M::FormatDuration(minutes), text);
}

}  // namespace
}  // namespace game
