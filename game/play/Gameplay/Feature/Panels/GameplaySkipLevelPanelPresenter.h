/*
 * Stands between the skip panel's view and the code that awaits a skip. Initialize has to run
 * before WaitSkipButtonClick, which goes through the stored view.
 */
#pragma once

#include "game/base/GameCommon/Infrastructure/IMultimediaController.h"
#include "game/play/Gameplay/Feature/Panels/GameplaySkipLevelPanelView.h"
#include "game/play/Gameplay/Infrastructure/GameplayPanels.h"

namespace game {

// Gives the skip panel its texts and sounds.
class GameplaySkipLevelPanelPresenter final : public Object, public IGameplaySkipLevelPanelPresenter {
 public:
  GameplaySkipLevelPanelPresenter(IMultimediaController& multimediaController, IL12& l12)
      : _multimediaController(multimediaController), _l12(l12) {}

  void Initialize(GameplaySkipLevelPanelView& view) override;
  Task<bool> WaitSkipButtonClick(CancellationToken token) override;
  void Dispose() override { _hintOpened = {}; }

 private:
  IMultimediaController& _multimediaController;
  IL12& _l12;
  Ref<GameplaySkipLevelPanelView> _view;
  // Its handler captures this presenter, so Dispose drops the subscription to keep the view's
  // event from calling it later.
  Subscription _hintOpened;
};

}  // namespace game
