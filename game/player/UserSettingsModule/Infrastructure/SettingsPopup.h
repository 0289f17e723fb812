#pragma once

#include "engine/widgets/Toggle.h"
#include "game/base/GameCommon/Infrastructure/Popup.h"
#include "game/player/UserSettingsModule/Infrastructure/IUserProfileSettings.h"

namespace game {

struct SettingsPopupView : PopupView {
  void Bind(Fields& fields) override {
    PopupView::Bind(fields);
    fields("soundToggle", soundToggle)("musicToggle", musicToggle)("hapticToggle", hapticToggle);
  }

  Ref<engine::Toggle> soundToggle, musicToggle, hapticToggle;
};

// Base of popups with the switches of sound, music and vibration. The music is low while they are open.
template <class View>
class SettingsPopup : public Popup<View> {
 protected:
  SettingsPopup(PopupServices& services, PopupStyle style, IUserProfileSettings& userProfileSettings,
                IMultimediaController& multimediaController)
      : Popup<View>(services, std::move(style)),
        _userProfileSettings(userProfileSettings),
        _multimediaController(multimediaController) {}

  // An override calls this one.
  void Prepare(View& view) override {
    _isMusicLow = true;
    _multimediaController.LowerVolume();
    BindSwitch(view.soundToggle, _userProfileSettings.IsSoundsOn(), &IUserProfileSettings::SetSoundsState);
    BindSwitch(view.musicToggle, _userProfileSettings.IsMusicOn(), &IUserProfileSettings::SetMusicState);
    BindSwitch(view.hapticToggle, _userProfileSettings.IsVibrationOn(), &IUserProfileSettings::SetVibrationState);
  }

  void RestoreMusic() {
    if (std::exchange(_isMusicLow, false)) _multimediaController.RestoreVolume();
  }
  // However it ends: a change of scenes closes it, too.
  Task<> OnClose() override {
    RestoreMusic();
    return Popup<View>::OnClose();
  }

  IUserProfileSettings& UserProfileSettings() const { return _userProfileSettings; }
  IMultimediaController& MultimediaController() const { return _multimediaController; }

 private:
  // The tap is heard and felt as the settings were before it.
  void BindSwitch(const Ref<engine::Toggle>& toggle, bool isOn, void (IUserProfileSettings::*set)(bool isOn)) {
    toggle->SetQuiet(isOn);
    this->UntilClose(toggle->Changed.Subscribe([this, set](bool isNowOn) {
      this->PlayTap();
      (_userProfileSettings.*set)(isNowOn);
    }));
  }

  IUserProfileSettings& _userProfileSettings;
  IMultimediaController& _multimediaController;
  bool _isMusicLow = false;
};

}  // namespace game
