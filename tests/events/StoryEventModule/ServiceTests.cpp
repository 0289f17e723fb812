/*
 * Leads the two story event services, the plain story and the holiday fair, through their states
 * with a clock set by hand. EnterLobby moves an event towards its start, Begin or StartEvent sets
 * it going, and won levels or the clock bring it to its end. Another StartStory or StartHoliday
 * stands for a restart, after which the event has to be found again as it was saved. One test
 * turns the calls of both analytics services into lines of text and compares them.
 */
#include <gmock/gmock.h>

#include <nlohmann/json.hpp>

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
  // Reads the progress from the profile and not from the service, so it shows what a restart would
  // find.
  const StoryEventProgressData& Progress() {
    return project.Resolve<IUserProfile>().Get<StoryEventData>().eventProgressData;
  }
};

class HolidayEvent : public SmallEvents {
 protected:
  State Now() { return holiday->State().Value(); }
  // Whole days from kStart to the end of the active event: 05-06-26 gives "4", as kStart is
  // midnight on the first of June. The division drops the rest of a day.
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
  // One second before the end, so that the 1.5 seconds of the loop carry the story over it.
  SetClock(3 * kDay - 1);
  Loop::RunFor(1.5);
  EXPECT_EQ(Now(), State::EventEnded);

  // The number is in days, and a story that has already ended runs again.
  story->ExtendEventTime(2);
  EXPECT_EQ(Now(), State::EventInProgress);
  EXPECT_NEAR(story->ActiveStoryEvent()->timeLeft->Value(), 2 * kDay, 2);
  for (int level = 0; level < 3; ++level) story->CompleteActiveLevel();
  EXPECT_EQ(Now(), State::EventCompleted);
  story->EndEvent();
  EXPECT_EQ(Now(), State::WaitingForNextEvent);
  EXPECT_EQ(story->ActiveStoryEvent(), nullptr);
  EXPECT_FALSE(Progress().IsEventExists());
  EXPECT_EQ(project.Resolve<IUserProfile>().Get<StoryEventData>().lastEventEndTime, services.Now())
      << "the next one waits from now on";
  EnterLobby(*story);
  EXPECT_EQ(Now(), State::WaitingForNextEvent);  // everybody meets it once
}

// Whatever the state is, another start of the game finds it again, and all that was won.
TEST_F(Story, ARestartLosesNothing) {
  StartStory();
  Begin(*story);
  // The steps build on each other: a level is won, day 4 lies beyond the three days of the story,
  // two more days bring it back, and two more levels make three. The extension stands before those
  // levels so that they are won in a running story.
  const std::function<void()> steps[] = {[] {}, [this] { story->CompleteActiveLevel(); }, [] { SetClock(4 * kDay); },
                                         [this] { story->ExtendEventTime(2); },
                                         [this] { story->CompleteActiveLevel(), story->CompleteActiveLevel(); }};
  for (const auto& step : steps) {
    step();
    Loop::RunFor(1.5);
    // Noted after the loop has let the story notice a changed clock, and before the restart.
    const State state = Now();
    const int levels = story->ActiveStoryEvent()->LevelsCompleted();
    StartStory();
    EXPECT_EQ(Now(), state);
    EXPECT_EQ(story->ActiveStoryEvent()->LevelsCompleted(), levels);
  }
  EXPECT_EQ(Now(), State::EventCompleted);
}

