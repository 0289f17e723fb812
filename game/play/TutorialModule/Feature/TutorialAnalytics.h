#pragma once

#include "engine/core/Container.h"
#include "game/base/GameCommon/Infrastructure/NumberExtensions.h"
#include "game/levels/JourneyCoreModule/Infrastructure/IActiveLevelAnalytics.h"
#include "game/outside/AnalyticsModule/Infrastructure/IAnalytics.h"
#include "game/play/TutorialModule/Infrastructure/ITutorialAnalytics.h"

namespace game {

class TutorialAnalytics final : public ITutorialAnalytics {
 public:
  TutorialAnalytics(IAnalytics& analytics, engine::Optional<IActiveLevelAnalytics> activeLevelAnalytics)
      : _analytics(analytics), _activeLevelAnalytics(activeLevelAnalytics) {}

  void SendTutorialStep(TutorialType tutorialType, const std::string& stepName, float seconds) override {
    Send("tutorial step", "sec count", tutorialType, stepName, seconds);
  }
  void SendTutorialSkip(TutorialType tutorialType, const std::string& stepName, float seconds) override {
    Send("tutorial skip", "sec skip", tutorialType, stepName, seconds);
  }

 private:
  void Send(const std::string& event, const std::string& secondsName, TutorialType tutorialType,
            const std::string& stepName, float seconds) {
    AnalyticsParameters parameters = {{"tutorial name", ToTutorialString(tutorialType)},
                                      {"step id", stepName},
                                      {secondsName, ToImpressionString(seconds)}};
    if (_activeLevelAnalytics) _activeLevelAnalytics->AddActiveLevelParameters(parameters);
    _analytics.SendEvent(event, parameters);
  }

  IAnalytics& _analytics;
  const engine::Optional<IActiveLevelAnalytics> _activeLevelAnalytics;
};

}  // namespace game
