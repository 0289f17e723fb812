/*
 * Builds levels from phrases, plays them, saves them and reads them back. One long test sends
 * random phrases with all mechanics down that whole path; the others fix single rules with short
 * phrases. In a phrase given to Build, an underscore follows a letter that is to be guessed.
 * States shortens the letters of a level to initials, and Saved gives the JSON that the round trip
 * and the stored format are compared by.
 */
#include "engine/data/Json.h"
#include "engine/data/Random.h"
#include "engine/data/Unicode.h"
#include "game/levels/AlphabetProviderModule/Infrastructure/IAlphabetStorage.h"
#include "game/levels/LevelsModule/Infrastructure/ILevelDataConverter.h"
#include "game/levels/LevelsModule/Infrastructure/ILineBreakerService.h"
#include "tests/levels/LevelsModule/LevelsTestBed.h"

namespace game {
namespace {

using engine::Random;

// The upper bound of Random::Int is exclusive, which is why size() can serve as one below. The
// draw here is 0 or 1, an even chance.
bool Chance() { return Random::Int(0, 2) == 1; }

// Words of random letters with capitals, diacritics and punctuation, some longer than a line, and every mechanic.
LevelLocalizationConfig RandomText(const AlphabetData& alphabet) {
  LevelLocalizationConfig text;
  for (int word = Random::Int(2, 14); word > 0; --word) {
    // One word in 40 has 25 letters, which is more than a line holds; the others have 1 to 11.
    for (int letter = Random::Int(0, 40) == 0 ? 25 : Random::Int(1, 12); letter > 0; --letter) {
      const LetterAttributes& drawn = alphabet.letters[Random::Int(0, static_cast<int>(alphabet.letters.size()))];
      // Not every letter has variants with diacritics, so the string is checked for being empty
      // before a variant is drawn from it. Otherwise the plain capital or small letter is used.
      const std::u16string& variants = Chance() ? drawn.lowercaseDiacriticLetters : drawn.uppercaseDiacriticLetters;
      text.quoteShort += !variants.empty() && Chance() ? variants[Random::Int(0, static_cast<int>(variants.size()))]
                         : Chance()                    ? drawn.uppercaseLetter
                                                       : drawn.lowercaseLetter;
    }
    if (Random::Int(0, 4) == 0) text.quoteShort += u",.!?7-"[Random::Int(0, 6)];
    // word counts down to 1, so the last word gets no space behind it.
    if (word > 1) text.quoteShort += u' ';
  }
  const int length = static_cast<int>(text.quoteShort.size());
  // Takes about seven in ten positions of the phrase, whatever stands there. Spaces and
  // punctuation marks are picked as well, and the builder has to cope with that.
  for (int i = 0; i < length; ++i)
    if (Random::Int(0, 10) < 7) text.cipherIndices.push_back(i);
  text.singleLocksAmount = Random::Int(0, 5);
  text.doubleLocksAmount = Random::Int(0, 5);
  text.scratchesAmount = Random::Int(0, 5);
  // Up to four countdowns from 0 to 11, among them values that a short phrase can't satisfy.
  for (int i = Random::Int(0, 5); i > 0; --i) text.countdowns.push_back(Random::Int(0, 12));
  // The range can start and end at any position, even on a space. One picture in nine has an id
  // without a picture, so that case is played through as well.
  if (const int start = Random::Int(0, length); Chance())
    text.picture = PictureConfig{start, Random::Int(start, length), Random::Int(0, 9) == 0 ? "missing" : "boat"};
  // A hint ends at most 8 behind its start and the next one starts 9 behind it, so they don't
  // overlap. The last one can reach past the end of the phrase.
  for (int start = 0; start < length; start += 9) text.hints.push_back({start, start + Random::Int(1, 9), "a hint"});
  return text;
}

std::string Saved(LevelsTestBed& bed, const LevelModel& level) {
  // Comparing the written text covers all that is stored about a level, without comparing the
  // models field by field.
  return engine::Json::Write(bed.container.Resolve<ILevelDataConverter>().ConvertToProgressData(level));
}

TEST(LevelBuilder, RandomLevelsWithAllMechanicsAreWonInEveryLanguageAndSurviveBeingSaved) {
  constexpr MechanicType mechanics[] = {MechanicType::SingleLocker, MechanicType::DoubleLocker, MechanicType::Pictures,
                                        MechanicType::CornerPaper,  MechanicType::Countdown,    MechanicType::Scratch};
  LevelsTestBed bed;
  bed.SaveNothing();
  const auto& alphabets = bed.container.Resolve<IAlphabetStorage>().GetAllAlphabetsData();
  ASSERT_EQ(alphabets.size(), 9u);
  // 1008 is 16 times 63, and 7 and 9 have no common factor, so each of the 63 pairs of language
  // and cipher type comes up 16 times. The check for nine alphabets above keeps this sum right.
  for (int i = 0; i < 1008; ++i) {
    const AlphabetData& alphabet = alphabets[i % alphabets.size()];
    const LevelLocalizationConfig text = RandomText(alphabet);
    // The phrase is random, so a failure has to name it along with the language.
    SCOPED_TRACE(alphabet.languageCode + ": " + engine::ToUtf8(text.quoteShort));
    MechanicType used = {};
    for (const MechanicType mechanic : mechanics)
      if (i < 500 || Chance()) used = used | mechanic;
    std::shared_ptr<LevelModel> level = bed.container.Resolve<ILevelService>().CreateLevel(
        i, "random", alphabet.languageCode, false, text, static_cast<CipherType>(i % 7), LevelType::Basic, used);

    const auto begun = bed.Play(level, level->HasPicture() ? GameSessionType::Picture : GameSessionType::Default);
    // Up to 29 correct moves come before the save, so levels are stored untouched, half played and
    // sometimes finished. The loop stops early once the session no longer waits for input.
    for (int moves = Random::Int(0, 30); moves > 0 && begun->State() == GameSessionState::WaitingForInput; --moves)
      TypeSolution(*begun).Forget();
    const std::string saved = Saved(bed, *level);
    // From here on level is the copy that was read back, so the sessions below prove that a
    // restored level can be won. Writing it again must give the same text.
    level = bed.container.Resolve<ILevelDataConverter>().ConvertToModel(engine::Json::Read<LevelProgressData>(saved));
    ASSERT_EQ(Saved(bed, *level), saved);

    // The part under the picture is a session of its own and is solved first; the default session
    // then finishes the same level.
    if (level->HasPicture()) {
      const auto picture = bed.Play(level, GameSessionType::Picture);
      Solve(*picture);
      ASSERT_EQ(picture->State(), GameSessionState::LevelCompleted);
    }
    const auto session = bed.Play(level);
    Solve(*session);
    ASSERT_EQ(session->State(), GameSessionState::LevelCompleted);
    ASSERT_EQ(level->mistakesCount, 0);
    for (const PhraseLetterModel& letter : level->phrase.letters) ASSERT_EQ(letter.state, PhraseLetterState::Completed);
  }
}

std::string States(const LevelModel& level) {
  std::string states;
  // Letters alone get an initial; spaces and punctuation marks are not in this list, so "ab, c"
  // gives three.
  for (const PhraseLetterModel& letter : level.phrase.letters) states += ToStringValue(letter.state)[0];
  return states;
}

TEST(LevelBuilder, LettersStartHiddenOpenedOrCompleted) {
  LevelsTestBed bed;
  const auto level = bed.Build(u"\u00C9t_\u00E9 te_ea!");  // Été teea!
  // The t and the e are to be guessed in one place each. Their other places are readable from the
  // start but count as opened, not completed, because the alphabet letter is still unsolved.
  EXPECT_EQ(States(*level), "OHOOHOC");                    // only the a is shown wherever it stands
  EXPECT_EQ(level->stats.hiddenLettersAmountOnStart, 2);
  EXPECT_EQ(level->phrase.letters[0].letter, u'\u00C9');
  // The phrase letter keeps its capital and its accent, while the alphabet letter it leads to is
  // the plain e.
  EXPECT_EQ(level->phrase.letters[0].alphabetLetter->letter, u'e');
  // A space takes up a block but isn't a letter: letter 3 is the second t, and it stands in block
  // 4.
  EXPECT_EQ(level->phrase.letters[3].blockIndex, 4);
}

TEST(LevelBuilder, RefusesALevelThatCannotBeBuiltWithItsIdAndReason) {
  LevelsTestBed bed;
  // Gives the message of the exception, or an empty string if the level could be built after all,
  // which then fails the comparison.
  const auto reason = [&bed](std::u16string_view phrase, std::vector<int> cipherIndices) -> std::string {
    LevelLocalizationConfig text;
    text.cipherIndices = std::move(cipherIndices);
    try {
      bed.Build(phrase, text);
    } catch (const std::invalid_argument& exception) {
      return exception.what();
    }
    return "";
  };
  EXPECT_EQ(reason(u"", {}), "Level test (en) can't be built: Phrase must not be null or empty.");
  EXPECT_EQ(reason(u"?!", {}), "Level test (en) can't be built: The letter dictionary must not be null or empty.");
  // A phrase of three letters has the positions 0 to 2, so 3 is the first one outside.
  EXPECT_EQ(reason(u"abc", {3}), "Level test (en) can't be built: The cipher position 3 is outside the phrase.");
  EXPECT_EQ(reason(u"ab\u0436", {}),
            "Level test (en) can't be built: The phrase has letters that are not in the alphabet.");
}

TEST(LevelBuilder, AMissingPictureLeavesItsPartOpen) {
  LevelsTestBed bed;
  LevelLocalizationConfig text;
  // The end of the range is included: 0 to 2 covers b, o and a, which makes three letters.
  text.picture = PictureConfig{0, 2, "boat"};
  const auto with = bed.Build(u"b_o_a_t_", text, MechanicType::Pictures);
  ASSERT_TRUE(with->HasPicture());
  EXPECT_EQ(with->picture->letters.size(), 3u);
  text.picture->pictureId = "missing";
  const auto without = bed.Build(u"b_o_a_t_", text, MechanicType::Pictures);
  EXPECT_FALSE(without->HasPicture());
  EXPECT_TRUE(without->stats.isPictureShouldShow);
  // The letters that the picture would have covered are shown as completed, since without it
  // nothing could solve them there. Just the t is left to guess.
  EXPECT_EQ(States(*without), "CCCH");

  // Nothing is marked in this phrase, but a corner paper hides letters by itself. The missing
  // picture leaves b, o and a open, so the t is the one letter left to tell.
  const auto withPaper = bed.Build(u"boat", text, MechanicType::Pictures | MechanicType::CornerPaper);
  ASSERT_EQ(withPaper->cornerPaper->papers[0].letters.size(), 1u);  // it tells only what is hidden
  EXPECT_EQ(withPaper->cornerPaper->papers[0].letters[0].letters.size(), 1u);
  EXPECT_TRUE(bed.Build(u"boat_", text, MechanicType::CornerPaper)->cornerPaper->papers.empty());
}

TEST(LevelBuilder, MechanicsThatAreSwitchedOffAreLeftOut) {
  LevelsTestBed bed;
  LevelLocalizationConfig text;
  text.singleLocksAmount = text.doubleLocksAmount = text.scratchesAmount = 1;
  text.countdowns = {2};
  text.picture = PictureConfig{0, 1, "boat"};
  // Builds the level anew at each call with the same text and the same mechanics, so a difference
  // between two calls comes from the settings changed in between.
  const auto found = [&] {
    const auto level = bed.Build(u"a_b_ c_d_e_f_g_h_i_ j_k_l_m_n_o_p_ q", text,
                                 MechanicType::SingleLocker | MechanicType::DoubleLocker | MechanicType::Pictures |
                                     MechanicType::CornerPaper | MechanicType::Countdown | MechanicType::Scratch);
    std::set<std::string> mechanics;
    // Picture and corner paper belong to the level and are asked for here; the other mechanics
    // show up as types of blocks in the lines.
    if (level->HasPicture()) mechanics.insert("Picture");
    if (level->HasCornerPaper()) mechanics.insert("CornerPaper");
    for (const PhraseLineModel& line : level->phrase.lines)
      for (const auto& block : line.blocks) mechanics.insert(ToStringValue(block->type));
    return mechanics;
  };
  using Names = std::set<std::string>;
  EXPECT_EQ(found(), Names({"Text", "Letter", "Picture", "CornerPaper", "SingleLocker", "DoubleLocker", "Countdown",
                            "Scratch"}));
  bed.SetSettings(R"({"lockOneMechanic": 0, "lockTwoMechanic": 0, "picturesMechanic": 0, "cornerpaperMechanic": 0,
                      "countdownMechanic": 0, "scratchMechanic": 0})");
  // The mechanics are still passed to Build, but the settings have the last word. What remains are
  // plain letters and the text between them.
  EXPECT_EQ(found(), Names({"Text", "Letter"}));
}

TEST(LevelBuilder, ACornerPaperHidesAllLettersAndTellsSomeOfThem) {
  LevelsTestBed bed;
  const auto level = bed.Build(u"abc a_", {}, MechanicType::CornerPaper);
  // One letter is marked, yet all four are hidden, because with a corner paper the marks don't
  // decide what is shown.
  EXPECT_EQ(States(*level), "HHHH");
  ASSERT_TRUE(level->HasCornerPaper());
  ASSERT_EQ(level->cornerPaper->papers.size(), 2u);  // the smaller one first
  EXPECT_EQ(level->cornerPaper->papers[0].letters.size(), 1u);
  EXPECT_EQ(level->cornerPaper->papers[1].letters.size(), 2u);

  // Eleven different letters are hidden here, more than a paper has room for, so each one stops at
  // 4.
  const auto full = bed.Build(u"abcdefghij k_", {}, MechanicType::CornerPaper);
  for (const PaperModel& paper : full->cornerPaper->papers) EXPECT_EQ(paper.letters.size(), 4u) << "no more fit on it";
}

TEST(LevelBuilder, ACountdownNeverAsksForMoreLettersThanThereAre) {
  LevelsTestBed bed;
  LevelLocalizationConfig text;
  // Of three hidden letters, two are left to be found before the one under a countdown, so 5 is
  // cut to 2 and logged. The 0 is dropped, a 1 is kept, and the second 1 isn't used.
  text.countdowns = {5, 0, 1, 1};
  const auto level = bed.Build(u"a_b_c_", text, MechanicType::Countdown);
  std::vector<int> counters;
  for (const auto& [countdown, letter] : level->phrase.lines[0].specificPhraseBlocksModel.phraseBlocksCountdowns)
    counters.push_back(countdown->counter);
  // The values matter here, not which letter carries which, so they are put in order before
  // comparing.
  std::sort(counters.begin(), counters.end());
  EXPECT_EQ(counters, (std::vector{1, 2}));  // one that begins at 0 could never open its letter
  EXPECT_EQ(bed.log.Errors().at(0), "error: Countdown counter index: 0, value: 5 is greater than max value: 2");
}

TEST(LevelBuilder, BreaksPhrasesIntoLines) {
  LevelsTestBed bed;
  // In these cases a line has at most 11 characters, the hyphen included. "abcdefghijkl" has 12
  // and breaks behind the j. "abcdefghijk," has 12 as well, but a break there would leave one lone
  // letter with its comma, so it comes one letter earlier and "jk," moves down.
  const std::pair<std::u16string, std::vector<std::u16string>> cases[] = {
      {u"the quick brown fox", {u"the quick", u"brown fox"}},
      {u"abc defghij klm", {u"abc defghij", u"klm"}},
      {u"abcdefghijkl mn", {u"abcdefghij-", u"kl mn"}},
      {u"abcdefghijk,", {u"abcdefghi-", u"jk,"}},
      {u"abcdefghijk", {u"abcdefghijk"}},
      {u"a  b", {u"a  b"}},
      {u"a123456789012", {u"a123456789-", u"012"}},  // its last letter is too far from the end to keep all together
  };
  for (const auto& [phrase, lines] : cases)
    EXPECT_EQ(bed.container.Resolve<ILineBreakerService>().BreakIntoLines(phrase), lines) << engine::ToUtf8(phrase);
}

TEST(LevelBuilder, ASavedLevelThatDoesNotFitTogetherIsRefused) {
  LevelsTestBed bed;
  auto& converter = bed.container.Resolve<ILevelDataConverter>();
  const LevelProgressData good = converter.ConvertToProgressData(*bed.Build(u"a_b, c_"));
  // Each entry spoils one thing. "Blocked" needs a lock that the level doesn't have, and "hidden"
  // differs from the stored "Hidden" just in its first letter, so names of states are read with
  // their case.
  const std::pair<const char*, std::function<void(LevelProgressData&)>> faults[] = {
      {"no phrase", [](LevelProgressData& data) { data.phrase.reset(); }},
      {"unknown language", [](LevelProgressData& data) { data.languageCode = "nl"; }},
      {"another text", [](LevelProgressData& data) { data.levelLocalization->quoteShort = u"ab, d"; }},
      {"a letter less", [](LevelProgressData& data) { data.phrase->letters.pop_back(); }},
      {"no block record", [](LevelProgressData& data) { data.phrase->lines[0].letterBlocks.clear(); }},
      {"a lock that is not there", [](LevelProgressData& data) { data.phrase->letters[0].state = "Blocked"; }},
      {"an unknown state", [](LevelProgressData& data) { data.phrase->letters[0].state = "hidden"; }},
      {"a hint beyond the end", [](LevelProgressData& data) {
         // The phrase "ab, c" has five characters, so an end at 9 lies outside.
         data.phrase->hints = {{1, 9, ""}};
       }}};
  // The unspoiled data must be readable, or the faults below would throw for some other reason.
  EXPECT_NO_THROW(converter.ConvertToModel(good));
  for (const auto& [name, spoil] : faults) {
    // Works on a copy, so that the faults don't add up from one case to the next.
    LevelProgressData data = good;
    spoil(data);
    EXPECT_ANY_THROW(converter.ConvertToModel(data)) << name;
  }
}

// The names are a stored format.
TEST(LevelBuilder, SavedLevelsKeepTheirFieldNames) {
  LevelsTestBed bed;
  LevelLocalizationConfig text;
  text.theme = "Travel";
  const std::string saved = Saved(bed, *bed.Build(u"b_", text));
  // The strings are compared as they are, so the order of the fields counts as well as their
  // names. The long list of alphabet letters is cut out here, and just one entry of it is looked
  // up below.
  EXPECT_EQ(saved.substr(0, saved.find("\"AlphabetLetters\"")),
            R"({"LevelNumber":1,"LevelId":"test","LevelType":"Basic","LanguageCode":"en","LevelLocalization":)"
            R"({"QuoteShort":"b","QuoteFull":"","Copyright":"","Theme":"Travel"},)");
  // 98 is the character code of b, the one hidden letter, which gets the cipher code 1.
  EXPECT_NE(saved.find(
                R"({"LetterCode":98,"DiacriticLetterCodes":[],"State":"Active","Cipher":{"Code":1,"Type":"Numbers"}})"),
            std::string::npos);
  // The rest of the save, from the phrase to the end. Lists and parts that the level doesn't use
  // are written too, as [] or null, and not left out.
  EXPECT_EQ(
      saved.substr(saved.find("\"Phrase\"")),
      R"("Phrase":{"Letters":[{"LetterCode":98,"State":"Hidden"}],"Lines":[{"Blocks":[{"Type":"Letter","Text":"b"}],)"
      R"("LetterBlocks":[{"BlockIndex":0,"LetterIndex":0}],"SingleLockerBlocks":[],"DoubleLockerBlocks":[],)"
      R"("CountdownBlocks":[],"ScratchBlocks":[]}],"Hints":[]},"MistakesCount":0,"PaidEntry":false,"Stats":)"
      R"({"HiddenLettersAmountOnStart":1,"ContinueAttempt":0,"ReviveCount":0,"HintUsed":0,"SymbolsEnter":0,)"
      R"("MistakesDone":0,"MistakesDoneWithoutStage":0,"ContextUsed":0,"LeftArrowsTapCount":0,)"
      R"("RightArrowsTapCount":0,"PhraseLetterTapCount":0,"AdBreaksCount":0,"MistakeIndexes":[],)"
      R"("MistakeIndexesWithoutStage":[],"HintBoosterIndexes":[],"HintBoosterIndexesWithoutStage":[],)"
      R"("DefinitionShown":0,"TimeToFirstOpenLetter":0,"IsPictureShouldShow":false},"Picture":null,)"
      R"("CornerPaper":null,"Mechanics":1})");
}

}  // namespace
}  // namespace game
