#include "game/start/SplashModule/Feature/InitializeCommandInstaller.h"

#include "game/base/CommandsCommon/Infrastructure/CompositeCommandBuilder.h"
#include "game/start/SplashModule/Feature/AnalyticsCommands.h"
#include "game/start/SplashModule/Feature/BackendCommands.h"
#include "game/start/SplashModule/Feature/ConfigurationCommands.h"
#include "game/start/SplashModule/Feature/ContentCommands.h"
#include "game/start/SplashModule/Feature/DeviceCommands.h"
#include "game/start/SplashModule/Feature/LanguageCommands.h"
#include "game/start/SplashModule/Feature/PlayerCommands.h"
#include "game/start/SplashModule/Feature/ProfileCommands.h"
#include "game/start/SplashModule/Feature/SplashModuleConstants.h"

namespace game {

// The order matters: a step may need what those before it have prepared.
void InitializeCommandInstaller::InstallBindings(engine::Container& module) const {
  CreateCompositeCommand(module, SplashModuleConstants::InitializeSequenceCommandId)
      .AddCommand<L12SetProviderCommand>()
      .AddCommand<AppsFlyerWrapperInitializeCommand>()
      .AddCommand<AmplitudeInitializerCommand>()
      .AddCommand<ZephraneInitializeCommand>()
      .AddCommand<InitializeInventoryCommand>()
      .AddCommand<FirebaseInitializeCommand>()
      .AddCommand<UpdateAttributionInfoCommand>()
      .AddCommand<ServerNotificationCommand>()
      .AddCommand<UserProfileCommand>()
      .AddCommand<InitializePlaytimeTrackingCommand>()
      .AddCommand<CheckAndUpdateSegmentCommand>()
      .AddCommand<SetSegmentCommand>()
      .AddCommand<L12InitializeCommand>()
      .AddCommand<StartupLevelsCommand>()
      .AddCommand<InitializeInAppProductsCommand>()
      .AddCommand<ATTCustomPopupCommand>()
      .AddCommand<UploadUserDataCommand>()
      .AddCommand<AdvertisementInitializeCommand>()
      .AddCommand<InitPushNotificationsCommand>()
      .AddCommand<InitializeAudioSettingsCommand>()
      .AddCommand<InitializeInstallAnalyticsCommand>()
      .AddCommand<InitializeUserSettingsAnalyticsCommand>()
      .AddCommand<CheckValidVersionCommand>()
      .AddCommand<WaitInventoryInitializedCommand>()
      .AddCommand<InitializeBoosterInventoryManagerCommand>()
      .AddCommand<ProfileItemsInitializeCommand>()
      .AddCommand<WaitInitializeInAppProductsCommand>()
      .AddCommand<StoryEventInitializeCommand>()
      .AddCommand<HolidayStoryEventInitializeCommand>()
      .AddCommand<LevelCollectibleItemsInitializeCommand>()
      .AddCommand<OffersInitializeCommand>()
      .AddCommand<SetUpDebugPanelCheatsCommand>()
      .AddCommand<StarLevelsInitializeCommand>()
      .AddCommand<SaveConverterCommand>()
      .BindAsSequence();

  CreateCompositeCommand(module, SplashModuleConstants::InitializeAsyncOperationsCommandId)
      .AddCommand<InitializeDebugPanelManager>()
      .AddCommand<TimeInitializeCommand>()
      .AddCommand<AssetBundlesInitializeCommand>()
      .BindAsAsync();
}

}  // namespace game
