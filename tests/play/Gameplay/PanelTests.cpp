/*
 * Tests the panels around the phrase one by one, then together as on the play screen. A bed shows
 * a panel from its template, initializes its presenter with the view and then gives it a session;
 * the order matters, since the session is what fills the view. Time moves only when a test runs
 * the loop, so checks in the middle of an animation depend on the seconds that went before. The
 * tests also do the work of the play screen, passing letters, clicks and flights on between
 * session and panels.
 */
#include <regex>

#include "engine/scene/Canvas.h"
#include "game/base/GameCommon/Infrastructure/IScreenLockController.h"
#include "game/base/NavigationModule/Infrastructure/NavigationRoutePresenter.h"
#include "game/base/NavigationModule/Infrastructure/NavigationRoutes.h"
#include "game/base/NavigationModule/Infrastructure/RouteBinding.h"
#include "game/play/Gameplay/Feature/Panels/GameplayMistakesView.h"
#include "game/play/Gameplay/Feature/Panels/GameplayPictureView.h"
#include "game/play/Gameplay/Feature/Panels/GameplaySkipLevelPanelView.h"
#include "game/play/Gameplay/Feature/Panels/GameplayTopPanelView.h"
#include "game/play/Gameplay/Infrastructure/GameplayControls.h"
#include "game/play/Gameplay/Infrastructure/GameplayKeyboardView.h"
#include "game/play/Gameplay/Infrastructure/GameplayPanels.h"
#include "tests/play/Gameplay/PanelTestBed.h"

namespace game {
namespace {

using engine::Player;
using engine::Vector2;

// A mistakes panel whose level already has some mistakes. The count is written into the level
// before the session starts, so the panel opens with those slots lit.
struct Mistakes : PanelTestBed {
  explicit Mistakes(int made) {
    const auto level = Build(u"a_b_c_d");
    level->mistakesCount = made;
    session = Play(level);
    presenter->Initialize(view);
    presenter->SetGameSession(session);
    Loop::RunFor(0.3);
  }
  // For each slot that shows, whether it is lit.
  std::string Slots() const {
    // Gives one sign per visible slot, x for lit and o for unlit, so one mistake out of three
    // reads xoo. Hidden slots are left out, which makes the length the number of slots shown.
    std::string slots;
    for (const auto& slot : canvas->GetAllBelow<MistakeView>())
      if (slot->IsActive()) slots += slot->Owner().Find("Mark")->Get<engine::CanvasGroup>()->Alpha() > 0.5f ? 'x' : 'o';
    return slots;
  }
  // Throws when no mark is flying, and the tests use that to see that it is gone.
  engine::Rect& FlyingMark() const { return Player::Find("flyingMistakesParent/Mark").GetRect(); }

