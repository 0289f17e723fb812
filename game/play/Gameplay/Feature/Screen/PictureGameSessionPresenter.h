#pragma once

#include "game/play/Gameplay/Feature/Screen/BaseGameSessionPresenter.h"
#include "game/shop/AdMediatorModule/Infrastructure/IGameplayAdManager.h"

namespace game {

// Plays the picture stage on the screen, which has a phrase panel of its own.
class PictureGameSessionPresenter final : public BaseGameSessionPresenter {
 public:
  PictureGameSessionPresenter(ITutorialManager& tutorialManager, IDeferredPurchasesService& deferredPurchasesService,
                              IAdBreakOfferService& adBreakOfferService, IMultimediaController& multimediaController,
                              INavigation& navigation, IGameplayAdManager& gameplayAdManager)
      : BaseGameSessionPresenter(tutorialManager, deferredPurchasesService, adBreakOfferService, multimediaController,
                                 navigation),
        _gameplayAdManager(gameplayAdManager) {}

  // A finished stage is left out when the level is continued.
  bool CanExecute() const override;
  Task<> PlayCompleteAnimationAsync(CancellationToken token) override;
  Task<> OnAfterNextSessionInitializedAsync(std::shared_ptr<GameSessionModel> nextGameSessionModel,
                                            CancellationToken token) override;

 protected:
  Presenters GetPresenters() const override;
  void InitPresenters() override;
  Task<> OnBeforeExecuteInternalAsync(CancellationToken token) override;
  Task<> PlayTutorials(bool isFirstLoop, CancellationToken token) override;
  Task<> PlayLettersFlipAnimationAsync(CancellationToken token) override;

 private:
  IGameplayPicturePresenter& Picture() const { return *Context().PicturePresenter(); }

  IGameplayAdManager& _gameplayAdManager;
};

}  // namespace game
