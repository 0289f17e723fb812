#pragma once

#include "game/base/GameCommon/Infrastructure/IGlobalStateManager.h"
#include "game/base/NavigationModule/Infrastructure/PopupPresenter.h"
#include "game/levels/JourneyCoreModule/Infrastructure/ILevelManager.h"
#include "game/outside/GameTimeMonitorModule/Infrastructure/ITimeManagementService.h"
#include "game/play/Gameplay/Feature/Tutorials/GameplayTutorialContext.h"
#include "game/play/Gameplay/Feature/Tutorials/GameplayTutorialPopupView.h"
#include "game/play/Gameplay/Infrastructure/GameplaySettingModel.h"
#include "game/play/Gameplay/Infrastructure/IGameplayAnalytics.h"

namespace game {

// Plays the first level, which can't be lost, with the first lesson on top of it. It closes with the change of scene
// that the popup about the win brings.
class GameplayTutorialPopupPresenter final : public PopupPresenter<GameplayTutorialPopupView> {
 public:
  GameplayTutorialPopupPresenter(IPopupsViewsSpawner& popupsViewsSpawner, INavigation& navigation,
                                 std::shared_ptr<GameplayTutorialContext> context,
                                 std::shared_ptr<IGameplayCheatListener> cheatListener,
                                 IMultimediaController& multimediaController, IGameplayAnalytics& gameplayAnalytics,
                                 ILevelManager& levelManager, IGlobalStateManager& globalStateManager,
                                 ITimeManagementService& timeManagementService,
                                 GameplaySettingModel& gameplaySettingModel, IL12& l12)
      : PopupPresenter(popupsViewsSpawner),
        _navigation(navigation),
        _context(std::move(context)),
        _cheatListener(std::move(cheatListener)),
        _multimediaController(multimediaController),
        _gameplayAnalytics(gameplayAnalytics),
        _levelManager(levelManager),
        _globalStateManager(globalStateManager),
        _timeManagementService(timeManagementService),
        _gameplaySettingModel(gameplaySettingModel),
        _l12(l12) {}

 protected:
  std::string PopupViewPrefabKey() const override { return "Popups/Tutorial/GameplayTutorialPresenter"; }
  Task<> AfterInit() override;
  Task<> OnClose() override;

 private:
  void PrepareView();
  Task<> ShowGameplayAsync(CancellationToken token);
  Task<> RunInputLoop(CancellationToken token);
  Task<> ProcessNextInputAsync(CancellationToken token);
  Task<> ShowIncorrectLetterAsync(ShowIncorrectPhraseLetterAction action, CancellationToken token);
  void OnStepStarted(int step);
  void SkipTutorial();
  // Solves the level in place of the player.
  Task<> CompleteLevel(CancellationToken token);
  // Counts once, though a skip may come while the last letter opens.
  Task<> ProcessLevelCompleted(CancellationToken token);

  IGameSession& Session() const { return *_context->GameSession(); }
  const LevelModel& Level() const { return *Session().Level(); }
  TimeControllerType TimeController() const { return _levelManager.GetActiveLevelTimeController(Level().levelType); }

  INavigation& _navigation;
  const std::shared_ptr<GameplayTutorialContext> _context;
  const std::shared_ptr<IGameplayCheatListener> _cheatListener;
  IMultimediaController& _multimediaController;
  IGameplayAnalytics& _gameplayAnalytics;
  ILevelManager& _levelManager;
  IGlobalStateManager& _globalStateManager;
  ITimeManagementService& _timeManagementService;
  GameplaySettingModel& _gameplaySettingModel;
  IL12& _l12;

  CancellationTokenSource _cancellation;
  std::vector<Subscription> _subscriptions;
  bool _isCompleted = false;
};

}  // namespace game
