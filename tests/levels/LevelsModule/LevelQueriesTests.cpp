/*
 * Pins the exact results of the level queries: where the search for a hidden letter ends, how
 * progress is rounded, how names of mechanics become bits and what the log text says. Where a
 * phrase is needed, a test bed builds it and the test sets letter states or the carriage by hand,
 * so no session is played.
 */
#include "game/levels/LevelsModule/Infrastructure/JourneyLevelModel.h"
#include "game/levels/LevelsModule/Infrastructure/LevelQueries.h"
#include "tests/levels/LevelsModule/LevelsTestBed.h"

namespace game {
namespace {

TEST(LevelQueries, TheNextHiddenLetterIsFoundRoundTheEnds) {
  LevelsTestBed bed;
  // Gives the letters a b c d e e, of which 0, 2 and 3 are hidden. Forwards from 5 the search
  // wraps to 0; backwards from 0 it passes 5 and 4 and stops at 3.
  const auto level = bed.Build(u"a_bc_d_ee");
  PhraseModel& phrase = level->phrase;
  struct Case {
    int carriage, direction;
    bool selfCheck;
    std::optional<int> next;
  };
  for (const Case& c :
       {Case{0, 1, true, 0}, Case{0, 1, false, 2}, Case{5, 1, false, 0}, Case{0, -1, false, 3}, Case{1, -1, true, 0}}) {
    phrase.carriageIndex = c.carriage;
    EXPECT_EQ(TryGetNextHiddenLetterIndex(phrase, c.direction, c.selfCheck), c.next) << c.carriage << c.direction;
  }
  for (PhraseLetterModel& letter : phrase.letters) letter.state = PhraseLetterState::Blocked;
  EXPECT_EQ(TryGetNextHiddenLetterIndex(phrase), std::nullopt);
  EXPECT_EQ(GetHiddenLettersAmount(phrase), 6);  // blocked letters count for both
  EXPECT_EQ(GetOpenedLettersAmount(phrase), 6);
  EXPECT_THROW(TryGetNextHiddenLetterIndex(phrase, 0, true), std::invalid_argument);
}

TEST(LevelQueries, ClosenessRoundsHalvesToTheEvenNeighbour) {
  LevelsTestBed bed;
  const auto level = bed.Build(u"a_b_c_d_e_f_g_h_");
  EXPECT_EQ(GetClosenessPercent(*level), 0);
  level->phrase.letters[0].state = PhraseLetterState::Opened;
  EXPECT_EQ(GetClosenessPercent(*level), 12);  // 12.5
  level->phrase.letters[1].state = level->phrase.letters[2].state = PhraseLetterState::Opened;
  EXPECT_EQ(GetClosenessPercent(*level), 38);  // 37.5
}

TEST(LevelQueries, MechanicsAreASetWhoseEmptyMemberIsABit) {
  // 72 is 64 + 8, a bit for each of the two names. "pictures" in lower case gives 1, just as an
  // empty list does, while "None" adds no bit to the 32 of "Countdown".
  const std::pair<std::vector<std::string>, int> cases[] = {
      {{"Pictures", "Scratch"}, 72}, {{"pictures"}, 1}, {{}, 1}, {{"None"}, 0}, {{"None", "Countdown"}, 32}};
  for (const auto& [names, mechanics] : cases) EXPECT_EQ(static_cast<int>(ToMechanicType(names)), mechanics);
  EXPECT_EQ(ToMechanicString(static_cast<MechanicType>(72)), "Pictures,Scratch");
  EXPECT_EQ(ToMechanicString(MechanicType::None), "");
  EXPECT_EQ(GetFirstMechanicType(static_cast<MechanicType>(72)), MechanicType::Pictures);
}

TEST(LevelQueries, ALevelTellsItselfToTheLog) {
  LevelsTestBed bed;
  const std::string text = ToString(*bed.Build(u"b_"));
  // The line breaks at both ends make this match a whole line, so an added field fails the test.
  EXPECT_NE(
      text.find("\nKey: b, Value: AlphabetLetterModel: Letter=b, State=Active, IsCiphered=true, Cipher=1 Numbers, "
                "IsVowel=false, DiacriticLetters=\n"),
      std::string::npos);
  EXPECT_TRUE(text.ends_with("CarriageIndex: 0")) << text;
}

TEST(LevelQueries, NamesAreExact) {
  EXPECT_EQ(ToStringValue(ToStarLevelState("Rejected")), "Rejected");
  try {
    ToLevelType("basic");
    // Reached only if nothing was thrown.
    FAIL();
  } catch (const std::invalid_argument& exception) {
    EXPECT_STREQ(exception.what(), "Unknown LevelType: basic");
  }
}

}  // namespace
}  // namespace game
