#include "game/events/StoryEventOfferModule/Feature/StoryEventOfferModuleGlobalInstaller.h"

#include "game/events/StoryEventOfferModule/Feature/Card/HolidayStoryEventLobbyItemsService.h"
#include "game/events/StoryEventOfferModule/Feature/Card/HolidayStoryEventLobbyV2WidgetPresenter.h"
#include "game/events/StoryEventOfferModule/Feature/StoryEventOfferService.h"
#include "game/shop/OffersModule/Infrastructure/OfferInstallerExtensions.h"

namespace game {

void StoryEventOfferModuleGlobalInstaller::InstallBindings(engine::Container& project) const {
  Module module(project, "StoryEventOfferModule");
  module.Bind<StoryEventOfferTools>().AsSingle();
  module.Bind<StoryEventCardServices>().AsSingle();
  constexpr char kCard[] = "Lobby/StoryEventCard";
  CreateOffer(module, OfferNames::StoryEventOffer)
      .WithService<IStoryEventOfferService, StoryEventOfferService>()
      .WithDataService<StoryEventOfferDataService>()
      .WithPlacement<StoryEventLobbyWidgetPresenter>(OfferPlacements::LobbyV1, kCard)
      .Bind();
  CreateOffer(module, OfferNames::HolidayStoryEventOffer)
      .WithService<IHolidayStoryEventOfferService, HolidayStoryEventOfferService>()
      .WithDataService<HolidayStoryEventOfferDataService>()
      .WithPlacement<HolidayStoryEventLobbyV2WidgetPresenter>(OfferPlacements::LobbyV1, kCard)
      .Bind();
  module.Share<IHolidayStoryEventLobbyItemsService>().To<HolidayStoryEventLobbyItemsService>().AsSingle();
}

}  // namespace game
