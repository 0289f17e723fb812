#pragma once

#include "game/base/NavigationModule/Infrastructure/PopupPresenter.h"
#include "game/outside/AnalyticsModule/Infrastructure/IAnalytics.h"
#include "game/player/UserSettingsModule/Infrastructure/ISupportRequestSender.h"
#include "game/start/ErrorsModule/Feature/ErrorPopupView.h"
#include "game/start/ErrorsModule/Feature/PopupFeedback.h"

namespace game {

// Says that something failed, and offers to write to the support team.
class ErrorPopupPresenter final : public PopupPresenter<ErrorPopupView> {
 public:
  ErrorPopupPresenter(IPopupsViewsSpawner& popupsViewsSpawner, IAnalytics& analytics,
                      ISupportRequestSender& supportRequestSender, IAudioManager& audioManager,
                      IHapticFeedback& hapticFeedback)
      : PopupPresenter(popupsViewsSpawner),
        _analytics(analytics),
        _supportRequestSender(supportRequestSender),
        _feedback(audioManager, hapticFeedback) {}

 protected:
  std::string PopupViewPrefabKey() const override { return "Popups/OopsErrorPopup"; }
  void AfterSpawn() override;

 private:
  IAnalytics& _analytics;
  ISupportRequestSender& _supportRequestSender;
  PopupFeedback _feedback;
  engine::Subscription _closePressed;
  engine::Subscription _supportPressed;
};

}  // namespace game
