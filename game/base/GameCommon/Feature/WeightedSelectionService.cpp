#include "game/base/GameCommon/Feature/WeightedSelectionService.h"

#include <numeric>

#include "engine/data/Random.h"

namespace game {

size_t WeightedSelectionService::Draw(const std::vector<int>& weights, Rule rule) {
  const int drawn = engine::Random::Int(0, std::accumulate(weights.begin(), weights.end(), 0));
  int total = 0;
  for (size_t i = 0; i < weights.size(); ++i) {
    total += weights[i];
    if (rule == Rule::Shifted ? drawn <= total : weights[i] != 0 && drawn < total) return i;
  }
  return weights.size();
}

}  // namespace game
