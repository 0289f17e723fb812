/*
 * Wires both kinds of story event, the undated stories and the holidays, into the project
 * container. Services, level managers, analytics and rewards are bound under the interfaces
 * through which other code asks for them, and the popups are bound to their routes. Where both
 * kinds share an interface, an id or the manager's event type tells them apart. Music groups and
 * scene transitions go straight to the project container instead of through the module.
 */
#include "game/events/StoryEventModule/Feature/StoryEventModuleGlobalInstaller.h"

#include "game/base/Core/Infrastructure/Module.h"
#include "game/base/GameCommon/Infrastructure/SceneConstants.h"
#include "game/base/NavigationModule/Infrastructure/RouteBinding.h"
#include "game/base/SceneTransitionModule/Infrastructure/SceneTransitionConfig.h"
#include "game/events/StoryEventModule/Feature/Album/HolidayStoryEventPopupPresenter.h"
#include "game/events/StoryEventModule/Feature/Analytics/StoryEventAnalytics.h"
#include "game/events/StoryEventModule/Feature/Levels/StoryEventLevelManagers.h"
#include "game/events/StoryEventModule/Feature/Popups/StoryEventNewsPopups.h"
#include "game/events/StoryEventModule/Feature/Popups/StoryEventRewardPopups.h"
#include "game/events/StoryEventModule/Feature/Rewards/HolidayStoryEventItemProvider.h"
#include "game/events/StoryEventModule/Feature/Rewards/HolidayStoryEventRewardService.h"
#include "game/events/StoryEventModule/Feature/Rewards/StoryEventRewardService.h"
#include "game/events/StoryEventModule/Feature/Services/HolidayStoryEventService.h"
#include "game/events/StoryEventModule/Feature/Services/StoryEventService.h"
#include "game/events/StoryEventModule/Feature/StoryEventMusicGroupProvider.h"

