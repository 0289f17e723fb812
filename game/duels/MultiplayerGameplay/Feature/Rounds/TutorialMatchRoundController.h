#pragma once

#include "game/duels/MultiplayerGameplay/Feature/Rounds/MatchRoundController.h"

namespace game {

// The first duel: the lesson leads through a round of each side, then it goes on like any other.
class TutorialMatchRoundController final : public BaseMatchRoundController, public ITutorialMatchRoundController {
 public:
  TutorialMatchRoundController(INavigation& navigation,
                               std::shared_ptr<IMultiplayerGameplayTutorialTypePresenter> tutorial,
                               std::shared_ptr<IGameplayCheatListener> cheatListener,
                               MultiplayerGameplaySettingModel& settings)
      : BaseMatchRoundController(navigation, std::move(cheatListener), settings), _tutorial(std::move(tutorial)) {}

  void Initialize(Sides<std::shared_ptr<IMultiplayerSession>> sessions,
                  std::shared_ptr<IGameplayMultiplayerContext> context) override;
  void StartRoundSequenceAsync(CancellationToken token) override { PlayTutorial(std::move(token)).Forget(); }
  void Dispose() override;

  Task<> ShowParticipantTurn(SessionType side, CancellationToken token) override;
  Task<> StartPlayerRound(CancellationToken token) override;
  Task<> StartTimerOpponentRound(CancellationToken token) override;
  Task<> EnterCorrectOpponentMove(CancellationToken token) override;
  Task<> EnterIncorrectOpponentMove(CancellationToken token) override;
  Task<> ResumeTimerAsync(CancellationToken token) override { return Timer().ResumeTimerAsync(std::move(token)); }
  void StartGeneralGameplayMode(CancellationToken token) override;
  void PauseTimer() override { Timer().PauseTimer(); }

 protected:
  SessionType SetupSessions() const override { return SessionType::Player; }
  void CompleteLevel() override;
  int CalculateFinalRoundTime(SessionType side, const CancellationToken& token) override;
  Task<> HandleCheatAsync(std::string, CancellationToken) override { return CompletedTask(); }

 private:
  // The lesson, and an ordinary duel where it fails.
  Task<> PlayTutorial(CancellationToken token);
  Task<> LeadThroughLesson(CancellationToken token);
  Task<> EnterOpponentMove(char16_t key, int letterIndex, int remainingTurns, CancellationToken token);

  const std::shared_ptr<IMultiplayerGameplayTutorialTypePresenter> _tutorial;
  bool _isGeneralMode = false;
};

}  // namespace game
