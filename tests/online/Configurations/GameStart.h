#pragma once

#include "content/GameplaySettings.pb.h"
#include "engine/core/Loop.h"
#include "game/base/AntiFraudModule/Feature/CachedFilesMigrator.h"
#include "game/base/AntiFraudModule/Feature/EncryptedFilesHandler.h"
#include "game/base/GameCommon/Infrastructure/IWeightedSelectionService.h"
#include "game/online/Configurations/Feature/ConfigurationsGlobalInstaller.h"
#include "game/online/Configurations/Infrastructure/IConfigurationsManager.h"
#include "game/online/ProjectItems/Infrastructure/CmsCollections.h"
#include "tests/base/Helpers/ScriptedDebugMode.h"
#include "tests/outside/CrashlyticsModule/CrashReports.h"

namespace game {

struct NoUser final : IUserIdProvider {
  std::string UserId() const override { return ""; }
};
struct FirstItem final : IWeightedSelectionService {
  size_t Draw(const std::vector<int>&, Rule) override { return 0; }
  void ReportFallback() override {}
};

// A start of the game, as far as the remote configuration needs one.
struct GameStart {
  GameStart() {
    container.Bind<IUserIdProvider>().To<NoUser>().AsSingle();
    container.Bind<IDebugMode>().To<ScriptedDebugMode>().AsSingle();
    container.Bind<IWeightedSelectionService>().To<FirstItem>().AsSingle();
    container.Bind<ICrashlyticsManager>().ToInstance(crashReports);
    container.Bind<IEncryptedFilesHandler>().To<EncryptedFilesHandler>().AsSingle();
    container.Bind<ICachedFilesMigrator>().To<CachedFilesMigrator>().AsSingle();
    container.Install<ConfigurationsGlobalInstaller>();
  }

  // Loads for at most so many seconds.
  bool Load(double seconds = 60, CancellationToken token = {}) {
    Manager().LoadCollections({.segmentName = "default"}, token).Forget();
    return Loop::RunUntil([this] { return Manager().Inited(); }, seconds);
  }
  IConfigurationsManager& Manager() { return container.Resolve<IConfigurationsManager>(); }
  int ErrorsPerLevel() { return container.Resolve<GameplaySettings>()->ErrorsPerLevel(); }

  engine::Container container;
  CrashReports crashReports;
};

}  // namespace game
