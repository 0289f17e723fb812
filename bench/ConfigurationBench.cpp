/*
 * Times the loading of the game's configurations from the data folder. The shipped batches are
 * read, enlarged if asked, and served by a transport that answers from memory. One load outside
 * the measurement fills the cache, after which the loop loads with a new GameStart each time. The
 * transport's list of requests tells at the end whether the cache was used.
 */
#include <benchmark/benchmark.h>

#include <filesystem>

#include "Folders.h"
#include "content/BatchFileEntityContainer.pb.h"
#include "content/GlobalJourneyLevelsCollection.pb.h"
#include "content/LevelLocalizationENCollection.pb.h"
#include "engine/data/Files.h"
#include "engine/data/Log.h"
#include "engine/net/ScriptedTransport.h"
#include "tests/online/Configurations/GameStart.h"

namespace game {
namespace {

// Adds copies until there are so many items.
template <class Container>
void Grow(std::string& bytes, int count) {
  Container container;
  container.ParseFromString(bytes);
  const int original = container.items_size();
  // With 3 originals, index 3 copies item 0 and index 4 copies item 1. The remainder needs at
  // least one original; a count that is not above the original number, such as 0, adds nothing.
  for (int i = original; i < count; ++i) {
    auto& item = *container.add_items();
    item = container.items(i % original);
    item.set_id(std::to_string(i));
    // The call is compiled just for items that have a level number; index 3 becomes level 4.
    if constexpr (requires { item.set_levelnumber(i); }) item.set_levelnumber(i + 1);
  }
  bytes = container.SerializeAsString();
}

// A start of the game that finds everything in its cache: the game's own content, with at least so many English levels.
void ConfigurationFromCache(benchmark::State& state) {
  const std::string packed = std::string(kGeneratedContentFolder) + "/configs";
  const std::string segments = engine::Files::Read(packed + "/segments.dat.gz").value();
  content::BatchFileEntityContainer batches;
  batches.ParseFromString(engine::Files::Read(packed + "/batched/default.dat.gz").value());
  for (content::BatchFileEntity& batch : *batches.mutable_items()) {
    const int count = static_cast<int>(state.range(0));
    if (batch.Config() == CmsCollections::GlobalJourneyLevelsCollection)
      Grow<content::GlobalJourneyLevelsContainer>(*batch.mutable_variantcontentbytes(), count);
    if (batch.Config() == CmsCollections::LevelLocalizationENCollection)
      Grow<content::LevelLocalizationENContainer>(*batch.mutable_variantcontentbytes(), count);
  }
  const std::string configurations = batches.SerializeAsString();
  const auto transport = std::make_shared<engine::ScriptedTransport>([&](const engine::HttpRequest& request) {
    const bool isList = request.url.ends_with("/segments.dat.gz");
    return engine::HttpAnswer{.status = 200, .headers = {}, .body = isList ? segments : configurations};
  });
  engine::Http::SetTransport(transport);
  engine::LogCapture log;
  const std::string folder = std::filesystem::temp_directory_path() / "phrasewalk-bench";
  engine::Files::SetDataFolder(folder);
  GameStart().Load();
  // The first load had to ask the transport, so its requests must not count against the measured
  // ones.
  transport->requests.clear();

  for (auto _ : state) {
    state.PauseTiming();
    auto start = std::make_unique<GameStart>();
    state.ResumeTiming();
    if (!start->Load()) state.SkipWithError("nothing was loaded");
    state.PauseTiming();
    start.reset();
    state.ResumeTiming();
  }
  // One request per iteration is allowed: after 50 iterations 50 requests pass and 51 are an
  // error.
  if (static_cast<int64_t>(transport->requests.size()) > state.iterations())
    state.SkipWithError("it was downloaded again");
  engine::Files::DeleteTree(folder);
}
BENCHMARK(ConfigurationFromCache)->Arg(0)->Arg(5000)->Unit(benchmark::kMillisecond)->UseRealTime();

}  // namespace
}  // namespace game
