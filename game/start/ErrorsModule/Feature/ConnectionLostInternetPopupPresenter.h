#pragma once

#include "game/base/GameCommon/Infrastructure/CancellationTokenExtensions.h"
#include "game/base/GameCommon/Infrastructure/IDisposablesCollector.h"
#include "game/base/GameCommon/Infrastructure/IInternetConnectionChecker.h"
#include "game/base/NavigationModule/Infrastructure/PopupPresenter.h"
#include "game/outside/AnalyticsModule/Infrastructure/IAnalytics.h"
#include "game/outside/ConsentControl/Infrastructure/IConsentService.h"
#include "game/start/ErrorsModule/Feature/ConnectionLostInternetPopupView.h"
#include "game/start/ErrorsModule/Feature/PopupFeedback.h"

namespace game {

// Stays until the player tries again and the internet is there; then it closes with true.
class ConnectionLostInternetPopupPresenter : public PopupPresenter<ConnectionLostInternetPopupView>,
                                             public engine::IDisposable {
 public:
  ConnectionLostInternetPopupPresenter(IPopupsViewsSpawner& popupsViewsSpawner,
                                       IInternetConnectionChecker& internetConnectionChecker,
                                       IAudioManager& audioManager, IHapticFeedback& hapticFeedback,
                                       IAnalytics& analytics, IConsentService& consentService,
                                       IDisposablesCollector& disposablesCollector)
      : PopupPresenter(popupsViewsSpawner),
        _internetConnectionChecker(internetConnectionChecker),
        _feedback(audioManager, hapticFeedback),
        _analytics(analytics),
        _consentService(consentService),
        _disposablesCollector(disposablesCollector) {}

  void Dispose() override { CancelAndDispose(_popupLifetimeCts); }

 protected:
  std::string PopupViewPrefabKey() const override { return "Popups/ConnectionLostPopup"; }
  engine::Task<> BeforeSpawn() override;
  void AfterSpawn() override;
  engine::Task<> BeforeClose() override;
  engine::Task<> AfterClose() override;

  PopupFeedback& Feedback() { return _feedback; }

 private:
  static constexpr double kReconnectionDelaySeconds = 1;

  std::shared_ptr<engine::IDisposable> AsDisposable() { return {shared_from_this(), this}; }
  engine::Task<> Retry(engine::CancellationToken token);
  void SendAnalytics();

  IInternetConnectionChecker& _internetConnectionChecker;
  PopupFeedback _feedback;
  IAnalytics& _analytics;
  IConsentService& _consentService;
  IDisposablesCollector& _disposablesCollector;
  std::optional<engine::CancellationTokenSource> _popupLifetimeCts;
  engine::Subscription _retryClicked;
};

}  // namespace game
