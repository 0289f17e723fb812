/*
 * Fills the project container for gameplay: a composite command that reports the shown loading
 * screen, four types obtained through resolving getters, and two processors bound directly in the
 * project.
 */
#include "game/Gameplay/Feature/GameplayGlobalInstaller.h"

#include "content/GameplaySettings.pb.h"
#include "game/CommandsCommon/Infrastructure/CompositeCommandBuilder.h"
#include "game/Gameplay/Feature/Services/GameStateProcessors.h"
#include "game/Gameplay/Feature/Services/ReportGameplayLoadingShownCommand.h"
#include "game/Gameplay/Infrastructure/GameplaySettingModel.h"
#include "game/Gameplay/Infrastructure/IGameplayManager.h"

namespace game {

void GameplayGlobalInstaller::InstallBindings(engine::Container& project) {
  GlobalInstallerBase::InstallBindings(project);
  CreateCompositeCommand(project, "GamePlayCompositeCommand")
      .AddCommand<ReportGameplayLoadingShownCommand>()
      .BindAsAsync();
  BindFromResolveGetter<GameplaySettingModel>(project).AsSingle();
  // Transient, unlike its neighbours, so the project does not hold on to the first reactor it was
  // given.
  BindFromResolveGetter<IActionReactor>(project).AsTransient();
  BindFromResolveGetter<IGameplayProvider>(project).AsSingle();
  BindFromResolveGetter<IRestartLevelService>(project).AsSingle();
  // One single binding under both interfaces, so the object that is initialised is also the one
  // disposed.
  project.Bind<engine::IInitializable, engine::IDisposable>().To<GameplayTimeProcessor>().AsSingle();
  project.Bind<engine::IInitializable, engine::IDisposable>().To<ScreenSleepProcessor>().AsSingle();
}

}  // namespace game
