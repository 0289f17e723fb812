/*
 * Shows the keyboard alone on the screen for a phrase in each of nine languages and at two screen
 * heights. Each case builds a level, opens it through the presenter, takes a picture and checks
 * that the keys lie within the screen and that nothing was logged.
 */
#include "engine/data/Unicode.h"
#include "engine/draw/Looks.h"
#include "game/Gameplay/Infrastructure/GameplayKeyboardView.h"
#include "game/Gameplay/Infrastructure/GameplayPanels.h"
#include "game/LevelsModule/Infrastructure/ILevelService.h"
#include "tests/Gameplay/PanelTestBed.h"

namespace game {
namespace {

using engine::Loop;
using engine::Player;

// The keyboard of a level.
struct Keyboard : PanelTestBed {
  explicit Keyboard(float height = 1920) : PanelTestBed(height) {
    presenter->Initialize(Show<GameplayKeyboardView>("Gameplay/Keyboard"));
  }
  void Open(std::shared_ptr<LevelModel> level) {
    session = Play(std::move(level));
    // The presenter gets the session before the loop makes a step, so the keys belong to this
    // level when Open returns.
    presenter->SetGameSession(session);
    Loop::Step();
  }
  AlphabetLetterModel& Letter(char16_t letter) { return *session->Level()->alphabetLettersWithDiacritics.Find(letter); }
  void Tap(char16_t letter) { Player::Press(presenter->GetLetterPosition(Letter(letter))); }
  // The look of a letter's key.
  std::string Look(char16_t letter) {
    for (const auto& key : canvas->GetAllBelow<KeyboardLetterView>())
      if (key->GetRect().WorldPosition() == presenter->GetLetterPosition(Letter(letter)))
        return key->Owner().Find("letterButton")->Get<engine::Button>()->GetLook()->name;
    return "";
  }

  std::shared_ptr<IGameplayKeyboardPresenter> presenter = Make<IGameplayKeyboardPresenter>();
  std::shared_ptr<IGameSession> session;
};

// The phrases bring letters beyond plain Latin, such as ö, ñ, é, ç, ı and Cyrillic, so that the
// alphabets are tried with their own signs.
const std::pair<const char*, std::u16string> kPhrases[] = {
    {"en", u"Slow tea, fast friends"}, {"en-gb", u"Slow tea, fast friends"}, {"de", u"Schöne Wege sind lang"},
    {"es", u"El mañana pide calma"},   {"fr", u"Le thé attend son ami"},     {"it", u"Ogni sasso fu monte"},
    {"pt", u"A maçã cai sem pressa"},  {"tr", u"Işık küçük, iz büyük"},      {"uk", u"Щедрий їжак іде поволі"},
};

class KeyboardPictures : public testing::TestWithParam<int> {};

TEST_P(KeyboardPictures, FitsEveryAlphabet) {
  const int height = GetParam();
  for (const auto& [language, phrase] : kPhrases) {
    // A new bed for each language keeps the keys, settings and log lines of the one before out of
    // this picture.
    Keyboard bed(static_cast<float>(height));
    bed.language = language;
    bed.SetSettings(R"({"keyboardArrowsEnable": 1})");
    LevelLocalizationConfig config;
    config.quoteShort = phrase;
    // Every second position is ciphered, spaces and punctuation included: the 22 characters of the
    // English phrase give 0, 2 and so on up to 20, which is 11 positions.
    for (size_t i = 0; i < phrase.size(); i += 2) config.cipherIndices.push_back(static_cast<int>(i));
    bed.Open(bed.container.Resolve<ILevelService>().CreateLevel(1, "test", language, false, config, CipherType::Numbers,
                                                                LevelType::Basic, MechanicType::None));
    Loop::RunFor(0.5);
    // The name holds language and size, as in "keyboard-de-1080x1920", so no picture overwrites
    // another.
    Player::Shoot(std::string("keyboard-") + language + "-1080x" + std::to_string(height));
    const engine::Area screen{{0, 0}, engine::Screen::Size()};
    // All four corners are checked, so a key that sticks out on one side fails.
    for (const auto& key : bed.canvas->GetAllBelow<KeyboardLetterView>())
      for (const engine::Vector2 corner : key->GetRect().WorldCorners()) EXPECT_TRUE(screen.Contains(corner));
    EXPECT_EQ(bed.log.Lines(), std::vector<std::string>());
  }
}
INSTANTIATE_TEST_SUITE_P(Phones, KeyboardPictures, testing::Values(1920, 2340));

}  // namespace
}  // namespace game
