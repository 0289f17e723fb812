#pragma once

#include "game/duels/MultiplayerGameplay/Feature/Boosters/BoosterHandlers.h"
#include "game/duels/MultiplayerGameplay/Feature/Cheats/MultiplayerGameplayCheatProcessor.h"
#include "game/duels/MultiplayerGameplay/Infrastructure/ISynchronizedGameSession.h"
#include "game/play/Gameplay/Infrastructure/IGameplayBoosterManager.h"

namespace game {

class SynchronizedGameSession final : public Object, public ISynchronizedGameSession {
 public:
  SynchronizedGameSession(std::shared_ptr<IActionReactor> actionReactor,
                          const std::vector<IBoosterHandler*>& boosterHandlers,
                          IGameplayBoosterManager& gameplayBoosterManager,
                          MultiplayerGameplayCheatProcessor& cheatProcessor)
      : _actionReactor(std::move(actionReactor)),
        _boosterHandlers(boosterHandlers),
        _gameplayBoosterManager(gameplayBoosterManager),
        _cheatProcessor(cheatProcessor) {}

  MultiplayerGameSessionState State() const override { return _state; }
  const std::shared_ptr<MultiplayerLevelModel>& Level() const override { return _level; }
  const std::shared_ptr<IActionReactor>& ActionReactor() const override { return _actionReactor; }
  void Initialize(std::shared_ptr<MultiplayerLevelModel> level) override;

  Task<> ProcessInputAsync(SessionType side, engine::Vector2 position, char16_t input,
                           CancellationToken token) override;
  Task<> TryUseBoosterAsync(SessionType side, std::string boosterId, bool useFromInventory, engine::Vector2 position,
                            CancellationToken token) override;
  Task<> ProcessCheatAsync(std::string cheatName, std::shared_ptr<BaseProfileModel> player,
                           std::shared_ptr<BaseProfileModel> opponent, CancellationToken token) override;
  Task<> ChangeCarriageIndexAsync(SessionType side, int letterIndex, engine::Vector2 position,
                                  CancellationToken token) override;
  Task<> DirectionalMoveCarriageAsync(ArrowDirection direction, CancellationToken token) override;
  Task<> StartNewRoundAsync(int roundDurationInSeconds, SessionType side, CancellationToken token) override;
  bool IsCorrectInput(char16_t input) const override;
  bool IsBoosterUseAllowed(const std::string& boosterId) const override {
    return _gameplayBoosterManager.GetBoosterCount(boosterId) > 0;
  }

 private:
  // Makes a move: the function changes the level inside the call and returns what goes on.
  Task<> DoMove(std::function<Task<>()> move, CancellationToken token);
  Task<> OpenSelectedLetter(SessionType side, engine::Vector2 position, const CancellationToken& token);
  Task<> ShowMistake(SessionType side, engine::Vector2 position, AlphabetLetterModel& typed,
                     const CancellationToken& token);
  Task<> UseBooster(SessionType side, std::string boosterId, bool useFromInventory, engine::Vector2 position,
                    CancellationToken token);
  IBoosterHandler& HandlerOf(const std::string& boosterId) const;
  Task<> MoveCarriage(int index, const CancellationToken& token);
  void UpdateState();

  MultiplayerGameSessionState _state = MultiplayerGameSessionState::Initialization;
  std::shared_ptr<MultiplayerLevelModel> _level;
  const std::shared_ptr<IActionReactor> _actionReactor;
  const std::vector<IBoosterHandler*> _boosterHandlers;
  IGameplayBoosterManager& _gameplayBoosterManager;
  MultiplayerGameplayCheatProcessor& _cheatProcessor;
};

}  // namespace game
