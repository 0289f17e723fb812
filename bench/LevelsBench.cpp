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
#include "game/outside/CrashlyticsModule/Infrastructure/ICrashlyticsManager.h"
#include "game/player/UserSettingsModule/Infrastructure/IUserProfileSettings.h"
#include "tests/player/UserProfile/MemoryProfile.h"

namespace game {
namespace {

struct Silence final : ILogService, ICrashlyticsManager {
  void Initialize(std::vector<AppLogType>) override {}
  void Log(const std::string&) override {}
  void LogWarning(const std::string&) override {}
  void LogError(const std::string&) override {}
  void LogException(const std::exception&) override {}
  bool IsInitialized() const override { return true; }
  Task<> Initialize(std::string) override { return CompletedTask(); }
  void SetCustomKey(const std::string&, const std::vector<std::string>&) override {}
  void SendLog(const std::string&) override {}
  void SendException(const std::exception&) override {}
};

struct EnglishPlayer final : IUserProfileSettings {
  std::string UserId() const override { return ""; }
  bool IsSoundsOn() const override { return true; }
  bool IsMusicOn() const override { return true; }
  bool IsVibrationOn() const override { return true; }
  std::string AppVersion() const override { return ""; }
  std::string LanguageCode() const override { return "en"; }
  void SetSoundsState(bool) override {}
  void SetVibrationState(bool) override {}
  void SetMusicState(bool) override {}
  void SetLanguageCode(const std::string&) override {}
};

// A long phrase with every mechanic but the picture.
struct LevelBench : benchmark::Fixture {
  LevelBench() {
    container.Bind<ILogService, ICrashlyticsManager>().To<Silence>().AsSingle();
    container.Bind<IUserProfile>().To<MemoryProfile>().AsSingle();
    container.Bind<IUserProfileSettings>().To<EnglishPlayer>().AsSingle();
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
  const auto level = Build();
  for (auto _ : state) {
    const std::string saved = engine::Json::Write(converter.ConvertToProgressData(*level));
    benchmark::DoNotOptimize(converter.ConvertToModel(engine::Json::Read<LevelProgressData>(saved)));
  }
}

}  // namespace
}  // namespace game
