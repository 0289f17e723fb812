#pragma once

#include "game/shop/OffersModule/Infrastructure/IOfferDataService.h"
#include "game/shop/OffersModule/Infrastructure/OfferNames.h"

// Services of which the game needs no more yet than that they start.
namespace game::stand_ins {

// An offer that never opens.
struct AbsentOffer final : IOfferService, IOfferDataService {
  explicit AbsentOffer(std::string name) : name(std::move(name)) {}
  const std::string& OfferName() const override { return name; }
  ReactiveProperty<OfferState>& State() override { return state; }
  void Initialize(std::shared_ptr<OfferModel>) override {}
  std::shared_ptr<OfferModel> CreateOfferModel(const content::OffersItem&) override { return nullptr; }
  void SaveOfferModel(const OfferModel&) override {}
  std::string name;
  ReactiveProperty<OfferState> state;
};

}  // namespace game::stand_ins
