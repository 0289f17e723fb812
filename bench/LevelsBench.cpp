/*
 * Times how a level is built from its text, and how it is turned into JSON and back. The fixture's
 * constructor fills a container with the level modules, on top of the tests' own profile, settings
 * and crash reports, and prepares the text. Build then asks the level service for a model; one
 * benchmark calls it inside its loop, the other before it.
 */
#include <benchmark/benchmark.h>

#include "content/Messages.h"
#include "engine/data/Json.h"
#include "game/levels/AlphabetProviderModule/Feature/AlphabetProviderModuleGlobalInstaller.h"
#include "game/levels/EncryptionModule/Feature/EncryptionModuleGlobalInstaller.h"
#include "game/levels/JourneyCoreModule/Feature/JourneyCoreModuleGlobalInstaller.h"
#include "game/levels/LevelsModule/Feature/LevelsModuleGlobalInstaller.h"
#include "game/levels/LevelsModule/Infrastructure/ILevelDataConverter.h"
#include "game/levels/LevelsModule/Infrastructure/ILevelService.h"
#include "game/online/Configurations/Feature/ConfigurationsGlobalInstaller.h"
#include "game/online/ProjectItems/Infrastructure/CmsCollections.h"
#include "tests/outside/CrashlyticsModule/CrashReports.h"
#include "tests/player/UserProfile/MemoryProfile.h"
#include "tests/player/UserProfile/MemorySettings.h"

namespace game {
namespace {

// A long phrase with every mechanic but the picture.
struct LevelBench : benchmark::Fixture {
  // The library makes one fixture object for each benchmark while registering it, so this runs
  // before main and outside the measured loops, and each benchmark has a container of its own.
  LevelBench() {
    container.Bind<ICrashlyticsManager>().To<CrashReports>().AsSingle();
    container.Bind<IUserProfile>().To<MemoryProfile>().AsSingle();
    container.Bind<IUserProfileSettings>().To<MemorySettings>().AsSingle();
    container.Install<ConfigurationsGlobalInstaller>();
    container.Install<AlphabetProviderModuleGlobalInstaller>();
    container.Install<EncryptionModuleGlobalInstaller>();
    container.Install<LevelsModuleGlobalInstaller>();
    container.Install<JourneyCoreModuleGlobalInstaller>();
    container.Resolve<GameplaySettings>().ConsumeConfigurationData(
        {"bench",
         R"({"lockOneMechanic": 1, "lockTwoMechanic": 1, "cornerpaperMechanic": 1, "countdownMechanic": 1,
             "scratchMechanic": 1})",
         ConfigurationContentType::Json});
    text.quoteShort = u"Nobody asks the river for directions, yet everyone who follows it arrives at the sea.";
    // Takes every second position without asking what stands there: 0, 2 and 4 are letters of the
    // first word, while 6 is the space after it.
    for (size_t i = 0; i < text.quoteShort.size(); i += 2) text.cipherIndices.push_back(static_cast<int>(i));
    text.singleLocksAmount = text.doubleLocksAmount = text.scratchesAmount = 2;
    text.countdowns = {3, 5};
  }

  std::shared_ptr<LevelModel> Build() {
    return container.Resolve<ILevelService>().CreateLevel(1, "bench", "en", false, text, CipherType::Numbers,
                                                          LevelType::Basic, static_cast<MechanicType>(118));
  }

  engine::Container container;
  LevelLocalizationConfig text;
};

BENCHMARK_F(LevelBench, BuildLevel)(benchmark::State& state) {
  for (auto _ : state) benchmark::DoNotOptimize(Build());
}

BENCHMARK_F(LevelBench, SaveAndRestoreLevel)(benchmark::State& state) {
  auto& converter = container.Resolve<ILevelDataConverter>();
  // Built once ahead of the loop, so the time covers the conversion, the writing and the reading,
  // but not the making of the level.
  const auto level = Build();
  for (auto _ : state) {
    const std::string saved = engine::Json::Write(converter.ConvertToProgressData(*level));
    benchmark::DoNotOptimize(converter.ConvertToModel(engine::Json::Read<LevelProgressData>(saved)));
  }
}

}  // namespace
}  // namespace game
