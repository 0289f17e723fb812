#include "game/levels/LevelsModule/Feature/LevelsModuleGlobalInstaller.h"

#include "content/Messages.h"
#include "game/levels/LevelsModule/Infrastructure/IAlphabetService.h"
#include "game/levels/LevelsModule/Infrastructure/ILevelDataConverter.h"
#include "game/levels/LevelsModule/Infrastructure/ILevelService.h"
#include "game/levels/LevelsModule/Infrastructure/ILineBreakerService.h"
#include "game/levels/LevelsModule/Infrastructure/IPhrasePartHintService.h"
#include "game/levels/LevelsModule/Infrastructure/IPictureService.h"
#include "game/levels/LevelsModule/Infrastructure/LevelLocalizationProvider.h"

namespace game {

void LevelsModuleGlobalInstaller::InstallBindings(engine::Container& project) {
  GlobalInstallerBase::InstallBindings(project);
  BindFromResolveGetter<ILineBreakerService>(project).AsSingle();
  BindFromResolveGetter<ILevelService>(project).AsSingle();
  BindFromResolveGetter<IAlphabetService>(project).AsSingle();
  BindFromResolveGetter<ILevelDataConverter>(project).AsSingle();
  BindFromResolveGetter<IPhrasePartHintService>(project).AsSingle();
  BindFromResolveGetter<LevelLocalizationProvider>(project).AsSingle();
  BindFromResolveGetter<IPhraseService>(project).AsSingle();
  BindFromResolveGetter<IPictureService>(project).AsSingle();
}

}  // namespace game
