#pragma once

#include "game/events/DailyMissionOfferModule/Feature/DailyMissionConfigLoader.h"
#include "game/player/UserProfile/Infrastructure/IUserProfile.h"
#include "game/shop/OffersModule/Infrastructure/BaseOfferDataService.h"
#include "game/shop/OffersModule/Infrastructure/OfferNames.h"

namespace game {

struct DailyMissionOfferModel : OfferModel {
  std::vector<std::string> goalIds;
  std::string previousBalanceStepId, currentBalanceStepId;
  DailyGoals currentGoals;
  DailyMissionRewards rewards;
  DailyMissionRewards pendingPreviousDayReward;  // earned before this start, and not collected
  int64_t lastGoalUpdateTime = 0;
  int64_t lastCollectTime = 0;
  int collectedCount = 0;

  void Take(DailyMissionUpdateResult update);

  template <class Fields>
  void Describe(Fields& fields) {
    fields("goalIds", goalIds);
  }
};

class DailyMissionOfferDataService final : public BaseOfferDataService<DailyMissionOfferModel> {
 public:
  DailyMissionOfferDataService(IUserProfile& userProfile, DailyMissionConfigLoader& configLoader,
                               ITimeProviderSwitcher& clock)
      : BaseOfferDataService(OfferNames::DailyMissionOffer),
        _userProfile(userProfile),
        _configLoader(configLoader),
        _clock(clock) {}

  // By what is saved.
  DailyMissionUpdateResult GetDailyMissionUpdate(const std::vector<std::string>& goalIds) const {
    return _configLoader.GetDailyMissionUpdate(goalIds, _userProfile.Get<DailyMissionOfferData>());
  }
  // The model's gifts as they are saved.
  void ReadGifts(DailyMissionOfferModel& model) const;

 protected:
  std::shared_ptr<DailyMissionOfferModel> CreateModel(const content::OffersItem& offersItem) override;
  void SaveModel(const DailyMissionOfferModel& model) override;

 private:
  // The gift of a finished day that the player didn't collect. From now on it counts as collected on that day.
  DailyMissionRewards TakeForgottenGift();

  IUserProfile& _userProfile;
  DailyMissionConfigLoader& _configLoader;
  ITimeProviderSwitcher& _clock;
};

}  // namespace game
