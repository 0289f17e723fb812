/*
 * Makes the services of the levels module available in the project container. After the base
 * installation, eight types are bound there through resolving getters, each as a single instance.
 */
#include "game/LevelsModule/Feature/LevelsModuleGlobalInstaller.h"

#include "content/Messages.h"
#include "game/LevelsModule/Infrastructure/IAlphabetService.h"
#include "game/LevelsModule/Infrastructure/ILevelDataConverter.h"
#include "game/LevelsModule/Infrastructure/ILevelService.h"
#include "game/LevelsModule/Infrastructure/ILineBreakerService.h"
#include "game/LevelsModule/Infrastructure/IPhrasePartHintService.h"
#include "game/LevelsModule/Infrastructure/IPictureService.h"
#include "game/LevelsModule/Infrastructure/LevelLocalizationProvider.h"

namespace game {

void LevelsModuleGlobalInstaller::InstallBindings(engine::Container& project) {
  GlobalInstallerBase::InstallBindings(project);
  // A getter binding resolves an existing binding, so how the object is built is decided there and
  // not here.
  BindFromResolveGetter<ILineBreakerService>(project).AsSingle();
  BindFromResolveGetter<ILevelService>(project).AsSingle();
  BindFromResolveGetter<IAlphabetService>(project).AsSingle();
  BindFromResolveGetter<ILevelDataConverter>(project).AsSingle();
  BindFromResolveGetter<IPhrasePartHintService>(project).AsSingle();
  // Bound under its own class, so users in the project depend on that class directly.
  BindFromResolveGetter<LevelLocalizationProvider>(project).AsSingle();
  BindFromResolveGetter<IPhraseService>(project).AsSingle();
  BindFromResolveGetter<IPictureService>(project).AsSingle();
}

}  // namespace game
