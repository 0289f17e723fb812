#pragma once

#include "game/base/GameCommon/Infrastructure/IMultimediaController.h"
#include "game/base/NavigationModule/Infrastructure/INavigation.h"
#include "game/play/Gameplay/Feature/Screen/GameplayPopupView.h"
#include "game/play/Gameplay/Infrastructure/IGameSessionPresenter.h"
#include "game/play/Gameplay/Infrastructure/IGameplayContext.h"
#include "game/play/TutorialModule/Infrastructure/ITutorialManager.h"
#include "game/shop/AdBreakOfferModule/Infrastructure/IAdBreakOfferService.h"
#include "game/shop/StoreModule/Infrastructure/IDeferredPurchasesService.h"

namespace game {

// Waits for what the player does, hands it to the session, and so on until the session has ended.
class BaseGameSessionPresenter : public Object, public IGameSessionPresenter {
 public:
  BaseGameSessionPresenter(ITutorialManager& tutorialManager, IDeferredPurchasesService& deferredPurchasesService,
                           IAdBreakOfferService& adBreakOfferService, IMultimediaController& multimediaController,
                           INavigation& navigation)
      : _tutorialManager(tutorialManager),
        _deferredPurchasesService(deferredPurchasesService),
        _adBreakOfferService(adBreakOfferService),
        _multimediaController(multimediaController),
        _navigation(navigation) {}

  void Initialize(GameplayPopupView& gameplayPopupView, LevelType levelType, std::shared_ptr<IGameSession> gameSession,
                  std::shared_ptr<IGameplayContext> context) override;
  Task<> OnBeforeExecuteAsync(CancellationToken token) override;
  Task<GameSessionResult> ExecuteAsync(CancellationToken token) final;
  Task<> PlayCompleteAnimationAsync(CancellationToken token) override;
  Task<> OnAfterNextSessionInitializedAsync(std::shared_ptr<GameSessionModel>, CancellationToken) override {
    return CompletedTask();
  }
  void Dispose() final { _adBreakOfferService.StopGameplayTimer(); }

 protected:
  // By the type of the pointer to them.
  using Presenters = std::unordered_map<std::type_index, std::any>;
  template <class T>
  static void Set(Presenters& presenters, std::shared_ptr<T> presenter) {
    presenters[typeid(presenter)] = std::move(presenter);
  }

  virtual Presenters GetPresenters() const;
  // Hands the session to the panels.
  virtual void InitPresenters();
  virtual Task<> OnBeforeExecuteInternalAsync(CancellationToken) { return CompletedTask(); }
  // Plays the tutorials that are due, before each wait for the player.
  virtual Task<> PlayTutorials(bool isFirstLoop, CancellationToken token);
  virtual Task<> PlayLettersFlipAnimationAsync(CancellationToken token) = 0;

  const std::any& FindPresenter(std::type_index pointerType) const final { return _presenters.at(pointerType); }

  LevelModel& Level() const { return *_gameSession->Level(); }
  const std::shared_ptr<IGameSession>& GameSession() const { return _gameSession; }
  IGameplayContext& Context() const { return *_context; }
  ITutorialManager& TutorialManager() const { return _tutorialManager; }
  IMultimediaController& MultimediaController() const { return _multimediaController; }

 private:
  void RegisterActions();
  void SelectCarriage();
  Task<GameSessionResult> ExecuteInternalAsync(CancellationToken token);
  // Waits for the player and makes the move; false where the player gives the level up.
  Task<bool> ProcessNextInputAsync(CancellationToken token);
  // The player may revive the lost level.
  Task<> ProcessLevelFailedAsync(CancellationToken token);
  Task<> ShowIncorrectLetterAsync(ShowIncorrectPhraseLetterAction action, CancellationToken token);
  Task<> TryShowTournamentStreakSavedPopupAsync();

  ITutorialManager& _tutorialManager;
  IDeferredPurchasesService& _deferredPurchasesService;
  IAdBreakOfferService& _adBreakOfferService;
  IMultimediaController& _multimediaController;
  INavigation& _navigation;

  Ref<GameplayPopupView> _gameplayPopupView;
  LevelType _levelType{};
  std::shared_ptr<IGameSession> _gameSession;
  std::shared_ptr<IGameplayContext> _context;
  Presenters _presenters;
  std::vector<Subscription> _reactions;
};

}  // namespace game
