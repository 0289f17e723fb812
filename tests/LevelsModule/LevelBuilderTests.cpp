/*
 * Plays 1008 random levels to find texts and mechanics that cannot be built, saved or won.
 * RandomText makes the content, the level is played for a few moves, turned into JSON and back,
 * and the restored model is then played to its end. Alphabet, cipher type and mechanics change
 * from round to round.
 */
#include "engine/data/Json.h"
#include "engine/data/Random.h"
#include "engine/data/Unicode.h"
#include "game/AlphabetProviderModule/Infrastructure/IAlphabetStorage.h"
#include "game/LevelsModule/Infrastructure/ILevelDataConverter.h"
#include "game/LevelsModule/Infrastructure/LevelQueries.h"
#include "tests/LevelsModule/LevelsTestBed.h"

namespace game {
namespace {

using engine::Random;

// The upper bound of Random::Int is exclusive, as its use for indexes below shows, so this is true
// half of the time.
bool Chance() { return Random::Int(0, 2) == 1; }

// Words of random letters with capitals, diacritics and punctuation, some longer than a line, and every mechanic.
LevelLocalizationConfig RandomText(const AlphabetData& alphabet) {
  LevelLocalizationConfig text;
  for (int word = Random::Int(2, 14); word > 0; --word) {
    // One word in forty gets 25 letters, the others 1 to 11.
    for (int letter = Random::Int(0, 40) == 0 ? 25 : Random::Int(1, 12); letter > 0; --letter) {
      const LetterAttributes& drawn = alphabet.letters[Random::Int(0, static_cast<int>(alphabet.letters.size()))];
      const std::u16string& variants = Chance() ? drawn.lowercaseDiacriticLetters : drawn.uppercaseDiacriticLetters;
      text.quoteShort += !variants.empty() && Chance() ? variants[Random::Int(0, static_cast<int>(variants.size()))]
                         : Chance()                    ? drawn.uppercaseLetter
                                                       : drawn.lowercaseLetter;
    }
    if (Random::Int(0, 4) == 0) text.quoteShort += u",.!?7-"[Random::Int(0, 6)];
    // The word count runs down to 1, so the last word gets no space after it.
    if (word > 1) text.quoteShort += u' ';
  }
  const int length = static_cast<int>(text.quoteShort.size());
  for (int i = 0; i < length; ++i)
    if (Random::Int(0, 10) < 7) text.cipherIndices.push_back(i);
  text.singleLocksAmount = Random::Int(0, 5);
  text.doubleLocksAmount = Random::Int(0, 5);
  text.scratchesAmount = Random::Int(0, 5);
  for (int i = Random::Int(0, 5); i > 0; --i) text.countdowns.push_back(Random::Int(0, 12));
  // Since start stays below length, the second draw has at least one value to choose from. The end
  // lies between start and length - 1, and one picture in nine names "missing".
  if (const int start = Random::Int(0, length); Chance())
    text.picture = PictureConfig{start, Random::Int(start, length), Random::Int(0, 9) == 0 ? "missing" : "boat"};
  // Hints begin every 9 characters and reach at most 8 further, so they never overlap. The last
  // may point past the text: with 20 characters, one from 18 can reach 26.
  for (int start = 0; start < length; start += 9) text.hints.push_back({start, start + Random::Int(1, 9), "a hint"});
  return text;
}

std::string Saved(LevelsTestBed& bed, const LevelModel& level) {
  return engine::Json::Write(bed.container.Resolve<ILevelDataConverter>().ConvertToProgressData(level));
}

TEST(LevelBuilder, RandomLevelsWithAllMechanicsAreWonInEveryLanguageAndSurviveBeingSaved) {
  constexpr MechanicType mechanics[] = {MechanicType::SingleLocker, MechanicType::DoubleLocker, MechanicType::Pictures,
                                        MechanicType::CornerPaper,  MechanicType::Countdown,    MechanicType::Scratch};
  LevelsTestBed bed;
  bed.SaveNothing();
  const auto& alphabets = bed.container.Resolve<IAlphabetStorage>().GetAllAlphabetsData();
  ASSERT_EQ(alphabets.size(), 9u);
  // Nine alphabets and seven cipher types share no factor, so each pair comes up once in 63 rounds
  // and 16 times in all.
  for (int i = 0; i < 1008; ++i) {
    const AlphabetData& alphabet = alphabets[i % alphabets.size()];
    const LevelLocalizationConfig text = RandomText(alphabet);
    SCOPED_TRACE(alphabet.languageCode + ": " + engine::ToUtf8(text.quoteShort));
    MechanicType used = {};
    for (const MechanicType mechanic : mechanics)
      if (i < 500 || Chance()) used = used | mechanic;
    std::shared_ptr<LevelModel> level = bed.container.Resolve<ILevelService>().CreateLevel(
        i, "random", alphabet.languageCode, false, text, static_cast<CipherType>(i % 7), LevelType::Basic, used);

    const auto begun = bed.Play(level, level->HasPicture() ? GameSessionType::Picture : GameSessionType::Default);
    // Up to 29 moves leave the level half played, so that progress is saved too. The loop ends
    // early once the session no longer waits for input.
    for (int moves = Random::Int(0, 30); moves > 0 && begun->State() == GameSessionState::WaitingForInput; --moves)
      TypeSolution(*begun).Forget();
    const std::string saved = Saved(bed, *level);
    level = bed.container.Resolve<ILevelDataConverter>().ConvertToModel(engine::Json::Read<LevelProgressData>(saved));
    // Saving the restored level must give the same text, which compares all that is saved without
    // naming the fields. From here on the restored model is played, not the one that was begun.
    ASSERT_EQ(Saved(bed, *level), saved);

    // The picture stage is won before the last one, on the same model.
    if (level->HasPicture()) {
      const auto picture = bed.Play(level, GameSessionType::Picture);
      Solve(*picture);
      ASSERT_EQ(picture->State(), GameSessionState::LevelCompleted);
    }
    const auto session = bed.Play(level);
    Solve(*session);
    ASSERT_EQ(session->State(), GameSessionState::LevelCompleted);
    // Typing nothing but solutions must not count as a mistake, before or after the restore.
    ASSERT_EQ(level->mistakesCount, 0);
    for (const PhraseLetterModel& letter : level->phrase.letters) ASSERT_EQ(letter.state, PhraseLetterState::Completed);
  }
}

}  // namespace
}  // namespace game
