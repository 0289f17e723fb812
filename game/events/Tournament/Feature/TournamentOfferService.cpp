#include "game/events/Tournament/Feature/TournamentOfferService.h"

#include "content/OffersCollection.pb.h"

namespace game {

std::shared_ptr<TournamentOfferModel> TournamentOfferDataService::CreateModel(const content::OffersItem& offersItem) {
  auto model = std::make_shared<TournamentOfferModel>();
  model->name = offersItem.Id();
  model->level = offersItem.Level();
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
  _initializer.SetAvailableFromLevel(_availableFromLevel);
  if (!Model().hasCachedUserData) {
    Model().hasCachedUserData = co_await _interactor.UpdateUserProfileAsync(_characterController.Nickname(),
                                                                            _characterController.CharacterID(), token);
    engine::ThrowIfCancelled(token);
    _dataService.SaveOfferModel(Model());
  }
  co_await _initializer.StartAsync(token);
}

}  // namespace game
