/*
 * Puts 74 installers into one container, with one Install call for each. Game calls this once the
 * data folder, the device's details and the route to the backend are set; it then resolves and
 * fills in some settings, and starts the services with Initialize. The sequence of calls is
 * therefore behaviour: moving a line moves the moment at which that module's services start. The
 * includes are sorted by folder and say nothing about this sequence. A new module needs both its
 * include and a call at the right place.
 */
#include "app/Modules.h"

#include "game/base/AntiFraudModule/Feature/AntiFraudModuleGlobalInstaller.h"
#include "game/base/AudioModule/Feature/AudioModuleGlobalInstaller.h"
#include "game/base/CommandsCommon/Feature/CommandsCommonGlobalInstaller.h"
#include "game/base/ControlsModule/Feature/ControlsModuleGlobalInstaller.h"
#include "game/base/Core/Feature/CoreGlobalInstaller.h"
#include "game/base/GameCommon/Feature/GameCommonGlobalInstaller.h"
#include "game/base/Haptics/Feature/HapticsGlobalInstaller.h"
#include "game/base/Helpers/Feature/HelpersGlobalInstaller.h"
#include "game/base/LocalizationService/Feature/LocalizationServiceGlobalInstaller.h"
#include "game/base/LogServiceModule/Feature/LogServiceGlobalInstaller.h"
#include "game/base/NavigationModule/Feature/NavigationModuleGlobalInstaller.h"
#include "game/base/SceneTransitionModule/Feature/SceneTransitionModuleGlobalInstaller.h"
#include "game/base/TimeProviderModule/Feature/TimeProviderModuleGlobalInstaller.h"
#include "game/duels/MultiplayerCore/Feature/MultiplayerCoreGlobalInstaller.h"
#include "game/duels/MultiplayerGameplay/Feature/MultiplayerGameplayGlobalInstaller.h"
#include "game/duels/MultiplayerLevelsModule/Feature/MultiplayerLevelsModuleGlobalInstaller.h"
#include "game/duels/MultiplayerSimulationModule/Feature/MultiplayerSimulationModuleGlobalInstaller.h"
#include "game/duels/PassiveBoostersModule/Feature/PassiveBoostersModuleGlobalInstaller.h"
#include "game/events/DailyChallengeModule/Feature/DailyChallengeOfferModuleGlobalInstaller.h"
#include "game/events/DailyMissionOfferModule/Feature/DailyMissionOfferModuleGlobalInstaller.h"
#include "game/events/HolidayEventOffer/Feature/HolidayEventOfferGlobalInstaller.h"
#include "game/events/StoryEventModule/Feature/StoryEventModuleGlobalInstaller.h"
#include "game/events/StoryEventOfferModule/Feature/StoryEventOfferModuleGlobalInstaller.h"
#include "game/events/TimerGiftOfferModule/Feature/TimerGiftOfferModuleGlobalInstaller.h"
#include "game/events/Tournament/Feature/TournamentGlobalInstaller.h"
#include "game/levels/AlphabetProviderModule/Feature/AlphabetProviderModuleGlobalInstaller.h"
#include "game/levels/BoostSystemModule/Feature/BoostSystemModuleGlobalInstaller.h"
#include "game/levels/EncryptionModule/Feature/EncryptionModuleGlobalInstaller.h"
#include "game/levels/JourneyCoreModule/Feature/JourneyCoreModuleGlobalInstaller.h"
#include "game/levels/LevelRewardModule/Feature/LevelRewardModuleGlobalInstaller.h"
#include "game/levels/LevelsModule/Feature/LevelsModuleGlobalInstaller.h"
#include "game/levels/RuntimeConfigurationModule/Feature/RuntimeConfigurationModuleGlobalInstaller.h"
#include "game/levels/UpcomingFeaturesPreviewModule/Feature/JourneyNotificationModuleGlobalInstaller.h"
#include "game/lobby/Lobby/Feature/LobbyGlobalInstaller.h"
#include "game/online/Configurations/Feature/ConfigurationsGlobalInstaller.h"
#include "game/online/DlcModule/Feature/DlcModuleGlobalInstaller.h"
#include "game/online/RemoteResourcesModule/Feature/RemoteResourcesModuleGlobalInstaller.h"
#include "game/online/ZephraneModule/Feature/ZephraneGlobalInstaller.h"
#include "game/outside/ABTestingModule/Feature/ABTestingModuleGlobalInstaller.h"
#include "game/outside/AnalyticsModule/Feature/AnalyticsModuleGlobalInstaller.h"
#include "game/outside/AppTrackingTransparencyModule/Feature/CustomATTModuleGlobalInstaller.h"
#include "game/outside/ConsentControl/Feature/ConsentControlGlobalInstaller.h"
#include "game/outside/CrashlyticsModule/Feature/CrashlyticsModuleGlobalInstaller.h"
#include "game/outside/CustomDataTrackerModule/Feature/CustomDataTrackerModuleGlobalInstaller.h"
#include "game/outside/FirebaseAnalyticsModule/Feature/FirebaseAnalyticsModuleGlobalInstaller.h"
#include "game/outside/GameTimeMonitorModule/Feature/GameTimeMonitorModuleGlobalInstaller.h"
#include "game/outside/GeneralAnalyticsModule/Feature/GeneralAnalyticsModuleGlobalInstaller.h"
#include "game/outside/NotificationModule/Feature/NotificationModuleGlobalInstaller.h"
#include "game/play/Gameplay/Feature/GameplayGlobalInstaller.h"
#include "game/play/LetterColorizerModule/Feature/LetterColorizerModuleGlobalInstaller.h"
#include "game/play/TutorialModule/Feature/TutorialModuleGlobalInstaller.h"
#include "game/player/BadWordsModule/Feature/BadWordsModuleGlobalInstaller.h"
#include "game/player/Coins/Feature/CurrencyManagerGlobalInstaller.h"
#include "game/player/GameAppReviewModule/Feature/GameAppReviewModuleGlobalInstaller.h"
#include "game/player/GameplayNotifications/Feature/GameplayNotificationsGlobalInstaller.h"
#include "game/player/IDFA/Feature/IDFAGlobalInstaller.h"
#include "game/player/MainCharacterModule/Feature/MainCharacterModuleGlobalInstaller.h"
#include "game/player/ProfileModule/Feature/ProfileModuleGlobalInstaller.h"
#include "game/player/RewardsModule/Feature/RewardsModuleGlobalInstaller.h"
#include "game/player/SaveConverter/Feature/SaveConverterGlobalInstaller.h"
#include "game/player/UserProfile/Feature/UserProfileGlobalInstaller.h"
#include "game/player/UserSettingsModule/Feature/UserSettingsModuleGlobalInstaller.h"
#include "game/shop/AdBreakOfferModule/Feature/AdBreakOfferModuleGlobalInstaller.h"
#include "game/shop/AdMediatorModule/Feature/AdMediatorModuleGlobalInstaller.h"
#include "game/shop/AdsSetupModule/Feature/AdsSetupGlobalInstaller.h"
#include "game/shop/AdvertisementModule/Feature/AdvertisementModuleGlobalInstaller.h"
#include "game/shop/InAppPurchaseModule/Feature/InAppPurchaseModuleGlobalInstaller.h"
#include "game/shop/NoAdsModule/Feature/NoAdsModuleGlobalInstaller.h"
#include "game/shop/OffersModule/Feature/OffersModuleGlobalInstaller.h"
#include "game/shop/StoreModule/Feature/StoreModuleGlobalInstaller.h"
#include "game/start/AppUpdateModule/Feature/AppUpdateModuleGlobalInstaller.h"
#include "game/start/DebugCheatsModule/Feature/DebugPanelGlobalInstaller.h"
#include "game/start/ErrorsModule/Feature/ErrorsModuleGlobalInstaller.h"
#include "game/start/SplashModule/Feature/SplashModuleGlobalInstaller.h"

