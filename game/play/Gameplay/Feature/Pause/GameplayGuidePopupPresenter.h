/*
 * Shows the guide popup and reports to analytics that it was shown, together with the data of the
 * active level. The tap handling comes from SimpleTapPopup; only the preparation is extended here.
 */
#pragma once

#include "engine/templates/Template.h"
#include "game/base/GameCommon/Infrastructure/SimpleTapPopup.h"
#include "game/levels/JourneyCoreModule/Infrastructure/IActiveLevelAnalytics.h"
#include "game/outside/AnalyticsModule/Infrastructure/IAnalytics.h"

namespace game {

// Adds no fields; a type of its own lets the template system register this popup's view
// separately.
struct GameplayGuidePopupView final : SimpleTapPopupView {
  static inline const ComponentClass<GameplayGuidePopupView> registered;
};

// How to play, on one page.
class GameplayGuidePopupPresenter final : public SimpleTapPopup<GameplayGuidePopupView> {
 public:
  GameplayGuidePopupPresenter(PopupServices& services, IAnalytics& analytics,
                              IActiveLevelAnalytics& activeLevelAnalytics)
      : SimpleTapPopup(services, {"Popups/GameplayGuidePopup"}),
        _analytics(analytics),
        _activeLevelAnalytics(activeLevelAnalytics) {}

 protected:
  void Prepare(GameplayGuidePopupView& view) override {
    SimpleTapPopup::Prepare(view);
    AnalyticsParameters parameters;
    // Fills the parameters in place, so it has to run before the event is sent.
    _activeLevelAnalytics.AddActiveLevelParameters(parameters);
    _analytics.SendEvent("info popup shown", parameters);
  }

 private:
  IAnalytics& _analytics;
  IActiveLevelAnalytics& _activeLevelAnalytics;
};

}  // namespace game
