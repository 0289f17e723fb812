/*
 * Checks the rules of a phrase and its points without rounds, time or a screen. Seat writes a
 * level of the test's own into the configuration, makes the phrase and both sides from it and
 * joins them at a table whose actions are noted by name. Type and Hint then make moves for a side
 * directly, so neither turns nor locks stand in the way. What follows is read from the letters,
 * the scores, the inventory and the noted actions. Seat may be called again within a test and
 * starts anew with fresh sides.
 */
#include <fmt/format.h>
#include <gmock/gmock.h>

#include "game/base/Helpers/Infrastructure/Find.h"
#include "game/duels/MultiplayerGameplay/Feature/Session/BaseMultiplayerSession.h"
#include "game/duels/MultiplayerGameplay/Feature/Session/SynchronizedGameSession.h"
#include "tests/duels/DuelRoom.h"

namespace game {
namespace {

using enum PassiveBoosterType;
using testing::ElementsAre;
using testing::IsEmpty;

// Both sides at a phrase that the test has made up, without rounds.
class DuelPhrases : public DuelRoom {
 protected:
  // "_" follows each letter that is hidden.
  void Seat(std::string_view marked, PassiveBoosters ofPlayer = {}, PassiveBoosters ofOpponent = {}) {
    std::string phrase;
    std::vector<int> hidden;
    // A mark stands for the letter just before it, whose index is the length so far less one.
    // "b_o_o_t_h" gives "booth" with 0, 1, 2 and 3 hidden, and the h stays open.
    for (const char character : marked)
      if (character == '_')
        hidden.push_back(static_cast<int>(phrase.size()) - 1);
      else
        phrase += character;
    Configure("MultiplayerGlobalLevelsCollection",
              R"([{"id": "7", "levelIdEn": "own", "levelType": "Basic", "cipherType": "Numbers"}])");
    Configure(
        "MultiplayerLevelENCollection",
        fmt::format(R"([{{"id": "own", "quoteShort": "{}", "cipherIndices": [{}]}}])", phrase, fmt::join(hidden, ",")));
    // Comes after both collections are written, because the phrase is looked up by the level's id,
    // which has to match in the two.
    session = duels.MakePhrase("own");
    sides = duels.MakeSides(DifficultyType::Easy, std::move(ofPlayer), std::move(ofOpponent));
    table = std::make_shared<DuelTable>(session, nullptr);
    noted = table->Fired.Subscribe([this](const std::string& name, const void*) { fired.push_back(name); });
    for (const SessionType side : {SessionType::Player, SessionType::Opponent}) sides[side]->SetGameContext(table);
  }

  // A negative index means the letter under the carriage. The move starts at once, and the caller
  // either keeps the task for its result or forgets it.
  Task<bool> Type(SessionType side, char16_t key, int letterIndex = -1) {
    MoveActionData move;
    move.inputKey = key;
    move.selectedLetterIndex = letterIndex < 0 ? session->Level()->phrase.carriageIndex : letterIndex;
    return sides[side]->ExecuteTurnStepAsync(move, {});
  }
  void Hint(SessionType side) {
    MoveActionData move;
    move.actionType = GameOddsType::UseHint;
    move.boosterId = "booster/openLetter";
    move.selectedLetterIndex = session->Level()->phrase.carriageIndex;
    sides[side]->ExecuteTurnStepAsync(move, {}).Forget();
  }
  // The hidden letters as lines.
  std::string Shown() const {
    std::string text;
    for (const PhraseLetterModel& letter : session->Level()->phrase.letters)
      text += letter.state == PhraseLetterState::Hidden ? '_' : static_cast<char>(letter.letter);
    return text;
  }
  int Score(SessionType side) const { return sides[side]->ProfileModel()->LevelScore(); }
  // Hands over the names noted so far and empties the list, so that each check sees only the
  // actions since the one before.
  std::vector<std::string> Fired() { return std::exchange(fired, {}); }

