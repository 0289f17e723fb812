/*
 * Runs the keyboard panel against a real session and checks its letters, looks, sounds, arrows and
 * layout. A test sets the language and settings, builds a phrase and hands it to Open, which
 * starts the session and passes it to the presenter. In the phrases an underscore follows a letter
 * that is left to type. The presenter only reports taps to whoever waits; the looks change once
 * the letter has gone through the session, so Type does both.
 */
#include "engine/data/Unicode.h"
#include "engine/draw/Looks.h"
#include "game/play/Gameplay/Infrastructure/GameplayKeyboardView.h"
#include "game/play/Gameplay/Infrastructure/GameplayPanels.h"
#include "tests/play/Gameplay/PanelTestBed.h"

namespace game {
namespace {

using engine::Player;

// The keyboard of a level.
struct Keyboard : PanelTestBed {
  explicit Keyboard(float height = 1920) : PanelTestBed(height) {
    presenter->Initialize(Show<GameplayKeyboardView>("<Template key='Gameplay/Keyboard'/>"));
  }
  void Open(std::shared_ptr<LevelModel> level) {
    session = Play(std::move(level));
    presenter->SetGameSession(session);
    Loop::Step();
  }
  // Reads the current session, so Open has to run first.
  const AlphabetLetterModel& Letter(char16_t letter) {
    return *session->Level()->alphabetLettersWithDiacritics.Find(letter);
  }
  engine::Button& Key(char16_t letter) {
    // The views are not asked for their letter; the key is the one standing exactly where the
    // presenter says the letter is. A key moved without the presenter knowing would end in the
    // exception.
    for (const auto& key : canvas->GetAllBelow<KeyboardLetterView>())
      if (key->GetRect().WorldPosition() == presenter->GetLetterPosition(Letter(letter)))
        return *key->Owner().Find("letterButton")->Get<engine::Button>();
    throw std::invalid_argument("no such key");
  }
  std::string Look(char16_t letter) { return Key(letter).GetLook()->name; }
  void Tap(char16_t letter) { Player::Press(presenter->GetLetterPosition(Letter(letter))); }
  // Types it into the session, as the play screen does.
  void Type(char16_t letter) {
    // The wait has to begin before the tap, because a tap that nobody waits for is not kept.
    const Task<char16_t> key = presenter->WaitForKey({});
    Tap(letter);
    // A failed ASSERT leaves Type only, and the calling test goes on.
    ASSERT_TRUE(key.IsFinished());
    session->ProcessInputAsync(letter, {}).Forget();
    Loop::RunFor(0.5);
  }

