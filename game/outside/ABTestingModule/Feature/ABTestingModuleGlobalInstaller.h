/*
 * Binds the tutorial switches to their implementations. The three tutorial interfaces share one
 * binding, so a single TutorialBehaviors object serves them all.
 */
#pragma once

#include "game/outside/ABTestingModule/Feature/Behaviors.h"

namespace game {

struct ABTestingModuleGlobalInstaller {
  void InstallBindings(engine::Container& project) const {
    project.Bind<ICopyCipherHighlightBehavior>().To<CopyCipherHighlightBehavior>().AsSingle();
    project.Bind<ITutorialProfileEnableBehavior, ITutorialShopEnterBehavior, ITutorialStartLevelBehavior>()
        .To<TutorialBehaviors>()
        .AsSingle();
  }
};

}  // namespace game
