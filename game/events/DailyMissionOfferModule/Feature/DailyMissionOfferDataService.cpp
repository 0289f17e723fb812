#include "game/events/DailyMissionOfferModule/Feature/DailyMissionOfferDataService.h"

#include "game/events/DailyMissionOfferModule/Feature/DayOf.h"

namespace game {

void DailyMissionOfferModel::Take(DailyMissionUpdateResult update) {
  previousBalanceStepId = std::move(update.previousBalanceStepId);
  currentBalanceStepId = std::move(update.currentBalanceStepId);
  currentGoals = std::move(update.goals);
  rewards = std::move(update.rewards);
}

std::shared_ptr<DailyMissionOfferModel> DailyMissionOfferDataService::CreateModel(
    const content::OffersItem& offersItem) {
  const DailyMissionRewards forgottenGift = TakeForgottenGift();
  const auto model = BaseOfferDataService::CreateModel(offersItem);
  model->pendingPreviousDayReward = forgottenGift;
  model->lastGoalUpdateTime = _userProfile.Get<DailyMissionOfferData>().lastGoalUpdateTime;
  ReadGifts(*model);

  DailyMissionUpdateResult update = GetDailyMissionUpdate(model->goalIds);
  const bool isNewGoals = update.isNewGoals;
  model->Take(std::move(update));
  if (isNewGoals) {
    model->lastGoalUpdateTime = TimestampHelper::ToUnixTimestamp(_clock.LocalNow());
    SaveModel(*model);
  }
  return model;
}

void DailyMissionOfferDataService::ReadGifts(DailyMissionOfferModel& model) const {
  const DailyMissionOfferData& saved = _userProfile.Get<DailyMissionOfferData>();
  model.lastCollectTime = saved.lastCollectTime;
  model.collectedCount = saved.collectedCount;
}

DailyMissionRewards DailyMissionOfferDataService::TakeForgottenGift() {
  DailyMissionOfferData data = _userProfile.Get<DailyMissionOfferData>();
  if (data.goals.empty() || DayOf(data.lastCollectTime) == DayOf(data.lastGoalUpdateTime) ||
      !std::ranges::all_of(data.goals, &GoalData::IsGoalCompleted))
    return {};
  DailyMissionRewards gift = _configLoader.GetRewards(data.currentBalanceStepId);
  data.lastCollectTime = data.lastGoalUpdateTime;
  _userProfile.Set(std::move(data));
  return gift;
}

void DailyMissionOfferDataService::SaveModel(const DailyMissionOfferModel& model) {
  DailyMissionOfferData data{model.lastGoalUpdateTime,    model.lastCollectTime,      model.collectedCount,
                             model.previousBalanceStepId, model.currentBalanceStepId, {}};
  for (const auto& [type, goal] : model.currentGoals)
    data.goals.push_back({ToStringValue(type), goal->Current(), goal->Target(), goal->Pending()});
  _userProfile.Set(std::move(data));
}

}  // namespace game
