/*
 * Opens five popups of the start in each listed language and checks that their texts fit their
 * rectangles. The culture is set first, then the modules are built, and last the shipped
 * localization file is configured and the provider handed to IL12. The test opens, photographs,
 * measures and closes one popup at a time, because the window is looked up by the same name for
 * each route.
 */
#include "content/Messages.h"
#include "engine/data/Culture.h"
#include "engine/templates/Assets.h"
#include "engine/widgets/Text.h"
#include "game/base/NavigationModule/Infrastructure/INavigation.h"
#include "game/base/NavigationModule/Infrastructure/NavigationRoutes.h"
#include "game/start/SplashModule/Feature/LocalizationProvider.h"
#include "tests/GameModules.h"

namespace game {
namespace {

// A device in the language of the test, before the game starts.
struct Device {
  explicit Device(const std::string& language) {
    engine::Culture::SetCurrent(engine::Culture::Get(language));
    engine::Assets::UnloadUnused();
  }
  ~Device() {
    engine::Culture::SetCurrent(engine::Culture::Get("en-US"));
    engine::Assets::UnloadUnused();
  }
};

// Bases are built in the order written, so Device sets the culture before GameModules exists and
// restores it after GameModules is gone.
class PopupsOfTheStart : public testing::WithParamInterface<const char*>, Device, public GameModules {
 protected:
  PopupsOfTheStart() : Device(GetParam()) {
    const std::string texts = std::string(kContentFolder) + "/config/LocalizationCollection.json";
    Configure("LocalizationCollection", engine::Files::Read(texts).value());
    project.Resolve<IL12>().SetLocalizationProvider(*provider);
    project.Resolve<IL12>().TrySetLocalization(GetParam());
  }

  // Members are initialised before the constructor body runs, so the body can already pass this
  // provider on.
  const std::shared_ptr<LocalizationProvider> provider = project.Create<LocalizationProvider>();
};

TEST_P(PopupsOfTheStart, HaveRoomForEveryLanguage) {
  INavigation& navigation = project.Resolve<INavigation>();
  for (const Route& route : std::initializer_list<Route>{
           NavigationRoutes::ErrorPopup, NavigationRoutes::ConnectionLostInternetPopupPresenter,
           NavigationRoutes::ConnectionLostInternetClosablePopupPresenter, NavigationRoutes::ForceUpdatePopup,
           NavigationRoutes::UpdatePopup}) {
    navigation.Navigate(route).Forget();
    engine::Loop::RunFor(0.5);
    engine::Player::Shoot(route.Path() + "-" + GetParam());
    for (const auto& text : engine::Player::Find("Window").GetAllBelow<engine::Text>()) {
      const engine::Vector2 room = text->GetRect().Size(), size = text->Lines().Size();
      EXPECT_TRUE(size.x <= room.x && size.y <= room.y) << route.Path() << ": " << text->GetText();
    }
    EXPECT_TRUE(navigation.TryToClose(route));
    engine::Loop::RunFor(0.5);
  }
}

INSTANTIATE_TEST_SUITE_P(Languages, PopupsOfTheStart, testing::Values("en", "de", "es", "fr", "it", "pt", "tr", "uk"),
                         [](const auto& info) { return std::to_string(info.index); });

}  // namespace
}  // namespace game
