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

  // A model that describes its settings has them already; overrides add what the profile keeps.
  virtual std::shared_ptr<TModel> CreateModel(const content::OffersItem& offersItem) {
    auto model = std::make_shared<TModel>();
    model->name = offersItem.Id();
    model->level = offersItem.Level();
    if constexpr (engine::Record<TModel>)
      if (!offersItem.Metadata().empty()) engine::Json::Fill(*model, offersItem.Metadata(), engine::JsonKeys::AnyCase);
    return model;
  }
  // Only what must outlast the run.
  virtual void SaveModel(const TModel&) {}

  // For settings that the model holds in another form. They are null when there are none.
  template <engine::Record TMetadata, class AddMetadata>
  std::shared_ptr<TModel> CreateModelWithMetadata(const content::OffersItem& offersItem, AddMetadata addMetadata) {
    auto model = BaseOfferDataService::CreateModel(offersItem);
    std::optional<TMetadata> metadata;
    if (!offersItem.Metadata().empty())
      metadata = engine::Json::Read<TMetadata>(offersItem.Metadata(), engine::JsonKeys::AnyCase);
    addMetadata(*model, metadata ? &*metadata : nullptr);
    return model;
  }

 private:
  const std::string _offerName;
};

}  // namespace game
