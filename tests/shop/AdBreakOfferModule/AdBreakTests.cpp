/*
 * Checks when an ad break is offered during a level: after a move that completes a letter, once
 * the time for that kind of level has passed, and not near the solution or on a paid entry. The
 * fixture starts the ads, gives the service its offer and builds small levels whose timer starts
 * at once. Tests let simulated time pass, make moves and read the offer's state.
 */
#include "game/levels/LevelsModule/Infrastructure/ILevelService.h"
#include "game/levels/LevelsModule/Infrastructure/LevelLocalizationConfig.h"
#include "game/shop/AdBreakOfferModule/Infrastructure/IAdBreakOfferService.h"
#include "game/shop/AdMediatorModule/Infrastructure/AdFacades.h"
#include "game/shop/OffersModule/Infrastructure/IOfferDataService.h"
#include "game/shop/OffersModule/Infrastructure/OfferNames.h"
#include "tests/GameModules.h"

namespace game {
namespace {

class AdBreak : public GameModules {
 protected:
  AdBreak() {
    StartAds();
    content::OffersItem row;
    row.set_id(OfferNames::AdBreakOffer);
    row.set_level(1);
    row.set_metadata(R"({"BasicLevelsTimeout": 300, "hardLevelsTimeout": 200, "specialLevelsTimeout": 100})");
    // The container holds a data service for each of several offers, so the right one is picked by
    // name. Its model must reach the service before a timer starts.
    for (const auto& data : project.ResolveAll<IOfferDataService>())
      if (data->OfferName() == OfferNames::AdBreakOffer) service.Initialize(data->CreateOfferModel(row));
  }

  std::shared_ptr<LevelModel> Begin(LevelType levelType, bool paidEntry = false) {
    LevelLocalizationConfig text;
    text.quoteShort = u"Rain makes hats";
    // 15 is the length of "Rain makes hats". The spaces at 4 and 10 are left out, so 13 indices go
    // in; another text needs another bound.
    for (int i = 0; i < 15; ++i)
      if (text.quoteShort[i] != u' ') text.cipherIndices.push_back(i);
    const auto level = project.Resolve<ILevelService>().CreateLevel(7, "rain", "en", paidEntry, text,
                                                                    CipherType::Numbers, levelType, MechanicType::None);
    service.StartGameplayTimer(level);
    return level;
  }
  // Whether a move that completes a letter brings the break.
  bool ComesAfterAGoodMove(LevelModel& level) {
    // Taken by reference, so the level itself changes. If no letter is left to complete, this is
    // the same as a move without success.
    for (AlphabetLetterModel& letter : level.alphabetLetters)
      if (letter.state != AlphabetLetterState::Completed) {
        letter.state = AlphabetLetterState::Completed;
        break;
      }
    return ComesAfterAMove(level);
  }
  bool ComesAfterAMove(LevelModel& level) {
    // The level is passed as a bare address with an empty owner, so the caller must keep it alive.
    service.UpdateConditionsWithMoveResult({std::shared_ptr<void>(), &level});
    return service.State().Value() == OfferState::Ready;
  }

  IAdBreakOfferService& service = project.Resolve<IAdBreakOfferService>();
};

TEST_F(AdBreak, ComesAfterAGoodMoveOnceItsTimeHasPassed) {
  const struct {
    LevelType levelType;
    double seconds;
  } rows[] = {{LevelType::Basic, 300}, {LevelType::Hard, 200}, {LevelType::Star, 100}};
  for (const auto& row : rows) {
    const auto level = Begin(row.levelType);
    // For a basic level the first move comes at 299 s and is refused, the next two at 301 s. The
    // letter completed too early isn't remembered: at 301 s a fresh one is still needed.
    Loop::RunFor(row.seconds - 1);
    EXPECT_FALSE(ComesAfterAGoodMove(*level));
    Loop::RunFor(2);
    EXPECT_FALSE(ComesAfterAMove(*level)) << "it completed no letter";
    EXPECT_TRUE(ComesAfterAGoodMove(*level));
    const Task<> adBreak = service.TriggerAdBreak({});
    EXPECT_TRUE(Loop::RunUntil([&] { return adBreak.IsFinished(); }, 20));
    EXPECT_EQ(level->stats.adBreaksCount, 1);
    EXPECT_FALSE(ComesAfterAGoodMove(*level)) << "the time runs anew";
    Loop::RunFor(row.seconds + 1);
    // The time has passed again here, so only the opened phrase can be what holds the break back.
    for (PhraseLetterModel& letter : level->phrase.letters) letter.state = PhraseLetterState::Opened;
    EXPECT_FALSE(ComesAfterAGoodMove(*level)) << "the phrase is nearly solved";
  }
}

TEST_F(AdBreak, HoldsNobodyWhoLeavesTheLevelOrHasPaidForIt) {
  const auto level = Begin(LevelType::Star);
  Loop::RunFor(101);
  project.Resolve<IInterstitialAdFacade>().ToggleAd(false);
  EXPECT_FALSE(ComesAfterAGoodMove(*level)) << "there would be no ad";
  // The elapsed time isn't lost while ads are off: the next good move brings the break without a
  // new wait.
  project.Resolve<IInterstitialAdFacade>().ToggleAd(true);
  ASSERT_TRUE(ComesAfterAGoodMove(*level));
  // Stopping the timer withdraws a break that was already ready. The task is finished at once,
  // without the loop running.
  service.StopGameplayTimer();
  EXPECT_TRUE(service.TriggerAdBreak({}).IsFinished());

  const auto paid = Begin(LevelType::Star, true);
  Loop::RunFor(101);
  EXPECT_FALSE(ComesAfterAGoodMove(*paid));
}

}  // namespace
}  // namespace game
