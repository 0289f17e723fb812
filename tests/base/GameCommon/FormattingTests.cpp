#include "engine/data/Culture.h"
#include "game/base/GameCommon/Infrastructure/ListExtensions.h"
#include "game/base/GameCommon/Infrastructure/NumberExtensions.h"
#include "game/base/GameCommon/Infrastructure/StringFormatter.h"
#include "game/base/GameCommon/Infrastructure/TimerFormatterExtensions.h"

namespace game {
namespace {

TEST(Timers, CountDownInFourStyles) {
  const struct {
    int64_t time;
    const char *hours, *days, *brief, *digits;
  } cases[] = {{0, "00h 00m 00s", "00h 00m 00s", "00m 00s", "00:00:00"},
               {3'599, "00h 59m 59s", "00h 59m 59s", "59m 59s", "00:59:59"},
               {3'725, "01h 02m 05s", "01h 02m 05s", "01h 02m", "01:02:05"},
               {86'399, "23h 59m 59s", "23h 59m 59s", "23h 59m", "23:59:59"},
               {86'400, "24h 00m 00s", "1d 00h 00m", "1d 0h", "01:00:00:00"},
               {1'000'000, "277h 46m 40s", "11d 13h 46m", "11d 13h", "11:13:46:40"},
               {-5, "00h 00m -05s", "00h 00m -05s", "00m -05s", "00:00:-05"}};
  const TimerSigns signs{"d", "h", "m", "s"};
  for (const auto& expected : cases) {
    EXPECT_EQ(ToTimeFormat(expected.time, signs), expected.hours);
    EXPECT_EQ(ToDateTimeFormat(expected.time, signs), expected.days);
    EXPECT_EQ(ToShortTimeFormat(expected.time, signs), expected.brief);
    EXPECT_EQ(ToShortDigitsFormat(expected.time), expected.digits);
  }
}

TEST(Texts, TakeArgumentsInTheirPlaces) {
  const std::pair<const char*, const char*> cases[] = {{"{1} of {0}", "b of a"},   {"{0}{0}", "aa"}, {"{{0}}", "{0}"},
                                                       {"{2} {x} {", "{2} {x} {"}, {"{0", "{0"},     {"", ""}};
  for (const auto& [text, filled] : cases) EXPECT_EQ(StringFormatter::FormatWith(text, {"a", "b"}), filled);
}

TEST(Impressions, HaveAtMostTwoDecimals) {
  engine::Culture::SetCurrent(engine::Culture::Get("en"));
  const std::pair<float, const char*> cases[] = {
      {1.5f, "1.5"}, {2, "2"}, {0.126f, "0.13"}, {100, "100"}, {-0.001f, "0"}};
  for (const auto& [value, text] : cases) EXPECT_EQ(ToImpressionString(value), text);
}

TEST(Lists, AreShuffledFairly) {
  engine::Random::Seed(7);
  int first[3] = {};
  for (int i = 0; i < 3000; ++i) {
    std::vector<int> list{0, 1, 2};
    ++first[Shuffle(list)[0]];
    EXPECT_EQ(list[0] + list[1] + list[2], 3);
  }
  for (const int count : first) EXPECT_NEAR(count, 1000, 100);
}

}  // namespace
}  // namespace game
