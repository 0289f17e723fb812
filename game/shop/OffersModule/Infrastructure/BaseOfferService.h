#pragma once

#include "game/levels/JourneyCoreModule/Infrastructure/ILevelProgressManager.h"
#include "game/shop/OffersModule/Infrastructure/IOfferService.h"

namespace game {

// Base of all offers: it opens the offer as soon as the journey has reached its level. `TService` is the interface
// under which others know the offer.
template <std::derived_from<OfferModel> TModel, std::derived_from<IOfferService> TService = IOfferService>
class BaseOfferService : public Object, public TService {
 public:
  const std::string& OfferName() const override { return _offerName; }
  ReactiveProperty<OfferState>& State() override { return _state; }

  void Initialize(std::shared_ptr<OfferModel> model) override {
    if (!dynamic_cast<TModel*>(model.get())) throw std::bad_cast();
    _model = std::static_pointer_cast<TModel>(std::move(model));
    InitializeService();
    Initialize();
    if (!IsOfferAvailable())
      _levelCompleted = _levelProgressManager.LevelCompleted.Subscribe([this](auto&&...) { TryActivateOffer(); });
  }

 protected:
  BaseOfferService(std::string offerName, ILevelProgressManager& levelProgressManager)
      : _levelProgressManager(levelProgressManager), _offerName(std::move(offerName)) {}

  // Begins the offer and sets its state. Called when the game starts, even if the offer is still closed, and again when
  // it opens.
  virtual void Initialize() = 0;
  // What must be there before that.
  virtual void InitializeService() {}

  virtual bool IsOfferAvailable() { return _model && _levelProgressManager.CompletedLevels() + 1 >= _model->level; }

  // Begins the offer if it is open and does not run yet. False while it is closed.
  bool TryActivateOffer() {
    if (_state.Value() != OfferState::Inactive) return true;
    if (!IsOfferAvailable()) return false;
    _levelCompleted.Unsubscribe();
    Initialize();
    return true;
  }

  TModel& Model() const { return *_model; }

  ILevelProgressManager& _levelProgressManager;

 private:
  const std::string _offerName;
  ReactiveProperty<OfferState> _state{OfferState::Inactive};
  std::shared_ptr<TModel> _model;
  Subscription _levelCompleted;
};

}  // namespace game
