#pragma once

#include "game/base/SceneTransitionModule/Infrastructure/ISceneTransitionService.h"
#include "game/duels/MultiplayerGameplay/Feature/Popups/MultiplayerResultViews.h"
#include "game/duels/MultiplayerGameplay/Infrastructure/MultiplayerPopupOptions.h"
#include "game/shop/AdMediatorModule/Infrastructure/IGameplayAdManager.h"

namespace game {

// Says who has won. The result opens above it, after an ad if one is due.
class MultiplayerTitlesResultPopupPresenter final : public Popup<MultiplayerTitlesResultPopupView> {
 public:
  MultiplayerTitlesResultPopupPresenter(PopupServices& services, IGameplayAdManager& gameplayAdManager,
                                        ISceneTransitionService& sceneTransitionService)
      : Popup(services, {.prefab = "Popups/MultiplayerTitlesResultPopup",
                         .openSound = "",
                         .openVibration = VibrationPattern::None}),
        _gameplayAdManager(gameplayAdManager),
        _sceneTransitionService(sceneTransitionService) {}

 protected:
  Task<> Run(CancellationToken token) override;

 private:
  Task<> PlayResultSequenceAsync(CancellationToken token);
  // To the lobby where the result doesn't open.
  Task<> NavigateToNextScreen(CancellationToken token);

  MultiplayerResultGamePopupOptions Options() const { return Parameter(kMultiplayerResultGamePopupOptions); }

  IGameplayAdManager& _gameplayAdManager;
  ISceneTransitionService& _sceneTransitionService;
};

}  // namespace game
