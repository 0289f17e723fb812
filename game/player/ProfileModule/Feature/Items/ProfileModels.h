#pragma once

#include "game/levels/JourneyCoreModule/Infrastructure/IJourneyProgressModel.h"
#include "game/levels/JourneyCoreModule/Infrastructure/ILevelTypeManager.h"
#include "game/player/ProfileModule/Infrastructure/IProfileInventoryManager.h"
#include "game/player/ProfileModule/Infrastructure/ProfileModel.h"

namespace game {

// Base of the items for which something is counted: levels or ads.
class CountingProfileModel : public ProfileModel {
 public:
  using ProfileModel::ProfileModel;

  bool IsPossibleToClaim() const override { return IsAvailableFromStart() || Done() >= GetUnlockValue(); }
  std::optional<std::string> GetInfo() const override {
    return std::to_string(Done()) + "/" + std::to_string(ShownGoal());
  }
  float GetProgress() const override {
    const int goal = GetUnlockValue();
    return goal > 0 ? static_cast<float>(Done()) / static_cast<float>(goal) : 1;
  }
  int GetUnlockValue() const override = 0;

 protected:
  virtual int Done() const = 0;
  virtual int ShownGoal() const { return GetUnlockValue(); }
};

// Won by reaching a level of the journey, that is by completing those before it.
class JourneyProfileModel final : public CountingProfileModel {
 public:
  JourneyProfileModel(ProfileMetadataItem metadata, std::shared_ptr<ProfileItemData> progressItem,
                      IJourneyProgressModel& journeyProgressModel)
      : CountingProfileModel(ProfileSourceType::Journey, std::move(metadata), std::move(progressItem)),
        _journeyProgressModel(journeyProgressModel) {}
  int GetUnlockValue() const override { return MetadataItem().unlockLevel - 1; }

 protected:
  int Done() const override { return _journeyProgressModel.GetTotalLevelsCompleted(); }
  int ShownGoal() const override { return MetadataItem().unlockLevel; }

 private:
  IJourneyProgressModel& _journeyProgressModel;
};

class DailyChallengeProfileModel final : public CountingProfileModel {
 public:
  DailyChallengeProfileModel(ProfileMetadataItem metadata, std::shared_ptr<ProfileItemData> progressItem,
                             ILevelTypeManager& dailyChallengeLevelManager)
      : CountingProfileModel(ProfileSourceType::DailyChallenge, std::move(metadata), std::move(progressItem)),
        _dailyChallengeLevelManager(dailyChallengeLevelManager) {}
  int GetUnlockValue() const override { return MetadataItem().unlockLevel; }

 protected:
  int Done() const override { return _dailyChallengeLevelManager.TotalLevelsCompleted(); }

 private:
  ILevelTypeManager& _dailyChallengeLevelManager;
};

class AdsProfileModel final : public CountingProfileModel {
 public:
  AdsProfileModel(ProfileMetadataItem metadata, std::shared_ptr<ProfileItemData> progressItem)
      : CountingProfileModel(ProfileSourceType::Ads, std::move(metadata), std::move(progressItem)) {}
  int GetUnlockValue() const override { return MetadataItem().ads; }
  void IncreaseAdWatched() { ++ProgressItem()->progress; }

 protected:
  int Done() const override { return ProgressItem()->progress; }
};

// Bought under its own id as the key of a bundle.
class PurchaseProfileModel final : public ProfileModel {
 public:
  PurchaseProfileModel(ProfileMetadataItem metadata, std::shared_ptr<ProfileItemData> progressItem)
      : ProfileModel(ProfileSourceType::Purchase, std::move(metadata), std::move(progressItem)) {}
  const std::string& BundleId() const { return Id(); }
  bool IsPurchased() const { return ProgressItem()->progress > 0; }
  void SetAsPurchased() { ProgressItem()->progress = 1; }
  bool IsPossibleToClaim() const override { return IsAvailableFromStart() || IsPurchased(); }
  float GetProgress() const override { return static_cast<float>(ProgressItem()->progress); }
};

// Comes into the inventory from elsewhere; until then nobody sees it.
class GiftProfileModel final : public ProfileModel {
 public:
  GiftProfileModel(ProfileMetadataItem metadata, std::shared_ptr<ProfileItemData> progressItem,
                   IProfileInventoryManager& inventoryManager)
      : ProfileModel(ProfileSourceType::Gift, std::move(metadata), std::move(progressItem)),
        _inventoryManager(inventoryManager) {}
  bool IsItemInInventory() const { return _inventoryManager.IsItemReceived(Id()); }
  bool IsVisible() const override { return IsItemReceived() && IsItemInInventory(); }
  bool IsAvailableFromStart() const override { return false; }
  bool IsPossibleToClaim() const override { return !IsItemReceived() && IsItemInInventory(); }
  float GetProgress() const override { return IsItemReceived() ? 1 : 0; }

 private:
  IProfileInventoryManager& _inventoryManager;
};

}  // namespace game
