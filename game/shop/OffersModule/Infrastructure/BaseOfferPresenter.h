#pragma once

#include "game/shop/OffersModule/Infrastructure/IOfferPresenter.h"

namespace game {

// Base of the presenters of all offers. `TPresenter` is the interface under which screens know it.
template <std::derived_from<BaseOfferView> TView, std::derived_from<IOfferService> TService,
          std::derived_from<IOfferPresenter> TPresenter = IOfferPresenter>
class BaseOfferPresenter : public engine::Object, public TPresenter {
 public:
  const std::string& OfferName() const override { return Service().OfferName(); }
  engine::Ref<engine::SceneObject> ViewTransform() const override { return _view->Transform(); }

  void Initialize(IOfferService& service, engine::Ref<BaseOfferView> view) override {
    _view = &dynamic_cast<TView&>(*view);
    _service = &dynamic_cast<TService&>(service);
    Initialize();
  }
  // An override calls this one.
  void Dispose() override { _cancellation.request_stop(); }

 protected:
  // View and service are there.
  virtual void Initialize() = 0;

  const engine::Ref<TView>& View() const { return _view; }
  TService& Service() const { return *_service; }
  // Ends when the presenter is disposed.
  engine::CancellationToken PresenterCancellationToken() const { return _cancellation.get_token(); }

 private:
  engine::Ref<TView> _view;
  TService* _service = nullptr;
  engine::CancellationTokenSource _cancellation;
};

}  // namespace game