  // Members are built in this order and before the constructor body, so the view is on the screen
  // when the presenter is initialized with it.
  GameplayMistakesView& view = Show<GameplayMistakesView>("<Template key='Gameplay/Mistakes'/>");
  std::shared_ptr<IGameplayMistakesPresenter> presenter = Make<IGameplayMistakesPresenter>();
  std::shared_ptr<IGameSession> session;
};

TEST(MistakesPanel, AMistakeFliesIntoItsSlotAndLightsIt) {
  Mistakes bed(1);
  EXPECT_EQ(bed.Slots(), "xoo");
  // The slot is counted from one: 2 turns xoo into xxo. The mark starts exactly at the given
  // place.
  const Task<> flight = bed.presenter->MoveMistakeFromPositionAsync({200, 900}, 2, {});
  EXPECT_EQ(bed.FlyingMark().WorldPosition(), Vector2(200, 900));
  Loop::RunFor(0.2);
  // After 0.2 seconds the mark is enlarged and still on its way, so its slot must stay dark.
  EXPECT_NEAR(bed.FlyingMark().LocalScale().x, 1.6f, 0.01f);
  EXPECT_EQ(bed.Slots(), "xoo");
  Player::Shoot("mistakes");
  Loop::RunFor(0.5);
  EXPECT_EQ(bed.Slots(), "xxo");
  EXPECT_TRUE(flight.IsFinished());
  // The mark is removed once it has landed.
  EXPECT_THROW(bed.FlyingMark(), std::invalid_argument);
}

TEST(MistakesPanel, ACancelledFlightLightsNothing) {
  Mistakes bed(0);
  CancellationTokenSource source;
  const Task<> flight = bed.presenter->MoveMistakeFromPositionAsync({200, 900}, 1, source.get_token());
  Loop::RunFor(0.1);
  source.request_stop();
  // The task ends at the request itself, without another step of the loop.
  EXPECT_TRUE(flight.IsFinished());
  EXPECT_THROW(bed.FlyingMark(), std::invalid_argument);
  EXPECT_EQ(bed.Slots(), "ooo");
}

TEST(MistakesPanel, ARevivePutsMistakesOut) {
  Mistakes bed(3);
  EXPECT_EQ(bed.Slots(), "xxx");
  // The three mistakes were put straight into the level, so the session has to work out its state
  // before it is revived.
  bed.session->UpdateState();
  const Task<> revive = bed.session->ReviveAsync({});
  Loop::RunFor(0.4);
  EXPECT_EQ(bed.session->Level()->mistakesCount, 2);
  // One mistake is taken back, and the last lit slot goes out.
  EXPECT_EQ(bed.Slots(), "xxo");
}

TEST(MistakesPanel, AllowsMoreMistakesThanItHasSlots) {
  Mistakes bed(0);
  // The bed has already opened a session, so the new limit needs another one, built after the
  // setting.
  bed.SetSettings(R"({"errorsPerLevel": 9})");
  bed.presenter->SetGameSession(bed.Play(bed.Build(u"a_b_c_d")));
  // Nine mistakes are allowed, but the panel shows five slots at most.
  EXPECT_EQ(bed.Slots(), "ooooo");
  // There is no sixth slot to fly to, so the task is finished at once instead of waiting or
  // failing.
  EXPECT_TRUE(bed.presenter->MoveMistakeFromPositionAsync({200, 900}, 6, {}).IsFinished());
}

TEST(SkipPanel, ATapExplainsAndASecondOneConfirms) {
  PanelTestBed bed;
  const auto presenter = bed.Make<IGameplaySkipLevelPanelPresenter>();
  presenter->Initialize(bed.Show<GameplaySkipLevelPanelView>("<Template key='Gameplay/SkipLevel'/>"));
  Loop::Step();
  // One wait lasts through the whole test; taps that merely explain must not finish it.
  Task<bool> skip = presenter->WaitSkipButtonClick({});
  Player::Click("skipButton");
  EXPECT_EQ(bed.Played(), "hint haptic0 ");
  Loop::RunFor(0.5);
  Player::Shoot("skip-level");
  Player::Press({540, 1800});  // elsewhere
  // Leaves time for the explanation to go, so that the next click counts as a first one again.
  Loop::RunFor(0.6);
  Player::Click("skipButton");
  EXPECT_EQ(bed.Played(), "hint haptic0 ");
  EXPECT_FALSE(skip.IsFinished());

  // Held too long, it explains again.
  const Vector2 button = Player::Find("skipButton").GetRect().WorldPosition();
  engine::Input::PointerDown(button);
  // A press of 0.7 seconds is too long for a tap, so it must not confirm although the explanation
  // was open.
  Loop::RunFor(0.7);
  engine::Input::PointerUp(button);
  Loop::Step();
  EXPECT_EQ(bed.Played(), "hint haptic0 ");
  EXPECT_FALSE(skip.IsFinished());

  // The explanation from the long press is still open, which makes this the confirming tap.
  Player::Click("skipButton");
  EXPECT_EQ(ResultOf(skip), true);
  // Confirming sounds like a button, explaining like a hint.
  EXPECT_EQ(bed.Played(), "button haptic0 ");
}

struct TopPanel : PanelTestBed {
  // Takes other templates too, for tests that need a panel with fewer parts.
  explicit TopPanel(const std::string& xml = "<Template key='Gameplay/TopPanel'/>") {
    presenter->Initialize(Show<GameplayTopPanelView>(xml));
  }
  void Open(std::shared_ptr<LevelModel> level) {
    session = Play(std::move(level));
    presenter->SetGameSession(session);
    Loop::RunFor(0.3);
  }
  // False both for a node that does not exist and for one that is switched off, itself or through
  // a parent.
  bool IsThere(std::string_view path) const {
    try {
      return Player::Find(path).ActiveInHierarchy();
    } catch (const std::invalid_argument&) {
      return false;
    }
  }
  static LevelLocalizationConfig Texts() {
    LevelLocalizationConfig config;
    config.theme = "Patience";
    config.copyright = "The gardener, to nobody in particular";
    return config;
  }

