/*
 * Sets up the game's level and gameplay services in one container, with small fakes where the real
 * ones would need sound, a clock, ads, downloads or a server. Build turns a marked phrase into a
 * level, Play starts a session on it, and TypeSolution and Solve then feed that session letters.
 * The sounds and the reactions write into the bed's own strings and lists, and the reactions wait
 * on its animation when one is set. They hold references to the bed, so it has to outlive the
 * sessions it started.
 */
#include "tests/levels/LevelsModule/LevelsTestBed.h"

#include "engine/core/Loop.h"
#include "engine/data/Files.h"
#include "engine/data/Random.h"
#include "engine/platform/AttributionStandIn.h"
#include "game/base/ControlsModule/Feature/ControlsService.h"
#include "game/base/Core/Infrastructure/GameObjectFactory.h"
#include "game/base/Core/Infrastructure/ResourcesAssetProvider.h"
#include "game/base/GameCommon/Feature/GlobalStateManager.h"
#include "game/base/GameCommon/Infrastructure/IMultimediaController.h"
#include "game/base/LocalizationService/Feature/LocalizationServiceGlobalInstaller.h"
#include "game/base/NavigationModule/Feature/NavigationModuleGlobalInstaller.h"
#include "game/base/TimeProviderModule/Infrastructure/ITimeProviderSwitcher.h"
#include "game/events/StoryEventModule/Feature/StoryEventModuleGlobalInstaller.h"
#include "game/events/Tournament/Feature/TournamentGlobalInstaller.h"
#include "game/levels/AlphabetProviderModule/Feature/AlphabetProviderModuleGlobalInstaller.h"
#include "game/levels/BoostSystemModule/Feature/BoostSystemModuleGlobalInstaller.h"
#include "game/levels/EncryptionModule/Feature/EncryptionModuleGlobalInstaller.h"
#include "game/levels/JourneyCoreModule/Feature/JourneyCoreModuleGlobalInstaller.h"
#include "game/levels/LevelsModule/Feature/LevelsModuleGlobalInstaller.h"
#include "game/levels/LevelsModule/Infrastructure/LevelQueries.h"
#include "game/levels/RuntimeConfigurationModule/Infrastructure/ILevelsPreloadService.h"
#include "game/online/Configurations/Feature/ConfigurationsGlobalInstaller.h"
#include "game/online/DlcModule/Feature/DlcModuleGlobalInstaller.h"
#include "game/online/ProjectItems/Infrastructure/CmsCollections.h"
#include "game/online/RemoteResourcesModule/Feature/RemoteResourcesModuleGlobalInstaller.h"
#include "game/outside/ABTestingModule/Feature/ABTestingModuleGlobalInstaller.h"
#include "game/outside/AnalyticsModule/Feature/AnalyticsModuleGlobalInstaller.h"
#include "game/outside/FirebaseAnalyticsModule/Feature/FirebaseAnalyticsModuleGlobalInstaller.h"
#include "game/outside/GameTimeMonitorModule/Infrastructure/ITimeManagementService.h"
#include "game/outside/GeneralAnalyticsModule/Infrastructure/IGiftActivityAnalytics.h"
#include "game/play/Gameplay/Feature/GameplayGlobalInstaller.h"
#include "game/play/TutorialModule/Feature/TutorialService.h"
#include "game/play/TutorialModule/Infrastructure/ITutorialManager.h"
#include "game/player/Coins/Feature/CurrencyManagerGlobalInstaller.h"
#include "game/shop/StoreModule/Infrastructure/IDeferredPurchasesService.h"
#include "game/start/DebugCheatsModule/Feature/DebugCheatNotifier.h"
#include "tests/LevelPictures.h"
#include "tests/events/Tournament/ScriptedBackend.h"
#include "tests/outside/CrashlyticsModule/CrashReports.h"

