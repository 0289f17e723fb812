#pragma once

#include <memory>
#include <optional>
#include <string>

#include "game/player/ProfileModule/Infrastructure/ProfileTypes.h"
#include "game/player/UserProfile/Infrastructure/CharacterInfo.h"

namespace game {

// What the configuration says of a profile item, beside its id and its source.
struct ProfileMetadataItem {
  std::string type;       // the name of a ProfileItemType, in any letter case
  int priority = 0;       // lower ones stand first
  bool unlocked = false;  // the player has it without winning it
  int unlockLevel = 0;    // of the journey: the level that the player reaches; of the daily challenge: how many are won
  int ads = 0;

  template <class Fields>
  void Describe(Fields& fields) {
    fields("type", type)("priority", priority)("unlocked", unlocked)("unlockLevel", unlockLevel)("ads", ads);
  }
};

// An avatar or a frame, and how far the player is on the way to it.
class ProfileModel {
 public:
  // The record is the one in the player's CharacterInfo, or a new one that joins it at the item's first save.
  ProfileModel(ProfileSourceType sourceType, ProfileMetadataItem metadata,
               std::shared_ptr<ProfileItemData> progressItem);
  virtual ~ProfileModel() = default;

  const std::string& Id() const { return _progressItem->itemId; }
  ProfileSourceType SourceType() const { return _sourceType; }
  ProfileItemType ItemType() const { return _itemType; }
  int Priority() const { return _metadata.priority; }
  const std::shared_ptr<ProfileItemData>& ProgressItem() const { return _progressItem; }

  // Received, and not yet seen in the profile.
  bool IsNew() const { return _progressItem->isNew; }
  void SetNewStatus(bool isNew) { _progressItem->isNew = isNew; }
  int64_t ReceiptTimeStamp() const { return _progressItem->receiptTimestamp; }
  bool IsItemReceived() const { return ReceiptTimeStamp() != ProfileItemData::kNotReceived; }
  // Now.
  void SetAsReceived();
  // Not received any more; what was done for it still counts.
  void Clear();

  // Whether the profile shows it.
  virtual bool IsVisible() const { return true; }
  virtual bool IsAvailableFromStart() const { return _metadata.unlocked; }
  // Whether the player has done what it takes.
  virtual bool IsPossibleToClaim() const = 0;
  // "2/3", where there is something to count.
  virtual std::optional<std::string> GetInfo() const { return std::nullopt; }
  // From 0 to 1.
  virtual float GetProgress() const = 0;
  // How many levels or ads it takes; -1 where nothing is counted.
  virtual int GetUnlockValue() const { return -1; }

 protected:
  const ProfileMetadataItem& MetadataItem() const { return _metadata; }

 private:
  const ProfileSourceType _sourceType;
  const ProfileMetadataItem _metadata;
  const ProfileItemType _itemType;
  const std::shared_ptr<ProfileItemData> _progressItem;
};

}  // namespace game
