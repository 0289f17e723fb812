#include "game/events/Tournament/Feature/TournamentOfferService.h"

#include "content/OffersCollection.pb.h"
#include "game/base/Helpers/Infrastructure/AtMost.h"

namespace game {

std::shared_ptr<TournamentOfferModel> TournamentOfferDataService::CreateModel(const content::OffersItem& offersItem) {
  auto model = BaseOfferDataService::CreateModel(offersItem);
  model->hasCachedUserData = _userProfile.Get<TournamentData>().hasCachedUserData;
  return model;
}

void TournamentOfferDataService::SaveModel(const TournamentOfferModel& model) {
  _userProfile.Change<TournamentData>([&](auto& data) { data.hasCachedUserData = model.hasCachedUserData; });
}

void TournamentOfferService::Initialize() {
  _availableFromLevel = Model().level;
  State().SetValue(OfferState::Active);
  StartTournament(_disposed.get_token()).Forget();
}

Task<> TournamentOfferService::StartTournament(CancellationToken token) {
  constexpr double kPatienceInSec = 3;
  _initializer.SetAvailableFromLevel(_availableFromLevel);
  if (!Model().hasCachedUserData) co_await AtMost(kPatienceInSec, TellWhoPlays(token), token);
  co_await _initializer.StartAsync(token);
}

Task<> TournamentOfferService::TellWhoPlays(CancellationToken token) {
  const std::string name = _characterController.Nickname(), character = _characterController.CharacterID();
  Model().hasCachedUserData = co_await _interactor.UpdateUserProfileAsync(name, character, token);
  engine::ThrowIfCancelled(token);
  _dataService.SaveOfferModel(Model());
}

}  // namespace game