  std::shared_ptr<IGameplayTopPanelPresenter> presenter = Make<IGameplayTopPanelPresenter>();
  // The controls mode is held for as long as the bed lives.
  ControlsHandle mode = container.Resolve<IControlsService>().EnableMode(GameplayControlsModes::GameplayMode);
  std::shared_ptr<IGameSession> session;
};

TEST(TopPanel, TheBubbleTellsWhereTheQuoteComesFromUntilTheNextPress) {
  TopPanel bed;
  bed.Open(bed.Build(u"a_ seed", TopPanel::Texts()));
  Task<std::string> click = bed.presenter->WaitTooltipQuoteButtonClick({});
  Player::Click("hintActionButton");
  // The click only hands over the text. The bubble opens when the session is told, as the next
  // line does in place of the play screen.
  EXPECT_EQ(ResultOf(click), "The gardener, to nobody in particular");
  bed.session->ProcessOpenTooltipQuoteAsync(true, {}).Forget();
  EXPECT_EQ(bed.Played(), "hint haptic8 ");
  Loop::RunFor(0.3);
  Player::Shoot("top-panel-quote");
  engine::Button& button = *Player::Find("hintActionButton").Get<engine::Button>();
  // The button rests while its bubble is open, so a second click can't open it again.
  EXPECT_FALSE(button.Interactable());
  // A press away from the button closes the bubble.
  Player::Press({540, 100});
  Loop::RunFor(0.3);
  EXPECT_TRUE(button.Interactable());
  EXPECT_EQ(Player::Find("hintView").Get<engine::CanvasGroup>()->Alpha(), 0);
}

TEST(TopPanel, AQuoteWithoutASourceHasNoBubble) {
  TopPanel bed;
  bed.Open(bed.Build(u"a_ seed"));
  // No texts were given, so there is no button, and a request to the session stays silent and
  // shows nothing.
  EXPECT_FALSE(bed.IsThere("hintActionButton"));
  bed.session->ProcessOpenTooltipQuoteAsync(false, {}).Forget();
  Loop::RunFor(0.3);
  EXPECT_EQ(bed.Played(), "");
  EXPECT_EQ(Player::Find("hintView").Get<engine::CanvasGroup>()->Alpha(), 0);
}

TEST(TopPanel, PapersTakeThePlaceOfTheQuoteButtonUntilTheirLettersAreOpen) {
  TopPanel bed;
  bed.Open(bed.Build(u"abcdef g_h_", TopPanel::Texts(), MechanicType::CornerPaper));
  // The level does have a source, but papers come before the quote button.
  EXPECT_FALSE(bed.IsThere("hintActionButton"));
  EXPECT_TRUE(bed.IsThere("papers"));
  Player::Shoot("top-panel-papers");
  // With the whole phrase solved nobody needs the papers any more, and their sheets fade out.
  Solve(*bed.session);
  Loop::RunFor(0.5);
  for (const auto& paper : bed.canvas->GetAllBelow<GameplayPieceOfPaperView>())
    EXPECT_EQ(paper->Owner().Find("Sheet")->Get<engine::CanvasGroup>()->Alpha(), 0);

  // The same panel gets a level without papers, and the two have to change places again.
  bed.Open(bed.Build(u"a_ seed", TopPanel::Texts()));
  EXPECT_TRUE(bed.IsThere("hintActionButton"));
  EXPECT_FALSE(bed.IsThere("papers"));
}

TEST(TopPanel, APaperTellsTwoLettersInARow) {
  // Each # stands for one letter with its number. Up to two letters share one paper; more are
  // split over two, the second taking the odd one: abc gives 1 and 2. On a paper two letters fill
  // a row, so abcdef gives three each, as a row of two and a row of one.
  const std::pair<std::u16string, std::vector<std::string>> cases[] = {
      {u"a", {"#"}},
      {u"ab", {"# #"}},
      {u"abc", {"#", "# #"}},
      {u"abcdef", {"# #\n#", "# #\n#"}},
      {u"abcdefgh", {"# #\n# #", "# #\n# #"}},
  };
  for (const auto& [letters, papers] : cases) {
    TopPanel bed;
    // The added x and y are left to type and so get no place on a paper.
    bed.Open(bed.Build(letters + u" x_y_", {}, MechanicType::CornerPaper));
    std::string all;
    std::vector<std::string> shapes;
    for (const auto& paper : bed.canvas->GetAllBelow<GameplayPieceOfPaperView>()) {
      if (!paper->IsActive()) continue;
      const std::string text = paper->Owner().Find("Sheet/text")->Get<engine::Text>()->GetText();
      all += " " + text;
      // Numbers and the order of letters may differ from level to level, so they are blotted out
      // and the layout alone is compared. The pattern knows A to H, the letters used in the cases.
      shapes.push_back(std::regex_replace(text, std::regex("[0-9]+=[A-H]"), "#"));
    }
    EXPECT_EQ(shapes, papers);
    // Whichever paper a letter went to, it must be told somewhere with its own number.
    for (const char16_t letter : letters) {
      const int code = bed.session->Level()->alphabetLettersWithDiacritics.Find(letter)->cipher->code;
      const std::string pair = std::to_string(code) + "=" + static_cast<char>(std::toupper(letter));
      EXPECT_NE(all.find(pair), std::string::npos) << pair << " in" << all;
    }
  }
}

TEST(TopPanel, APaperWithoutAPlaceIsNotShown) {
  // Six letters need two papers, as in the cases above, but this template has a place for one.
  TopPanel bed(R"(<GameplayTopPanelView fill="parent">
      <Button name="settingsBtn"/>
      <GameplayCornerPaperView name="gameplayCornerPaperView"><Template key="Gameplay/Paper" name="papers"/>
      </GameplayCornerPaperView></GameplayTopPanelView>)");
  bed.Open(bed.Build(u"abcdef g_h_", {}, MechanicType::CornerPaper));
  Solve(*bed.session);
  Loop::RunFor(0.5);
  // The paper left over must not keep the level from being won; it costs one error in the log and
  // nothing more.
  EXPECT_EQ(bed.session->State(), GameSessionState::LevelCompleted);
  EXPECT_EQ(bed.log.Errors(),
            std::vector<std::string>{"error: Not enough views for papers, models count: 2, views count: 1"});
}

TEST(TopPanel, ABannerExplainsThePartOfThePhraseThatIsSelected) {
  TopPanel bed;
  LevelLocalizationConfig texts = TopPanel::Texts();
  // Underscores don't count as places, so seed takes 0 to 3. The level starts with a letter of
  // that word selected, and the banner is there without a tap.
  texts.hints = {{0, 3, "It grows where somebody once dropped it, and nobody ever asks it why"}};
  bed.Open(bed.Build(u"s_eed a_nd tree", texts));
  Player::Shoot("top-panel-hint");
  EXPECT_EQ(Player::Find("phrasePartHintView/hintText").Get<engine::Text>()->GetText(), texts.hints[0].hint);
  EXPECT_EQ(Player::Find("phrasePartHintView").Get<engine::CanvasGroup>()->Alpha(), 1);
}

// Notes the level that it is opened with.
struct Settings final : NavigationRoutePresenter {
  Task<> AfterInit() override {
    // The navigation hands the level over under this key.
    level = Parameter(kLevelParameter);
    return CompletedTask();
  }
  // Static, because the navigation creates the presenter and the test never holds it.
  static inline std::shared_ptr<LevelModel> level;
};

TEST(TopPanel, OpensTheSettingsOfTheLevel) {
  TopPanel bed;
  // The screen has to be bound before the click that navigates to it.
  BindScreen<Settings>(bed.container.Resolve<engine::Container>("NavigationModule"),
                       NavigationRoutes::GameplaySettingsPopup);
  bed.Open(bed.Build(u"a_ seed"));
  Player::Click("settingsBtn");
  Loop::RunFor(0.1);
  // Takes the level and clears it in one go, so that the check after the second click can't see
  // the first one.
  EXPECT_EQ(std::exchange(Settings::level, nullptr), bed.session->Level());
  bed.container.Resolve<INavigation>().TryToClose(NavigationRoutes::GameplaySettingsPopup);
  while (bed.session->State() != GameSessionState::LevelFailed) bed.session->ProcessInputAsync(u'x', {}).Forget();
  Player::Click("settingsBtn");  // before the lost level says so
  Loop::RunFor(0.1);
  EXPECT_FALSE(Settings::level);
  // Two clicks but one sound: the click on the lost level was not only without a popup but silent.
  EXPECT_EQ(bed.Played(), "button haptic0 ");
  // A lost session takes no more letters, so it is revived before it can be solved.
  bed.session->ReviveAsync({}).Forget();
  Solve(*bed.session);
  ASSERT_EQ(bed.session->State(), GameSessionState::LevelCompleted);
  Player::Click("settingsBtn");
  EXPECT_EQ(bed.Played(), "") << "a won level can't be given up any more";
}

// Stands in for the screen lock that the phrase and picture presenters ask for. It does nothing,
// so input is never blocked here.
struct NoLock final : IScreenLockController {
  void Initialize(IInputBlockable&) override {}
  void RequestBlockInput() override {}
  void RequestUnblockInput() override {}
};

// The panels together, as the play screen places them.
class PanelPictures : public testing::TestWithParam<int> {};

// Takes two pictures of each case, one in play and one with both hints open, and expects no errors
// in the log.
TEST_P(PanelPictures, LeaveRoomForEachOther) {
  struct Case {
    const char* name;
    const char* language;
    std::u16string phrase;
    std::u16string typed;
    const char* theme;
    MechanicType mechanics;
  };
  // The first and last case each type one letter that their phrase lacks, z and ґ, so that a
  // mistake shows in the picture.
  const Case cases[] = {
      {"seed", "en", u"A_ s_e_e_d_ a_s_k_s_ t_i_m_e_ b_e_f_o_r_e_ i_t_ c_a_n_ g_i_v_e_ y_o_u_ s_h_a_d_e_.", u"azse",
       "Patience", MechanicType::SingleLocker},
      {"papers", "en", u"A r_i_v_e_r_ n_ever a_s_ks the br_idge w_h_e_r_e it l_e_a_d_s_.", u"r", "Conversation",
       MechanicType::CornerPaper},
      {"uk", "uk", u"Щ_е_д_р_и_й_ ї_ж_а_к_ н_е_с_е_ я_б_л_у_к_о_ д_о_д_о_м_у_ й_ н_е_ л_і_ч_и_т_ь_ к_р_о_к_і_в_.",
       u"щґед", "Мандрівка", MechanicType::None},
  };
  for (const Case& c : cases) {
    PanelTestBed bed(static_cast<float>(GetParam()));
    // Language, texts and settings have to be set before the level is built from them.
    bed.language = c.language;
    bed.container.Resolve<IL12>().TrySetLocalization(c.language);
    bed.SetSettings(R"({"keyboardArrowsEnable": 1, "tutorialCopyCipherHighlight": 1})");
    const ControlsHandle mode =
        bed.container.Resolve<IControlsService>().EnableMode(GameplayControlsModes::GameplayMode);
    LevelLocalizationConfig texts = TopPanel::Texts();
    texts.theme = c.theme;
    texts.singleLocksAmount = 1;
    const auto session = bed.Play(bed.Build(c.phrase, texts, c.mechanics));

    // Declared before the presenters that refer to it, so it is destroyed after them.
    NoLock lock;
    const auto phrase = bed.Make<IGameplayPhrasePresenter>();
    // Each Show makes a canvas of its own and bed.canvas keeps the last one, so the views have to
    // be passed on right away.
    phrase->Initialize(bed.Show<GameplayPhraseView>("<Template key='Gameplay/Phrase'/>"), lock);
    const auto mistakes = bed.Make<IGameplayMistakesPresenter>();
    mistakes->Initialize(bed.Show<GameplayMistakesView>("<Template key='Gameplay/Mistakes'/>"));
    const auto top = bed.Make<IGameplayTopPanelPresenter>();
    top->Initialize(bed.Show<GameplayTopPanelView>("<Template key='Gameplay/TopPanel'/>"));
    const auto keyboard = bed.Make<IGameplayKeyboardPresenter>();
    keyboard->Initialize(bed.Show<GameplayKeyboardView>("<Template key='Gameplay/Keyboard'/>"));
    const auto skip = bed.Make<IGameplaySkipLevelPanelPresenter>();
    skip->Initialize(bed.Show<GameplaySkipLevelPanelView>("<Template key='Gameplay/SkipLevel'/>"));
    // The skip panel is not in the list: it gets no session and works from its button alone.
    for (IGameplayPanelPresenter* const panel :
         std::initializer_list<IGameplayPanelPresenter*>{phrase.get(), mistakes.get(), top.get(), keyboard.get()})
      panel->SetGameSession(session);
    // The phrase needs its session before a letter in it can be selected.
    phrase->SelectLetter(session->Level()->phrase.carriageIndex, false);
    for (const char16_t letter : c.typed) {
      session->ProcessInputAsync(letter, {}).Forget();
      Loop::RunFor(0.6);
    }
    // A typed mistake counts in the level, but its slot is lit by a flight, which nobody starts
    // here. Giving the session again makes the slots follow the count.
    mistakes->SetGameSession(session);
    Loop::RunFor(0.5);
    const std::string size = "-1080x" + std::to_string(GetParam());
    Player::Shoot(std::string("panels-") + c.name + size);
    // The explanation of the skip button and the quote bubble are opened together, to see whether
    // they leave room for each other.
    Player::Click("skipButton");
    session->ProcessOpenTooltipQuoteAsync(true, {}).Forget();
    Loop::RunFor(0.5);
    Player::Shoot(std::string("panels-") + c.name + "-hints" + size);
    EXPECT_EQ(bed.log.Errors(), std::vector<std::string>());
  }
}
INSTANTIATE_TEST_SUITE_P(Phones, PanelPictures, testing::Values(1920, 2340));

class PicturePanel : public testing::TestWithParam<int> {};

// Follows the panel from hidden through the picture stage, the win and the transition, and back to
// the start.
TEST_P(PicturePanel, ShowsThePictureWithItsWordUntilTheWholePhraseFollows) {
  PanelTestBed bed(static_cast<float>(GetParam()));
  NoLock lock;
  const auto presenter = bed.Make<IGameplayPicturePresenter>();
  GameplayPictureView& view = bed.Show<GameplayPictureView>("<Template key='Gameplay/Picture'/>");
  presenter->Initialize(view, lock);
  EXPECT_FALSE(view.IsActive());

  LevelLocalizationConfig texts;
  // First and last place of the word in the phrase: the first word and its space take 0 to 3, the
  // ten letters of lighthouse 4 to 13.
  texts.picture = PictureConfig{4, 13, "lighthouse"};
  const auto session =
      bed.Play(bed.Build(u"The l_i_g_h_t_h_o_u_s_e never l_eaves h_ome.", texts, MechanicType::Pictures),
               GameSessionType::Picture);
  ASSERT_TRUE(session->Level()->HasPicture());
  presenter->SetGameSession(session);
  // The panel has a phrase presenter of its own, which gets the session first, then the picture,
  // then the selected letter.
  presenter->PhrasePresenter()->SetGameSession(session);
  presenter->PhrasePresenter()->SetPicture(*session->Level()->picture);
  presenter->PhrasePresenter()->SelectLetter(session->Level()->phrase.carriageIndex, false);
  Loop::RunFor(0.5);
  Player::Shoot("picture-stage-1080x" + std::to_string(GetParam()));

  const Task<> win = presenter->PlayWinAnimationAsync({});
  Loop::RunFor(0.2);
  // The win animation lasts longer than 0.2 seconds and is over by 0.7.
  EXPECT_FALSE(win.IsFinished());
  Loop::RunFor(0.5);
  EXPECT_TRUE(win.IsFinished());
  const Task<> transition = presenter->PlayPictureTransitionAnimationStateAsync({});
  // At the start something still covers the middle of the screen. After the transition nothing may
  // be left there to catch taps.
  EXPECT_FALSE(engine::SceneTree::At(engine::Screen::Size() / 2).empty());
  Loop::RunFor(0.5);
  EXPECT_TRUE(transition.IsFinished());
  EXPECT_TRUE(engine::SceneTree::At(engine::Screen::Size() / 2).empty()) << "the phrase below can't be tapped";

  // Restart hides the panel, and giving it the session again must bring the picture back after the
  // transition took it away.
  presenter->Restart();
  EXPECT_FALSE(view.IsActive());
  presenter->SetGameSession(session);
  Loop::Step();
  EXPECT_TRUE(Player::Find("pictureImage").ActiveInHierarchy());
  EXPECT_EQ(bed.log.Errors(), std::vector<std::string>());
}
INSTANTIATE_TEST_SUITE_P(Phones, PicturePanel, testing::Values(1920, 2340));

}  // namespace
}  // namespace game
