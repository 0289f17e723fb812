#include "game/events/HolidayEventOffer/Feature/HolidayEventOfferDataService.h"

#include "game/base/Helpers/Infrastructure/EnumNames.h"
#include "game/base/Helpers/Infrastructure/Find.h"
#include "game/events/HolidayEventOffer/Feature/HolidayOffers.h"
#include "game/events/HolidayEventOffer/Infrastructure/HolidayEventOfferData.h"
#include "game/shop/OffersModule/Infrastructure/OfferNames.h"

namespace game {
namespace {

struct Metadata {
  std::vector<HolidayOfferConfig> offers;

  template <class Fields>
  void Describe(Fields& fields) {
    fields("offers", offers);
  }
};

template <class Offer>
std::shared_ptr<IHolidayOffer> Create(engine::Container& container) {
  return container.Create<Offer>();
}

}  // namespace

HolidayEventOfferDataService::HolidayEventOfferDataService(engine::Container& container, IUserProfile& userProfile)
    : BaseOfferDataService(OfferNames::HolidayOffer), _container(container), _userProfile(userProfile) {}

std::shared_ptr<IHolidayOffer> HolidayEventOfferDataService::CreateOffer(const HolidayOfferConfig& config) {
  using CreateKind = std::shared_ptr<IHolidayOffer> (*)(engine::Container&);
  static const std::map<std::string, CreateKind> kinds = {
      {"Common", &Create<CommonOfferModel>},
      {"LastChance", &Create<LastChanceOfferModel>},
      {"LastChanceExtended", &Create<LastChanceExtendedOfferModel>}};
  const CreateKind* const kind = Find(kinds, config.offerType);
  if (!kind) return nullptr;
  const auto offer = (*kind)(_container);
  const auto& saved = _userProfile.Get<HolidayEventOfferData>().offers;
  const HolidayOfferData* const data = Find(saved, config.id, &HolidayOfferData::id);
  const bool isKnown = data && IsNameOf<HolidayOfferState>(data->state);
  offer->Initialize(config, isKnown ? FromName<HolidayOfferState>(data->state) : HolidayOfferState::WaitCondition,
                    isKnown ? data->endTime : 0);
  return offer;
}

std::shared_ptr<HolidayEventOfferModel> HolidayEventOfferDataService::CreateModel(
    const content::OffersItem& offersItem) {
  return CreateModelWithMetadata<Metadata>(offersItem, [this](HolidayEventOfferModel& model, const Metadata* metadata) {
    model.lastOfferShownDate = _userProfile.Get<HolidayEventOfferData>().lastShownOfferDate;
    if (!metadata) return;
    for (const HolidayOfferConfig& config : metadata->offers)
      if (auto offer = CreateOffer(config)) model.offers.push_back(std::move(offer));
  });
}

void HolidayEventOfferDataService::SaveModel(const HolidayEventOfferModel& model) {
  _userProfile.Change<HolidayEventOfferData>([&model](HolidayEventOfferData& data) {
    data.lastShownOfferDate = model.lastOfferShownDate;
    for (const auto& offer : model.offers) {
      HolidayOfferData* saved = Find(data.offers, offer->Config().id, &HolidayOfferData::id);
      if (!saved) saved = &data.offers.emplace_back();
      *saved = {offer->Config().id, ToStringValue(offer->State()), offer->EndTime()};
    }
  });
}

}  // namespace game
