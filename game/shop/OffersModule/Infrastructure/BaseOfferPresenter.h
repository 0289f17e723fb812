#pragma once

#include "engine/widgets/Button.h"
#include "game/shop/OffersModule/Infrastructure/IOfferPresenter.h"

namespace game {

// Base of the presenters of all offers. `TPresenter` is the interface under which screens know it.
template <std::derived_from<BaseOfferView> TView, std::derived_from<IOfferService> TService,
          std::derived_from<IOfferPresenter> TPresenter = IOfferPresenter>
class BaseOfferPresenter : public Object, public TPresenter {
 public:
  const std::string& OfferName() const override { return Service().OfferName(); }
  Ref<SceneObject> ViewTransform() const override { return _view->Transform(); }

  void Initialize(IOfferService& service, Ref<BaseOfferView> view) override {
    _view = &dynamic_cast<TView&>(*view);
    _service = &dynamic_cast<TService&>(service);
    Initialize();
  }
  // An override calls this one.
  void Dispose() override {
    _cancellation.request_stop();
    _subscriptions.clear();
  }

 protected:
  // View and service are there.
  virtual void Initialize() = 0;

  const Ref<TView>& View() const { return _view; }
  TService& Service() const { return *_service; }
  // Does this at every tap on the button, until the presenter is disposed of.
  void OnTap(const Ref<engine::Button>& button, std::function<void()> action) {
    UntilDisposed(button->Clicked.Subscribe([this, action] {
      const auto self = this->shared_from_this();  // the action may take the card away
      action();
    }));
  }
  // Keeps what listens to others until then.
  void UntilDisposed(Subscription subscription) { _subscriptions.push_back(std::move(subscription)); }
  // Ends when the presenter is disposed.
  CancellationToken PresenterCancellationToken() const { return _cancellation.get_token(); }

 private:
  Ref<TView> _view;
  TService* _service = nullptr;
  CancellationTokenSource _cancellation;
  std::vector<Subscription> _subscriptions;
};

}  // namespace game
