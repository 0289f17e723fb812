#include "game/player/UserSettingsModule/Feature/UserSettingsModuleGlobalInstaller.h"

#include "content/Messages.h"
#include "game/base/Core/Infrastructure/Module.h"
#include "game/base/Core/Infrastructure/Settings.h"
#include "game/player/UserSettingsModule/Feature/LanguageService.h"
#include "game/player/UserSettingsModule/Feature/MultimediaController.h"
#include "game/player/UserSettingsModule/Feature/SupportRequestSender.h"
#include "game/player/UserSettingsModule/Feature/UserProfileSettings.h"

namespace game {

void UserSettingsModuleGlobalInstaller::InstallBindings(engine::Container& project) const {
  Module module(project, "UserSettingsModule");
  module.Share<IUserProfileSettings>().To<UserProfileSettings>().AsSingle();
  module.Share<IMultimediaController>().To<MultimediaController>().AsSingle();
  module.Share<ISupportRequestSender>().To<SupportRequestSender>().AsSingle();
  BindSettings<SupportSettings>(module.Container(), "Support");
  module.Share<ILanguageService>().To<LanguageService>().AsSingle();
  module.Bind<ILanguageRuleOrderer>().To<PriorityRuleOrderer>().AsSingle();
  module.Bind<ILanguageSelector>().To<LanguageSelector>().AsSingle();
  module.Bind<ILanguageSelectionRule>().To<MatchCountryAndLanguageRule>();
  module.Bind<ILanguageSelectionRule>().To<MatchLanguageOnlyRule>();
  module.Bind<ILanguageSelectionRule>().To<MatchCountryOnlyRule>();
  module.Bind<ILanguageSelectionRule>().To<FallbackFullLanguageRule>();
  module.Bind<ILanguageSelectionRule>().To<FallbackShortLanguageRule>();
}

}  // namespace game
