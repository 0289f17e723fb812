#pragma once

#include "game/play/TutorialModule/Feature/TutorialAnalytics.h"
#include "game/play/TutorialModule/Feature/TutorialItemFactory.h"
#include "game/play/TutorialModule/Feature/TutorialManager.h"
#include "game/play/TutorialModule/Feature/TutorialService.h"
#include "game/play/TutorialModule/Infrastructure/BaseTutorialPresenter.h"

namespace game {

// All in the project's container, where every module plugs its conditions and rewards in.
struct TutorialModuleGlobalInstaller {
  void InstallBindings(engine::Container& project) const {
    project.Bind<ITutorialService>().To<TutorialService>().AsSingle();
    project.Bind<ITutorialManager>().To<TutorialManager>().AsSingle();
    project.Bind<ITutorialAnalytics>().To<TutorialAnalytics>().AsSingle();
    project.Bind<ITutorialItemFactory>().To<TutorialItemFactory>().AsTransient();
    project.Bind<TutorialServices>().AsTransient();
  }
};

}  // namespace game
