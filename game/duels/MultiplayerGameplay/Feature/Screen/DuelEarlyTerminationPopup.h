#pragma once

#include "game/base/GameCommon/Infrastructure/Popup.h"
#include "game/base/SceneTransitionModule/Infrastructure/ISceneTransitionService.h"
#include "game/shop/AdMediatorModule/Infrastructure/IGameplayAdManager.h"

namespace game {

struct DuelEarlyTerminationPopupView final : PopupView {
  void Bind(Fields& fields) override;

  Ref<engine::Button> continueButton;

  static inline const ComponentClass<DuelEarlyTerminationPopupView> registered;
};

// The player was away for too long: the duel was stopped, and the lobby is next.
class DuelEarlyTerminationPopupPresenter final : public Popup<DuelEarlyTerminationPopupView> {
 public:
  DuelEarlyTerminationPopupPresenter(PopupServices& services, IGameplayAdManager& gameplayAdManager,
                                     ISceneTransitionService& sceneTransitionService)
      : Popup(services, {.prefab = "Popups/DuelEarlyTerminationPopup",
                         .openSound = "",
                         .openVibration = VibrationPattern::None,
                         .tapSound = "",
                         .tapVibration = VibrationPattern::None}),
        _gameplayAdManager(gameplayAdManager),
        _sceneTransitionService(sceneTransitionService) {}

 protected:
  void Prepare(DuelEarlyTerminationPopupView& view) override;
  Task<> BeforeClose() override;

 private:
  // The latest press counts: it cancels the ad that the one before has asked for.
  Task<> ProcessBackToLobby();

  IGameplayAdManager& _gameplayAdManager;
  ISceneTransitionService& _sceneTransitionService;
  CancellationTokenSource _ad;
};

}  // namespace game
