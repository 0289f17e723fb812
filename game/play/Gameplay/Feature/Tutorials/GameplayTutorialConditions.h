#pragma once

#include "game/base/NavigationModule/Infrastructure/INavigation.h"
#include "game/levels/JourneyCoreModule/Infrastructure/IJourneyProgressModel.h"
#include "game/levels/JourneyCoreModule/Infrastructure/ILevelManager.h"
#include "game/levels/JourneyCoreModule/Infrastructure/ILevelProgressManager.h"
#include "game/outside/ABTestingModule/Infrastructure/TutorialBehaviors.h"
#include "game/outside/GeneralAnalyticsModule/Infrastructure/IGiftActivityAnalytics.h"
#include "game/play/Gameplay/Infrastructure/GameplaySettingModel.h"
#include "game/play/Gameplay/Infrastructure/IGameplayBoosterManager.h"
#include "game/play/TutorialModule/Infrastructure/ITutorialManager.h"
#include "game/shop/StoreModule/Infrastructure/IStoreService.h"

// When the tutorials around play are due, where that is more than "once"; and what the first one brings.
namespace game {

template <TutorialType type>
struct TutorialCondition : ITutorialActivationCondition {
  game::TutorialType TutorialType() const final { return type; }
};

// No level was won yet.
class BasicGameplayTutorialActivationCondition final : public TutorialCondition<TutorialType::BasicGameplay> {
 public:
  explicit BasicGameplayTutorialActivationCondition(ILevelProgressManager& levelProgressManager)
      : _levelProgressManager(levelProgressManager) {}
  bool CheckActivationCondition() override { return _levelProgressManager.CompletedLevels() == 0; }

 private:
  ILevelProgressManager& _levelProgressManager;
};

// The last hint is spent, and the player has never seen the store.
class OpenStoreTutorialActivationCondition final : public TutorialCondition<TutorialType::OpenStore> {
 public:
  OpenStoreTutorialActivationCondition(IStoreService& storeService, IGameplayBoosterManager& boosterManager,
                                       ITutorialShopEnterBehavior& tutorialShopEnterBehavior)
      : _storeService(storeService),
        _boosterManager(boosterManager),
        _tutorialShopEnterBehavior(tutorialShopEnterBehavior) {}
  bool CheckActivationCondition() override;

 private:
  IStoreService& _storeService;
  IGameplayBoosterManager& _boosterManager;
  ITutorialShopEnterBehavior& _tutorialShopEnterBehavior;
};

// The journey has reached the level that opens the profile.
class ProfileTutorialActivationCondition final : public TutorialCondition<TutorialType::Profile> {
 public:
  ProfileTutorialActivationCondition(ITutorialProfileEnableBehavior& tutorialProfileEnableBehavior,
                                     const GameplaySettings& gameplaySettings,
                                     IJourneyProgressModel& journeyProgressModel)
      : _tutorialProfileEnableBehavior(tutorialProfileEnableBehavior),
        _gameplaySettings(gameplaySettings),
        _journeyProgressModel(journeyProgressModel) {}
  bool CheckActivationCondition() override;

 private:
  ITutorialProfileEnableBehavior& _tutorialProfileEnableBehavior;
  const GameplaySettings& _gameplaySettings;
  IJourneyProgressModel& _journeyProgressModel;
};

// The first daily challenge was won just now.
class DailyChallengeFirstLevelCompleteTutorialActivationCondition final
    : public TutorialCondition<TutorialType::DailyChallengeFirstLevelComplete> {
 public:
  explicit DailyChallengeFirstLevelCompleteTutorialActivationCondition(ILevelManager& levelManager)
      : _levelManager(levelManager) {}
  bool CheckActivationCondition() override {
    return _levelManager.GetTotalCompletedLevels(LevelType::DailyChallenge) == 1;
  }

 private:
  ILevelManager& _levelManager;
};

// The first hints.
class BasicGameplayTutorialCompletionAction final : public Object, public ITutorialCompletionAction {
 public:
  BasicGameplayTutorialCompletionAction(IGameplayBoosterManager& boosterManager,
                                        IGiftActivityAnalytics& giftActivityAnalytics, INavigation& navigation)
      : _boosterManager(boosterManager), _giftActivityAnalytics(giftActivityAnalytics), _navigation(navigation) {}
  game::TutorialType TutorialType() const override { return TutorialType::BasicGameplay; }
  void GiveReward() override;
  Task<> ShowCompleteResult(CancellationToken token) override;

 private:
  IGameplayBoosterManager& _boosterManager;
  IGiftActivityAnalytics& _giftActivityAnalytics;
  INavigation& _navigation;
};

}  // namespace game
