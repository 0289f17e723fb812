#include "game/player/UserSettingsModule/Feature/UserSettingsModuleGlobalInstaller.h"

#include "content/Messages.h"
#include "game/base/Core/Infrastructure/Settings.h"
#include "game/player/UserSettingsModule/Feature/LanguageService.h"
#include "game/player/UserSettingsModule/Feature/SupportRequestSender.h"
#include "game/player/UserSettingsModule/Feature/UserProfileSettings.h"

namespace game {

void UserSettingsModuleInstaller::InstallBindings(engine::Container& module) const {
  module.Bind<IUserProfileSettings>().To<UserProfileSettings>().AsSingle();
  module.Bind<ISupportRequestSender>().To<SupportRequestSender>().AsSingle();
  BindSettings<SupportSettings>(module, "Support");
  module.Bind<ILanguageService>().To<LanguageService>().AsSingle();
  module.Bind<ILanguageRuleOrderer>().To<PriorityRuleOrderer>().AsSingle();
  module.Bind<ILanguageSelector>().To<LanguageSelector>().AsSingle();
  module.Bind<ILanguageSelectionRule>().To<MatchCountryAndLanguageRule>();
  module.Bind<ILanguageSelectionRule>().To<MatchLanguageOnlyRule>();
  module.Bind<ILanguageSelectionRule>().To<MatchCountryOnlyRule>();
  module.Bind<ILanguageSelectionRule>().To<FallbackFullLanguageRule>();
  module.Bind<ILanguageSelectionRule>().To<FallbackShortLanguageRule>();
}

void UserSettingsModuleGlobalInstaller::InstallBindings(engine::Container& project) {
  GlobalInstallerBase::InstallBindings(project);
  BindFromResolveGetter<IUserProfileSettings>(project).AsSingle();
  BindFromResolveGetter<ISupportRequestSender>(project).AsSingle();
  BindFromResolveGetter<ILanguageService>(project).AsSingle();
}

}  // namespace game
