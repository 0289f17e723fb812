#pragma once

#include "engine/scene/SceneObject.h"
#include "game/duels/MultiplayerGameplay/Infrastructure/MultiplayerActions.h"

namespace game {

// A label with points, and what it stands on.
struct ScoreIndicatorRequest {
  ScoreIndicatorData indicator;
  Ref<SceneObject> container;
};

// Shows the labels of a move one after another.
class IScoreIndicatorsQueue {
 public:
  virtual ~IScoreIndicatorsQueue() = default;
  // Ends a moment after the last one has begun to show.
  virtual Task<> EnqueueIndicatorAsync(std::vector<ScoreIndicatorRequest> requests, CancellationToken token) = 0;
  // Lets the labels go; it can be used again afterwards.
  virtual void Dispose() = 0;
};

}  // namespace game
