#pragma once

#include "game/duels/MultiplayerGameplay/Infrastructure/IMatchRoundController.h"
#include "game/duels/MultiplayerGameplay/Infrastructure/IMultiplayerGameplayAnalytics.h"
#include "game/outside/GeneralAnalyticsModule/Infrastructure/IGiftActivityAnalytics.h"
#include "game/play/Gameplay/Infrastructure/IGameplayBoosterManager.h"

namespace game {

// The first duel: a round of each side with explanations, and then the player plays it to its end.
class BasicMultiplayerGameplayTutorialPresenter final : public BaseTutorialPresenter,
                                                        public IMultiplayerGameplayTutorialTypePresenter {
 public:
  explicit BasicMultiplayerGameplayTutorialPresenter(std::shared_ptr<TutorialServices> services)
      : BaseTutorialPresenter(std::move(services)) {}
  game::TutorialType TutorialType() const override { return TutorialType::BasicMultiplayerGameplay; }
  void Initialize(Ref<TutorialContainerView> container, IGameplayMultiplayerContext& context,
                  ITutorialMatchRoundController& controller) override;
  void Dispose() override { BaseTutorialPresenter::Dispose(); }

 protected:
  std::vector<std::string> GetTutorialStepsNames() override;
  std::vector<Step> GetTutorialSteps() override;
  Task<> InitializeTutorial(CancellationToken token) override;

 private:
  using Info = Ref<IInfoTextTutorialItem>;

  Task<> DisplayAttemptCountAndTimeInfo(CancellationToken token);
  Task<> WaitForOpponentThinkingTime(CancellationToken token);
  Task<> WaitForOpponentEnterCorrectLettersStep(CancellationToken token);
  Task<> WaitForOpponentEnterIncorrectLettersStep(CancellationToken token);
  Task<> WaitForRunOutOfTimeStep(CancellationToken token);
  // Says something until the player taps.
  Task<> Explain(const Info& item, const std::string& textId, CancellationToken token);

  IGameplayMultiplayerContext* _gameplayContext = nullptr;
  ITutorialMatchRoundController* _tutorialMatchRoundController = nullptr;
  Info _rewardCellInfoText, _targetedTooltipText, _insertPhraseInfoText, _gameplayInfoText;
  Ref<IHighlightObjectTutorialItem> _highlightTimerPanel, _highlightAmountOfAttemptsPanel;
};

// The lamps for it; the result shows them.
class BasicMultiplayerGameplayTutorialCompletionAction final : public Object, public ITutorialCompletionAction {
 public:
  BasicMultiplayerGameplayTutorialCompletionAction(IGameplayBoosterManager& boosterManager,
                                                   IGiftActivityAnalytics& giftActivityAnalytics,
                                                   IMultiplayerGameplayAnalytics& duelAnalytics)
      : _boosterManager(boosterManager), _giftActivityAnalytics(giftActivityAnalytics), _duelAnalytics(duelAnalytics) {}
  game::TutorialType TutorialType() const override { return TutorialType::BasicMultiplayerGameplay; }
  void GiveReward() override;
  Task<> ShowCompleteResult(CancellationToken) override { return CompletedTask(); }

 private:
  IGameplayBoosterManager& _boosterManager;
  IGiftActivityAnalytics& _giftActivityAnalytics;
  IMultiplayerGameplayAnalytics& _duelAnalytics;
};

}  // namespace game
