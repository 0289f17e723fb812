#include "game/base/Core/Feature/CoreGlobalInstaller.h"

#include "engine/templates/Template.h"
#include "game/base/Core/Feature/ApplicationCycleTracker.h"
#include "game/base/Core/Feature/BigNumberFormatter.h"
#include "game/base/Core/Feature/Callbacks/BaseCommandExecutor.h"
#include "game/base/Core/Feature/SceneHelper.h"
#include "game/base/Core/Feature/SignalEventBus.h"
#include "game/base/Core/Feature/TypeKeysProviderDefault.h"

namespace game {

// Repositories and factories need no binding: each type has its own, see Repositories.h and Factories.h.
void CoreGlobalInstaller::InstallBindings(engine::Container& project) const {
  const auto signalBus = std::make_shared<engine::SignalBus>();
  signalBus->Declare<OnApplicationQuitSignal>();
  project.Bind<engine::SignalBus>().ToInstance(signalBus);

  project.Bind<callbacks::ICommandExecutor>().To<callbacks::BaseCommandExecutor>().AsTransient();
  project.Bind<IBigNumberFormatter>().To<BigNumberFormatter>().AsTransient();
  project.Bind<IEventBus>().To<SignalEventBus>().AsCached();
  project.Bind<IKeysProvider<std::type_index, std::string>>().To<TypeKeysProviderDefault>().AsCached();
  project.Bind<ISceneHelper>().To<SceneHelper>().AsTransient();

  const auto makeTracker = [](engine::Container& container) {
    const auto tracker = engine::CreateComponent<ApplicationCycleTracker>(container, "ApplicationCycleTracker");
    tracker->Owner().Keep();
    return std::make_shared<Ref<ApplicationCycleTracker>>(tracker);
  };
  project.Bind<Ref<ApplicationCycleTracker>>().ToFactory(makeTracker).AsCached().NonLazy();
}

}  // namespace game