namespace game {
namespace {

// Writes what is heard and felt into a string of the bed, each entry followed by a space. Music,
// volume and remote sounds leave no trace there.
struct Sounds final : IMultimediaController {
  explicit Sounds(std::string& played) : played(played) {}
  void PlayMusic(MusicContext, float, float) override {}
  void StopMusic(MusicContext, float) override {}
  void LowerVolume(float, float) override {}
  void RestoreVolume(float, float) override {}
  AudioSourceWrapper PlaySound(const std::string& name, float) override {
    // Keeps what follows the last "_" or "-", so "sfx_key-press" is noted as "press". Without
    // either sign find_last_of gives npos, which wraps to 0 when 1 is added, and the whole name
    // stays.
    played += name.substr(name.find_last_of("_-") + 1) + " ";
    return {};
  }
  AudioSourceWrapper PlayRemoteSound(const std::string&, const std::string&, float) override { return {}; }
  void PlayHapticFeedback(VibrationPattern pattern) override {
    played += "haptic" + std::to_string(static_cast<int>(pattern)) + " ";
  }
  std::string& played;
};

// Time stands still here: the local, universal and server times are all the same default DateTime,
// and switching between sources changes nothing.
struct Clock final : ITimeProviderSwitcher {
  DateTime UtcNow() override { return {}; }
  DateTime LocalNow() override { return {}; }
  Task<DateTime> GetServerDateTime(CancellationToken) override { return CompletedTask(DateTime()); }
  Task<bool> Sync(CancellationToken) override { return CompletedTask(true); }
  void SetServerTime(DateTime) override {}
  bool IsInitialized() const override { return true; }
  void Initialize(bool) override {}
  void SwitchToLocal() override {}
  void SwitchToServer() override {}
};

// Counts the seconds of the test's own clock.
struct PlayTime final : ITimeManagementService {
  void ActivateController(TimeControllerType type) override { starts[type] = engine::Time::Real(); }
  void DeactivateController(TimeControllerType type) override {
    // The total is taken while the start is still stored; erasing first would lose the seconds of
    // the current run. Without a start the total stays as it was.
    totals[type] = GetTotalTimeInSecondsByType(type);
    starts.erase(type);
  }
  int64_t GetTotalTimeInSecondsByType(TimeControllerType type) override {
    // Only whole seconds of the current run count: with 5 in the total, a start at 10.0 and the
    // clock at 12.7, the result is 5 + 2 = 7. A type not seen before starts from 0.
    return totals[type] + (starts.contains(type) ? static_cast<int64_t>(engine::Time::Real() - starts[type]) : 0);
  }
  void ResetTotalTimeInSecondsByType(TimeControllerType type) override { totals[type] = 0; }
  std::map<TimeControllerType, double> starts;
  std::map<TimeControllerType, int64_t> totals;
};

struct NoLatePurchases final : IDeferredPurchasesService {
  void RequestBlockShowPurchaseResult() override {}
  void RequestUnblockShowPurchaseResult() override {}
};

// The player knows how to play.
struct NoLessons final : ITutorialManager {
  bool IsTutorialActive(TutorialType) override { return false; }
  void StartTutorial(TutorialType) override {}
  void CompleteTutorialAndGiveReward(TutorialType) override {}
  Task<> ShowCompleteResult(TutorialType, CancellationToken) override { return CompletedTask(); }
};

// Every level is there.
struct NoPacks final : ILevelsPreloadService {
  // Like the other answers of this type, this one comes as a completed task, so no test has to
  // wait for a download.
  Task<bool> CheckPreloadOnStartupAsync(std::vector<std::string>, std::string, CancellationToken) override {
    return CompletedTask(true);
  }
  Task<> RunPrefetchManualAsync(PreloadReason, std::vector<std::string>, CancellationToken) override {
    return CompletedTask();
  }
  Task<bool> EnsurePreloadNextPackAsync(PreloadReason, LevelGroup, std::string, CancellationToken) override {
    return CompletedTask(true);
  }
  Task<bool> EnsurePreloadPackAsync(PreloadReason, LevelGroup, std::string, int, int, CancellationToken) override {
    return CompletedTask(true);
  }
  Task<bool> EnsurePreloadForGroupAsync(PreloadReason, LevelGroup, std::string, CancellationToken) override {
    return CompletedTask(true);
  }
};

struct NoGifts final : IGiftActivityAnalytics {
  void SendGiftClaimedEvent(GiftPlacement, const AnalyticsParameters&) override {}
};

// There are no daily levels.
struct NoDailyLevels final : ILevelTypeManager {
  bool IsLevelInProgress() const override { return false; }
  int CurrentLevelAttempts() const override { return 0; }
  int TotalLevelsAttempts() const override { return 0; }
  int TotalLevelsCompleted() const override { return 0; }
  bool IsRandomModeActive() const override { return false; }
  TimeControllerType ActiveLevelTimeController() const override { return TimeControllerType::ActiveLevelGameplay; }
  AdPlacementTrigger LevelCompleteAdPlacementTrigger() const override { return AdPlacementTrigger::LevelComplete; }
  // Daily challenges are the one type claimed here, so other level types are left to other
  // managers.
  bool IsSupportedLevelType(LevelType levelType) const override { return levelType == LevelType::DailyChallenge; }
  std::shared_ptr<LevelModel> CreateCurrentLevel(bool) override { return LoadCurrentLevel(); }
  void SaveLevel(const LevelModel&) override {}
  void RestartLevel() override {}
  void ResetLevel() override {}
  void CompleteLevel(int) override {}
  // Throwing makes a test that strays into daily levels fail with a clear reason instead of
  // carrying on with an empty pointer. CreateCurrentLevel ends here too.
  std::shared_ptr<LevelModel> LoadCurrentLevel() override { throw std::logic_error("There are no daily levels"); }
  void RejectLevel() override {}
};

// Registers one reaction for each action type in the list. Each holds the bed by reference and
// reads its animation when the action fires, so a test can set or clear the animation in the
// middle of a session.
template <class... Actions>
void ReactTo(IGameSession& session, LevelsTestBed& bed) {
  (session
       .RegisterActionReaction<Actions>([&bed](Actions, CancellationToken token) {
         // The name is noted before the wait, so a test can see what was fired while the animation
         // is still pending.
         bed.fired.push_back(engine::detail::NameOf(typeid(Actions)).substr(6));  // without "game::"
         return bed.animation ? bed.animation->Wait(token) : CompletedTask();
       })
       .Release(),
   ...);
}

}  // namespace

// The process id in the folder name keeps test programs that run side by side apart. Beds within
// one process use the same path.
LevelsTestBed::LevelsTestBed(std::shared_ptr<MemoryProfile> profile)
    : profile(std::move(profile)),
      folder(std::filesystem::temp_directory_path() / ("levels-" + std::to_string(getpid()))) {
  // Comes before the bindings, so that services created from them find the test's folder and not
  // the real one.
  engine::Files::SetDataFolder(folder.string());
  // A fixed seed gives each bed the same random sequence, which keeps results repeatable.
  engine::Random::Seed(7);

  container.Bind<ICrashlyticsManager>().To<CrashReports>().AsSingle();
  // Needs "this->", because the plain name means the constructor's parameter, which was moved from
  // above and is now empty.
  container.Bind<IUserProfile>().ToInstance(this->profile);
  container.Bind<IUserProfileSettings>().ToInstance(settings);
  container.Bind<IMultimediaController>().ToInstance(std::make_shared<Sounds>(played));
  container.Bind<IControlsService>().To<ControlsService>().AsSingle();
  container.Bind<IGlobalStateManager>().To<GlobalStateManager>().AsSingle();
  container.Bind<ITimeManagementService>().To<PlayTime>().AsSingle();
  container.Bind<IDebugCheatNotifier>().To<DebugCheatNotifier>().AsSingle();
  container.Bind<IDeferredPurchasesService>().To<NoLatePurchases>().AsSingle();
  container.Install<ConfigurationsGlobalInstaller>();
  container.Bind<IInventoryProvider>().ToInstance(std::make_shared<MemoryInventoryProvider>(inventory));
  container.Bind<ITimeProviderSwitcher>().To<Clock>().AsSingle();
  container.Install<ABTestingModuleGlobalInstaller>();
  container.Install<LocalizationServiceGlobalInstaller>();
  container.Install<TournamentGlobalInstaller>();
  container.Bind<IZephraneTournamentService, IInternetConnectionChecker>().To<ScriptedBackend>().AsSingle();
  // The object bound here is the bed's public member, so a test can steer the ads and look at them
  // through it.
  container.Bind<IGameplayAdManager, IRewardedAdFacade>().ToInstance(ads);
  container.Bind<IAdInfoService, IAdTriggerHandlerRegistry>().To<NoAdSources>().AsSingle();
  container.Bind<IAdBreakOfferService>().To<NoAdBreaks>().AsSingle();
  container.Install<StoryEventModuleGlobalInstaller>();
  container.Bind<ILevelsPreloadService>().To<NoPacks>().AsSingle();
  container.Bind<IGiftActivityAnalytics>().To<NoGifts>().AsSingle();
  container.Install<CurrencyManagerGlobalInstaller>();
  container.Bind<ITutorialService>().To<TutorialService>().AsSingle();
  container.Bind<ILevelTypeManager>().To<NoDailyLevels>().AsSingle();
  container.Bind<engine::IAttribution>().To<engine::AttributionStandIn>().AsSingle();
  container.Install<AnalyticsModuleGlobalInstaller>();
  container.Install<FirebaseAnalyticsModuleGlobalInstaller>();
  container.Install<AlphabetProviderModuleGlobalInstaller>();
  container.Install<EncryptionModuleGlobalInstaller>();
  container.Install<LevelsModuleGlobalInstaller>();
  container.Install<JourneyCoreModuleGlobalInstaller>();
  container.Install<BoostSystemModuleGlobalInstaller>();
  container.Install<GameplayGlobalInstaller>();
  container.Bind<ITutorialManager>().To<NoLessons>().AsSingle();
  container.Install<NavigationModuleGlobalInstaller>();
  container.Bind<IAssetProvider>().To<ResourcesAssetProvider>().AsSingle();
  container.Bind<IGameObjectFactory>().To<GameObjectFactory>().AsSingle();
  container.Install<DlcModuleGlobalInstaller>();
  container.Install<RemoteResourcesModuleGlobalInstaller>();

  // The pictures and the settings are resolved from the container, so both steps follow the
  // bindings.
  LoadLevelPictures(container.Resolve<PictureSpriteProvider>());
  SetSettings(R"({"lockOneMechanic": 1, "lockTwoMechanic": 1, "picturesMechanic": 1, "cornerpaperMechanic": 1,
                  "countdownMechanic": 1, "scratchMechanic": 1, "errorsPerLevel": 3})");
}

