/*
 * Checks two small services that depend on the gameplay settings: badges that light up on a button
 * while their notice is active, and the request for an app review at certain levels. Badges are
 * read through the active state of the button's children, review requests through the recorded
 * platform calls.
 */
#include "engine/core/Loop.h"
#include "game/player/GameAppReviewModule/Infrastructure/IGameAppReviewManager.h"
#include "game/player/GameplayNotifications/Infrastructure/IGameplayNotifications.h"
#include "tests/Calls.h"
#include "tests/GameModules.h"

namespace game {
namespace {

using Badges = GameModules;

TEST_F(Badges, FollowTheirNoticeUntilTheyAreDisposedOf) {
  Configure("GameplaySettings", R"({"notificationMechanic": 1})");
  auto& notices = project.Resolve<IGameplayNotifications>();
  const auto button = SceneObject::Create("button");
  const auto first = notices.CreateNotification("Daily", button);
  notices.Add("Daily");
  const auto second = notices.CreateNotification("Daily", button);
  const auto other = notices.CreateNotification("Profile", button);
  // One digit for each badge in the order of creation. "110" means that both Daily badges are lit,
  // the one made before Add as well as the one made after it, and Profile is dark.
  const auto shown = [&] {
    std::string text;
    for (int i = 0; i < button->ChildCount(); ++i) text += button->Child(i).ActiveSelf() ? "1" : "0";
    return text;
  };
  EXPECT_EQ(shown(), "110");
  EXPECT_TRUE(notices.IsActive("Daily"));
  EXPECT_GT(notices.GetLastShownTime("Daily"), DateTime());
  // A notice that was never shown reports the smallest date, not a default one.
  EXPECT_EQ(notices.GetLastShownTime("Profile"), DateTime::min());
  notices.Remove("Daily");
  EXPECT_EQ(shown(), "000");
  first->Dispose();
  notices.Add("Daily");
  // The disposed badge leaves the button only when the loop runs; after that two children remain,
  // hence two digits.
  Loop::Step();
  EXPECT_EQ(shown(), "10");
}

TEST_F(Badges, AreSwitchedByTheSettings) {
  auto& notices = project.Resolve<IGameplayNotifications>();
  notices.Add("Daily");
  EXPECT_FALSE(notices.IsActive("Daily"));
  Configure("GameplaySettings", R"({"notificationMechanic": 1})");
  // A notice added while the mechanic was off is lost, and switching it on later doesn't bring it
  // back.
  EXPECT_FALSE(notices.IsActive("Daily"));
}

using Review = GameModules;

TEST_F(Review, IsAskedForAtTheLevelsOfTheSettings) {
  Configure("GameplaySettings", R"({"rateUsLevel": 5, "rateUsRepeat": 20})");
  IGameAppReviewManager& review = project.Resolve<IGameAppReviewManager>();
  // Of these levels just 5, the first one set, and 20, a multiple of the repeat, lead to a launch.
  // The short run of the loop lets each request finish before the next.
  for (const int level : {0, 4, 5, 6, 20}) {
    review.CheckAndRequestReview(level);
    Loop::RunFor(0.1);
  }
  EXPECT_EQ(engine::CountCalls("Review.Launch"), 2);
  review.CheckAndRequestReview(20);
  review.CheckAndRequestReview(20);  // replaces the one before
  Loop::RunFor(0.1);
  // Both calls send a request, which makes 2 + 2 = 4, but only the later one goes on to launch,
  // which makes 2 + 1 = 3.
  EXPECT_EQ(engine::CountCalls("Review.Request"), 4);
  EXPECT_EQ(engine::CountCalls("Review.Launch"), 3);
}

}  // namespace
}  // namespace game
