/*
 * Tests what passive boosters do, how they are drawn for both sides, and how a player's choice is
 * kept and confirmed. EffectsOf turns a booster into a short text by asking for the interfaces it
 * implements, so that one list can state the effects of all types. HasRivals judges thousands of
 * random draws by the groups in kRivals. The last tests go through the selection session, where
 * boosters and chosen indexes are saved in the progress model and read back from it.
 */
#include <fmt/format.h>
#include <gmock/gmock.h>

#include "content/LocalizationCollection.pb.h"
#include "game/base/LocalizationService/Infrastructure/IL12.h"
#include "game/duels/MultiplayerCore/Infrastructure/IMultiplayerProgressModel.h"
#include "game/duels/MultiplayerGameplay/Infrastructure/IGameplayBoosterSelectionSessionService.h"
#include "game/start/SplashModule/Feature/LocalizationProvider.h"
#include "tests/duels/DuelRoom.h"

namespace game {
namespace {

using enum PassiveBoosterType;
using testing::ElementsAre;
using testing::IsEmpty;

// What a booster says on its card, and what it does with an "a" and a "b" of which others are still hidden, with the
// last "a", and with the time.
std::string EffectsOf(const IPassiveBooster& booster) {
  // Two slots share the letter "a" and two share "b". The letters point back to their slots, so
  // that an effect can tell from any slot how many of its letter are still hidden. All of it lives
  // on the stack and is gone when the function returns.
  AlphabetLetterModel a(u'a', true, u"", nullptr, std::nullopt), b(u'b', false, u"", nullptr, std::nullopt);
  PhraseLetterModel first(u'a', 0, a, PhraseLetterState::Hidden), second(u'a', 1, a, PhraseLetterState::Hidden);
  PhraseLetterModel third(u'b', 2, b, PhraseLetterState::Hidden), fourth(u'b', 3, b, PhraseLetterState::Hidden);
  a.phraseLetters = {&first, &second};
  b.phraseLetters = {&third, &fourth};
  std::string text;
  if (const auto* const badge = dynamic_cast<const IEffectDescribable*>(&booster)) text += badge->EffectDescription();
  const auto addLetters = [&](const auto& effectOn) {
    text += fmt::format(" a{} b{}", effectOn(first), effectOn(third));
    // Opening the second "a" makes the first the last hidden one, so the values before it have to
    // be taken first. PlusPointLastLetter shows the difference: "a0 b0 last7".
    second.state = PhraseLetterState::Opened;
    text += fmt::format(" last{}", effectOn(first));
  };
  if (const auto* const effect = dynamic_cast<const ILetterMultiplierModifier*>(&booster))
    addLetters([=](const auto& letter) { return effect->GetMultiplier(letter); });
  if (const auto* const effect = dynamic_cast<const ILetterBonusPointsModifier*>(&booster))
    addLetters([=](const auto& letter) { return effect->GetBonusPoints(letter); });
  if (const auto* const effect = dynamic_cast<const IPlayerTimeModifier*>(&booster))
    text += fmt::format(" own{}", effect->GetTimeModification());
  if (const auto* const effect = dynamic_cast<const IOpponentTimeModifier*>(&booster))
    text += fmt::format(" other{}", effect->GetTimeModification());
  if (const auto* const effect = dynamic_cast<const IOpponentMistakeBonus*>(&booster))
    text += fmt::format(" mistake{}", effect->GetBonusForOpponentMistake());
  if (const auto* const effect = dynamic_cast<const ITurnOrderModifier*>(&booster))
    text += fmt::format("turn{}", static_cast<int>(effect->GetTurnPriority()));
  if (const auto* const effect = dynamic_cast<const IDoubleHintModifier*>(&booster))
    text += fmt::format("hints{}", effect->HintMultiplier());
  if (dynamic_cast<const IMistakeProtection*>(&booster)) text += "free";
  if (dynamic_cast<const IKeyboardModifier*>(&booster)) text += "keys";
  return text;
}

TEST_F(DuelRoom, EachBoosterDoesWhatItsCardSays) {
  std::string boosters;
  // A target of 7 stands out from the values that mean no effect, 1 for a multiplier and 0 for
  // points, so "a7 b1" tells at once that only the vowel gains.
  for (const PassiveBoosterType type : engine::ValuesOf<PassiveBoosterType>())
    boosters += (boosters.empty() ? "" : ", ") +
                fmt::format(R"({{"BoosterID": "{}", "Target": 7, "DropChance": 1}})", ToBoosterId(type));
  Configure("TournamentsCollection",
            R"([{"id": "MultiplayerV1", "boostersStart": )" + engine::Json::Write("[" + boosters + "]") + "}]");
  std::vector<std::string> effects;
  for (const auto& booster : Service<IPassiveBoosterSelectionService>().GetAvailableBoosters())
    effects.push_back(ToBoosterId(booster->Type()) + ": " + EffectsOf(*booster));
  // ElementsAre checks the order too, which is that of the configuration. The minus sign belongs
  // to the card alone: MinusOpponentTimeSmall shows -7, while GetTimeModification returns 7. The
  // turn boosters and DoubleHint pay no heed to the target.
  EXPECT_THAT(effects,
              ElementsAre("MultiplyAnyLetter: x7 a7 b7 last7", "PlusPointAnyLetter: +7 a7 b7 last7",
                          "MultiplyVowelsSmall: x7 a7 b1 last7", "MultiplyVowelsBig: x7 a7 b1 last7",
                          "PlusPointVowelsSmall: +7 a7 b0 last7", "PlusPointVowelsBig: +7 a7 b0 last7",
                          "MultiplyConsonants: x7 a1 b7 last1", "PlusPointConsonantsSmall: +7 a0 b7 last0",
                          "PlusPointConsonantsBig: +7 a0 b7 last0", "PlusPointLastLetter: +7 a0 b0 last7",
                          "PlusPlayerTimeSmall: +7 own7", "PlusPlayerTimeMed: +7 own7", "PlusPlayerTimeBig: +7 own7",
                          "MinusOpponentTimeSmall: -7 other7", "MinusOpponentTimeBig: -7 other7",
                          "PlusForOpponentsMistake: +7 mistake7", "FirstTurn: turn1", "SecondTurn: turn2",
                          "KeyboardRequiredLetters: keys", "FreePlayersMistakes: free", "DoubleHint: hints2"));
}

TEST_F(DuelRoom, ShippedBoostersHaveTheirTexts) {
  const auto provider = project.Create<LocalizationProvider>();
  Service<IL12>().SetLocalizationProvider(*provider);
  Service<IL12>().TrySetLocalization("en");
  for (const auto& booster : Service<IPassiveBoosterSelectionService>().GetAvailableBoosters())
    for (const std::string& text : {booster->Name(), booster->Description()}) {
      EXPECT_NE(text, "") << ToBoosterId(booster->Type());
      // A brace left in a text would be a placeholder that was not filled in.
      EXPECT_EQ(text.find('{'), text.npos) << text;
    }
  EXPECT_THAT(duels.BoostersOf({PlusPlayerTimeMed}).at(0)->Description(), testing::HasSubstr("5"));
}

// Types that never meet, on either side or between them.
const std::vector<std::set<PassiveBoosterType>> kRivals = {
    {FirstTurn, SecondTurn},
    {PlusPlayerTimeSmall, PlusPlayerTimeMed, PlusPlayerTimeBig, MinusOpponentTimeSmall, MinusOpponentTimeBig},
    {PlusPointVowelsSmall, PlusPointVowelsBig},
    {PlusPointConsonantsSmall, PlusPointConsonantsBig},
    {MultiplyVowelsSmall, MultiplyVowelsBig}};
bool HasRivals(const PassiveBoosters& boosters) {
  // Counts boosters and not types, so the same type twice in one list is reported like two
  // different rivals.
  return std::ranges::any_of(kRivals, [&](const auto& rivals) {
    return std::ranges::count_if(boosters, [&](const auto& booster) { return rivals.contains(booster->Type()); }) > 1;
  });
}

TEST_F(DuelRoom, ThousandsOfDrawsHoldNoForbiddenPair) {
  auto& selection = Service<IPassiveBoosterSelectionService>();
  int copies = 0, pairs = 0;
  constexpr int kDraws = 3000;
  for (int i = 0; i < kDraws; ++i) {
    const PassiveBoosters drawn = selection.GetBoosterPlayerSelection(3, {});
    // Must stop the test on failure, because the lines below take the first two elements.
    ASSERT_EQ(drawn.size(), 3u);
    EXPECT_FALSE(HasRivals(drawn));
    const PassiveBoosters own = {drawn[0], drawn[1]};
    const PassiveBoosters others = selection.GetOpponentBoosters(own);
    PassiveBoosters all = own;
    for (const auto& booster : others) {
      // These three are for the player only and must not be handed to the opponent.
      EXPECT_FALSE(booster->Type() == KeyboardRequiredLetters || booster->Type() == FreePlayersMistakes ||
                   booster->Type() == DoubleHint);
      // Both sides may hold the very same booster. It is counted but not added to the list again,
      // as a shared FirstTurn would otherwise appear twice and HasRivals would take it for a
      // forbidden pair.
      if (std::ranges::count(own, booster))
        ++copies;
      else
        all.push_back(booster);
    }
    EXPECT_FALSE(HasRivals(all));
    pairs += others.size() == 2;
  }
  // Out of 3000 draws, more than 300 and fewer than 900 boosters may be copies, and the opponent
  // must get two boosters in more than 1500.
  EXPECT_GT(copies, kDraws / 10);
  EXPECT_LT(copies, kDraws * 3 / 10);
  EXPECT_GT(pairs, kDraws / 2);
}

TEST_F(DuelRoom, ADrawSurvivesARestartUnlessItsBoostersHaveGone) {
  auto& selection = Service<IGameplayBoosterSelectionSessionService>();
  auto& progress = Service<IMultiplayerProgressModel>();
  EXPECT_THAT(selection.TryRecoverLastSessionBoosters(), IsEmpty());
  const PassiveBoosters drawn = selection.GenerateNewBoosters();
  selection.AddSelectedBoosterIndex(2);
  selection.AddSelectedBoosterIndex(0);
  EXPECT_EQ(selection.TryRecoverLastSessionBoosters(), drawn);
  // The indexes were added as 2 and then 0, but come back sorted.
  EXPECT_THAT(selection.GetSelectedBoosterIndexes(), ElementsAre(0, 2));
  EXPECT_THAT(selection.GenerateNewBoosters(drawn), testing::Each(testing::Not(testing::AnyOfArray(drawn))));

  // One list names a booster that does not exist, the other has only two entries. Neither may be
  // recovered in part, and the index saved with it has to go as well.
  for (const std::vector<std::string>& gone :
       {std::vector<std::string>{"FirstTurn", "DoubleHint", "ABoosterOfThePast"}, {"FirstTurn", "DoubleHint"}}) {
    progress.SetLastSessionData({gone, {1}});
    EXPECT_THAT(selection.TryRecoverLastSessionBoosters(), IsEmpty());
    EXPECT_THAT(selection.GetSelectedBoosterIndexes(), IsEmpty()) << "it would be taken for a choice of the next draw";
  }
}

TEST_F(DuelRoom, TheChoiceComesInTheOrderOfTheConfiguration) {
  auto& selection = Service<IGameplayBoosterSelectionSessionService>();
  EXPECT_FALSE(Keep(selection.WaitForBoosterSelectionResultAsync({})).isSuccess) << "nothing was shown";
  selection.ShowBoosterSelectionPopupAsync(false, {}).Forget();
  // Index 2 stands before 0, yet the result begins with the booster at 0. Index 5 lies beyond the
  // three boosters and is dropped, which leaves FirstTurn and PlusPointAnyLetter.
  Service<IMultiplayerProgressModel>().SetLastSessionData(
      {{"FirstTurn", "DoubleHint", "PlusPointAnyLetter"}, {2, 0, 5}});
  selection.ConfirmBoosterSelection();
  const BoosterSelectionResult result = Keep(selection.WaitForBoosterSelectionResultAsync({}));
  ASSERT_TRUE(result.isSuccess);
  EXPECT_EQ(result.selectedBoosters, duels.BoostersOf({FirstTurn, PlusPointAnyLetter}));

  duels.screens.canOpen = false;
  // The choice confirmed above must not be served a second time: if the popup cannot open, waiting
  // ends without success.
  EXPECT_FALSE(Keep(selection.ShowBoosterSelectionPopupAsync(false, {})));
  EXPECT_FALSE(Keep(selection.WaitForBoosterSelectionResultAsync({})).isSuccess) << "nobody could choose";
}

}  // namespace
}  // namespace game
