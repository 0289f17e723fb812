#pragma once

#include "game/base/GameCommon/Infrastructure/IGlobalStateManager.h"
#include "game/base/NavigationModule/Infrastructure/NavigationRoutePresenter.h"
#include "game/levels/JourneyCoreModule/Infrastructure/IActiveLevelDataTracker.h"
#include "game/play/Gameplay/Infrastructure/IGameplayManager.h"

namespace game {

// Base of what a scene of play does when it is entered: it starts a level and opens the play screen.
class BaseLevelTypeGameplayPresenter : public NavigationRoutePresenter {
 public:
  BaseLevelTypeGameplayPresenter(INavigation& navigation, IGameplayManager& gameplayManager,
                                 IGlobalStateManager& globalStateManager,
                                 IActiveLevelDataTracker& activeLevelDataTracker)
      : _navigation(navigation),
        _gameplayManager(gameplayManager),
        _globalStateManager(globalStateManager),
        _activeLevelDataTracker(activeLevelDataTracker) {}

 protected:
  Task<> AfterInit() override;
  Task<> OnClose() override;
  virtual std::shared_ptr<GameModel> StartGame(bool isPaidEntry) = 0;

  // A transition sets the state by itself; without one the game has begun in this scene.
  void LeaveInitialLoading();
  // Opens the screen of play, without which the scene has failed.
  Task<> OpenGame(game::Route popup, const LevelModel& level, RouteParameters parameters);

  IGameplayManager& GameplayManager() const { return _gameplayManager; }
  IGlobalStateManager& GlobalStateManager() const { return _globalStateManager; }

 private:
  INavigation& _navigation;
  IGameplayManager& _gameplayManager;
  IGlobalStateManager& _globalStateManager;
  IActiveLevelDataTracker& _activeLevelDataTracker;
};

// The scenes of the levels that are not part of the journey.
template <LevelType type>
class LevelTypeGameplayPresenter final : public BaseLevelTypeGameplayPresenter {
 public:
  using BaseLevelTypeGameplayPresenter::BaseLevelTypeGameplayPresenter;

 protected:
  std::shared_ptr<GameModel> StartGame(bool isPaidEntry) override {
    return GameplayManager().StartGame(type, isPaidEntry);
  }
};
using DailyChallengeGameplayPresenter = LevelTypeGameplayPresenter<LevelType::DailyChallenge>;
using StoryEventGameplayPresenter = LevelTypeGameplayPresenter<LevelType::StoryEvent>;
using HolidayStoryEventGameplayPresenter = LevelTypeGameplayPresenter<LevelType::HolidayStoryEvent>;

}  // namespace game