  std::shared_ptr<IGameplayKeyboardPresenter> presenter = Make<IGameplayKeyboardPresenter>();
  std::shared_ptr<IGameSession> session;
};

const std::pair<const char*, std::u16string> kPhrases[] = {
    {"en", u"S_lo_w te_a, f_as_t fr_ie_nd_s"},   {"en-gb", u"S_lo_w te_a, f_as_t fr_ie_nd_s"},
    {"de", u"S_ch_ön_e We_ge_ s_in_d la_ng_"},   {"es", u"E_l ma_ña_na_ p_id_e ca_lm_a"},
    {"fr", u"L_e th_é at_te_nd_ s_on_ a_mi_"},   {"it", u"O_gn_i sa_ss_o fu_ m_on_te_"},
    {"pt", u"A_ m_aç_ã ca_i se_m pr_es_sa_"},    {"tr", u"I_şı_k kü_çü_k, i_z bü_yü_k"},
    {"uk", u"Щ_ед_ри_й їж_ак_ і_де_ п_ов_ол_і"},
};

class KeyboardPictures : public testing::TestWithParam<int> {};

// Arrows are switched on so that they take their room too, and then all four corners of each key
// must lie on the screen.
TEST_P(KeyboardPictures, FitsEveryAlphabet) {
  const int height = GetParam();
  for (const auto& [language, phrase] : kPhrases) {
    // A new bed for each language; settings and language have to be in place before the level is
    // built and opened.
    Keyboard bed(static_cast<float>(height));
    bed.SetSettings(R"({"keyboardArrowsEnable": 1})");
    bed.language = language;
    bed.Open(bed.Build(phrase));
    Loop::RunFor(0.5);
    Player::Shoot(std::string("keyboard-") + language + "-1080x" + std::to_string(height));
    const engine::Area screen{{0, 0}, engine::Screen::Size()};
    for (const auto& key : bed.canvas->GetAllBelow<KeyboardLetterView>())
      for (const engine::Vector2 corner : key->GetRect().WorldCorners()) EXPECT_TRUE(screen.Contains(corner));
    EXPECT_EQ(bed.log.Errors(), std::vector<std::string>());
  }
}
INSTANTIATE_TEST_SUITE_P(Phones, KeyboardPictures, testing::Values(1920, 2340));

TEST(Keyboard, ATapShowsAtOnceAndTypesTheLetterOfTheAlphabet) {
  Keyboard bed;
  bed.language = "tr";
  bed.Open(bed.Build(u"I_yi_ b_ir_ i_z"));
  // Turkish writes the capital of i with a dot. The key shows İ, yet the letter it types stays the
  // small i.
  EXPECT_EQ(bed.Key(u'i').Owner().Find("letterText")->Get<engine::Text>()->GetText(), "İ");
  const Task<char16_t> old = bed.presenter->WaitForKey({});
  Task<char16_t> key = bed.presenter->WaitForKey({});
  // There is one waiter at a time: a second wait ends the first.
  EXPECT_TRUE(old.IsFinished());

  Loop::RunFor(1);
  // Down and up are sent apart, with a step between them, so that the pressed look can be seen
  // before the letter is typed.
  engine::Input::PointerDown(bed.presenter->GetLetterPosition(bed.Letter(u'i')));
  Loop::Step();
  EXPECT_EQ(bed.Key(u'i').State(), engine::LookState::Pressed);
  EXPECT_TRUE(engine::SceneTree::NeedsDrawing());
  engine::Input::PointerUp(bed.presenter->GetLetterPosition(bed.Letter(u'i')));
  Loop::Step();
  // ResultOf moves the task out, so key has to be assigned again before it is used further down.
  EXPECT_EQ(ResultOf(key), u'i');
  EXPECT_EQ(bed.Played(), "keyboard haptic4 ");

  bed.Tap(u'r');  // heard, but nobody waits
  // Played gives what was heard since it was last asked, hence one tap here and not two.
  EXPECT_EQ(bed.Played(), "keyboard haptic4 ");
  key = bed.presenter->WaitForKey({});
  // The tap on r was not saved up for this wait.
  EXPECT_FALSE(key.IsFinished());
  bed.presenter->PressLetter(bed.Letter(u'b'));
  EXPECT_EQ(ResultOf(key), u'b');
}

TEST(Keyboard, KeysShowHowFarTheirLettersAreSolved) {
  const std::tuple<LevelType, const char*> cases[] = {
      {LevelType::Basic, "key-off"}, {LevelType::Star, "key-off-star"}, {LevelType::DailyChallenge, "key-off-daily"}};
  for (const auto& [levelType, off] : cases) {
    Keyboard bed;
    // The letter e stands twice: the first one typed turns its key from key to key-on, the second
    // to the off look of the level type.
    bed.Open(bed.Build(u"e_e_a_c_", {}, MechanicType::None, levelType));
    EXPECT_EQ(bed.Look(u'e'), "key");
    bed.Type(u'e');
    EXPECT_EQ(bed.Look(u'e'), "key-on");
    // A tap alone solves nothing, so the look stays until the session gets the letter.
    bed.Tap(u'e');
    EXPECT_EQ(bed.Look(u'e'), "key-on");
    // Partly solved keys look untouched for a while, and the call below puts their true look back.
    bed.presenter->ShowInProgressKeysAsActive();
    Loop::Step();
    EXPECT_EQ(bed.Look(u'e'), "key");
    bed.presenter->ShowInProgressKeysInCorrectState();
    bed.Type(u'e');
    EXPECT_EQ(bed.Look(u'e'), off);
    bed.Type(u'x');  // the phrase does not have it
    EXPECT_EQ(bed.Look(u'x'), off);
    // Empties the list of sounds, so that the check below hears the two spent keys alone.
    bed.Played();
    bed.Tap(u'e');
    bed.presenter->PressLetter(bed.Letter(u'x'));
    EXPECT_EQ(bed.Played(), "");
  }
}

TEST(Keyboard, KeysServeTheNextSessionToo) {
  Keyboard bed;
  bed.Open(bed.Build(u"a_ b_"));
  bed.Type(u'a');
  const engine::Button* const key = &bed.Key(u'a');
  bed.Open(bed.Build(u"b_ a_"));
  // The same button object is used again, and its look starts anew although a was used up in the
  // first session.
  EXPECT_EQ(&bed.Key(u'a'), key);
  EXPECT_EQ(bed.Look(u'a'), "key");
  const Task<char16_t> typed = bed.presenter->WaitForKey({});
  bed.Tap(u'a');
  EXPECT_TRUE(typed.IsFinished());
  // One sound from each session. A key that still listened for the old session as well would be
  // heard a third time.
  EXPECT_EQ(bed.Played(), "keyboard haptic4 keyboard haptic4 ");
}

TEST(Keyboard, ArrowsAreThereWhereTheLanguageHasThem) {
  for (const char* const language : {"en", "uk"}) {
    Keyboard bed;
    bed.SetSettings(R"({"keyboardArrowsEnable": 1})");
    bed.language = language;
    // The Ukrainian phrase is written in Cyrillic letters, even where they look like the Latin
    // ones.
    bed.Open(bed.Build(language == std::string("uk") ? u"а_ б_" : u"a_ b_"));
    Task<ArrowDirection> arrow = bed.presenter->WaitForArrows({});
    if (language == std::string("uk")) {
      EXPECT_THROW(Player::Find("leftArrow"), std::invalid_argument);
    } else {
      Player::Click("leftArrow");
      EXPECT_EQ(ResultOf(arrow), ArrowDirection::Left);
    }
  }
}

}  // namespace
}  // namespace game
