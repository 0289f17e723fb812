/*
 * Tells the container how to build the lobby: its presenters, services, tutorials and screens, and
 * the transition into its scene. InstallBindings creates one module and passes it through four
 * helpers, each adding a group of bindings. Lifetime is the main choice to get right: parts that
 * hold the state of one visit are transient, while services, loaders and factories are single and
 * stay from visit to visit. The load commands, the transition and two tutorial conditions are
 * bound on the project container directly.
 */
#include "game/lobby/Lobby/Feature/LobbyGlobalInstaller.h"

#include "game/base/CommandsCommon/Infrastructure/CompositeCommandBuilder.h"
#include "game/base/GameCommon/Infrastructure/SceneConstants.h"
#include "game/base/NavigationModule/Infrastructure/RouteBinding.h"
#include "game/base/SceneTransitionModule/Infrastructure/SceneTransitionConfig.h"
#include "game/lobby/Lobby/Feature/Actions/LobbyActionService.h"
#include "game/lobby/Lobby/Feature/Buttons/LobbyMultiplayerButtonPresenter.h"
#include "game/lobby/Lobby/Feature/Buttons/LobbyPlayButtonPresenter.h"
#include "game/lobby/Lobby/Feature/Popups/AdventureCompletedPopup.h"
#include "game/lobby/Lobby/Feature/Popups/DoNotSellPopup.h"
#include "game/lobby/Lobby/Feature/Popups/LanguagePopup.h"
#include "game/lobby/Lobby/Feature/Popups/LobbySettingsPopup.h"
#include "game/lobby/Lobby/Feature/Popups/StarLevelOfferPopup.h"
#include "game/lobby/Lobby/Feature/Road/LobbyCharacterPresenter.h"
#include "game/lobby/Lobby/Feature/Road/LobbyLevelsGalleryPresenter.h"
#include "game/lobby/Lobby/Feature/Screen/JourneyPopupPresenter.h"
#include "game/lobby/Lobby/Feature/Screen/LobbyAnalytics.h"
#include "game/lobby/Lobby/Feature/Screen/LobbyCommands.h"
#include "game/lobby/Lobby/Feature/Screen/LobbyPresenter.h"
#include "game/lobby/Lobby/Feature/Tutorials/ButtonTutorials.h"
#include "game/lobby/Lobby/Feature/Tutorials/LobbyTutorialPresenter.h"
#include "game/lobby/Lobby/Feature/Tutorials/WidgetTutorials.h"
#include "game/lobby/Lobby/Feature/Widgets/JourneyOffersPresenter.h"
#include "game/lobby/Lobby/Feature/Widgets/LobbyEventWidgetsPresenter.h"