  std::shared_ptr<ISynchronizedGameSession> session;
  Sides<std::shared_ptr<IMultiplayerSession>> sides;
  std::shared_ptr<DuelTable> table;
  std::vector<std::string> fired;
  Subscription noted;
};

TEST_F(DuelPhrases, LettersSolveItOneByOne) {
  Seat("b_o_o_t_h");
  const AlphabetLetters& alphabet = session->Level()->alphabetLetters;
  const AlphabetLetterModel& o = *Find(alphabet, u'o', &AlphabetLetterModel::letter);
  const AlphabetLetterModel& z = *Find(alphabet, u'z', &AlphabetLetterModel::letter);
  EXPECT_TRUE(Keep(Type(SessionType::Player, u'b')));
  EXPECT_EQ(session->Level()->phrase.carriageIndex, 1);
  EXPECT_TRUE(Keep(Type(SessionType::Player, u'o')));
  EXPECT_EQ(Shown(), "bo__h") << "only the typed letter opens";
  // One o is still hidden, so its key stays in use until the second is typed.
  EXPECT_EQ(o.state, AlphabetLetterState::InProgress);

  const int carriage = session->Level()->phrase.carriageIndex;
  // The z is nowhere in the phrase, so its key is done after one try. The b is in it but already
  // open, and counts as a mistake too. Neither moves the carriage.
  Type(SessionType::Player, u'z').Forget();
  EXPECT_EQ(z.state, AlphabetLetterState::Completed) << "the phrase does not have it";
  Type(SessionType::Player, u'b').Forget();
  EXPECT_EQ(session->Level()->phrase.carriageIndex, carriage);
  EXPECT_EQ(session->State(), MultiplayerGameSessionState::WaitingForInput);

  EXPECT_TRUE(Keep(Type(SessionType::Player, u'o')));
  EXPECT_EQ(o.state, AlphabetLetterState::Completed);
  EXPECT_TRUE(Keep(Type(SessionType::Player, u't')));
  EXPECT_EQ(session->State(), MultiplayerGameSessionState::LevelCompleted);
  // Both wrong keys were typed at the third letter, so index 2 stands there twice.
  EXPECT_THAT(sides.player->ProfileModel()->stats.mistakeIndexes, ElementsAre(2, 2));
  // A character outside the alphabet is no mistake but an error of the caller.
  EXPECT_THROW(session->ProcessInputAsync(SessionType::Player, {}, u'?', {}), std::out_of_range);
}

TEST_F(DuelPhrases, ALetterIsShownFromTheSelectionToItsEffects) {
  Seat("b_o_o_t_s", {}, duels.BoostersOf({PlusPointAnyLetter}));
  // The carriage starts at the first letter and the move is for index 3, so the list begins with
  // the scroll and the step to that letter. It ends with the step on to the next hidden one.
  Task<bool> move = Type(SessionType::Opponent, u't', 3);
  Loop::RunFor(1);
  EXPECT_THAT(Fired(),
              ElementsAre("ScrollPhraseToLineAction", "MoveCarriageAction", "PhraseLetterPointerVisualizationAction",
                          "CorrectParticipantInputAction", "UsePassiveBoosterAction", "ShowScoreIndicatorsAction",
                          "KeyboardLetterPointerVisualizationAction", "CompletePhraseLetterAction",
                          "CompleteKeyboardLetterAction", "UpdatePhraseLetterIndicatorAction", "MoveCarriageAction"));
  Type(SessionType::Player, u'x').Forget();
  EXPECT_THAT(Fired(), ElementsAre("IncorrectParticipantInputAction", "KeyboardLetterPointerVisualizationAction",
                                   "ShowIncorrectPhraseLetterAction", "DisableKeyboardLetterAction"));
}

TEST_F(DuelPhrases, LettersBringWhatTheyAreWorthBeforeTheyOpen) {
  // Dear, one of two, its twin, and one whose number stands open.
  const struct {
    std::vector<PassiveBoosterType> boosters;
    std::vector<int> points;
  } cases[] = {{{}, {15, 10, 5, 5}},
               {{MultiplyAnyLetter}, {30, 20, 10, 10}},
               {{PlusPointVowelsBig}, {15, 12, 7, 7}},
               {{MultiplyVowelsSmall, MultiplyConsonants}, {30, 20, 10, 10}},  // each touches its own letters
               {{MultiplyAnyLetter, MultiplyVowelsSmall, PlusPointAnyLetter}, {31, 41, 21, 21}}};
  // Points are multiplied first and added to afterwards. In the last case the b gives 15 * 2 + 1 =
  // 31, while a vowel is doubled twice: 10 * 4 + 1 = 41 for the first o and 5 * 4 + 1 = 21 for the
  // second.
  for (const auto& [boosters, points] : cases) {
    Seat("b_o_o_e_ee", duels.BoostersOf(boosters));
    std::vector<int> added;
    // The phrase is "booeee" with its last two letters open, so these four keys solve it from left
    // to right.
    for (const char16_t key : std::u16string(u"booe")) {
      const int before = Score(SessionType::Player);
      Type(SessionType::Player, key).Forget();
      // No step of the loop lies between the key and this line, so the points have to be there as
      // soon as the move has started.
      added.push_back(Score(SessionType::Player) - before);
    }
    EXPECT_EQ(added, points);
  }
}

TEST_F(DuelPhrases, LabelsTellWhatEachBoosterHasAdded) {
  Seat("o_b_", duels.BoostersOf({MultiplyVowelsSmall, MultiplyConsonants, PlusPointAnyLetter, PlusPointConsonantsBig}));
  std::string labels;
  const auto shown = table->Fired.Subscribe([&](const std::string& name, const void* action) {
    // The action comes as an untyped pointer, and its name is the only sign of its type, so the
    // cast below is valid for this name alone.
    if (name != "ShowScoreIndicatorsAction") return;
    for (const auto& label : static_cast<const ShowScoreIndicatorsAction*>(action)->indicators)
      labels += fmt::format("{}:{} ", static_cast<int>(label.type), label.amount);
  });
  Type(SessionType::Player, u'o').Forget();
  // Each label is its type and amount: 15 points, times 2, plus 1, which makes 31. The o is a
  // vowel, so the two boosters for consonants leave no label.
  EXPECT_EQ(labels, "0:15 2:2 1:1 ");
  EXPECT_EQ(Score(SessionType::Player), 31);
}

TEST_F(DuelPhrases, MistakesCostPointsAndMayPleaseTheOther) {
  Seat("b_o_o_t_h", {}, duels.BoostersOf({PlusForOpponentsMistake}));
  Type(SessionType::Player, u'x').Forget();
  EXPECT_EQ(Score(SessionType::Player), 0) << "there is nothing to lose";
  sides.player->ProfileModel()->AddScore(12);
  Type(SessionType::Player, u'x').Forget();
  // The loss is cut at zero, so 12 points do not turn negative.
  EXPECT_EQ(Score(SessionType::Player), 0) << "no more than there is";
  // The side is told here how the other's move went: true for a right letter, which brings
  // nothing, and false for a mistake, which brings the booster's 10 points.
  sides.opponent->ProceedOpponentMoveAsync(true, {}).Forget();
  EXPECT_EQ(Score(SessionType::Opponent), 0);
  sides.opponent->ProceedOpponentMoveAsync(false, {}).Forget();
  EXPECT_EQ(Score(SessionType::Opponent), 10);

  Seat("b_o_o_t_h", duels.BoostersOf({FreePlayersMistakes}));
  sides.player->ProfileModel()->AddScore(12);
  Type(SessionType::Player, u'x').Forget();
  EXPECT_EQ(Score(SessionType::Player), 12);
}

TEST_F(DuelPhrases, AHintSpendsALampAndADoubledOneOpensTwoLetters) {
  Seat("b_o_o_t_h", duels.BoostersOf({DoubleHint}));
  Hint(SessionType::Player);
  EXPECT_EQ(Shown(), "bo__h");
  EXPECT_EQ(inventory.GetCount("booster/openLetter"), 4);
  EXPECT_EQ(sides.player->ProfileModel()->stats.hintUsed, 1);
  // The two letters are paid like typed ones: 15 for the b and 10 for the first of two hidden o's.
  EXPECT_EQ(Score(SessionType::Player), 25);

  Hint(SessionType::Opponent);
  EXPECT_EQ(Shown(), "boo_h");
  EXPECT_EQ(inventory.GetCount("booster/openLetter"), 4) << "the opponent has its own";

  // Only the t is hidden now. The second half of the doubled hint finds nothing to open, and must
  // neither fail nor keep the phrase from ending.
  Hint(SessionType::Player);
  EXPECT_EQ(session->State(), MultiplayerGameSessionState::LevelCompleted) << "one letter was left for two hints";
}

TEST_F(DuelPhrases, AHintMayOpenAllLettersOfItsKind) {
  // Set before Seat, so that the phrase and the sides are made with this mode in place.
  Configure("GameplaySettings", R"({"hintRevealMode": 1})");
  Seat("o_b_o_e_");
  Hint(SessionType::Player);
  EXPECT_EQ(Shown(), "o_o_");
  // Both o's are paid as one of two hidden letters. Typed one after the other they would bring 10
  // + 5, so the points are settled before either opens.
  EXPECT_EQ(Score(SessionType::Player), 10 + 10);
}

TEST_F(DuelPhrases, WithoutALampNothingOpens) {
  inventory.counts["booster/openLetter"] = 0;
  // The count is changed behind the inventory's back, so whoever listens has to be told.
  inventory.OnInventoryUpdated.Raise();
  Seat("b_o_o_t_h", duels.BoostersOf({DoubleHint}));
  Hint(SessionType::Player);
  EXPECT_EQ(Shown(), "____h");
  EXPECT_EQ(Score(SessionType::Player), 0);
  EXPECT_EQ(sides.player->ProfileModel()->stats.hintUsed, 0);
}

}  // namespace
}  // namespace game
