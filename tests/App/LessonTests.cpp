#include "engine/scene/Canvas.h"
#include "game/base/NavigationModule/Infrastructure/INavigation.h"
#include "game/base/SceneTransitionModule/Infrastructure/ISceneTransitionService.h"
#include "game/levels/BoostSystemModule/Infrastructure/IBoosterInventoryManager.h"
#include "game/levels/LevelsModule/Infrastructure/ILevelService.h"
#include "game/levels/LevelsModule/Infrastructure/LevelLocalizationConfig.h"
#include "game/levels/LevelsModule/Infrastructure/LevelQueries.h"
#include "game/play/Gameplay/Infrastructure/IGameSessionFactory.h"
#include "game/play/Gameplay/Infrastructure/IGameplayManager.h"
#include "game/play/Gameplay/Infrastructure/LetterPhraseBlockView.h"
#include "game/shop/StoreModule/Infrastructure/IStoreService.h"
#include "tests/App/Play.h"

namespace game {
namespace {

using engine::Player;

bool AreKeysOpen() { return Player::Find("gameplayKeyboardView").Get<engine::CanvasGroup>()->Alpha() == 1; }

// Levels with something new in them.
class Lessons : public Play {
 protected:
  void SetUp() override {
    knownLessons = {TutorialType::BasicGameplay, TutorialType::LevelTopicHint, TutorialType::OpenLetterBooster};
    Start();
    ASSERT_TRUE(ReachState(GameState::Lobby));
    Loop::RunFor(0.5);
    Player::Click("playButton");
    ASSERT_TRUE(ReachState(GameState::Gameplay));
    Loop::RunFor(2);
    _opened = Service<INavigation>().OnOpenWindowHandler().Subscribe(
        [this](const Route& route) { _popups.push_back(route.Path()); });
  }

  void Enter(std::shared_ptr<LevelModel> level) {
    _level = level;
    engine::Container& gameplay = TheGame().Project().Resolve<engine::Container>("Gameplay");
    Service<IGameplayProvider>().Gameplay()->RestartGame(gameplay.Resolve<IGameSessionFactory>().Create(level));
    Loop::RunFor(1.5);
  }
  void EnterJourneyLevel(int number) { Enter(Service<ILevelService>().CreateJourneyLevel(number, "en", false, true)); }
  void EnterLevel(LevelType levelType, CipherType cipherType, std::u16string phrase,
                  std::vector<PhrasePartHintConfig> hints = {}) {
    LevelLocalizationConfig text;
    text.hints = std::move(hints);
    text.theme = "Night";
    for (int i = 0; i < 30; i += 3) text.cipherIndices.push_back(i);
    text.quoteShort = std::move(phrase);
    Enter(
        Service<ILevelService>().CreateLevel(7, "night", "en", false, text, cipherType, levelType, MechanicType::None));
  }
  // Closes all lessons one after another, and tells what was opened since the last call.
  Lines Read() {
    while (Player::IsThere("TutorialIntroPopupView")) {
      Player::Shoot(_popups.back());
      Player::Click("TutorialIntroPopupView/Window/closeButton");
      Loop::RunFor(2);
    }
    return std::exchange(_popups, {});
  }

  std::shared_ptr<LevelModel> _level;

