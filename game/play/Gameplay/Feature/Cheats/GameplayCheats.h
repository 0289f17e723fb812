#pragma once

#include "game/outside/DebugPanel/Infrastructure/DebugCheatConstants.h"
#include "game/play/Gameplay/Infrastructure/IBoosterProcessor.h"

// Testers end a level at once.
namespace game {

class ICheatTypeProcessor {
 public:
  virtual ~ICheatTypeProcessor() = default;
  virtual std::string CheatName() const = 0;
  virtual Task<> Process(std::shared_ptr<LevelModel> level, IGameSession& gameSession, CancellationToken token) = 0;
};

class GameplayCheatProcessor final : public IGameplayCheatProcessor {
 public:
  explicit GameplayCheatProcessor(const std::vector<ICheatTypeProcessor*>& processors) : _processors(processors) {}
  // An unknown cheat is refused.
  Task<> ProcessCheat(std::string cheatName, std::shared_ptr<LevelModel> level, IGameSession& gameSession,
                      CancellationToken token) override;

 private:
  const std::vector<ICheatTypeProcessor*> _processors;
};

// Solves every letter.
struct GameplayWinCheatProcessor final : Object, ICheatTypeProcessor {
  std::string CheatName() const override { return DebugCheatConstants::WinLevelCheatName; }
  Task<> Process(std::shared_ptr<LevelModel> level, IGameSession& gameSession, CancellationToken token) override;
};

// Types the letters of the picture stage.
struct GameplayWinPictureCheatProcessor final : Object, ICheatTypeProcessor {
  std::string CheatName() const override { return DebugCheatConstants::WinPictureCheatName; }
  Task<> Process(std::shared_ptr<LevelModel> level, IGameSession& gameSession, CancellationToken token) override;
};

// Makes all mistakes at once.
struct GameplayLoseCheatProcessor final : ICheatTypeProcessor {
  std::string CheatName() const override { return DebugCheatConstants::LoseLevelCheatName; }
  Task<> Process(std::shared_ptr<LevelModel> level, IGameSession& gameSession, CancellationToken token) override;
};

}  // namespace game
