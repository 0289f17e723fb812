#include "bench/LobbyGame.h"
#include "engine/data/Log.h"
#include "game/events/StoryEventModule/Infrastructure/IBaseStoryEventService.h"
#include "game/events/StoryEventModule/Infrastructure/StoryEventData.h"
#include "game/levels/JourneyCoreModule/Infrastructure/ILevelProgressManager.h"

namespace game {
namespace {

enum Player { Known, New, InEvents };

template <class Data>
void Join(IUserProfile& profile, const char* event) {
  Data data;
  data.eventProgressData.eventName = event;
  data.eventProgressData.eventEndTime = std::numeric_limits<int32_t>::max();
  profile.Set(data);
}

// Ends when both events run and all that they show is on the device.
void JoinEvents(const std::function<std::unique_ptr<Game>()>& start) {
  {
    const auto game = start();
    game->Project().Resolve<ILevelProgressManager>().SetTotalCompletedLevels(20);
    Join<StoryEventData>(game->Project().Resolve<IUserProfile>(), "WhoseParcel");
    Join<HolidayStoryEventData>(game->Project().Resolve<IUserProfile>(), "Halloween");
  }
  const auto game = start();
  const auto isRunning = [](IBaseStoryEventService& event) {
    return event.State().Value() == StoryEventState::EventInProgress;
  };
  Loop::RunUntil([&] {
    return isRunning(game->Project().Resolve<IStoryEventService>()) &&
           isRunning(game->Project().Resolve<IHolidayStoryEventService>());
  });
}

// The way to the first screen, without drawing and without waiting for frames: of a player who returns, of a new one,
// and of one in the middle of both events, which may take 50 ms more.
void StartOfTheGame(benchmark::State& state) {
  const bool isNewPlayer = state.range(0) == New;
  const engine::LogCapture log;
  engine::Looks::Load(std::string(kContentFolder) + "/looks.xml");
  Game::Options options;
  options.dataFolder = "/tmp/phrasewalk-bench" + std::to_string(getpid());
  const auto start = [&] {
    auto game = std::make_unique<Game>(options);
    auto& manager = game->Project().Resolve<IGlobalStateManager>();
    if (!Loop::RunUntil([&] { return manager.CurrentState() != GameState::InitialLoading; }))
      state.SkipWithError("The game does not begin");
    return game;
  };
  if (!isNewPlayer) Teach(*start());
  if (state.range(0) == InEvents) JoinEvents(start);
  for (auto _ : state) {
    const auto game = start();
    state.PauseTiming();
    if (isNewPlayer) engine::Files::DeleteTree(options.dataFolder);
    state.ResumeTiming();
  }
  engine::Files::DeleteTree(options.dataFolder);
}
BENCHMARK(StartOfTheGame)->ArgName("player")->DenseRange(Known, InEvents)->Unit(benchmark::kMillisecond)->UseRealTime();

}  // namespace
}  // namespace game