// The loop stops before the folder goes. The container is the last member declared and so the
// first destroyed, while the profile, the settings and the string of sounds it was given still
// exist. A folder that was never created is no error for remove_all.
LevelsTestBed::~LevelsTestBed() {
  Loop::Shutdown();
  std::filesystem::remove_all(folder);
}

// Call it before Play, which resolves the session model from this same "Gameplay" container. The
// counts can then be read from the bed's levelManager.
void LevelsTestBed::SaveNothing() {
  container.Resolve<engine::Container>("Gameplay").Bind<ILevelManager>().ToInstance(levelManager);
}

void LevelsTestBed::SetSettings(std::string_view json) {
  container.Resolve<GameplaySettings>().ConsumeConfigurationData({"test", json, ConfigurationContentType::Json});
}

std::shared_ptr<LevelModel> LevelsTestBed::Build(std::u16string_view marked, LevelLocalizationConfig config,
                                                 MechanicType mechanics, LevelType levelType) {
  // For "a_bc_" the phrase becomes "abc" and the indices 0 and 2, since each "_" marks the
  // character added last. A "_" therefore needs a character before it and cannot be part of the
  // phrase itself. Text already in config.quoteShort stays in front, and the indices count from
  // its start. The config is a copy, so the caller's own is unchanged.
  for (const char16_t character : marked) {
    if (character == u'_')
      config.cipherIndices.push_back(static_cast<int>(config.quoteShort.size()) - 1);
    else
      config.quoteShort += character;
  }
  // The language is read from the settings at this moment, so a test that wants another one sets
  // it before Build.
  return container.Resolve<ILevelService>().CreateLevel(1, "test", language, false, config, CipherType::Numbers,
                                                        levelType, mechanics);
}

