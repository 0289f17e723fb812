/*
 * Puts the phrase of a level on the screen without the rest of the play screen and takes a picture
 * of it. The bed connects view, presenter and a counting lock, and Open then hands over the
 * session, selects a letter and lets time pass before the shot.
 */
#include "game/GameCommon/Infrastructure/IScreenLockController.h"
#include "game/Gameplay/Infrastructure/GameplayPanels.h"
#include "game/Gameplay/Infrastructure/GameplayPhraseView.h"
#include "game/Gameplay/Infrastructure/LetterPhraseBlockView.h"
#include "game/LevelsModule/Infrastructure/ILevelService.h"
#include "game/LevelsModule/Infrastructure/LevelQueries.h"
#include "tests/Gameplay/PanelTestBed.h"

namespace game {
namespace {

using engine::Loop;
using engine::Player;

// Counts who keeps the player from tapping.
struct CountingLock final : IScreenLockController {
  void Initialize(IInputBlockable&) override {}
  void RequestBlockInput() override { ++blocks; }
  void RequestUnblockInput() override { --blocks; }
  // Requests still open: two blocks and one unblock leave 1, so one holder's release does not free
  // another's.
  int blocks = 0;
};

// The phrase of a level, alone on the screen.
struct Phrase : PanelTestBed {
  explicit Phrase(float height = 1920) : PanelTestBed(height) {
    // The setting comes before Initialize, so it is in place when the presenter starts work.
    SetSettings(R"({"tutorialCopyCipherHighlight": 1})");
    presenter->Initialize(view, lock);
  }
  void Open(std::shared_ptr<LevelModel> level) {
    session = Play(std::move(level));
    presenter->SetGameSession(session);
    // Selects the letter where the level's carriage stands.
    presenter->SelectLetter(session->Level()->phrase.carriageIndex, false);
    Loop::RunFor(0.5);
  }

  GameplayPhraseView& view = Show<GameplayPhraseView>("<Template key='Gameplay/Phrase'/>");
  std::shared_ptr<IGameplayPhrasePresenter> presenter = Make<IGameplayPhrasePresenter>();
  CountingLock lock;
  std::shared_ptr<IGameSession> session;
};

TEST(PhrasePictures, Sample) {
  Phrase bed;
  bed.Open(bed.Build(u"A s_e_e_d_ asks_ t_i_m_e_ b_efore_ it_ can_ g_ive_ you_ sha_d_e."));
  Player::Shoot("phrase-sample");
  EXPECT_EQ(bed.log.Lines(), std::vector<std::string>());
}

}  // namespace
}  // namespace game
