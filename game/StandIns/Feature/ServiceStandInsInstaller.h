#pragma once

#include "game/StandIns/Feature/Services.h"

namespace game {

// Binds what stands in for the events and the outside services, in the project's container.
struct ServiceStandInsInstaller {
  void InstallBindings(engine::Container& project) const {
    project.Bind<IStoryEventService>().To<stand_ins::NoEvent<IStoryEventService>>().AsSingle();
    project.Bind<IStoryEventLevelService>().To<stand_ins::StoryEventLevels>().AsSingle();
    project
        .Bind<IHolidayStoryEventService, IHolidayStoryEventAnalytics, ILevelCollectiblesService,
              IHolidayStoryEventLevelManager>()
        .To<stand_ins::HolidayEvent>()
        .AsSingle();
  }
};

}  // namespace game
