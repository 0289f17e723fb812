#pragma once

#include "game/base/AudioModule/Feature/AudioResources.h"
#include "game/levels/LevelsModule/Infrastructure/ILevelService.h"
#include "game/levels/LevelsModule/Infrastructure/LevelQueries.h"
#include "game/play/Gameplay/Feature/Screen/GameplayPopupPresenter.h"
#include "game/play/Gameplay/Infrastructure/IGameSessionFactory.h"
#include "game/play/TutorialModule/Infrastructure/ITutorialManager.h"
#include "tests/App/WholeGame.h"
#include "tests/LevelPictures.h"

namespace game {

// Plays by taps on the screen, as somebody who knows the phrases; a test of a feature that matters in play stands on
// it:
//
//   TEST_F(Play, OneLevelAfterAnother) {
//     StartInLobby();
//     EnterLevel();
//     MakeMistakes(2);
//     Solve();
//     BackToLobby();
//     EXPECT_EQ(Errors(), Lines());
//   }
class Play : public WholeGame {
 protected:
  void StartInLobby(engine::Vector2 screen = {1080, 1920}, const Game::Options& options = {}) {
    Start(screen, options);
    ASSERT_TRUE(ReachState(GameState::Lobby));
    SkipLobbyLessons();
    Loop::RunFor(0.5);
  }
  void SkipLobbyLessons() {
    for (const TutorialType known :
         {TutorialType::DailyMissionOffer, TutorialType::DailyChallengeOfferLobby, TutorialType::Profile,
          TutorialType::WelcomeToTournament, TutorialType::TournamentFirstEntry, TutorialType::TournamentBaseRules,
          TutorialType::MultiplayerTapButton})
      Service<ITutorialManager>().CompleteTutorialAndGiveReward(known);
  }
  // Ends when the level can be played.
  void EnterLevel() {
    engine::Player::Click("playButton");
    ASSERT_TRUE(ReachState(GameState::Gameplay));
    ASSERT_EQ(Errors(), Lines());
    Loop::RunFor(2);
    PassLessons();
  }
  // Does what lessons ask for, until none is left.
  void PassLessons() {
    constexpr const char* kPlacesToTap[] = {"TutorialIntroPopupView/Window/closeButton",
                                            "InteractableTutorialItemView/button", "ToolTipInfoTextTutorialItem/Panel",
                                            "SwipeZoneTutorialItem"};
    while (true) {
      const auto place =
          std::ranges::find_if(kPlacesToTap, [](const char* path) { return engine::Player::IsThere(path); });
      if (place == std::end(kPlacesToTap)) return;
      engine::Player::Click(*place);
      Loop::RunFor(2);
    }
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
    engine::Player::Press(Stage().presenter->GetPresenter<IGameplayKeyboardPresenter>()->GetLetterPosition(letter));
  }
  void TypeSolution() { Type(*GetSelectedPhraseLetter(Level().phrase).alphabetLetter); }
  void TypeWrongLetter() {
    const AlphabetLetterModel* const solution = GetSelectedPhraseLetter(Level().phrase).alphabetLetter;
    const AlphabetLetters& letters = Level().alphabetLetters;
    Type(*std::find_if(letters.begin(), letters.end(), [solution](const AlphabetLetterModel& letter) {
      return &letter != solution && letter.state != AlphabetLetterState::Completed;
    }));
  }
  void MakeMistakes(int count) {
    for (; count > 0; --count) {
      TypeWrongLetter();
      Loop::RunFor(1.5);
    }
  }
  // Types five letters a second.
  void Solve() {
    const int typed = Level().stats.symbolsEnter;
    int taps = 0;
    for (const GameSessionModel* stage = &Stage(); !IsAllLettersCompleted(Level()) && taps < 200; ++taps) {
      TypeSolution();
      Loop::RunFor(0.17);
      if (stage == std::exchange(stage, &Stage())) continue;
      Loop::RunFor(4);  // the picture gives way to the phrase
      PassLessons();
    }
    // A blocker that opens takes the selection along, and keeps the player from typing meanwhile.
    EXPECT_LE(taps, Level().stats.symbolsEnter - typed + 2) << "taps were lost in " << Level().levelId;
    ASSERT_TRUE(ReachState(GameState::Completed, 5));
    Loop::RunFor(3);
  }
  void PlayInstead(LevelType levelType, CipherType cipherType, MechanicType mechanics) {
    LevelLocalizationConfig text;
    text.quoteShort = u"A quiet star still finds its way home.";
    text.picture = {8, 11, "moon"};
    text.theme = "Night";
    text.copyright = "The sailor’s log";
    for (int i = 0; i < 36; i += 3) text.cipherIndices.push_back(i);
    LoadLevelPictures(Service<PictureSpriteProvider>());
    PlayInstead(Service<ILevelService>().CreateLevel(7, "night", "en", false, text, cipherType, levelType, mechanics));
  }
  void PlayInstead(std::shared_ptr<LevelModel> level) {
    engine::Container& gameplay = TheGame().Project().Resolve<engine::Container>("Gameplay");
    Service<IGameplayProvider>().Gameplay()->RestartGame(gameplay.Resolve<IGameSessionFactory>().Create(level));
  }
  // The names of the music and the sounds that can be heard now.
  static std::set<std::string> Heard() {
    std::set<std::string> heard;
    for (const auto& root : engine::Scenes::Roots())
      if (root->Get<AudioResources>())
        for (const auto& source : root->GetAllBelow<engine::AudioSource>())
          if (source->IsPlaying() && source->Volume() > 0) heard.insert(source->Clip()->Name());
    return heard;
  }
  void WelcomeWhoWasWon() {
    while (engine::Player::IsThere("ProfileRewardStatusPopupView")) {
      engine::Player::Click("ProfileRewardStatusPopupView/Window/closeButton");
      Loop::RunFor(1.5);
    }
  }
  // As who reads that an event has begun, and looks where it is.
  void GreetEvents() {
    while (engine::Player::IsThere("StoryEventNewsPopupView")) {
      engine::Player::Click("StoryEventNewsPopupView/Window/closeButton");
      Loop::RunFor(2.5);
      PassLessons();
    }
  }
  void BackToLobby() {
    engine::Player::Click("nextButton");
    ASSERT_TRUE(ReachState(GameState::Lobby));
    Loop::RunFor(4);  // a festival's finds fly first
    WelcomeWhoWasWon();
    GreetEvents();
    LeaveStarLevel();
  }
  // One that is offered in the lobby waits for another day.
  static void LeaveStarLevel() {
    if (!engine::Player::IsThere("StarLevelOfferPopupView")) return;
    for (int i = 0; i < 2; ++i) {
      engine::Player::Click("StarLevelOfferPopupView/Window/closeButton");
      Loop::RunFor(1);
    }
  }
};

}  // namespace game
