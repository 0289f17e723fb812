#pragma once

#include "game/events/Tournament/Infrastructure/ITournamentInGameService.h"
#include "game/levels/JourneyCoreModule/Infrastructure/IActiveLevelDataTracker.h"
#include "game/levels/JourneyCoreModule/Infrastructure/ILevelManager.h"
#include "game/play/Gameplay/Infrastructure/IGameplayManager.h"

namespace game {

class RestartLevelService final : public IRestartLevelService {
 public:
  RestartLevelService(IGameplayManager& gameplayManager, IGameplayProvider& gameplayProvider,
                      IActiveLevelDataTracker& activeLevelDataTracker, ILevelManager& levelManager,
                      std::shared_ptr<ITournamentInGameService> tournamentInGameService)
      : _gameplayManager(gameplayManager),
        _gameplayProvider(gameplayProvider),
        _activeLevelDataTracker(activeLevelDataTracker),
        _levelManager(levelManager),
        _tournamentInGameService(std::move(tournamentInGameService)) {}

  void Restart(LevelType levelType) override;

 private:
  IGameplayManager& _gameplayManager;
  IGameplayProvider& _gameplayProvider;
  IActiveLevelDataTracker& _activeLevelDataTracker;
  ILevelManager& _levelManager;
  const std::shared_ptr<ITournamentInGameService> _tournamentInGameService;
};

}  // namespace game
