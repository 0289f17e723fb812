#pragma once

#include "game/levels/JourneyCoreModule/Infrastructure/ILevelManager.h"
#include "game/play/Gameplay/Infrastructure/ActionProcessor.h"
#include "game/play/Gameplay/Infrastructure/GameplaySettingModel.h"
#include "game/play/Gameplay/Infrastructure/IBoosterProcessor.h"

namespace game {

// Opens the selected letter, or all of its kind where the settings say so, and lets the rules of a correct move and of
// a used hint follow.
class OpenLetterBoosterProcessor final : public IBoosterTypeProcessor {
 public:
  OpenLetterBoosterProcessor(GameplaySettingModel& gameplaySettingModel, ActionProcessor& actionProcessor,
                             ILevelManager& levelManager, ITimeManagementService& timeManagementService)
      : _gameplaySettingModel(gameplaySettingModel),
        _actionProcessor(actionProcessor),
        _levelManager(levelManager),
        _timeManagementService(timeManagementService) {}

  std::string BoosterId() const override;
  Task<> Process(IGameSession& gameSession, LevelModel& level, std::shared_ptr<IActionReactor> actionReactor,
                 CancellationToken token) override;

 private:
  GameplaySettingModel& _gameplaySettingModel;
  ActionProcessor& _actionProcessor;
  ILevelManager& _levelManager;
  ITimeManagementService& _timeManagementService;
};

}  // namespace game
