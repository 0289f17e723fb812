#pragma once

#include "game/base/GameCommon/Infrastructure/IWeightedSelectionService.h"
#include "game/base/LogServiceModule/Infrastructure/ILogService.h"

namespace game {

class WeightedSelectionService final : public IWeightedSelectionService {
 public:
  explicit WeightedSelectionService(ILogService& logService) : _logService(logService) {}

 protected:
  size_t Draw(const std::vector<int>& weights, Rule rule) override;
  void ReportFallback() override {
    _logService.LogError("Failed to choose an element. Returning the first element from array.");
  }

 private:
  ILogService& _logService;
};

}  // namespace game
