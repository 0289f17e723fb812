#pragma once

#include "engine/core/Task.h"
#include "engine/core/Vector2.h"

namespace game {

enum class EventState { None = 0, Locked = 1, Waiting = 2, Active = 3, WaitingToEnd = 4 };

// The tournament as the backend last told it.
class ITournamentSessionModel {
 public:
  virtual ~ITournamentSessionModel() = default;
  virtual bool Initialized() const = 0;
  virtual EventState State() const = 0;
};

// Shows how a tournament ended, and hands out its prizes.
class ITournamentEndHandlerProcess {
 public:
  virtual ~ITournamentEndHandlerProcess() = default;
  virtual Task<> TryRunRewardGiveSequence(CancellationToken token) = 0;
};

// The tournament's widget in the lobby; an offer presenter.
class ITournamentWidgetPresenter {
 public:
  virtual ~ITournamentWidgetPresenter() = default;
  virtual Task<> UnlockOfferAsync(CancellationToken token) = 0;
  virtual engine::Vector2 HeaderTransformPosition() const = 0;
  // As if the player had tapped it.
  virtual void SimulateButtonClick() = 0;
};

}  // namespace game
