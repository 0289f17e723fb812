#pragma once

#include "engine/core/Event.h"
#include "engine/core/Task.h"
#include "game/events/Tournament/Infrastructure/TournamentRecords.h"

namespace game {

// What the tournament's popup hosts.
class IWidgetPresenter {
 public:
  virtual ~IWidgetPresenter() = default;
  Event<TournamentCloseReason> CloseRequested;

  // There is something to show.
  virtual bool IsAvailable() const = 0;
  virtual Task<> PrepareAsync(CancellationToken token) = 0;
  virtual Task<> ShowAndWaitForCloseAsync(CancellationToken token) = 0;
  virtual Task<> IdleAsync(CancellationToken) { return CompletedTask(); }
  virtual Task<> HideAsync(CancellationToken token) = 0;
};

}  // namespace game
