/*
 * Sets up the choice of the player's language. The module's container gets the service, the
 * selector, the orderer and the rules; the project's container gets only ILanguageService,
 * resolved from the module.
 */
#include "game/UserSettingsModule/Feature/UserSettingsModuleGlobalInstaller.h"

#include "content/Messages.h"
#include "game/UserSettingsModule/Feature/LanguageService.h"

namespace game {

void UserSettingsModuleInstaller::InstallBindings(engine::Container& module) const {
  module.Bind<ILanguageService>().To<LanguageService>().AsSingle();
  module.Bind<ILanguageRuleOrderer>().To<PriorityRuleOrderer>().AsSingle();
  module.Bind<ILanguageSelector>().To<LanguageSelector>().AsSingle();
  // Five rules share one interface, so they are meant to be taken as a collection; a new rule
  // needs its own line here.
  module.Bind<ILanguageSelectionRule>().To<MatchCountryAndLanguageRule>();
  module.Bind<ILanguageSelectionRule>().To<MatchLanguageOnlyRule>();
  module.Bind<ILanguageSelectionRule>().To<MatchCountryOnlyRule>();
  module.Bind<ILanguageSelectionRule>().To<FallbackFullLanguageRule>();
  module.Bind<ILanguageSelectionRule>().To<FallbackShortLanguageRule>();
}

void UserSettingsModuleGlobalInstaller::InstallBindings(engine::Container& project) {
  GlobalInstallerBase::InstallBindings(project);
  BindFromResolveGetter<ILanguageService>(project).AsSingle();
}

}  // namespace game
