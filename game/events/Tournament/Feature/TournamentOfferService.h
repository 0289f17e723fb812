#pragma once

#include "game/events/Tournament/Feature/Course/TournamentInitializer.h"
#include "game/events/Tournament/Infrastructure/ITournamentOfferService.h"
#include "game/player/UserProfile/Infrastructure/IUserProfile.h"
#include "game/shop/OffersModule/Infrastructure/BaseOfferDataService.h"
#include "game/shop/OffersModule/Infrastructure/BaseOfferService.h"
#include "game/shop/OffersModule/Infrastructure/OfferNames.h"

namespace game {

struct TournamentOfferModel : OfferModel {
  bool hasCachedUserData = false;  // the backend knows the player's name and character
};

class TournamentOfferDataService final : public BaseOfferDataService<TournamentOfferModel> {
 public:
  explicit TournamentOfferDataService(IUserProfile& userProfile)
      : BaseOfferDataService(OfferNames::TournamentOffer), _userProfile(userProfile) {}

 protected:
  std::shared_ptr<TournamentOfferModel> CreateModel(const content::OffersItem& offersItem) override;
  void SaveModel(const TournamentOfferModel& model) override;

 private:
  IUserProfile& _userProfile;
};

// Begins the tournament when the game starts, also for those who may not join yet.
class TournamentOfferService final : public BaseOfferService<TournamentOfferModel, ITournamentOfferService>,
                                     public engine::IDisposable {
 public:
  TournamentOfferService(ILevelProgressManager& levelProgressManager, TournamentOfferDataService& dataService,
                         TournamentInitializer& initializer, ITournamentInteractor& interactor,
                         ICharacterController& characterController)
      : BaseOfferService(OfferNames::TournamentOffer, levelProgressManager),
        _dataService(dataService),
        _initializer(initializer),
        _interactor(interactor),
        _characterController(characterController) {}

  int AvailableFromLevel() const override { return _availableFromLevel; }
  void Dispose() override { _disposed.request_stop(); }

 protected:
  void Initialize() override;

 private:
  Task<> StartTournament(CancellationToken token);
  Task<> TellWhoPlays(CancellationToken token);

  TournamentOfferDataService& _dataService;
  TournamentInitializer& _initializer;
  ITournamentInteractor& _interactor;
  ICharacterController& _characterController;
  int _availableFromLevel = 0;
  CancellationTokenSource _disposed;
};

}  // namespace game
