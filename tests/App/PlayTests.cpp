#include "game/Configurations/Infrastructure/IConfigurationsManager.h"
#include "game/Gameplay/Feature/Screen/GameplayPopupPresenter.h"
#include "game/LevelsModule/Infrastructure/LevelQueries.h"
#include "game/UserSettingsModule/Infrastructure/ILanguageService.h"
#include "tests/App/WholeGame.h"

namespace game {
namespace {

using engine::Loop;
using engine::Player;

// Plays by taps on the screen, as somebody who knows the phrases.
class Play : public WholeGame {
 protected:
  void StartInLobby(engine::Vector2 screen = {1080, 1920}) {
    Start(screen);
    ASSERT_TRUE(ReachState(GameState::Lobby));
    Service<IConfigurationsManager>().LoadCollections({.segmentName = "default"}, {}).Forget();
    ASSERT_TRUE(Loop::RunUntil([this] { return Service<IConfigurationsManager>().Inited(); }, 30));
    Loop::RunFor(0.5);
  }
  void EnterLevel() {
    Player::Click("playButton");
    ASSERT_TRUE(ReachState(GameState::Gameplay));
    Loop::RunFor(1);
  }

  // The stage in play.
  const GameSessionModel& Stage() {
    const auto& screen = dynamic_cast<GameplayPopupPresenter&>(*Service<IGameplayProvider>().Gameplay());
    const auto& stages = screen.GameModel()->gameSessions;
    return **std::find_if(stages.begin(), stages.end(),
                          [](const auto& stage) { return stage->presenter->CanExecute(); });
  }
  const LevelModel& Level() { return *Stage().session->Level(); }

  void Type(const AlphabetLetterModel& letter) {
    Player::Press(Stage().presenter->GetPresenter<IGameplayKeyboardPresenter>()->GetLetterPosition(letter));
  }
  void TypeSolution() { Type(*GetSelectedPhraseLetter(Level().phrase).alphabetLetter); }
  void TypeWrongLetter() {
    const AlphabetLetterModel* const solution = GetSelectedPhraseLetter(Level().phrase).alphabetLetter;
    for (const auto& letter : Level().alphabetLetters)
      if (&letter != solution && letter.state != AlphabetLetterState::Completed) return Type(letter);
  }

  // Types five letters a second, and leaves the win popup.
  void WinLevel(int wrongLetters, const std::string& picture) {
    for (; wrongLetters > 0; --wrongLetters) {
      TypeWrongLetter();
      Loop::RunFor(1);
    }
    const int typed = Level().stats.symbolsEnter;
    int taps = 0;
    for (const GameSessionModel* stage = &Stage(); !IsAllLettersCompleted(Level()) && taps < 200; ++taps) {
      TypeSolution();
      Loop::RunFor(0.17);
      if (stage == std::exchange(stage, &Stage())) continue;
      Loop::RunFor(1);
      Player::Shoot(picture + "-picture");
      Loop::RunFor(3);
    }
    // A blocker that opens takes the selection along and keeps the player from typing meanwhile.
    EXPECT_LE(taps, Level().stats.symbolsEnter - typed + 2) << "taps were lost in " << Level().levelId;
    ASSERT_TRUE(ReachState(GameState::Completed, 5));
    Loop::RunFor(3);
    if (!picture.empty()) Player::Shoot(picture);
    Player::Click("nextButton");
    ASSERT_TRUE(ReachState(GameState::Lobby));
    Loop::RunFor(0.5);
  }
};

TEST_F(Play, OneLevelAfterAnother) {
  StartInLobby();
  for (int level = 1; level <= 20; ++level) {
    EnterLevel();
    Player::Shoot("play-en-" + std::to_string(level));
    WinLevel(level % 3, "play-won-" + std::to_string(level));
    if (HasFatalFailure()) break;
  }
  EXPECT_EQ(Errors(), Lines());
}

}  // namespace
}  // namespace game