std::shared_ptr<IGameSession> LevelsTestBed::Play(std::shared_ptr<LevelModel> level, GameSessionType type) {
  const auto model = container.Resolve<engine::Container>("Gameplay").ResolveShared<GameSessionModel>(type);
  IGameSession& session = *model->session;
  // The session gets its level first, because the carriage is placed on that level further down.
  // Actions fired during this call are not noted, as the reactions are registered after it.
  session.Initialize(std::move(level));
  // Only the actions listed here reach the bed's fired list, and only they wait for its animation.
  // A new action has to be added before a test can see it.
  ReactTo<OpenCorrectPhraseLetterAction, HighlightKeyboardLetterAction, CompletePhraseLetterAction,
          CompleteKeyboardLetterAction, ShowIncorrectPhraseLetterAction, DisableKeyboardLetterAction,
          UpdateMistakesCountAction, MoveCarriageAction, OpenTooltipQuoteAction, TournamentWinStreakSavedAction,
          SelectPhrasePartHintLettersAction, DeselectPhrasePartHintLettersAction, ShowPhrasePartHintAction,
          HidePhrasePartHintAction, HidePhrasePartHintLettersAction, CompleteCornerPaperAction,
          CompleteSingleLockerAction, UnlockLockerSideAction, CompleteDoubleLockerAction, UpdateCountdownCounterAction,
          CompleteCountdownAction, CompleteScratchAction>(session, *this);
  // Solutions are typed for the letter under the carriage, so it is put on a hidden one before the
  // test begins. If no letter is hidden, for example because all are blocked, it stays where it
  // is.
  if (const auto first = session.TryGetNextHiddenLetterIndex()) session.Level()->phrase.carriageIndex = *first;
  return model->session;
}

Task<> TypeSolution(IGameSession& session) {
  PhraseModel& phrase = session.Level()->phrase;
  // The carriage must stand on a letter that has an alphabetLetter, which is read without a check.
  // The task is handed back unawaited, so with an animation set it can still be running when the
  // caller gets it.
  return session.ProcessInputAsync(phrase.letters[phrase.carriageIndex].alphabetLetter->letter, {});
}

void Solve(IGameSession& session) {
  // Nothing in this loop moves the carriage; it relies on the session to do so after a correct
  // letter. It ends as soon as the session stops waiting for input.
  while (session.State() == GameSessionState::WaitingForInput) {
    // Without this check a carriage stuck on an opened or blocked letter could keep the loop going
    // forever. A failed ASSERT leaves only this function, so the calling test goes on after it.
    ASSERT_EQ(GetSelectedPhraseLetter(session.Level()->phrase).state, PhraseLetterState::Hidden)
        << "no letter is left to type, and the level is not won";
    // Each letter must be settled before the next is typed, so Solve fails while an animation
    // holds the reactions back.
    ASSERT_TRUE(TypeSolution(session).IsFinished());
  }
}

}  // namespace game