TEST_F(Story, WaitsForTheJourneyAndForTheLastOne) {
  // Lies 50000 seconds ahead of the clock. Taken as it stands, the hour of waiting would end only
  // at 53600.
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
  // The hour runs from time 0, so ten seconds are missing here and none at 3601.
  SetClock(3590);
  EXPECT_EQ(look(), State::WaitingForEventConditions);
  SetClock(3601);
  EXPECT_EQ(look(), State::EventReadyToStart);

  // Set back while a story runs, it lengthens neither that nor the wait for the next one.
  SetClock(100 * kDay);
  // Begun on day 100, it would end on day 103, almost 103 days away once the clock is back at
  // 3601. That has to shrink to the three days a story lasts.
  story->StartEvent();
  SetClock(3601);
  look();
  EXPECT_LE(story->ActiveStoryEvent()->timeLeft->Value(), 3 * kDay);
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
  // An empty collection does not say that the story is gone, so the story waits and keeps its
  // progress.
  const StoryEventCollection nothing;
  StartStory(nothing);
  EXPECT_EQ(Now(), State::PreloadingResources);
  // Story 1 is listed, but its first level cannot be found, so it waits as well. The collection
  // further down lists only story 2, and that is what drops story 1 with its progress.
  EXPECT_EQ(configure(R"([{"id": "1", "name": "Spring", "firstLevelId": "what?"}])"), State::PreloadingResources);
  EnterLobby(*story);
  EXPECT_EQ(Progress().levelsCompleted, 1);
  EXPECT_EQ(configure(R"([{"id": "2", "name": "Summer", "firstLevelId": "1se"}])"), State::WaitingForNextEvent);
  EXPECT_FALSE(Progress().IsEventExists());
}

TEST_F(Story, AListenerThatThrowsHarmsNobody) {
  StartStory();
  Begin(*story);
  // Throws whenever it is told of a state, yet the third level has to be saved and the state has
  // to reach EventCompleted.
  const Subscription broken = story->State().AddListener([](State) { throw std::runtime_error("broken"); }, false);
  for (int level = 0; level < 3; ++level) story->CompleteActiveLevel();
  EXPECT_EQ(Progress().levelsCompleted, 3);
  EXPECT_EQ(Now(), State::EventCompleted);
}

TEST_F(Story, SpeaksThePlayersLanguage) {
  StartStory();
  Begin(*story);
  EXPECT_EQ(story->ActiveStoryEvent()->chapters[0].text, "It began");
  // The event is not started again, so its text has to follow the language while it runs.
  project.Resolve<IUserProfileSettings>().SetLanguageCode("de");
  EXPECT_EQ(story->ActiveStoryEvent()->chapters[0].text, "Es begann");
}

// What analytics hears of an album in which one level was won; "event" and "level" stand for what tells them apart.
template <class Analytics>
std::set<std::string> Tell(Analytics& analytics, const BaseStoryEventModel& event) {
  // The list of calls goes on growing, so only what comes after this size was told here.
  const size_t before = engine::StandIn::Calls().size();
  analytics.SendEventDownloaded(2, event);
  analytics.SendEventStartedPopUpShown(event);
  analytics.SendAlbumPageShown(event, 1, 2, "level-2", true);
  analytics.SendAlbumPageAction(event, 2, -1, "", StoryEventAlbumPageAction::Exit);
  analytics.SendAlbumPictureOpen(event, 1);
  analytics.SendAlbumFullStory(event);
  analytics.SendEventEndedPopUpShown(event, 7, StoryEventEndPopupType::ExtraDayProposition);
  analytics.SendEventEndedPopUpAction(event, 7, StoryEventEndPopupType::ExtraDayProposition,
                                      StoryEventEndPopupAction::GetExtraDay);
  analytics.SendEventEnded(event);
  // A set sorts the lines, so the order of the calls does not matter to the expectations, and two
  // equal lines would become one.
  std::set<std::string> told;
  for (size_t i = before; i < engine::StandIn::Calls().size(); ++i) {
    const auto call = nlohmann::json::parse(engine::StandIn::Calls()[i]);
    auto parameters = call["parameters"];
    std::string line = call["name"].get<std::string>();
    // erase returns how many keys it took out, so the short word appears only if both were there.
    if (parameters.erase("event id") + parameters.erase("event type") == 2) line += ", event";
    if (parameters.erase("level") + parameters.erase("level id") == 2) line += ", level";
    // What is left follows sorted by name, and dump keeps the quotes around strings, as in: page
    // state "secret".
    for (const auto& [name, value] : parameters.items()) line += ", " + name + " " + value.dump();
    told.insert(line);
  }
  return told;
}

