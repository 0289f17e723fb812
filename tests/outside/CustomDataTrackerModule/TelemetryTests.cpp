/*
 * Checks when batches of telemetry events are posted and when events are dropped. The fixture
 * installs a transport that stores the bodies posted to one address and answers with a status the
 * test can change. Tests send events, start the scheduler and let the loop run for set times, then
 * count the posts.
 */
#include <gmock/gmock.h>

#include "engine/core/Loop.h"
#include "engine/net/ScriptedTransport.h"
#include "game/outside/CustomDataTrackerModule/Infrastructure/ITelemetryEventSchedulerService.h"
#include "game/outside/CustomDataTrackerModule/Infrastructure/ITelemetryEventSenderServiceWrapper.h"
#include "game/outside/CustomDataTrackerModule/Infrastructure/IUserEventBatchCollector.h"
#include "tests/GameModules.h"

namespace game {
namespace {

using engine::HttpAnswer;
using engine::HttpRequest;
using testing::HasSubstr;

class Telemetry : public GameModules {
 protected:
  Telemetry() {
    engine::Http::SetTransport(std::make_shared<engine::ScriptedTransport>([this](const HttpRequest& request) {
      // The body is stored before the answer is given, so a post that gets status 500 is counted
      // too.
      if (request.url == kUrl) posts.push_back(request.body);
      return HttpAnswer{.status = status};
    }));
  }
  void Send(int count) {
    for (int i = 0; i < count; ++i)
      project.Resolve<ITelemetryEventSenderServiceWrapper>().SendEvent("ad", "revenue", 0.25);
  }
  void Start(const std::string& url, int eventsPerBatch = 10) {
    scheduler.Initialize({.userId = "42",
                          .url = url,
                          .intervalInSeconds = 30,
                          .segmentId = "default",
                          .maxEventsPerBatch = eventsPerBatch});
  }

  static constexpr char kUrl[] = "https://telemetry.test/events";
  ITelemetryEventSchedulerService& scheduler = project.Resolve<ITelemetryEventSchedulerService>();
  std::vector<std::string> posts;
  int status = 200;
};

TEST_F(Telemetry, AFullBatchLeavesAtOnceAndAnotherAfterTheInterval) {
  Log::AllowAll();
  // These events are sent before the scheduler knows the user or the segment, yet the posted batch
  // must carry both.
  Send(10);
  Start(kUrl);
  Loop::RunFor(1);
  ASSERT_EQ(posts.size(), 1u);
  EXPECT_THAT(posts[0], testing::StartsWith(R"({"events":[{"UserId":"42","EventTime":)"));
  EXPECT_THAT(posts[0], HasSubstr(R"("ScreenName":null,"UserSegment":"default")"));
  EXPECT_THAT(posts[0], HasSubstr(R"("CustomData":{"revenue":0.25}})"));

  // Three events don't fill a batch of ten, so they wait for the 30 second interval. After 25 more
  // seconds there is still one post.
  Send(3);
  status = 500;
  Loop::RunFor(25);
  EXPECT_EQ(posts.size(), 1u);
  scheduler.SetAllowedToSendEvent(false);
  Loop::RunFor(60);
  EXPECT_EQ(posts.size(), 1u);
  // The interval ran out while sending was not allowed, so the waiting batch leaves within ten
  // seconds of permission.
  scheduler.SetAllowedToSendEvent(true);
  Loop::RunFor(10);
  EXPECT_EQ(posts.size(), 2u);
  EXPECT_TRUE(lines.Has("error: Failed to send telemetry data"));
  Loop::RunFor(40);
  EXPECT_EQ(posts.size(), 2u) << "what failed is lost, and nothing is sent without events";
}

TEST_F(Telemetry, WithoutASafeAddressNothingIsKept) {
  // The buffer is bounded even before a start: of 2000 events at most 1000 are kept.
  Send(2000);
  EXPECT_LE(project.Resolve<IUserEventBatchCollector>().EventBatch().size(), 1000u);
  Start("http://telemetry.test/events", 0);
  EXPECT_EQ(scheduler.State(), EventSchedulerState::NotCorrectUrl);
  // Events kept from before the start are cleared first, so that the last check shows the new one
  // being refused.
  project.Resolve<IUserEventBatchCollector>().ClearEvents();
  Send(1);
  EXPECT_TRUE(project.Resolve<IUserEventBatchCollector>().EventBatch().empty());
}

}  // namespace
}  // namespace game