namespace game {

// Their services start in this order: the log comes first, and what starts the game comes last.
void InstallModules(engine::Container& project, bool startsGame) {
  // A module placed above this one would start before the log's services do.
  project.Install<LogServiceGlobalInstaller>();
  project.Install<CoreGlobalInstaller>();
  project.Install<CommandsCommonGlobalInstaller>();
  project.Install<HelpersGlobalInstaller>();
  // When the game brings its own backend, Game has by now written the key of this run into
  // ZephraneSettings, as FindBackend runs before the modules are installed.
  project.Install<ZephraneGlobalInstaller>();
  project.Install<TimeProviderModuleGlobalInstaller>();
  project.Install<AntiFraudModuleGlobalInstaller>();
  project.Install<AnalyticsModuleGlobalInstaller>();
  project.Install<FirebaseAnalyticsModuleGlobalInstaller>();
  project.Install<CrashlyticsModuleGlobalInstaller>();
  project.Install<ConsentControlGlobalInstaller>();
  project.Install<GeneralAnalyticsModuleGlobalInstaller>();
  project.Install<NotificationModuleGlobalInstaller>();
  project.Install<AudioModuleGlobalInstaller>();
  project.Install<HapticsGlobalInstaller>();
  project.Install<NavigationModuleGlobalInstaller>();
  project.Install<SceneTransitionModuleGlobalInstaller>();
  project.Install<ControlsModuleGlobalInstaller>();
  project.Install<GameCommonGlobalInstaller>();
  project.Install<CustomDataTrackerModuleGlobalInstaller>();
  project.Install<GameTimeMonitorModuleGlobalInstaller>();
  // RemoteLoadPathProvider, from this module's folder, already has its storage address at this
  // point: FindBackend sets it ahead of all installs.
  project.Install<DlcModuleGlobalInstaller>();
  project.Install<RemoteResourcesModuleGlobalInstaller>();
  // Game writes the app's id and version into ConfigsSettings, from this module's folder, after
  // the whole list is installed and before Initialize. Code that runs during an install would come
  // too early to find them there.
  project.Install<ConfigurationsGlobalInstaller>();
  project.Install<ABTestingModuleGlobalInstaller>();
  // Game formats product names through IL12, from this module's folder, with the help of the
  // product storage and the store service. It resolves all three when a name is asked for, so the
  // distance between their modules in this list does not matter to it.
  project.Install<LocalizationServiceGlobalInstaller>();
  project.Install<UserSettingsModuleGlobalInstaller>();
  project.Install<AlphabetProviderModuleGlobalInstaller>();
  project.Install<EncryptionModuleGlobalInstaller>();
  project.Install<LevelsModuleGlobalInstaller>();
  project.Install<TutorialModuleGlobalInstaller>();
  project.Install<JourneyCoreModuleGlobalInstaller>();
  project.Install<RuntimeConfigurationModuleGlobalInstaller>();
  project.Install<BoostSystemModuleGlobalInstaller>();
  project.Install<LevelRewardModuleGlobalInstaller>();
  // The header of this installer lies under UpcomingFeaturesPreviewModule, so a search for a
  // folder with the installer's name finds nothing.
  project.Install<JourneyNotificationModuleGlobalInstaller>();
  project.Install<LetterColorizerModuleGlobalInstaller>();
  project.Install<GameplayGlobalInstaller>();
  // This one's header lies under AppTrackingTransparencyModule.
  project.Install<CustomATTModuleGlobalInstaller>();
  // Stands ahead of the user profile, the currency and the rewards, so its services start before
  // theirs. Keep that in mind before sorting these lines by name or folder.
  project.Install<SaveConverterGlobalInstaller>();
  project.Install<ErrorsModuleGlobalInstaller>();
  project.Install<AppUpdateModuleGlobalInstaller>();
  project.Install<UserProfileGlobalInstaller>();
  // This one's header lies in the folder Coins.
  project.Install<CurrencyManagerGlobalInstaller>();
  project.Install<RewardsModuleGlobalInstaller>();
  project.Install<BadWordsModuleGlobalInstaller>();
  project.Install<MainCharacterModuleGlobalInstaller>();
  project.Install<IDFAGlobalInstaller>();
  project.Install<GameplayNotificationsGlobalInstaller>();
  project.Install<GameAppReviewModuleGlobalInstaller>();

  // The eight modules of game/shop stand together from here to AdBreakOfferModule. The offers
  // start before the purchases and the store, so while they start they cannot count on the
  // services of those two having begun.
  project.Install<OffersModuleGlobalInstaller>();
  project.Install<InAppPurchaseModuleGlobalInstaller>();
  project.Install<StoreModuleGlobalInstaller>();
  project.Install<AdsSetupGlobalInstaller>();
  project.Install<AdvertisementModuleGlobalInstaller>();
  project.Install<AdMediatorModuleGlobalInstaller>();
  project.Install<NoAdsModuleGlobalInstaller>();
  project.Install<AdBreakOfferModuleGlobalInstaller>();
  project.Install<ProfileModuleGlobalInstaller>();
  // The lobby starts after the shop and the profile, but before the events and the duels. Whatever
  // it needs from those later modules has to wait until they have started too.
  project.Install<LobbyGlobalInstaller>();
  // The seven modules of game/events run from here to the tournament. This one's header lies under
  // DailyChallengeModule, without "Offer" in the folder's name.
  project.Install<DailyChallengeOfferModuleGlobalInstaller>();
  project.Install<DailyMissionOfferModuleGlobalInstaller>();
  project.Install<TimerGiftOfferModuleGlobalInstaller>();
  // The story event starts before the offer for it, which stands on the next line.
  project.Install<StoryEventModuleGlobalInstaller>();
  project.Install<StoryEventOfferModuleGlobalInstaller>();
  project.Install<HolidayEventOfferGlobalInstaller>();
  project.Install<TournamentGlobalInstaller>();

  // The five modules of game/duels follow one another here: levels, boosters and simulation start
  // first, then the core, and the gameplay last.
  project.Install<MultiplayerLevelsModuleGlobalInstaller>();
  project.Install<PassiveBoostersModuleGlobalInstaller>();
  project.Install<MultiplayerSimulationModuleGlobalInstaller>();
  project.Install<MultiplayerCoreGlobalInstaller>();
  project.Install<MultiplayerGameplayGlobalInstaller>();

  // Installed whatever startsGame says, so a test that leaves out the start of the game still gets
  // this module. Its header lies under DebugCheatsModule.
  project.Install<DebugPanelGlobalInstaller>();

  // Game relies on the default of true from the header. With false, the other 73 installers go in,
  // and initialising the container does not set the game off. Add new modules above this line, or
  // their services would start only after those that begin the game.
  if (startsGame) project.Install<SplashModuleGlobalInstaller>();
}

}  // namespace game
