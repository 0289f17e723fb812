#pragma once

#include "engine/core/Task.h"

namespace game {

// What the lobby's tutorials ask of the daily challenge's card, which is an offer presenter, too.
class IDailyChallengeWidgetPresenter {
 public:
  virtual ~IDailyChallengeWidgetPresenter() = default;
  // Ends when the widget has opened.
  virtual Task<> UnlockOfferAsync(CancellationToken token) = 0;
  // Draws its badge above the shade of a tutorial, or again where it belongs.
  virtual void OverrideNotificationSorting(bool value) = 0;
};

}  // namespace game
