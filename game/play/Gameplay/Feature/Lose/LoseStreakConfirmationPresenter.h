#pragma once

#include "game/events/Tournament/Infrastructure/ITournamentCacheProvider.h"
#include "game/events/Tournament/Infrastructure/ITournamentInGameService.h"
#include "game/events/Tournament/Infrastructure/ITournamentOfferService.h"
#include "game/events/Tournament/Infrastructure/ITournamentSessionModel.h"
#include "game/events/Tournament/Infrastructure/ITournamentStreaks.h"
#include "game/play/Gameplay/Feature/Lose/ILossConfirmationHandler.h"
#include "game/play/Gameplay/Infrastructure/ReviveService.h"

namespace game {

// A restart ends the streak of wins in the tournament.
class LoseStreakConfirmationPresenter final : public ILossConfirmationHandler {
 public:
  LoseStreakConfirmationPresenter(ITournamentStreakProvider& streakProvider, ReviveService& reviveService,
                                  ITournamentSessionModel& tournamentSessionModel,
                                  std::shared_ptr<ITournamentInGameService> tournamentInGameService,
                                  ITournamentReviewDataFactory& tournamentReviewDataFactory,
                                  ITournamentOfferService& tournamentOfferService,
                                  ITournamentCacheProvider& cacheProvider, IL12& l12)
      : _streakProvider(streakProvider),
        _reviveService(reviveService),
        _tournamentSessionModel(tournamentSessionModel),
        _tournamentInGameService(std::move(tournamentInGameService)),
        _tournamentReviewDataFactory(tournamentReviewDataFactory),
        _tournamentOfferService(tournamentOfferService),
        _cacheProvider(cacheProvider),
        _l12(l12) {}

  void Initialize(GameLosePopupView& popupView) override;
  bool RequestProgressLossConfirmation() override;
  void ShowProgressLossConfirmation() override;
  void ConfirmProgressLoss() override { _tournamentInGameService->UpdateTournamentState(false); }
  void DeclineProgressLoss() override { _cacheProvider.IncreaseStreakUsedCount(); }

 private:
  void SetupStreakPanels();

  ITournamentStreakProvider& _streakProvider;
  ReviveService& _reviveService;
  ITournamentSessionModel& _tournamentSessionModel;
  const std::shared_ptr<ITournamentInGameService> _tournamentInGameService;
  ITournamentReviewDataFactory& _tournamentReviewDataFactory;
  ITournamentOfferService& _tournamentOfferService;
  ITournamentCacheProvider& _cacheProvider;
  IL12& _l12;
  Ref<GameLosePopupView> _popupView;
};

}  // namespace game
