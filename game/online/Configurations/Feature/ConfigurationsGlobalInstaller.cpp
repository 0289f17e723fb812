#include "game/online/Configurations/Feature/ConfigurationsGlobalInstaller.h"

#include "content/Messages.h"
#include "game/online/Configurations/Feature/ConfigsEndpointBuilder.h"
#include "game/online/Configurations/Feature/ConfigsProxyResolver.h"
#include "game/online/Configurations/Feature/ConfigurationsManager.h"
#include "game/online/Configurations/Feature/JsonConfigProvider.h"
#include "game/online/Configurations/Feature/ProtobufConfigProvider.h"
#include "game/online/Configurations/Feature/RuntimeConfigurationsManager.h"
#include "game/online/ProjectItems/Infrastructure/CmsCollections.h"

namespace game {
namespace {

// Services ask for the class, the configuration finds it by its name.
template <class Consumer>
void BindConsumer(engine::Container& project) {
  const auto consumer = std::make_shared<Consumer>();
  project.Bind<IConfigurationConsumer>().ToInstance(consumer).WithId(consumer->ConfigName());
  project.Bind<Consumer>().ToInstance(consumer);
}

}  // namespace

void ConfigurationsGlobalInstaller::InstallBindings(engine::Container& project) const {
  project.Bind<ConfigsSettings>().AsSingle();
  project.Bind<IConfigsProxyResolver>().To<ConfigsProxyResolver>().AsSingle();
  project.Bind<IConfigsEndpointBuilder>().To<ConfigsEndpointBuilder>().AsSingle();
  project.Bind<UserSegmentService>().AsSingle();
  project.Bind<JsonConfigsLoader>().AsSingle();
  project.Bind<ProtobufConfigsLoader>().AsSingle();
  project.Bind<IConfigProvider>().To<JsonConfigProvider>().AsSingle();
  project.Bind<IConfigProvider>().To<ProtobufConfigProvider>().AsSingle();
  project.Bind<IConfigurationsManager>().To<ConfigurationsManager>().AsCached();
  project.Bind<IRuntimeConfigurationsManager>().To<RuntimeConfigurationsManager>().AsCached();
#define BIND_SETTINGS(Name) BindConsumer<Name>(project);
#define BIND_COLLECTION(Name) BindConsumer<Name##Collection>(project);
  FOR_EACH_CONFIGURATION(BIND_SETTINGS, BIND_COLLECTION, BIND_COLLECTION)
#undef BIND_SETTINGS
#undef BIND_COLLECTION
}

}  // namespace game