TEST_F(Story, AnalyticsHearsHowPlayersFare) {
  // One level is won here and one in the story below, so both services report the same progress.
  PlaySmallFair(project, {}, 1);
  StartStory();
  Begin(*story);
  story->CompleteActiveLevel();
  const std::set<std::string> ofStory = Tell(project.Resolve<IStoryEventAnalytics>(), *story->ActiveStoryEvent());
  const std::string ended = R"(basic levels amount 7, event levels completed 1, result "part done", )";
  // The lines stand in the order of their characters: "event ended pop-up" comes before "event
  // ended," because a space sorts before a comma. The 259200 seconds are the three days of the
  // story.
  EXPECT_THAT(ofStory,
              ElementsAre("album full story, event, level",
                          R"(album page action, event, level, page number 2, page state "secret", result "exit")",
                          R"(album page shown, event, level, event level 2, event level id "level-2", )"
                          R"(is first shown true, page number 1, page state "part done", time to end 259200)",
                          "album picture open, event, level, page number 1",
                          R"(event ended pop-up action, event, action "get extra day", )" + ended +
                              R"(type "extra day proposition")",
                          "event ended pop-up shown, event, " + ended + R"(type "extra day proposition")",
                          R"(event ended, event, result "part done")", "event started pop-up shown, event, level",
                          "story event downloaded, event order 2"));

  std::set<std::string> ofHoliday = Tell(project.Resolve<IHolidayStoryEventAnalytics>(),
                                         *project.Resolve<IHolidayStoryEventService>().ActiveStoryEvent());
  // Takes away what both services tell in the same words; the four lines left are where the
  // holiday differs.
  for (const std::string& line : ofStory) ofHoliday.erase(line);
  EXPECT_THAT(ofHoliday,
              ElementsAre(HasSubstr("time to end"), "event downloaded, event, level, event order 2",
                          HasSubstr("holiday extra day"), R"(event ended, event, level, result "part done")"));
}

TEST_F(HolidayEvent, IsChosenByItsDatesAndMetOnce) {
  std::string fairs;
  // The first start is not a date, the second fair has only ten minutes left, the third runs until
  // day 4 and the fourth begins on day 2. On day 0 the third is chosen. Only the first pair names
  // its type, which the braces after it take over.
  for (const auto& [start, end] : {std::pair("yesterday", "22-06-26 00:00:00"),
                                   {"01-05-26 00:00:00", "01-06-26 00:10:00"},
                                   {"01-05-26 00:00:00", "05-06-26 00:00:00"},
                                   {"03-06-26 00:00:00", "22-06-26 00:00:00"}})
    fairs += (fairs.empty() ? "" : ",") + SmallFair{start, end}.ToJson();
  Configure("HolidayStoryEventCollection", "[" + fairs + "]");
  StartHoliday();
  WinJourney(2);
  EnterLobby(*holiday);
  EXPECT_EQ(End(), "none") << "nobody meets it before the third level";
  WinJourney(3);
  EnterLobby(*holiday);
  EXPECT_EQ(End(), "4");
  EnterLobby(*holiday);
  EXPECT_EQ(Now(), State::EventReadyToStart);

  SetClock(5 * kDay);  // it was never begun
  EnterLobby(*holiday);
  EXPECT_EQ(End(), "21");
  Begin(*holiday);
  EXPECT_EQ(Now(), State::EventInProgress);
  // It ends on day 21 and today is day 5.
  EXPECT_EQ(holiday->ActiveStoryEvent()->timeLeft->Value(), 16 * kDay);
  StartHoliday();
  EXPECT_EQ(End(), "21");
  // No fair is to come after this one, and the largest number says so.
  EXPECT_EQ(holiday->GetTimeToNextEvent(), std::numeric_limits<int64_t>::max());

  SetClock(22 * kDay);
  Loop::RunFor(1.5);
  inventory.counts["currency/holiday"] = 7;
  holiday->EndEvent();
  EXPECT_EQ(inventory.counts["currency/holiday"], 0);
  // By their dates the third and the fourth fair both run on day 3, but both were met already,
  // even the one that was never begun.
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
  // With all three levels won the letters are bare again, though the time of the fair is not up.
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
  // The next gift was due at 3600, which is 53600 seconds away from here. The wait has to shrink
  // to one hour from the new time.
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
