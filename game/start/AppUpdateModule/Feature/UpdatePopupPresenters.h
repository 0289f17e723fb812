#pragma once

#include "game/base/GameCommon/Infrastructure/AudioSoundParams.h"
#include "game/base/GameCommon/Infrastructure/IMultimediaController.h"
#include "game/base/GameCommon/Infrastructure/OpenUrlHelper.h"
#include "game/base/LocalizationService/Infrastructure/IL12.h"
#include "game/base/NavigationModule/Infrastructure/NavigationParams.h"
#include "game/base/NavigationModule/Infrastructure/PopupPresenter.h"
#include "game/outside/AnalyticsModule/Infrastructure/IAnalytics.h"
#include "game/start/AppUpdateModule/Feature/UpdatePopupViews.h"

namespace game {

struct UpdateEventIdentifiersConstants {
  static constexpr const char* ForceUpdatePopup = "force update popup shown";
  static constexpr const char* SoftUpdatePopup = "soft update popup shown";
};

// Base of the popups that lead to the store; they stay open meanwhile.
template <class TPopupView>
class UpdatePopupPresenter : public PopupPresenter<TPopupView> {
 public:
  UpdatePopupPresenter(IPopupsViewsSpawner& popupsViewsSpawner, IMultimediaController& multimediaController,
                       IAnalytics& analytics, IL12& l12)
      : PopupPresenter<TPopupView>(popupsViewsSpawner),
        _multimediaController(multimediaController),
        _analytics(analytics),
        _l12(l12) {}

 protected:
  // Its texts begin with this id.
  virtual std::string TextGroup() const = 0;
  virtual std::string ShownEvent() const = 0;

  void AfterSpawn() override {
    const auto text = [this](const std::string& id) { return _l12[id].value_or(""); };
    this->PopupView()->SetLocalization(text(TextGroup() + "/title"), text(TextGroup() + "/description_info"),
                                       text("common/update_app_action"));
    _updateClicked = this->PopupView()->UpdateClicked.Subscribe([this] {
      PlayTap();
      OpenUrlHelper::OpenUrl(this->template GetRouteParameter<std::string>(NavigationParams::GoToUrlKey));
    });
    Play(AudioSoundParams::PopupOpen, VibrationPattern::LightImpact);
    _analytics.SendEvent(ShownEvent());
  }

  void PlayTap() { Play(AudioSoundParams::GameButtonClick, VibrationPattern::Selection); }

 private:
  void Play(const char* sound, VibrationPattern vibration) {
    _multimediaController.PlaySound(sound);
    _multimediaController.PlayHapticFeedback(vibration);
  }

  IMultimediaController& _multimediaController;
  IAnalytics& _analytics;
  IL12& _l12;
  engine::Subscription _updateClicked;
};

// The game can't go on without the update, so it has no way to close.
class ForceUpdatePopupPresenter final : public UpdatePopupPresenter<ForceUpdatePopupView> {
 public:
  using UpdatePopupPresenter::UpdatePopupPresenter;

 protected:
  std::string PopupViewPrefabKey() const override { return "Popups/UpdateRequiredPopup"; }
  std::string TextGroup() const override { return "force_update_popup"; }
  std::string ShownEvent() const override { return UpdateEventIdentifiersConstants::ForceUpdatePopup; }
};

class SoftUpdateAppPopupPresenter final : public UpdatePopupPresenter<SoftUpdateAppPopupView> {
 public:
  using UpdatePopupPresenter::UpdatePopupPresenter;

 protected:
  std::string PopupViewPrefabKey() const override { return "Popups/UpdateAvailablePopup"; }
  std::string TextGroup() const override { return "optional_update_popup"; }
  std::string ShownEvent() const override { return UpdateEventIdentifiersConstants::SoftUpdatePopup; }
  void AfterSpawn() override {
    UpdatePopupPresenter::AfterSpawn();
    _closeClicked = PopupView()->ClosedButtonClicked.Subscribe([this] {
      PlayTap();
      Close();
    });
  }

 private:
  engine::Subscription _closeClicked;
};

}  // namespace game
