#pragma once

#include "game/play/Gameplay/Feature/Lose/ILossConfirmationHandler.h"
#include "game/play/Gameplay/Infrastructure/ReviveService.h"

namespace game {

// The second chance of the lose popup. As long as there is one, a restart costs the player the level so far.
class GameplayRevivePopupPresenter final : public Object, public ILossConfirmationHandler {
 public:
  GameplayRevivePopupPresenter(ReviveService& reviveService, IPopupFeedback& feedback, IL12& l12)
      : _reviveService(reviveService), _feedback(feedback), _l12(l12) {}

  void Initialize(GameLosePopupView& popupView) override;
  // Whether the player got the revive, for free or for an ad.
  Task<bool> ProcessReviveAsync(CancellationToken token);

  bool RequestProgressLossConfirmation() override { return _reviveService.IsReviveAvailable(); }
  void ShowProgressLossConfirmation() override;

 private:
  // An ad that fails brings nothing.
  Task<bool> WatchAdAsync(CancellationToken token);

  ReviveService& _reviveService;
  IPopupFeedback& _feedback;
  IL12& _l12;
  Ref<GameLosePopupView> _view;
};

}  // namespace game
