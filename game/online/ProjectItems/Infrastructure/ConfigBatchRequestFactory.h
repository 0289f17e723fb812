#pragma once

#include "game/online/Configurations/Infrastructure/ConfigBatchRequest.h"

namespace game {

// The configurations that the game starts with, where levels come in packs of their own.
class ConfigBatchRequestFactory {
 public:
  static ConfigBatchRequest Build();
};

}  // namespace game
