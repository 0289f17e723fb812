#include <gmock/gmock.h>

#include "tests/Calls.h"
#include "tests/events/SmallEvents.h"

namespace game {
namespace {

using State = StoryEventState;
using testing::ElementsAre;
using testing::HasSubstr;

class Story : public SmallEvents {
 protected:
  State Now() { return story->State().Value(); }
  const StoryEventProgressData& Progress() {
    return project.Resolve<IUserProfile>().Get<StoryEventData>().eventProgressData;
  }
};

class HolidayEvent : public SmallEvents {
 protected:
  State Now() { return holiday->State().Value(); }
  std::string End() {
    const auto event = holiday->ActiveHolidayEvent();
    return event ? std::to_string((TimestampHelperOf(event->dateEnd) - kStart) / kDay) : "none";
  }
  static int64_t TimestampHelperOf(DateTime date) {
    return std::chrono::duration_cast<std::chrono::seconds>(date.time_since_epoch()).count();
  }
};

TEST_F(Story, GoesFromItsChoiceToItsEnd) {
  StartStory();
  EnterLobby(*story);
  EXPECT_EQ(Now(), State::PreloadingResources);
  EnterLobby(*story);
  EXPECT_EQ(Now(), State::EventReadyToStart);
  story->StartEvent();
  EXPECT_EQ(Now(), State::EventInProgress);
  EXPECT_EQ(story->ActiveStoryEvent()->timeLeft->Value(), 3 * kDay);
  SetClock(3 * kDay - 1);
  Loop::RunFor(1.5);
  EXPECT_EQ(Now(), State::EventEnded);

  story->ExtendEventTime(1);
  EXPECT_EQ(Now(), State::EventInProgress);
  EXPECT_NEAR(story->ActiveStoryEvent()->timeLeft->Value(), kDay, 2);
  for (int level = 0; level < 3; ++level) story->CompleteActiveLevel();
  EXPECT_EQ(Now(), State::EventCompleted);
  story->EndEvent();
  EXPECT_EQ(Now(), State::WaitingForNextEvent);
  EXPECT_EQ(story->ActiveStoryEvent(), nullptr);
  EXPECT_FALSE(Progress().IsEventExists());
  EnterLobby(*story);
  EXPECT_EQ(Now(), State::WaitingForNextEvent);  // everybody meets it once
}

// Whatever the state is, another start of the game finds it again, and all that was won.
TEST_F(Story, ARestartLosesNothing) {
  StartStory();
  Begin(*story);
  const std::function<void()> steps[] = {[] {}, [this] { story->CompleteActiveLevel(); }, [] { SetClock(4 * kDay); },
                                         [this] { story->ExtendEventTime(2); },
                                         [this] { story->CompleteActiveLevel(), story->CompleteActiveLevel(); }};
  for (const auto& step : steps) {
    step();
    Loop::RunFor(1.5);
    const State state = Now();
    const int levels = story->ActiveStoryEvent()->LevelsCompleted();
    StartStory();
    EXPECT_EQ(Now(), state);
    EXPECT_EQ(story->ActiveStoryEvent()->LevelsCompleted(), levels);
  }
  EXPECT_EQ(Now(), State::EventCompleted);
}

TEST_F(Story, WaitsForTheJourneyAndForTheLastOne) {
  project.Resolve<IUserProfile>().Change<StoryEventData>([](auto& data) { data.lastEventEndTime = kStart + 50000; });
  WinJourney(2);
  StartStory();
  const auto look = [this] {
    EnterLobby(*story);
    return Now();
  };
  look();
  EXPECT_EQ(look(), State::WaitingForEventConditions);
  WinJourney(3);
  // The clock was set back: the hour begins now.
  EXPECT_EQ(look(), State::WaitingForEventConditions);
  SetClock(3590);
  EXPECT_EQ(look(), State::WaitingForEventConditions);
  SetClock(3601);
  EXPECT_EQ(look(), State::EventReadyToStart);
}

TEST_F(Story, IsKeptWhileTheContentIsMissing) {
  StartStory();
  Begin(*story);
  story->CompleteActiveLevel();
  const auto configure = [this](const char* events) {
    Configure("StoryEventCollection", events);
    StartStory();
    return Now();
  };
  EXPECT_EQ(configure("[]"), State::PreloadingResources);
  EXPECT_EQ(configure(R"([{"id": "1", "name": "Spring", "firstLevelId": "what?"}])"), State::PreloadingResources);
  EnterLobby(*story);
  EXPECT_EQ(Progress().levelsCompleted, 1);
  EXPECT_EQ(configure(R"([{"id": "2", "name": "Summer", "firstLevelId": "1se"}])"), State::WaitingForNextEvent);
  EXPECT_FALSE(Progress().IsEventExists());
}

TEST_F(Story, AListenerThatThrowsHarmsNobody) {
  StartStory();
  Begin(*story);
  const Subscription broken = story->State().AddListener([](State) { throw std::runtime_error("broken"); }, false);
  for (int level = 0; level < 3; ++level) story->CompleteActiveLevel();
  EXPECT_EQ(Progress().levelsCompleted, 3);
  EXPECT_EQ(Now(), State::EventCompleted);
}

TEST_F(Story, SpeaksThePlayersLanguage) {
  StartStory();
  Begin(*story);
  EXPECT_EQ(story->ActiveStoryEvent()->chapters[0].text, "It began");
  project.Resolve<IUserProfileSettings>().SetLanguageCode("de");
  EXPECT_EQ(story->ActiveStoryEvent()->chapters[0].text, "Es begann");
}

TEST_F(HolidayEvent, IsChosenByItsDatesAndMetOnce) {
  std::string fairs;
  for (const auto& [start, end] : {std::pair("yesterday", "22-06-26 00:00:00"),
                                   {"01-05-26 00:00:00", "01-06-26 00:10:00"},
                                   {"01-05-26 00:00:00", "05-06-26 00:00:00"},
                                   {"03-06-26 00:00:00", "22-06-26 00:00:00"}})
    fairs += (fairs.empty() ? "" : ",") + SmallFair{start, end}.ToJson();
  Configure("HolidayStoryEventCollection", "[" + fairs + "]");
  StartHoliday();
  EnterLobby(*holiday);
  EXPECT_EQ(End(), "4");
  EnterLobby(*holiday);
  EXPECT_EQ(Now(), State::EventReadyToStart);

  SetClock(5 * kDay);  // it was never begun
  EnterLobby(*holiday);
  EXPECT_EQ(End(), "21");
  Begin(*holiday);
  EXPECT_EQ(Now(), State::EventInProgress);
  EXPECT_EQ(holiday->ActiveStoryEvent()->timeLeft->Value(), 16 * kDay);
  StartHoliday();
  EXPECT_EQ(End(), "21");
  EXPECT_EQ(holiday->GetTimeToNextEvent(), std::numeric_limits<int64_t>::max());

  SetClock(22 * kDay);
  Loop::RunFor(1.5);
  inventory.counts["currency/holiday"] = 7;
  holiday->EndEvent();
  EXPECT_EQ(inventory.counts["currency/holiday"], 0);
  SetClock(3 * kDay);
  EnterLobby(*holiday);
  EXPECT_EQ(End(), "none");
}

TEST_F(HolidayEvent, PutsItsItemsOnLettersWhileItRuns) {
  StartHoliday();
  EXPECT_EQ(holiday->ItemsOnLevel(LevelType::Basic), 0);
  Begin(*holiday);
  EXPECT_EQ(holiday->ItemsOnLevel(LevelType::Basic), 3);
  EXPECT_EQ(holiday->ItemsOnLevel(LevelType::Hard), 0);
  for (int level = 0; level < 3; ++level) holiday->CompleteActiveLevel();
  EXPECT_EQ(holiday->ItemsOnLevel(LevelType::Basic), 0);
}

TEST_F(HolidayEvent, GivesFreeItemsAgainAndAgain) {
  StartHoliday();
  Begin(*holiday);
  IHolidayStoryEventItemProvider& gifts = project.Resolve<IHolidayStoryEventItemProvider>();
  EXPECT_TRUE(gifts.TryGiveItem(1, "fair-1"));
  EXPECT_FALSE(gifts.TryGiveItem(1, "fair-1"));
  SetClock(1000);
  Loop::RunFor(1.5);
  EXPECT_NEAR(gifts.TimeLeft(), 2600, 2);
  SetClock(-50000);  // the clock was set back
  Loop::RunFor(1.5);
  EXPECT_NEAR(gifts.TimeLeft(), 3600, 2);
  SetClock(-50000 + 3605);
  Loop::RunFor(1.5);
  EXPECT_TRUE(gifts.TryGiveItem(1, "fair-1"));
  EXPECT_EQ(inventory.counts["currency/holiday"], 4);
}

}  // namespace
}  // namespace game
