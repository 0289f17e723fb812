#pragma once

#include "content/GameplaySettings.pb.h"
#include "game/levels/LevelsModule/Feature/Blocks/ISpecificPhraseBlockFactory.h"
#include "game/online/ProjectItems/Infrastructure/CmsCollections.h"

namespace game {

// Puts lockers on hidden letters that stand between two hidden letters of their word, never side by side.
class BasePhraseBlockLockerFactory : public ISpecificPhraseBlockFactory {
 public:
  void CreatePhraseBlocks(PhraseConfig& phraseConfig, PhraseBlocks& blocks) override;

 protected:
  BasePhraseBlockLockerFactory(PhraseBlockType blockType, MechanicType mechanic)
      : _blockType(blockType), _mechanic(mechanic) {}
  virtual bool IsSwitchedOn() const = 0;
  virtual int GetAmount(const LevelLocalizationConfig& config) const = 0;

 private:
  PhraseBlockType _blockType;
  MechanicType _mechanic;
};

class PhraseBlockSingleLockerFactory final : public BasePhraseBlockLockerFactory {
 public:
  explicit PhraseBlockSingleLockerFactory(const GameplaySettings& gameplaySettings)
      : BasePhraseBlockLockerFactory(PhraseBlockType::SingleLocker, MechanicType::SingleLocker),
        _gameplaySettings(gameplaySettings) {}

 private:
  bool IsSwitchedOn() const override { return _gameplaySettings->LockOneMechanic() == 1; }
  int GetAmount(const LevelLocalizationConfig& config) const override { return config.singleLocksAmount; }
  const GameplaySettings& _gameplaySettings;
};

class PhraseBlockDoubleLockerFactory final : public BasePhraseBlockLockerFactory {
 public:
  explicit PhraseBlockDoubleLockerFactory(const GameplaySettings& gameplaySettings)
      : BasePhraseBlockLockerFactory(PhraseBlockType::DoubleLocker, MechanicType::DoubleLocker),
        _gameplaySettings(gameplaySettings) {}

 private:
  bool IsSwitchedOn() const override { return _gameplaySettings->LockTwoMechanic() == 1; }
  int GetAmount(const LevelLocalizationConfig& config) const override { return config.doubleLocksAmount; }
  const GameplaySettings& _gameplaySettings;
};

}  // namespace game
