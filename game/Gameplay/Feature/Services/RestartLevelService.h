/*
 * Declares the service that restarts a level of a given type, bringing together the gameplay,
 * level, level tracking and tournament services behind one call.
 */
#pragma once

#include "game/Gameplay/Infrastructure/IGameplayManager.h"
#include "game/JourneyCoreModule/Infrastructure/IActiveLevelDataTracker.h"
#include "game/JourneyCoreModule/Infrastructure/ILevelManager.h"
#include "game/Tournament/Infrastructure/ITournamentInGameService.h"

namespace game {

class RestartLevelService final : public IRestartLevelService {
 public:
  // Construction only stores the references; all five services must outlive this one.
  RestartLevelService(IGameplayManager& gameplayManager, IGameplayProvider& gameplayProvider,
                      IActiveLevelDataTracker& activeLevelDataTracker, ILevelManager& levelManager,
                      ITournamentInGameService& tournamentInGameService)
      : _gameplayManager(gameplayManager),
        _gameplayProvider(gameplayProvider),
        _activeLevelDataTracker(activeLevelDataTracker),
        _levelManager(levelManager),
        _tournamentInGameService(tournamentInGameService) {}

  // The service has no state of its own, so a restart depends on the given level type and on what
  // the referenced services hold at that moment.
  void Restart(LevelType levelType) override;

 private:
  IGameplayManager& _gameplayManager;
  IGameplayProvider& _gameplayProvider;
  IActiveLevelDataTracker& _activeLevelDataTracker;
  ILevelManager& _levelManager;
  ITournamentInGameService& _tournamentInGameService;
};

}  // namespace game