 private:
  Lines _popups;
  Subscription _opened;
};

// The second level, in windows and on phones.
TEST_F(Play, SmallLessonsStandBesideWhatTheyExplain) {
  knownLessons = {TutorialType::BasicGameplay, TutorialType::OpenStore};
  const auto bubble = [] { return Player::Find("ToolTipInfoTextTutorialItem/Panel").GetRect().WorldCorners(); };
  for (const engine::Vector2 screen : {engine::Vector2{540, 960}, {1080, 1920}, {1440, 3120}}) {
    SCOPED_TRACE(screen.x);
    StartInLobby(screen);
    for (const TutorialType lesson : {TutorialType::LevelTopicHint, TutorialType::OpenLetterBooster})
      Service<ITutorialService>().ResetTutorial(lesson);
    WinLevels(1);
    Player::Click("playButton");
    ASSERT_TRUE(ReachState(GameState::Gameplay));
    Loop::RunFor(2);
    const PhraseLetterModel& selected = GetSelectedPhraseLetter(Level().phrase);
    const auto letters = Player::Find("gameplayPhraseView").GetAllBelow<LetterPhraseBlockView>();
    EXPECT_GT(bubble()[0].y, letters.front()->GetRect().WorldCorners()[1].y);
    EXPECT_FALSE(AreKeysOpen());
    Player::Click("InteractableTutorialItemView/button");
    Loop::RunFor(1);
    EXPECT_GT(bubble()[0].y, Player::Find("OpenLetterBoosterView").GetRect().WorldCorners()[1].y);
    EXPECT_TRUE(AreKeysOpen());
    TypeSolution();
    Loop::RunFor(0.5);
    EXPECT_FALSE(Player::IsThere("ToolTipInfoTextTutorialItem"));
    EXPECT_NE(selected.state, PhraseLetterState::Hidden) << "the key that closes the bubble counts";
  }
  EXPECT_EQ(Errors(), Lines());
}

TEST_F(Lessons, TheJourneyExplainsWhatIsNewOnce) {
  LoadLevelPictures(Service<PictureSpriteProvider>());
  const std::pair<int, Lines> rows[] = {
      {5, {"Tutorial Picture Popup"}},
      {7, {"Tutorial Single Locker Popup"}},
      {9, {"Hard Level Tutorial Popup"}},
      {11, {"Tutorial Double Locker Popup"}},
      {12, {}},
      {13, {"Tutorial Scratch Popup"}},
      {15, {"Tutorial Corner Paper Popup"}},
      {17, {"Tutorial Countdown Popup"}},
      {19, {"Hard Level Popup"}},
      {20, {}},
  };
  for (const auto& [level, popups] : rows) {
    EnterJourneyLevel(level);
    EXPECT_EQ(Read(), popups) << "level " << level;
  }
  EnterJourneyLevel(19);
  Read();
  ++_level->stats.continueAttempt;
  Enter(_level);
  EXPECT_EQ(Read(), Lines()) << "who goes on with a hard level knows that it is one";
  EXPECT_EQ(Errors(), Lines());
}

TEST_F(Lessons, AStarLevelShowsItsSignsAndItsTheme) {
  EnterLevel(LevelType::Star, CipherType::NoteColor, u"A quiet star still finds its way.");
  EXPECT_EQ(Read(), Lines({"Star Level Tutorial Popup", "Star Level Popup"}));
  Loop::RunFor(1);
  EXPECT_FALSE(Player::IsThere("StarLevelPopupView")) << "it goes by itself";
  EXPECT_EQ(Errors(), Lines());
}

TEST_F(Lessons, APhraseThatIsTooLongShowsHowToScroll) {
  EnterLevel(LevelType::Basic, CipherType::Numbers,
             u"Grandmother never measures the flour in winter. She measures the children at the kitchen table.");
  ASSERT_TRUE(Player::IsThere("SwipeZoneTutorialItem"));
  Player::Shoot("lesson-scroll");
  Player::Press({540, 900});
  Loop::RunFor(0.5);
  EXPECT_FALSE(Player::IsThere("SwipeZoneTutorialItem"));
  EXPECT_EQ(Errors(), Lines());
}

// The word is "still", whose first letter is open.
TEST_F(Lessons, AWordWithAHintIsExplained) {
  for (const bool isKnown : {false, true}) {
    Service<ITutorialService>().ResetTutorial(TutorialType::DailyChallengeGameplay);
    EnterLevel(LevelType::DailyChallenge, CipherType::Numbers, u"A quiet star still finds its way.",
               {{13, 17, "It does not move"}});
    Player::Shoot("lesson-word");
    Player::Click("InteractableTutorialItemView/button");
    Loop::RunFor(0.5);
    Player::Shoot("lesson-word-hint");
    ASSERT_TRUE(Player::IsThere("ToolTipInfoTextTutorialItem"));
    const PhraseLetterModel& asked = GetSelectedPhraseLetter(_level->phrase);
    const auto underBubble = std::ranges::find(_level->phrase.letters, u'n', &PhraseLetterModel::letter);
    const auto phrase = Stage().presenter->GetPresenter<IGameplayPhrasePresenter>();
    isKnown ? TypeSolution() : Player::Press(phrase->GetLetterPosition(*underBubble));
    Loop::RunFor(0.5);
    EXPECT_FALSE(Player::IsThere("ToolTipInfoTextTutorialItem"));
    EXPECT_EQ(asked.state == PhraseLetterState::Hidden, !isKnown) << "who knows the word types on";
    EXPECT_EQ(&GetSelectedPhraseLetter(_level->phrase) == &asked, !isKnown);
  }
  EXPECT_EQ(Errors(), Lines());
}

TEST_F(Lessons, WhoHasNoHintsIsShownTheStore) {
  Service<IStoreService>().Available().SetValue(true);
  const auto isDue = [this] { return Service<ITutorialManager>().IsTutorialActive(TutorialType::OpenStore); };
  IBoosterInventoryManager& hints = Service<IBoosterInventoryManager>();
  hints.GiveBooster(BoosterIds::OpenLetterBooster, 1, "test", "test");
  EXPECT_FALSE(isDue());
  hints.UseBooster(BoosterIds::OpenLetterBooster, "test", "test");
  EXPECT_TRUE(isDue());
  EnterLevel(LevelType::Basic, CipherType::Numbers, u"A quiet star still finds its way.");
  EXPECT_FALSE(Player::IsThere("HighlightObjectTutorialItem")) << "the store came late: this screen has no button";
  Service<ISceneTransitionService>().ReloadCurrentScene().Forget();
  Loop::RunFor(5);
  for (const bool isCurious : {false, true}) {
    Service<ITutorialService>().ResetTutorial(TutorialType::OpenStore);
    EnterLevel(LevelType::Basic, CipherType::Numbers, u"A quiet star still finds its way.");
    Player::Shoot("lesson-store");
    EXPECT_FALSE(AreKeysOpen());
    EXPECT_FALSE(Service<ITutorialService>().IsTutorialCompleted(TutorialType::OpenStore));
    Player::Click(isCurious ? "storeButtonView" : "themeText");
    Loop::RunFor(1);
    EXPECT_TRUE(Service<ITutorialService>().IsTutorialCompleted(TutorialType::OpenStore));
    EXPECT_EQ(Player::IsThere("StorePopupView"), isCurious);
    EXPECT_TRUE(AreKeysOpen());
  }
  Service<ITutorialService>().ResetTutorial(TutorialType::OpenStore);
  EXPECT_FALSE(isDue()) << "they know it now";
}

}  // namespace
}  // namespace game
