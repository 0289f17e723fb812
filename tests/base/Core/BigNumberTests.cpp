#include "engine/data/Culture.h"
#include "game/base/Core/Feature/BigNumberFormatter.h"

namespace game {
namespace {

TEST(BigNumbers, AreWrittenShort) {
  engine::Culture::SetCurrent(engine::Culture::Get("en"));
  const std::pair<BigNumber, const char*> cases[] = {{0, "0"},
                                                     {-5000, "-5000"},
                                                     {999, "999"},
                                                     {1234, "1,234"},
                                                     {10'000, "10,000"},
                                                     {12'341, "12.34K"},
                                                     {{1.5, 5}, "150.00K"},
                                                     {{1.5, 6}, "1.50M"},
                                                     {{1.5, 11}, "150.00B"},
                                                     {{2, 12}, "2.00T"},
                                                     {{3, 17}, "300.00aa"},
                                                     {{3, 18}, "3.00ab"},
                                                     {{3, 93}, "3.00ba"},
                                                     {{3, 2042}, "300.00zz"}};
  for (const auto& [number, text] : cases) EXPECT_EQ(BigNumberFormatter().Format(number), text);
  engine::Culture::SetCurrent(engine::Culture::Get("de"));
  EXPECT_EQ(BigNumberFormatter().Format(1234), "1.234");
  EXPECT_EQ(BigNumberFormatter().Format(12'341), "12,34K");
  engine::Culture::SetCurrent(engine::Culture::Get("en"));
  EXPECT_EQ(BigNumberFormatter().FormatToLower(BigNumber(7.9)), "7");
  EXPECT_EQ(BigNumberFormatter().FormatToBigger(BigNumber(7.1)), "8");
}

TEST(BigNumbers, Calculate) {
  const BigNumber big(5, 300), small(4, 2);
  EXPECT_EQ((big + small).ToString(), "5*10^300");
  EXPECT_EQ((BigNumber(1200) - BigNumber(1000)).powOfTen, 2);
  EXPECT_EQ((big * big).ToString(), "2.5*10^601");
  EXPECT_EQ((big / BigNumber(2.5, 298)).powOfTen, 2);
  EXPECT_EQ((BigNumber(2, 500) * 3).ToString(), "6*10^500");
  EXPECT_EQ((BigNumber(6, 500) / 3).ToString(), "2*10^500");
  EXPECT_EQ((BigNumber(5) / BigNumber(5, 2)).ToString(), "0.01*10^0");
  EXPECT_EQ(BigNumber(10).Pow(4).ToString(), "1*10^4");
  EXPECT_EQ(small.Pow(0).ToString(), "4*10^2");
}

TEST(BigNumbers, CompareAndCountEqualOnesAsLarger) {
  EXPECT_TRUE(BigNumber(-5000) < BigNumber(30));
  EXPECT_TRUE(BigNumber(10, 3) < BigNumber(1.1, 4));
  EXPECT_TRUE(BigNumber(7) > BigNumber(7));
  EXPECT_FALSE(BigNumber(7) < BigNumber(7));
}

}  // namespace
}  // namespace game
