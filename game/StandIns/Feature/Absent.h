#pragma once

#include "content/GameplaySettings.pb.h"
#include "engine/core/Time.h"
#include "engine/templates/Assets.h"
#include "game/events/Tournament/Infrastructure/ITournamentInGameService.h"
#include "game/levels/JourneyCoreModule/Infrastructure/IActiveLevelDataTracker.h"
#include "game/levels/LevelsModule/Infrastructure/IPictureService.h"
#include "game/levels/LevelsModule/Infrastructure/IStarLevelService.h"
#include "game/online/ProjectItems/Infrastructure/CmsCollections.h"
#include "game/outside/ABTestingModule/Infrastructure/ICopyCipherHighlightBehavior.h"
#include "game/outside/GameTimeMonitorModule/Infrastructure/ITimeManagementService.h"
#include "game/play/Gameplay/Infrastructure/IBoosterProcessor.h"
#include "game/play/Gameplay/Infrastructure/IGameplayAnalytics.h"
#include "game/play/Gameplay/Infrastructure/ILetterCollectibleFactory.h"
#include "game/play/TutorialModule/Infrastructure/ITutorialManager.h"
#include "game/shop/AdBreakOfferModule/Infrastructure/IAdBreakOfferService.h"
#include "game/shop/AdMediatorModule/Infrastructure/IGameplayAdManager.h"

// Features that are not there: nothing happens where they are asked for.
namespace game::stand_ins {

struct StarLevels final : IStarLevelService {
  bool IsActive() const override { return false; }
  void SkipStarLevel(int, const std::string&, const std::string&) override {}
  std::optional<StarLevelModel> TryGetActiveStarLevel(int, const std::string&) override { return std::nullopt; }
};

struct ActiveLevelData final : IActiveLevelDataTracker {
  void SetActiveLevelData(const std::string&, const std::string&) override {}
  void ResetActiveLevelData() override {}
};

// Pictures that ship with the game, where the real ones are downloaded.
struct LevelPictures final : IPictureSpriteProvider {
  std::shared_ptr<const engine::Sprite> Provide(const std::string& pictureId) override {
    const std::filesystem::path file = engine::Assets::Find("pictures", "levels/" + pictureId, {".svg"});
    return file.empty() ? nullptr : engine::Assets::Load<engine::Sprite>("levels/" + pictureId).Share();
  }
};

struct AdBreak final : IAdBreakOfferService {
  bool IsReady() const override { return false; }
  void UpdateConditionsWithMoveResult(std::shared_ptr<LevelModel>) override {}
  engine::Task<> TriggerAdBreak(engine::CancellationToken) override { return engine::CompletedTask(); }
  void StartGameplayTimer(std::shared_ptr<LevelModel>) override {}
  void StopGameplayTimer() override {}
};

struct Tournament final : ITournamentInGameService {
  bool IsTournamentActive() const override { return false; }
  int CurrentStreak() const override { return 0; }
  void UpdateTournamentState(bool) override {}
};

// Tutorials whose screens are missing are never due. Whoever brings a screen takes its tutorials out of the list.
struct MissingTutorial final : ITutorialActivationCondition {
  explicit MissingTutorial(game::TutorialType type) : type(type) {}
  game::TutorialType TutorialType() const override { return type; }
  bool CheckActivationCondition() override { return false; }
  const game::TutorialType type;
};
constexpr TutorialType kMissingTutorials[] = {
    TutorialType::BasicGameplay,
    TutorialType::HardLevel,
    TutorialType::OpenLetterBooster,
    TutorialType::Mistakes,
    TutorialType::LevelTopicHint,
    TutorialType::OpenStore,
    TutorialType::ContentOverflow,
    TutorialType::ResultNextButton,
    TutorialType::StarLevel,
    TutorialType::SingleLocker,
    TutorialType::DoubleLocker,
    TutorialType::DailyChallengeGameplay,
    TutorialType::DailyChallengeFirstLevelComplete,
    TutorialType::Picture,
    TutorialType::CornerPaper,
    TutorialType::Countdown,
    TutorialType::Scratch,
    TutorialType::Profile,
};

struct Boosters final : IBoosterProcessor {
  engine::Task<> ProcessBooster(std::string, IGameSession&, std::shared_ptr<LevelModel>,
                                std::shared_ptr<IActionReactor>, engine::CancellationToken) override {
    return engine::CompletedTask();
  }
};

struct Cheats final : IGameplayCheatProcessor {
  engine::Task<> ProcessCheat(std::string, std::shared_ptr<LevelModel>, IGameSession&,
                              engine::CancellationToken) override {
    return engine::CompletedTask();
  }
};

struct Ads final : IGameplayAdManager, IRewardedAdFacade {
  engine::Task<bool> TryShowInterstitialAdAsync(AdPlacementTrigger, engine::CancellationToken) override {
    return engine::CompletedTask(false);
  }
  engine::Task<RewardAdResult> RequestRewardAsync(std::string, int, engine::CancellationToken) override {
    return engine::CompletedTask(RewardAdResult{false, true, 0});
  }
  engine::Task<RewardAdResult> RequestRewardWithErrorPopupAsync(std::string, engine::CancellationToken) override {
    return engine::CompletedTask(RewardAdResult{false, true, 0});
  }
  void SendRewardAdNotAvailableEvent(const std::string&) override {}
  bool IsReady() const override { return false; }
  bool IsEnabled() const override { return false; }
};

struct GameplayAnalytics final : IGameplayAnalytics {
  void SendLevelStartEvent(const LevelModel&) override {}
  void SendLevelContinuedEvent(const LevelModel&) override {}
  void SendLevelOverEvent(const LevelModel&, LevelOverReason) override {}
  void SendLevelSkipEvent(const LevelModel&) override {}
  void SendPreFailPopupActionEvent(const LevelModel&, FailPopupActionResult) override {}
  void SendPreFailPopupShownEvent(const LevelModel&) override {}
  void SendBasicGameplayTutorialCompletedEvent() override {}
  void SendPausePopupShownEvent() override {}
};

struct LetterCollectibles final : ILetterCollectibleFactory {
  void Initialize() override {}
  engine::Ref<LetterCollectibleItemView> Create(LevelType) override { return nullptr; }
};

// Follows its setting.
struct CopyCipherHighlight final : ICopyCipherHighlightBehavior {
  explicit CopyCipherHighlight(GameplaySettings& settings) : settings(settings) {}
  bool IsActive(int currentLevel) override {
    const int lastLevel = settings->TutorialCopyCipherHighlight();
    return lastLevel != 0 && lastLevel >= currentLevel;
  }
  GameplaySettings& settings;
};

// Counts play time since the last start of the program only.
struct PlayTime final : ITimeManagementService {
  void ActivateController(TimeControllerType type) override { _counters[type].since = engine::Time::Real(); }
  void DeactivateController(TimeControllerType type) override {
    _counters[type].total = Total(type);
    _counters[type].since.reset();
  }
  int64_t GetTotalTimeInSecondsByType(TimeControllerType type) override { return static_cast<int64_t>(Total(type)); }
  void ResetTotalTimeInSecondsByType(TimeControllerType type) override { _counters[type].total = 0; }

 private:
  struct Counter {
    double total = 0;
    std::optional<double> since;
  };
  double Total(TimeControllerType type) {
    const Counter& counter = _counters[type];
    return counter.total + (counter.since ? engine::Time::Real() - *counter.since : 0);
  }
  std::map<TimeControllerType, Counter> _counters;
};

}  // namespace game::stand_ins
