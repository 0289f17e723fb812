#include "game/start/ErrorsModule/Feature/ErrorsModuleGlobalInstaller.h"

#include "game/base/AudioModule/Infrastructure/IAudioManager.h"
#include "game/base/Haptics/Infrastructure/IHapticFeedback.h"
#include "game/base/NavigationModule/Infrastructure/NavigationRoutes.h"
#include "game/base/NavigationModule/Infrastructure/RouteBinding.h"
#include "game/start/ErrorsModule/Feature/ConnectionLostPopups.h"
#include "game/start/ErrorsModule/Feature/ErrorPopup.h"

namespace game {
namespace {

// These popups may come before the player's settings are there, so this asks the devices themselves, which know whether
// they are on.
class DeviceFeedback final : public IPopupFeedback {
 public:
  DeviceFeedback(IAudioManager& audioManager, IHapticFeedback& hapticFeedback)
      : _audioManager(audioManager), _hapticFeedback(hapticFeedback) {}

  void Play(const std::string& sound, VibrationPattern vibration) override {
    _audioManager.PlaySound(sound);
    _hapticFeedback.PlayPreset(vibration);
  }

 private:
  IAudioManager& _audioManager;
  IHapticFeedback& _hapticFeedback;
};

}  // namespace

void ErrorsModuleGlobalInstaller::InstallBindings(engine::Container& project) const {
  Module module(project, "ErrorsModule");
  module.Bind<IPopupFeedback>().To<DeviceFeedback>().AsSingle();
  module.Bind<PopupServices>().AsSingle();
  BindScreen<ErrorPopupPresenter>(module, NavigationRoutes::ErrorPopup);
  BindScreen<ConnectionLostInternetPopupPresenter>(module, NavigationRoutes::ConnectionLostInternetPopupPresenter);
  BindScreen<ConnectionLostInternetClosablePopupPresenter>(
      module, NavigationRoutes::ConnectionLostInternetClosablePopupPresenter);
}

}  // namespace game
