#include "engine/widgets/Text.h"
#include "game/events/StoryEventModule/Infrastructure/IBaseStoryEventService.h"
#include "game/events/StoryEventModule/Infrastructure/IStoryEventLevels.h"
#include "tests/App/Play.h"

namespace game {
namespace {

using engine::Player;

// The story and the festival as the content has them.
class Albums : public Play {
 protected:
  // Enters the lobby with so many levels won, as often as it takes until the events have begun. Their lessons are still
  // to come.
  void BeginEvents(int levelsWon, engine::Vector2 screen = {1080, 1920}) {
    StartInLobby(screen);
    for (const TutorialType lesson : engine::ValuesOf<TutorialType>())
      if (lesson != TutorialType::StoryEventAlbum && lesson != TutorialType::HolidayStoryEventAlbum &&
          lesson != TutorialType::HolidayStoryEventChapter)
        Service<ITutorialService>().CompleteTutorial(lesson);
    WinLevels(levelsWon);
    for (int visit = 0; visit < 3; ++visit) {
      EnterLobbyAfterWin();
      Loop::RunFor(6);
      Player::Shoot("event-visit-" + std::to_string(visit));
      std::printf("visit %d story %d holiday %d\n", visit, int(Service<IStoryEventService>().State().Value()),
                  int(Service<IHolidayStoryEventService>().State().Value()));
    }
  }
};

TEST_F(Albums, StoryUnwrapsPieceByPiece) {
  BeginEvents(13);
  EXPECT_EQ(Errors(), Lines());
}

}  // namespace
}  // namespace game
