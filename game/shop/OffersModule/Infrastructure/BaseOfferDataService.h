#pragma once

#include "engine/data/Json.h"
#include "game/shop/OffersModule/Infrastructure/IOfferDataService.h"

namespace game {

// Base of the data services of all offers. `TService` is the interface under which the offer knows it.
template <std::derived_from<OfferModel> TModel, std::derived_from<IOfferDataService> TService = IOfferDataService>
class BaseOfferDataService : public TService {
 public:
  const std::string& OfferName() const override { return _offerName; }
  std::shared_ptr<OfferModel> CreateOfferModel(const content::OffersItem& offersItem) override {
    return CreateModel(offersItem);
  }
  void SaveOfferModel(const OfferModel& model) override { SaveModel(dynamic_cast<const TModel&>(model)); }

 protected:
  explicit BaseOfferDataService(std::string offerName) : _offerName(std::move(offerName)) {}

  virtual std::shared_ptr<TModel> CreateModel(const content::OffersItem& offersItem) = 0;
  virtual void SaveModel(const TModel& model) = 0;

  // A new model. The function adds what it needs of the offer's own settings, which are null when there are none.
  template <engine::Record TMetadata, class AddMetadata>
  std::shared_ptr<TModel> CreateModelWithMetadata(const content::OffersItem& offersItem, AddMetadata addMetadata) {
    auto model = std::make_shared<TModel>();
    model->name = offersItem.Id();
    model->level = offersItem.Level();
    std::optional<TMetadata> metadata;
    if (!offersItem.Metadata().empty()) metadata = engine::Json::Read<TMetadata>(offersItem.Metadata());
    addMetadata(*model, metadata ? &*metadata : nullptr);
    return model;
  }

 private:
  const std::string _offerName;
};

}  // namespace game
