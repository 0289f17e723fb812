#pragma once

#include "engine/core/Task.h"
#include "engine/scene/Rect.h"

namespace game {

// What the lobby's tutorials ask of the daily missions, whose section is an offer presenter, too.
class IDailyMissionOfferSectionLobbyPresenter {
 public:
  virtual ~IDailyMissionOfferSectionLobbyPresenter() = default;
  virtual Ref<engine::Rect> FoldInOutButton() const = 0;
  virtual Ref<engine::Rect> TutorialOutlineTransform() const = 0;
  // Keeps the player from folding it.
  virtual void BlockInput(bool isBlocked) = 0;
  // Folds it out or in; ends with the animation.
  virtual Task<> HandleFoldInOutTutorialAsync(CancellationToken token) = 0;
  // Ends when the player has the gift of a finished day; at once where there is none to give.
  virtual Task<> WaitForGift(CancellationToken token) = 0;
};

}  // namespace game
