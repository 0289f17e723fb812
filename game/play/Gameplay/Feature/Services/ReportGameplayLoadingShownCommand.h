#pragma once

#include "game/base/CommandsCommon/Infrastructure/ICommand.h"
#include "game/outside/AnalyticsModule/Infrastructure/IAnalytics.h"

namespace game {

class ReportGameplayLoadingShownCommand final : public ICommand {
 public:
  explicit ReportGameplayLoadingShownCommand(IAnalytics& analytics) : _analytics(analytics) {}

  Task<> ExecuteAsync(CancellationToken) override {
    _analytics.SendEvent("loading screen shown");
    return CompletedTask();
  }

 private:
  IAnalytics& _analytics;
};

}  // namespace game
