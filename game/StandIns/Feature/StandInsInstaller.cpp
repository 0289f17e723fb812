#include "game/StandIns/Feature/StandInsInstaller.h"

#include "game/StandIns/Feature/Absent.h"
#include "game/StandIns/Feature/OutsideServices.h"
#include "game/StandIns/Feature/StartedServices.h"

namespace game {

void StandInsInstaller::InstallBindings(engine::Container& project) const {
  project.Bind<IAdBreakOfferService, IOfferService, IOfferDataService>().To<stand_ins::AdBreak>().AsSingle();
  project.Bind<IGameplayAdManager, IRewardedAdFacade>().To<stand_ins::Ads>().AsSingle();
  project.Bind<IAdInfoService, IAdTriggerHandlerRegistry>().To<stand_ins::AdSources>().AsSingle();
  project.Bind<IDebugCheatNotifier>().To<stand_ins::CheatNotifier>().AsSingle();
  for (const char* const offer : {OfferNames::NoAdsOffer, OfferNames::NoAdsTemporaryOffer})
    project.Bind<IOfferService, IOfferDataService>().ToInstance(std::make_shared<stand_ins::AbsentOffer>(offer));

  project.Bind<IAdvertisement>().To<stand_ins::Advertising>().AsSingle();
  project.Bind<IDebugPanelProvider>().To<stand_ins::DebugPanel>().AsSingle();
}

}  // namespace game