namespace game {
namespace {

// The service of an event under all its contracts; it counts the event's levels, too.
template <class Service, class... Contracts>
void BindService(Module& module, StoryEventType type) {
  // The keyword "template" is needed because the type that Share returns here depends on
  // Contracts. The next line does without it, as its Share call depends on no template parameter.
  module.Share<Contracts..., engine::IDisposable>().template To<Service>().AsSingle();
  // Both kinds of event bind this same interface, so the id is what separates them. StoryTools and
  // HolidayTools ask for it through engine::Id with the matching type.
  module.Share<IStoryEventLevelService>().To<Service>().AsSingle().WithId(type);
}

// Within this template StoryEventService is the parameter and hides the class of that name. The
// callers pass an interface that was bound before.
template <class StoryEventService>
void BindMusicGroup(engine::Container& project, MusicContext context) {
  // The context is captured by value because the factory can run after this function has returned.
  // The service is resolved inside the factory, so it need not be created while the bindings are
  // being made.
  project.Bind<IMusicContextRemoteGroupProvider>()
      .ToFactory([context](engine::Container& container) {
        return std::make_shared<StoryEventMusicGroupProvider>(context, container.Resolve<StoryEventService>());
      })
      .AsCached();
}

// Both kinds of event play in the same gameplay scene, with the same state, mode and command. Only
// the route differs, so a change here affects stories and holidays alike.
void BindScene(engine::Container& project, const Route& scene) {
  CreateSceneTransitionTo(project, scene)
      .WithSceneName(SceneConstants::GameplayScene)
      .WithSceneGameState(GameState::Gameplay)
      .WithSceneGameMode(GameMode::Standard)
      .WithCompositeCommandId("GamePlayCompositeCommand")
      .Bind();
}

void BindScreens(Module& module) {
  using Routes = NavigationRoutes;
  // The popups below reach their event through these two bundles, so a new dependency of the
  // screens can be added there instead of in each presenter.
  module.Bind<StoryTools>().AsSingle();
  module.Bind<HolidayTools>().AsSingle();
  module.Bind<StoryEventAlbumServices>().AsSingle();
  module.Bind<StoryEventAlbumTutorialPresenter>().AsTransient();
  module.Bind<HolidayStoryEventAlbumTutorialPresenter>().AsTransient();
  module.Bind<HolidayChapterPointerPresenter>().AsTransient();

  BindScreen<StoryEventPopupPresenter>(module, Routes::StoryEventPopup);
  // The welcome, end and time-is-up popups are templates shared by both kinds of event. The tools
  // type given as argument selects the event, so each instance needs its own route: the same
  // template appears again below with HolidayTools.
  BindScreen<StoryEventWelcomePopupPresenter<StoryTools>>(module, Routes::StoryEventWelcomePopup);
  BindScreen<StoryEventEndPopupPresenter<StoryTools>>(module, Routes::StoryEventEndPopup);
  BindScreen<StoryEventTimeIsUpPopupPresenter<StoryTools>>(module, Routes::StoryEventTimeIsUpPopup);
  BindScreen<StoryEventTimeIsUpProposalPopupPresenter<StoryTools>>(module, Routes::StoryEventTimeIsUpProposalPopup);
  BindScreen<StoryEventRewardPopupPresenter>(module, Routes::StoryEventRewardPopup);

  BindScreen<HolidayStoryEventPopupPresenter>(module, Routes::HolidayStoryEventPopup);
  BindScreen<StoryEventWelcomePopupPresenter<HolidayTools>>(module, Routes::HolidayStoryEventWelcomePopup);
  BindScreen<StoryEventEndPopupPresenter<HolidayTools>>(module, Routes::HolidayStoryEventEndPopup);
  BindScreen<StoryEventTimeIsUpPopupPresenter<HolidayTools>>(module, Routes::HolidayStoryEventTimeIsUpPopup);
  BindScreen<StoryEventTimeIsUpProposalPopupPresenter<HolidayTools>>(module,
                                                                     Routes::HolidayStoryEventTimeIsUpProposalPopup);
  BindScreen<HolidayStoryEventRewardPopupPresenter>(module, Routes::HolidayStoryEventRewardPopup);
  // Holidays have two popups without a counterpart among the stories, this one and the exchange
  // popup.
  BindScreen<HolidayStoryEventTutorialRewardPopupPresenter>(module, Routes::HolidayStoryEventTutorialRewardPopup);
  BindScreen<HolidayStoryEventExchangePopupPresenter>(module, Routes::HolidayStoryEventExchangePopup);
}

}  // namespace

void StoryEventModuleGlobalInstaller::InstallBindings(engine::Container& project) const {
  Module module(project, "StoryEventModule");
  // Both event services take this bundle as their first constructor argument.
  module.Bind<StoryEventServices>().AsSingle();
  BindService<StoryEventService, IStoryEventService>(module, StoryEventType::Story);
  // Only the holiday is bound as ILevelCollectiblesService, since its items lie on ordinary
  // levels. Code that asks for that interface needs to know nothing of holidays.
  BindService<HolidayStoryEventService, IHolidayStoryEventService, ILevelCollectiblesService>(module,
                                                                                              StoryEventType::Holiday);
  // This manager and the holiday one below are both bound as IStoryEventLevelManager, so that
  // interface alone names no single object. StoryTools therefore takes the whole list and picks by
  // EventType(). The holiday manager also has an interface of its own, which HolidayTools asks for
  // directly.
  module.Share<IStoryEventLevelManager, ILevelTypeManager>().To<StoryEventLevelManager>().AsSingle();
  module.Share<IHolidayStoryEventLevelManager, IStoryEventLevelManager, ILevelTypeManager>()
      .To<HolidayStoryEventLevelManager>()
      .AsSingle();
  // The holiday service starts this provider when its event gets in progress and stops its timer
  // when the event ends.
  module.Share<IHolidayStoryEventItemProvider, engine::IDisposable>().To<HolidayStoryEventItemProvider>().AsSingle();
  module.Share<IStoryEventAnalytics>().To<StoryEventAnalytics>().AsSingle();
  module.Share<IHolidayStoryEventAnalytics>().To<HolidayStoryEventAnalytics>().AsSingle();

  // These listen from the start.
  module.Share<IStoryEventRewardService, engine::IInitializable, engine::IDisposable>()
      .To<StoryEventRewardService>()
      .AsSingle();
  module.Share<IHolidayStoryEventRewardService, engine::IInitializable, engine::IDisposable>()
      .To<HolidayStoryEventRewardService>()
      .AsSingle();
  module.Share<IHolidayStoryEventItemsRecalculationService, HolidayStoryEventItemsRecalculationService>()
      .To<HolidayStoryEventItemsRecalculationService>()
      .AsSingle();

  // Each kind of event needs two bindings, one for its album and one for its levels, because a
  // provider answers for a single music context. Both lead to the asset group of the same active
  // event.
  BindMusicGroup<IStoryEventService>(project, MusicContext::StoryEventAlbumPopup);
  BindMusicGroup<IStoryEventService>(project, MusicContext::StoryEventLevel);
  BindMusicGroup<IHolidayStoryEventService>(project, MusicContext::HolidayStoryEventAlbumPopup);
  BindMusicGroup<IHolidayStoryEventService>(project, MusicContext::HolidayStoryEventLevel);
  BindScreens(module);
  BindScene(project, NavigationRoutes::StoryEventGameplayScene);
  BindScene(project, NavigationRoutes::HolidayStoryEventGameplayScene);
}

}  // namespace game
