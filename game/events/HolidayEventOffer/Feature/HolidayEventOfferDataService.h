#pragma once

#include "game/events/HolidayEventOffer/Infrastructure/HolidayEventOfferModel.h"
#include "game/player/UserProfile/Infrastructure/IUserProfile.h"
#include "game/shop/OffersModule/Infrastructure/BaseOfferDataService.h"

namespace game {

// Makes the baskets of the configuration, as the profile knows them.
class HolidayEventOfferDataService final : public BaseOfferDataService<HolidayEventOfferModel> {
 public:
  HolidayEventOfferDataService(engine::Container& container, IUserProfile& userProfile);

 protected:
  std::shared_ptr<HolidayEventOfferModel> CreateModel(const content::OffersItem& offersItem) override;
  void SaveModel(const HolidayEventOfferModel& model) override;

 private:
  // Nothing for a kind that there isn't.
  std::shared_ptr<IHolidayOffer> CreateOffer(const HolidayOfferConfig& config);

  engine::Container& _container;
  IUserProfile& _userProfile;
};

}  // namespace game
