#pragma once

#include "engine/core/Object.h"
#include "game/events/Tournament/Infrastructure/ITournamentInGameService.h"
#include "game/levels/JourneyCoreModule/Infrastructure/ILevelManager.h"
#include "game/levels/LevelsModule/Infrastructure/LevelQueries.h"
#include "game/play/Gameplay/Infrastructure/ActionProcessor.h"
#include "game/play/Gameplay/Infrastructure/GameplaySettingModel.h"
#include "game/play/Gameplay/Infrastructure/IBoosterProcessor.h"
#include "game/shop/AdBreakOfferModule/Infrastructure/IAdBreakOfferService.h"

namespace game {

// Plays the phrase of a level; the base of the other kinds of session.
class GameSession : public Object, public virtual IGameSession {
 public:
  GameSession(std::shared_ptr<IActionReactor> actionReactor, ILevelManager& levelManager,
              GameplaySettingModel& gameplaySettingModel, IBoosterProcessor& boosterProcessor,
              IGameplayCheatProcessor& gameplayCheatProcessor, IAdBreakOfferService& adBreakOfferService,
              ActionProcessor& actionProcessor, ITimeManagementService& timeManagementService,
              std::shared_ptr<ITournamentInGameService> tournamentInGameService);

  GameSessionState State() const override { return _state; }
  const std::shared_ptr<LevelModel>& Level() const override { return _level; }
  int MaxMistakesCount() const override { return _maxMistakesCount; }
  const std::shared_ptr<IActionReactor>& ActionReactor() const override { return _actionReactor; }

  void Initialize(std::shared_ptr<LevelModel> level) override;
  std::optional<int> TryGetNextHiddenLetterIndex() const override {
    return TryGetNextHiddenLetterIndex(DirectionRight, true);
  }
  std::optional<int> TryGetNextHiddenLetterIndex(int direction, bool selfCheck) const override;

  Task<> ReviveAsync(CancellationToken token) override;
  Task<> ProcessInputAsync(char16_t input, CancellationToken token) override;
  Task<> ChangeCarriageIndexAsync(int letterIndex, CancellationToken token) override;
  Task<> UseBoosterAsync(std::string boosterId, CancellationToken token) override;
  Task<> ProcessCheatAsync(std::string cheatName, CancellationToken token) override;
  Task<> DirectionalMoveCarriageAsync(ArrowDirection direction, CancellationToken token) override;
  Task<> ProcessOpenTooltipQuoteAsync(bool isUserTriggered, CancellationToken token) override;
  void UpdateState() override;

 protected:
  virtual bool CheckLevelForLoseCondition() const { return _level->mistakesCount >= _maxMistakesCount; }
  virtual bool CheckLevelForCompleteCondition() const;
  virtual void IncreaseMistakesCount() { ++_level->mistakesCount; }

 private:
  // Makes a move: the function changes the level inside the call and returns what goes on.
  Task<> DoMove(std::function<Task<>()> move, CancellationToken token);
  // Keeps this session alive until the end of what a move began, such as a rewarded ad.
  Task<> StayDuring(Task<> move) { co_await move; }

  Task<> ProcessCorrectMove(PhraseLetterModel& selected, const CancellationToken& token);
  Task<> ProcessMistake(PhraseLetterModel& selected, char16_t input, const CancellationToken& token);
  Task<> Revive(CancellationToken token);
  // Selects a letter and tells the screen and the rules.
  Task<> MoveCarriage(int index, const CancellationToken& token);
  void MoveCarriageToNextLetterIfNeeded(const CancellationToken& token);

  GameSessionState _state = GameSessionState::Initialization;
  std::shared_ptr<LevelModel> _level;
  int _maxMistakesCount = 0;
  const std::shared_ptr<IActionReactor> _actionReactor;
  ILevelManager& _levelManager;
  GameplaySettingModel& _gameplaySettingModel;
  IBoosterProcessor& _boosterProcessor;
  IGameplayCheatProcessor& _gameplayCheatProcessor;
  IAdBreakOfferService& _adBreakOfferService;
  ActionProcessor& _actionProcessor;
  ITimeManagementService& _timeManagementService;
  const std::shared_ptr<ITournamentInGameService> _tournamentInGameService;
};

}  // namespace game
