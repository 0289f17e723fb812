#pragma once

#include "game/base/NavigationModule/Infrastructure/INavigation.h"
#include "game/duels/MultiplayerGameplay/Infrastructure/IMatchRoundController.h"
#include "game/duels/MultiplayerGameplay/Infrastructure/MultiplayerGameplaySettingModel.h"
#include "game/outside/GameTimeMonitorModule/Infrastructure/TimerService.h"
#include "game/play/Gameplay/Infrastructure/GameplayPanels.h"

namespace game {

// Whether a move uses up one of the round's turns.
bool ShouldReduceTurn(const MoveActionData& move, const MultiplayerGameplaySettingModel& settings);

// The rounds of any duel.
class BaseMatchRoundController : public Object, public IMatchRoundController {
 public:
  void Initialize(Sides<std::shared_ptr<IMultiplayerSession>> sessions,
                  std::shared_ptr<IGameplayMultiplayerContext> context) override;
  void StartRoundSequenceAsync(CancellationToken token) override;
  void StopRoundSequence() override;
  void Dispose() override;

 protected:
  BaseMatchRoundController(INavigation& navigation, std::shared_ptr<IGameplayCheatListener> cheatListener,
                           MultiplayerGameplaySettingModel& settings)
      : _navigation(navigation), _cheatListener(std::move(cheatListener)), _settings(settings) {}

  // The side that begins.
  virtual SessionType SetupSessions() const;
  virtual void CompleteLevel();
  // The seconds of a side's round; shows the boosters that change them.
  virtual int CalculateFinalRoundTime(SessionType side, const CancellationToken& token);
  virtual Task<> HandleCheatAsync(std::string cheatName, CancellationToken token);

  // Counts a round and announces it; no time runs yet.
  Task<> StartNewRoundAndShowPopupAsync(int seconds, SessionType side, CancellationToken token);
  // Ends with the time.
  Task<> StartRoundTimer(int seconds, CancellationToken token);
  void ResetRoundTimer() { _timer->ResetTimer(); }
  // Lets a side make its turns; false when its time ran out before.
  Task<bool> ProcessTurnsAsync(SessionType side, CancellationToken token);
  void SetInputLocked(bool isLocked);

  ISynchronizedGameSession& Phrase() const { return *_context->GameSession(); }
  IGameplayMultiplayerContext& Context() const { return *_context; }
  IMultiplayerSession& Session(SessionType side) const { return *_sessions[side]; }
  TimerService& Timer() const { return *_timer; }
  void SetCurrentSessionType(SessionType side) { _currentSessionType = side; }

 private:
  // What comes first: a move, or a cheat of a tester.
  struct Input {
    MoveActionData move;
    std::string cheatName;  // empty where it is a move
  };

  Task<> RunRounds(CancellationToken token);
  Task<> PlayRound(CancellationToken token);
  // Nothing when the time has run out.
  Task<std::optional<Input>> WaitForInput(SessionType side, int remainingTurns, CancellationToken timeToken);
  Task<> ModifyKeyboard(CancellationToken token);
  template <class Booster>
  int SumTime(SessionType owner, const CancellationToken& token);
  Task<> ShowBoosters(std::vector<PassiveBoosterType> boosters, SessionType owner, CancellationToken token);
  bool IsLevelCompleted() const { return Phrase().State() == MultiplayerGameSessionState::LevelCompleted; }

  INavigation& _navigation;
  const std::shared_ptr<IGameplayCheatListener> _cheatListener;
  MultiplayerGameplaySettingModel& _settings;
  const std::shared_ptr<TimerService> _timer = std::make_shared<TimerService>();
  Sides<std::shared_ptr<IMultiplayerSession>> _sessions;
  std::shared_ptr<IGameplayMultiplayerContext> _context;
  SessionType _currentSessionType = SessionType::Player;
  Subscription _timeDisplay;
  bool _isRoundRunning = false;
};

class GeneralMatchRoundController final : public BaseMatchRoundController {
 public:
  GeneralMatchRoundController(INavigation& navigation, std::shared_ptr<IGameplayCheatListener> cheatListener,
                              MultiplayerGameplaySettingModel& settings)
      : BaseMatchRoundController(navigation, std::move(cheatListener), settings) {}
};

}  // namespace game
