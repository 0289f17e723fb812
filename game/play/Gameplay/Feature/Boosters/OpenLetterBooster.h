#pragma once

#include "game/levels/BoostSystemModule/Infrastructure/BoosterIds.h"
#include "game/levels/BoostSystemModule/Infrastructure/IBoosterCreator.h"
#include "game/levels/BoostSystemModule/Infrastructure/IBoosterInventoryManager.h"
#include "game/play/Gameplay/Infrastructure/GameplaySettingModel.h"

namespace game {

// The hint: a lamp that opens a letter.
class OpenLetterBooster final : public IBooster {
 public:
  OpenLetterBooster(int count, int adReward, int tutorialReward)
      : _count(count), _adReward(adReward), _tutorialReward(tutorialReward) {}

  std::string ID() const override { return BoosterIds::OpenLetterBooster; }
  std::string Name() const override { return "hint"; }
  int Count() const override { return _count; }
  int UnlockLevel() const override { return 1; }
  int AdReward() const override { return _adReward; }
  int TutorialReward() const override { return _tutorialReward; }
  void UpdateCount(int newCount) override { _count = newCount; }

 private:
  int _count;
  const int _adReward;
  const int _tutorialReward;
};

class OpenLetterBoosterFactory final : public IBoosterFactory {
 public:
  OpenLetterBoosterFactory(IBoosterInventoryManager& boosterInventoryManager, GameplaySettingModel& settings)
      : _boosterInventoryManager(boosterInventoryManager), _settings(settings) {}

  std::string BoosterId() const override { return BoosterIds::OpenLetterBooster; }
  std::shared_ptr<IBooster> CreateBooster() override {
    return std::make_shared<OpenLetterBooster>(_boosterInventoryManager.GetBoosterInfo(BoosterId()).Count,
                                               _settings.HintsForAdReward(), _settings.InitialHints());
  }

 private:
  IBoosterInventoryManager& _boosterInventoryManager;
  GameplaySettingModel& _settings;
};

}  // namespace game
