/*
 * Checks how score labels over one letter follow each other in time. Three requests go to the
 * queue together, and the texts of the cell's active children are read as the loop runs.
 */
#include <gmock/gmock.h>

#include "engine/widgets/Text.h"
#include "game/duels/MultiplayerGameplay/Infrastructure/IScoreIndicatorsQueue.h"
#include "tests/duels/DuelRoom.h"

namespace game {
namespace {

using testing::ElementsAre;

class DuelLabels : public DuelRoom {
 protected:
  DuelLabels() { Loop::Step(); }  // the templates load

  // What stands over the letter.
  std::string Shown() const {
    std::string texts;
    for (int i = 0; i < cell->ChildCount(); ++i)
      if (cell->Child(i).ActiveSelf()) texts += cell->Child(i).GetAllBelow<engine::Text>().at(0)->GetText() + " ";
    return texts;
  }

  const std::vector<ScoreIndicatorRequest> requests = {
      {{ScoreIndicatorType::LetterPoints, 15, ScoreChangeType::Increase}, {}},
      {{ScoreIndicatorType::Multiplayer, 2, ScoreChangeType::Decrease}, {}},
      {{ScoreIndicatorType::LetterPoints, 5, ScoreChangeType::Decrease}, {}}};
  const Ref<SceneObject> cell = engine::Template::Parse("<Rect/>", "cell.xml")->Instantiate(project);
};

TEST_F(DuelLabels, ComeOneAfterAnotherInEachDuel) {
  for (int duel = 0; duel < 2; ++duel) {
    auto& queue = Service<IScoreIndicatorsQueue>();
    std::vector<ScoreIndicatorRequest> labels = requests;
    for (ScoreIndicatorRequest& label : labels) label.container = cell;
    std::vector<std::string> shown;
    queue.EnqueueIndicatorAsync(labels, {}).Forget();
    for (const double seconds : {0.5, 0.1, 0.4, 0.15}) {
      // Each reading comes before its wait, so the four stand for 0, 0.5, 0.6 and 1 second, and
      // the check after the loop for 1.15. The first label thus goes between 0.6 and 1, and the
      // third comes between 1 and 1.15.
      shown.push_back(Shown());
      Loop::RunFor(seconds);
    }
    EXPECT_THAT(shown, ElementsAre("+15 ", "+15 ", "+15 x2 ", "x2 "));
    EXPECT_EQ(Shown(), "x2 -5 ");
    Loop::RunFor(2);
    EXPECT_EQ(Shown(), "");
    // The second pass asks for the service again and must see the same times after this.
    queue.Dispose();
  }
}

}  // namespace
}  // namespace game