namespace game {
namespace {

// What is made anew for each visit.
void BindParts(Module& module) {
  module.Bind<ILobbyCharacterPresenter>().To<LobbyCharacterPresenter>().AsTransient();
  // Must stay transient: the presenter's pressed state is not set back, so a single instance would
  // ignore every tap after the first visit.
  module.Share<ILobbyPlayButtonPresenter>().To<LobbyPlayButtonPresenter>().AsTransient();
  // Keeps its button and subscriptions for one visit; initializing the same instance again would
  // add to the old ones.
  module.Bind<ILobbyMultiplayerButtonPresenter>().To<LobbyMultiplayerButtonPresenter>().AsTransient();
  module.Bind<ILobbyLevelsGalleryPresenter>().To<LobbyLevelsGalleryPresenter>().AsTransient();
  module.Bind<ILobbyTutorialPresenter>().To<LobbyTutorialPresenter>().AsTransient();
  module.Bind<IJourneyOffersPresenter>().To<JourneyOffersPresenter>().AsTransient();
  module.Bind<ILobbyEventWidgetsPresenter>().To<LobbyEventWidgetsPresenter>().AsTransient();
  module.Bind<LobbyContext>().AsTransient();
  module.Bind<LevelActionExecutor>().AsTransient();
  module.Bind<LobbyTutorialTriggers>().AsTransient();
}

// What is made once and then used by every visit.
void BindServices(Module& module) {
  // Single, so that presenters registering reactions and the code that sets off the actions meet
  // in the same service.
  module.Bind<ILobbyActionService>().To<LobbyActionService>().AsSingle();
  // One instance serves all visits, but its RegisterActions has to be called again for each.
  module.Bind<LobbyOfferActions>().AsSingle();
  module.Share<ILobbyAnalytics>().To<LobbyAnalytics>().AsSingle();
  module.Bind<LevelItemPrefabLoaderLobby>().AsSingle();
  module.Bind<LevelItemViewFactory>().AsSingle();
  // Single, so that the templates loaded for the first lobby serve later ones as well.
  module.Bind<PlayButtonPrefabsLoader>().AsSingle();
  // Has no state of its own beyond the references to the object factory and the loader.
  module.Bind<PlayButtonsViewFactory>().AsSingle();
  module.Bind<JourneyCentralPanelPrefabsLoader>().AsSingle();
  // These two collections are assets, bound by their resource path instead of being constructed.
  BindAsset<LevelMechanicSpriteCollection>(module.Container(), "Collections/LevelMechanicSpriteCollection");
  BindAsset<LanguageCollection>(module.Container(), "Collections/LanguageCollection");
}

// Binds two things: the items that tutorials put on the screen, by name, and the tutorials
// themselves, all under one base type.
void BindTutorials(Module& module) {
  using Names = LobbyTutorialItemNames;
  engine::Container& container = module.Container();
  // Items bound without a path are given by name alone.
  BindTutorialItem(container, Names::HighlightPlayButtonLobbyV1TutorialItem);
  BindTutorialItem(container, Names::HighlightPlayButtonWithoutPointerLobbyV1TutorialItem);
  // Here and in the next three bindings the template is named explicitly, as its path differs from
  // the item's name.
  BindTutorialItem(container, Names::HighlightOfferSectionLobbyV1TutorialItem,
                   "TutorialItems/WidgetHighlightLobbyV1TutorialItem");
  BindTutorialItem(container, Names::HighlightOfferSectionLobbyV1WithHeaderTutorialItem,
                   "TutorialItems/WidgetHighlightLobbyV1WithHeaderTutorialItem");
  BindTutorialItem(container, Names::HighlightDailyMissionOfferLobbyV2TutorialItem,
                   "TutorialItems/DailyGoal_HighlightDropdownMenu");
  BindTutorialItem(container, Names::HighlightDailyMissionCornerButtonLobbyV2TutorialItem,
                   "TutorialItems/DailyGoal_HighlightMenuCorner");
  BindTutorialItem(container, Names::HighlightProfileIconButtonTutorialItem);

  // Unpacks the tuple's types and binds each of them to BaseLobbyTutorial with a fold over the
  // comma operator, which works from left to right. So the bindings are made in the order of the
  // list below.
  const auto bind = [&module]<class... Tutorials>(std::tuple<Tutorials...>*) {
    (module.Bind<BaseLobbyTutorial>().template To<Tutorials>().AsTransient(), ...);
  };
  using All = std::tuple<LobbyMultiplayerTapButtonTutorial, LobbyProfileTutorialPresenter,
                         LobbyAutoPlayTapButtonTutorial, LobbyAutoPlayTapButtonTimeoutTutorial,
                         LobbyDailyMissionOfferTutorialPresenter, LobbyDailyChallengeOfferTutorialPresenter,
                         LobbyStoryEventOfferTutorialPresenter, LobbyTournamentWelcomeTutorialPresenter,
                         LobbyTournamentFirstEntryTutorialPresenter, LobbyV2HolidayStoryEventOfferTutorialPresenter>;
  // The null pointer only carries the type list into the lambda and is not dereferenced. A new
  // tutorial is added by extending the tuple.
  bind(static_cast<All*>(nullptr));
}

// Ties each presenter to the route that opens it. The lobby scene is bound in the same way as its
// popups.
void BindScreens(Module& module) {
  BindScreen<LobbyPresenter>(module, NavigationRoutes::LobbyScene);
  BindScreen<JourneyPopupPresenter>(module, NavigationRoutes::LobbyV2JourneyPopup);
  BindScreen<LobbySettingsPopupPresenter>(module, NavigationRoutes::LobbySettingPopup);
  BindScreen<AdventureCompletedPopupPresenter>(module, NavigationRoutes::LobbyAdventureCompletedPopup);
  BindScreen<StarLevelOfferPopupPresenter>(module, NavigationRoutes::StarLevelOfferPopup);
  BindScreen<LanguagePopupPresenter>(module, NavigationRoutes::LanguagePopup);
  BindScreen<DoNotSellPopupPresenter>(module, NavigationRoutes::DoNotSellPopup);
  BindScreen<ConfirmationLanguageChangePopupPresenter>(module, NavigationRoutes::ConfirmationChangeLanguagePopup);
}

}  // namespace

// Expects the project container, since routes, commands and transitions bound here are needed
// before the lobby scene is there.
void LobbyGlobalInstaller::InstallBindings(engine::Container& project) const {
  Module module(project, "Lobby");
  BindParts(module);
  BindServices(module);
  BindTutorials(module);
  BindScreens(module);

  // Work that belongs to loading the lobby. The id has to equal the one given to the transition
  // below, which finds the commands by it. Both story events are listed with their activation
  // ahead of the preloading of their resources.
  CreateCompositeCommand(project, "LobbyCompositeCommand")
      .AddCommand<ReportLobbyLoadingShownCommand>()
      .AddCommand<ActivateStoryEventCommand>()
      .AddCommand<ActivateHolidayStoryEventCommand>()
      .AddCommand<PreloadStoryEventResourcesCommand>()
      .AddCommand<PreloadHolidayStoryEventResourcesCommand>()
      .BindAsAsync();
  // Describes how the lobby is entered: the scene to load, the state the game is then in and the
  // commands that go with it. No game mode applies, because no level is being played.
  CreateSceneTransitionTo(project, NavigationRoutes::LobbyScene)
      .WithSceneName(SceneConstants::LobbyScene)
      .WithSceneGameState(GameState::Lobby)
      .WithSceneGameMode(GameMode::None)
      .WithCompositeCommandId("LobbyCompositeCommand")
      .Bind();
  // Both conditions share one interface, so a consumer has to take them as a collection and not as
  // a single binding.
  project.Bind<ITutorialActivationCondition>().To<DailyMissionTutorialActivationCondition>().AsSingle();
  project.Bind<ITutorialActivationCondition>().To<DailyChallengeTutorialActivationCondition>().AsSingle();
}

}  // namespace game
