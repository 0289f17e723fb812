#pragma once

#include "game/base/NavigationModule/Infrastructure/INavigation.h"
#include "game/events/Tournament/Infrastructure/ITournamentInGameService.h"
#include "game/events/Tournament/Infrastructure/ITournamentOfferService.h"
#include "game/events/Tournament/Infrastructure/ITournamentSettingsProvider.h"
#include "game/levels/LevelsModule/Infrastructure/LevelType.h"

namespace game {

// Hands a won level to the running tournament, and shows what it was worth.
class WinPopupTournamentInfoPresenter final : public Object {
 public:
  WinPopupTournamentInfoPresenter(std::shared_ptr<ITournamentInGameService> tournamentInGameService,
                                  ITournamentSettingsProvider& tournamentSettingsProvider,
                                  ITournamentOfferService& tournamentOfferService, INavigation& navigation)
      : _tournamentInGameService(std::move(tournamentInGameService)),
        _tournamentSettingsProvider(tournamentSettingsProvider),
        _tournamentOfferService(tournamentOfferService),
        _navigation(navigation) {}

  // A tournament that waits for the player begins with this win; in a running one the win brings trophies.
  Task<> CountWin(LevelType levelType);
  // Shows what the win has brought.
  void TryShowTournamentInfo();
  // Shows the player's climb in the leaderboard, where the win counted.
  Task<> TryShowTournamentWinFlow(LevelType levelType, CancellationToken token);
  void Dispose() { _tournamentInGameService->Dispose(); }

 private:
  bool IsActive() const { return _tournamentOfferService.State().Value() == OfferState::Active; }

  const std::shared_ptr<ITournamentInGameService> _tournamentInGameService;
  ITournamentSettingsProvider& _tournamentSettingsProvider;
  ITournamentOfferService& _tournamentOfferService;
  INavigation& _navigation;
  std::shared_ptr<const LeaderboardSnapshot> _leaderboardSnapshot;  // with this win; nothing where it did not count
};

}  // namespace game
