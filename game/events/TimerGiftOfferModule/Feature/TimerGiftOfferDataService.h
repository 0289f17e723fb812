#pragma once

#include "game/player/UserProfile/Infrastructure/IUserProfile.h"
#include "game/player/UserProfile/Infrastructure/TimerGiftOfferData.h"
#include "game/shop/OffersModule/Infrastructure/BaseOfferDataService.h"
#include "game/shop/OffersModule/Infrastructure/OfferNames.h"

namespace game {

struct TimerGiftOfferModel : OfferModel {
  int64_t timerDuration = 0;    // seconds
  int64_t lastCollectTime = 0;  // Unix time
  std::map<std::string, int> reward;

  template <class Fields>
  void Describe(Fields& fields) {
    fields("duration", timerDuration)("reward", reward);
  }
};

class TimerGiftOfferDataService final : public BaseOfferDataService<TimerGiftOfferModel> {
 public:
  explicit TimerGiftOfferDataService(IUserProfile& userProfile)
      : BaseOfferDataService(OfferNames::TimerGiftOffer), _userProfile(userProfile) {}

 protected:
  std::shared_ptr<TimerGiftOfferModel> CreateModel(const content::OffersItem& offersItem) override {
    auto model = BaseOfferDataService::CreateModel(offersItem);
    model->lastCollectTime = _userProfile.Get<TimerGiftOfferData>().lastCollectTime;
    return model;
  }
  void SaveModel(const TimerGiftOfferModel& model) override {
    _userProfile.Set(TimerGiftOfferData{model.lastCollectTime});
  }

 private:
  IUserProfile& _userProfile;
};

}  // namespace game
