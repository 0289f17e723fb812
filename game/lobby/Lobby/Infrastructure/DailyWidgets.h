#pragma once

#include "engine/core/Task.h"
#include "engine/scene/Rect.h"

// What the lobby's tutorials ask of the widgets of daily play. Both are offer presenters, too.
namespace game {

class IDailyChallengeWidgetPresenter {
 public:
  virtual ~IDailyChallengeWidgetPresenter() = default;
  // Ends when the widget has opened.
  virtual Task<> UnlockOfferAsync(CancellationToken token) = 0;
  // Draws its badge above the shade of a tutorial, or again where it belongs.
  virtual void OverrideNotificationSorting(bool value) = 0;
};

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
