#include <gmock/gmock.h>

#include "tools/sounds/Player.h"

namespace sounds {
namespace {

constexpr int kRate = 22050;
constexpr char kScore[] = R"(
instrument bell attack 0.004 decay 0.5 partials 1 1 2 0.3
sound Tap  step 0.05 loud 0.25 room 0.5
  bell 1 : A4+E5 .
sound Song step 0.3 loud 0.5 loop
  bell 1 x2 : A4 | E4
    | D4 .
)";

float Loudest(const std::vector<float>& samples) {
  return std::abs(*std::ranges::max_element(samples, {}, [](float sample) { return std::abs(sample); }));
}

TEST(Sounds, EndInSilenceAndLoopsGoRoundUnheard) {
  const Score score(kScore);
  const std::vector<float> tap = Play(score.sounds.at("Tap"), kRate);
  EXPECT_NEAR(Loudest(tap), 0.25, 0.001);
  EXPECT_EQ(tap.front(), 0);
  EXPECT_EQ(tap.back(), 0);

  const std::vector<float> song = Play(score.sounds.at("Song"), kRate);
  EXPECT_EQ(song.size(), static_cast<size_t>(2.4 * kRate));
  EXPECT_NEAR(Loudest(song), 0.5, 0.001);
  EXPECT_GT(std::abs(song.front()), 0.0001) << "the last note is cut off";
  EXPECT_NEAR(song.front(), song.back(), 0.02);
}

TEST(Sounds, AMistakeInTheScoreIsToldWithItsLine) {
  try {
    Score("instrument bell\nsound Tap\n  bell 1 : H4");
    FAIL();
  } catch (const std::runtime_error& error) {
    EXPECT_STREQ(error.what(), "line 3: \"H4\" is no note");
  }
}

}  // namespace
}  // namespace sounds
