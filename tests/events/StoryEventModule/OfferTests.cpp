#include <list>

#include "game/base/NavigationModule/Infrastructure/NavigationRoutes.h"
#include "game/events/StoryEventModule/Infrastructure/StoryEventPopups.h"
#include "game/events/StoryEventOfferModule/Feature/StoryEventOfferService.h"
#include "tests/Results.h"
#include "tests/events/SmallEvents.h"

namespace game {
namespace {

using Answer = StoryEventTimeIsUpProposalResult;

// Writes down which popups open. Albums stay open; the others close at once, the question with an answer.
struct Popups final : INavigation {
  Event<const Route&>& OnOpenWindowHandler() override { return opened; }
  Event<const Route&>& OnCloseWindowHandler() override { return closed; }
  std::string GetPreviousWindow() const override { return ""; }
  std::optional<Route> GetCurrentWindow() const override { return std::nullopt; }
  bool IsLobbyInSight() const override { return albums.empty(); }
  bool IsOpen(const Route& route) const override { return albums.contains(route.Path()); }
  Task<bool> Navigate(Route, NavigationOptions, CancellationToken) override { return CompletedTask(true); }
  void Closed(INavigationRoutePresenter&, std::any) override {}
  bool TryToClose(const Route&) override { return false; }
  Task<End> Run(Route route, NavigationOptions, CancellationToken token) override {
    names += route.Path().substr(std::string("Story Event ").size()) + " ";
    if (route == NavigationRoutes::StoryEventPopup || route == NavigationRoutes::HolidayStoryEventPopup) {
      albums.insert(route.Path());
      auto reading = engine::While([this, route] { return IsOpen(route); }, token);
      co_await reading;
    }
    if (route != NavigationRoutes::StoryEventTimeIsUpProposalPopup) co_return End(true);
    co_return End(true, answer == Answer::None ? std::any() : std::any(answer));
  }

  Event<const Route&> opened, closed;
  std::set<std::string> albums;
  Answer answer = Answer::None;
  std::string names;
};

class EventOffer : public SmallEvents {
 protected:
  EventOffer() {
    StartStory();
    content::OffersItem row;
    row.set_id(OfferNames::StoryEventOffer);
    row.set_level(3);
    row.set_metadata(R"({"extraDayCount": 1, "completedPercent": 50, "timeFromLastSession": 48})");
    offer = std::make_shared<StoryEventOfferService>(
        tools, *story, rewards, engine::Id<StoryEventType::Story, IStoryEventLevelService>{*story});
    static_cast<IOfferService&>(*offer).Initialize(StoryEventOfferDataService().CreateOfferModel(row));
  }
  ~EventOffer() override { offer->Dispose(); }

  std::string TryStart() { return Hear(offer->TryStartStoryEventIfReady(true, StoryEventType::Story, {})); }
  std::string TryEnd() { return Hear(offer->TryEndStoryEventIfFinished(StoryEventType::Story, {})); }
  // What opened, and whether anything began or ended.
  std::string Hear(Task<bool> task) {
    std::optional<bool>& answer = answers.emplace_back();
    engine::Keep(std::move(task), answer).Forget();
    Loop::RunFor(0.1);
    return std::exchange(popups.names, "") + (answer ? *answer ? "yes" : "no" : "…");
  }
  void Play(int levels, int64_t until) {
    EnterLobby(*story);
    EnterLobby(*story);
    TryStart();
    project.Resolve<IUserProfile>().Change<StoryEventData>(
        [](auto& data) { data.eventProgressData.levelPlayedLastTime = kStart + 5 * kDay / 2; });
    for (int i = 0; i < levels; ++i) story->CompleteActiveLevel();
    SetClock(until);
    Loop::RunFor(1.5);
  }

  struct NoRewards final : IStoryEventRewardService {
    bool HasUnclaimedRewards() const override { return false; }
    Task<> GiveRewards(CancellationToken) override { return CompletedTask(); }
  } rewards;
  std::list<std::optional<bool>> answers;
  Popups popups;
  StoryEventOfferTools tools{services.journey, *group, popups, services.settings, services.tutorials, services.clock};
  std::shared_ptr<StoryEventOfferService> offer;
};

TEST_F(EventOffer, BeginsWithAWelcomeWhenTheEventIsReady) {
  EnterLobby(*story);
  EXPECT_EQ(TryStart(), "no");
  EnterLobby(*story);
  EXPECT_EQ(offer->State().Value(), OfferState::Active);
  EXPECT_EQ(TryStart(), "Welcome Popup yes");
  EXPECT_EQ(offer->State().Value(), OfferState::Ready);
}

TEST_F(EventOffer, EndsAsThePlayerDeservesIt) {
  const struct {
    int levels;
    int64_t until;
    Answer answer;
    const char* end;
    StoryEventState state;
  } cases[] = {
      {3, kDay, Answer::None, "no", StoryEventState::EventCompleted},
      {3, 4 * kDay, Answer::None, "End Popup yes", StoryEventState::WaitingForNextEvent},
      {1, 4 * kDay, Answer::None, "Time Is Up Popup yes", StoryEventState::WaitingForNextEvent},
      {2, 5 * kDay, Answer::None, "Time Is Up Popup yes", StoryEventState::WaitingForNextEvent},  // long away
      {2, 4 * kDay, Answer::None, "Time Is Up Proposal Popup no", StoryEventState::EventEnded},
      {2, 4 * kDay, Answer::End, "Time Is Up Proposal Popup yes", StoryEventState::WaitingForNextEvent},
      {2, 4 * kDay, Answer::Continue, "Time Is Up Proposal Popup no", StoryEventState::EventInProgress},
  };
  for (const auto& [levels, until, answer, end, state] : cases) {
    SCOPED_TRACE(end);
    SetClock(0);
    project.Resolve<IUserProfile>().Set(StoryEventData());
    if (story->ActiveStoryEvent()) story->SetEndEventTime(0), Loop::RunFor(1.5), story->EndEvent();
    project.Resolve<IUserProfile>().Set(StoryEventData());
    Play(levels, until);
    popups.answer = answer;
    EXPECT_EQ(TryEnd(), end);
    EXPECT_EQ(story->State().Value(), state);
  }
}

TEST_F(EventOffer, WaitsForAllAlbumsAndEndsOnce) {
  Play(1, kDay);
  offer->OpenAlbum(StoryEventType::Story, {}).Forget();
  offer->OpenAlbum(StoryEventType::Holiday, {}).Forget();
  popups.names.clear();
  SetClock(4 * kDay);
  Loop::RunFor(1.5);
  EXPECT_EQ(TryEnd(), "…");
  EXPECT_EQ(TryEnd(), "…");
  EXPECT_NE(story->ActiveStoryEvent(), nullptr);
  popups.albums.erase(NavigationRoutes::StoryEventPopup.Path());
  Loop::RunFor(0.1);
  EXPECT_EQ(popups.names, "") << "the other one is still open";
  popups.albums.clear();
  Loop::RunFor(0.1);
  EXPECT_EQ(popups.names, "Time Is Up Popup ");
  EXPECT_EQ(answers.back(), true);
}

TEST_F(EventOffer, IsNotThereInALanguageWithoutTheEvent) {
  Play(3, kDay);
  project.Resolve<IUserProfileSettings>().SetLanguageCode("fr");
  EXPECT_EQ(offer->State().Value(), OfferState::Inactive);
  EXPECT_EQ(story->ActiveStoryEvent(), nullptr);
}

}  // namespace
}  // namespace game
