#pragma once

#include "content/AdsSettings.pb.h"
#include "engine/scene/Screen.h"
#include "game/base/NavigationModule/Infrastructure/INavigation.h"
#include "game/base/NavigationModule/Infrastructure/NavigationRoutes.h"
#include "game/levels/JourneyCoreModule/Infrastructure/ILevelProgressManager.h"
#include "game/online/ProjectItems/Infrastructure/CmsCollections.h"
#include "game/shop/AdMediatorModule/Infrastructure/AdFacades.h"

namespace game {

// The room at the lower edge of the screen that scenes leave to the banner. Whether a scene has it is settled while
// loading covers everything, so that no key moves under a finger; a banner that is due later waits for the next scene.
class BannerStrip final : public engine::IInitializable, public engine::IDisposable {
 public:
  BannerStrip(INavigation& navigation, IBannerAdFacade& banner, ILevelProgressManager& levelProgressManager,
              const AdsSettings& settings)
      : _navigation(navigation), _banner(banner), _levelProgressManager(levelProgressManager), _settings(settings) {}

  void Initialize() override {
    _screenOpened = _navigation.OnOpenWindowHandler().Subscribe([this](const Route& route) {
      const bool isFirstLobby =
          route == NavigationRoutes::LobbyV2JourneyPopup && _navigation.IsOpen(NavigationRoutes::LobbyLoading);
      if (route == NavigationRoutes::LoadingScene || isFirstLobby)
        engine::Screen::ReserveStrip(IsBannerDue() ? kHeight : 0);
    });
  }
  void Dispose() override {
    _screenOpened.Unsubscribe();
    engine::Screen::ReserveStrip(0);
  }

  bool IsThere() const { return engine::Screen::HasStrip(); }
  // From the journey level of the settings on.
  bool IsBannerDue() const {
    const int startLevel = _settings->BannerStartLevel();
    return startLevel > 0 && _levelProgressManager.CompletedLevels() + 1 >= startLevel && _banner.IsAdReady();
  }

 private:
  static constexpr float kHeight = 170;

  INavigation& _navigation;
  IBannerAdFacade& _banner;
  ILevelProgressManager& _levelProgressManager;
  const AdsSettings& _settings;
  Subscription _screenOpened;
};

}  // namespace game
