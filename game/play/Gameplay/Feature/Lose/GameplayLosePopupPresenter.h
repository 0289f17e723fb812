#pragma once

#include "game/base/SceneTransitionModule/Infrastructure/ISceneTransitionService.h"
#include "game/levels/JourneyCoreModule/Infrastructure/ILevelManager.h"
#include "game/play/Gameplay/Feature/Lose/GameplayRevivePopupPresenter.h"
#include "game/play/Gameplay/Feature/Lose/LoseHolidayCollectiblesConfirmationPresenter.h"
#include "game/play/Gameplay/Feature/Lose/LoseStreakConfirmationPresenter.h"
#include "game/play/Gameplay/Infrastructure/GameplaySettingModel.h"
#include "game/play/Gameplay/Infrastructure/IGameplayAnalytics.h"
#include "game/play/Gameplay/Infrastructure/LosePopupResult.h"

namespace game {

// The end of a lost level: the player takes a second chance, starts again or leaves. Before the restart it warns of
// everything that would be lost, once each.
class GameplayLosePopupPresenter final : public Popup<GameLosePopupView, LosePopupResult> {
 public:
  GameplayLosePopupPresenter(PopupServices& services, IGameplayAdManager& gameplayAdManager,
                             ISceneTransitionService& sceneTransitionService, ILevelManager& levelManager,
                             IGameplayAnalytics& gameplayAnalytics, GameplaySettingModel& gameplaySettingModel,
                             std::shared_ptr<LoseStreakConfirmationPresenter> streak,
                             std::shared_ptr<LoseHolidayCollectiblesConfirmationPresenter> holiday,
                             std::shared_ptr<GameplayRevivePopupPresenter> revive)
      : Popup(services, {"Popups/LosePopup", AudioSoundParams::LevelFailed, VibrationPattern::Warning}),
        _gameplayAdManager(gameplayAdManager),
        _sceneTransitionService(sceneTransitionService),
        _levelManager(levelManager),
        _gameplayAnalytics(gameplayAnalytics),
        _gameplaySettingModel(gameplaySettingModel),
        _streak(std::move(streak)),
        _holiday(std::move(holiday)),
        _revive(std::move(revive)) {}

 protected:
  void Prepare(GameLosePopupView& view) override;

 private:
  using Handlers = std::vector<ILossConfirmationHandler*>;
  using Answer = Task<> (GameplayLosePopupPresenter::*)();

  // The warnings that are due on a level of this type.
  Handlers GetHandlersToShow(LevelType levelType) const;
  void OnPress(engine::Button& button, Answer answer);
  // One press at a time: those made meanwhile, under an ad for example, are lost.
  Task<> Process(Answer answer);
  Task<> Revive();
  Task<> Restart();
  Task<> ReturnToLobby();
  bool TryShowAnyConfirmation();
  // Each of the three hears of it, warned of or not.
  void ConfirmProgressLoss();

  const LevelModel& Level() const { return *_level; }

  IGameplayAdManager& _gameplayAdManager;
  ISceneTransitionService& _sceneTransitionService;
  ILevelManager& _levelManager;
  IGameplayAnalytics& _gameplayAnalytics;
  GameplaySettingModel& _gameplaySettingModel;
  const std::shared_ptr<LoseStreakConfirmationPresenter> _streak;
  const std::shared_ptr<LoseHolidayCollectiblesConfirmationPresenter> _holiday;
  const std::shared_ptr<GameplayRevivePopupPresenter> _revive;

  std::shared_ptr<LevelModel> _level;
  Handlers _handlersToShow;
  Handlers _shownHandlers;
  bool _isProcessing = false;
};

}  // namespace game
