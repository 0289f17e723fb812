#include "app/Modules.h"

#include "game/AlphabetProviderModule/Feature/AlphabetProviderModuleGlobalInstaller.h"
#include "game/AnalyticsModule/Feature/AnalyticsModuleGlobalInstaller.h"
#include "game/AntiFraudModule/Feature/AntiFraudModuleGlobalInstaller.h"
#include "game/AppTrackingTransparencyModule/Feature/CustomATTModuleGlobalInstaller.h"
#include "game/AppUpdateModule/Feature/AppUpdateModuleGlobalInstaller.h"
#include "game/AudioModule/Feature/AudioModuleGlobalInstaller.h"
#include "game/BadWordsModule/Feature/BadWordsModuleGlobalInstaller.h"
#include "game/Coins/Feature/CurrencyManagerGlobalInstaller.h"
#include "game/CommandsCommon/Feature/CommandsCommonGlobalInstaller.h"
#include "game/Configurations/Feature/ConfigurationsGlobalInstaller.h"
#include "game/ControlsModule/Feature/ControlsModuleGlobalInstaller.h"
#include "game/Core/Feature/CoreGlobalInstaller.h"
#include "game/CrashlyticsModule/Feature/CrashlyticsModuleGlobalInstaller.h"
#include "game/EncryptionModule/Feature/EncryptionModuleGlobalInstaller.h"
#include "game/ErrorsModule/Feature/ErrorsModuleGlobalInstaller.h"
#include "game/GameCommon/Feature/GameCommonGlobalInstaller.h"
#include "game/Gameplay/Feature/GameplayGlobalInstaller.h"
#include "game/Haptics/Feature/HapticsGlobalInstaller.h"
#include "game/Helpers/Feature/HelpersGlobalInstaller.h"
#include "game/LevelsModule/Feature/LevelsModuleGlobalInstaller.h"
#include "game/LocalizationService/Feature/LocalizationServiceGlobalInstaller.h"
#include "game/LogServiceModule/Feature/LogServiceGlobalInstaller.h"
#include "game/NavigationModule/Feature/NavigationModuleGlobalInstaller.h"
#include "game/RewardsModule/Feature/RewardsModuleGlobalInstaller.h"
#include "game/SaveConverter/Feature/SaveConverterGlobalInstaller.h"
#include "game/SceneTransitionModule/Feature/SceneTransitionModuleGlobalInstaller.h"
#include "game/SplashModule/Feature/SplashModuleGlobalInstaller.h"
#include "game/StandIns/Feature/ServiceStandInsInstaller.h"
#include "game/StandIns/Feature/StandInsInstaller.h"
#include "game/TimeProviderModule/Feature/TimeProviderModuleGlobalInstaller.h"
#include "game/UserProfile/Feature/UserProfileGlobalInstaller.h"
#include "game/UserSettingsModule/Feature/UserSettingsModuleGlobalInstaller.h"
#include "game/ZephraneModule/Feature/ZephraneGlobalInstaller.h"

namespace game {

// Their services start in this order: the log comes first, and what starts the game comes last.
void InstallModules(engine::Container& project, bool startsGame) {
  project.Install<LogServiceGlobalInstaller>();
  project.Install<CoreGlobalInstaller>();
  project.Install<CommandsCommonGlobalInstaller>();
  project.Install<HelpersGlobalInstaller>();
  project.Install<ZephraneGlobalInstaller>();
  project.Install<TimeProviderModuleGlobalInstaller>();
  project.Install<AntiFraudModuleGlobalInstaller>();
  project.Install<AnalyticsModuleGlobalInstaller>();
  project.Install<CrashlyticsModuleGlobalInstaller>();
  project.Install<AudioModuleGlobalInstaller>();
  project.Install<HapticsGlobalInstaller>();
  project.Install<NavigationModuleGlobalInstaller>();
  project.Install<SceneTransitionModuleGlobalInstaller>();
  project.Install<ControlsModuleGlobalInstaller>();
  project.Install<GameCommonGlobalInstaller>();
  project.Install<ConfigurationsGlobalInstaller>();
  project.Install<LocalizationServiceGlobalInstaller>();
  project.Install<UserSettingsModuleGlobalInstaller>();
  project.Install<AlphabetProviderModuleGlobalInstaller>();
  project.Install<EncryptionModuleGlobalInstaller>();
  project.Install<LevelsModuleGlobalInstaller>();
  project.Install<GameplayGlobalInstaller>();
  project.Install<CustomATTModuleGlobalInstaller>();
  project.Install<SaveConverterGlobalInstaller>();
  project.Install<ErrorsModuleGlobalInstaller>();
  project.Install<AppUpdateModuleGlobalInstaller>();
  project.Install<UserProfileGlobalInstaller>();
  project.Install<CurrencyManagerGlobalInstaller>();
  project.Install<RewardsModuleGlobalInstaller>();
  project.Install<BadWordsModuleGlobalInstaller>();

  project.Install<StandInsInstaller>();
  project.Install<ServiceStandInsInstaller>();

  if (startsGame) project.Install<SplashModuleGlobalInstaller>();
}

}  // namespace game
