#pragma once

#include <concepts>

#include "engine/core/Task.h"
#include "game/base/Helpers/Infrastructure/DateTime.h"
#include "game/player/UserProfile/Infrastructure/ProfileRecord.h"

namespace game {

// All that is kept of the player, as records. Any module may have records of its own: a plain struct that describes its
// fields (see engine/data/Record.h) is one as soon as somebody gets or sets it here. Its default is a new one.
class IUserProfile {
 public:
  virtual ~IUserProfile() = default;
  // True once the records are loaded; before that they can neither be read nor set.
  virtual bool Inited() const = 0;
  // The id of the last login.
  virtual std::string UserId() const = 0;
  // Whether this start's login made the account.
  virtual bool IsUserNewlyCreated() const = 0;
  virtual bool IsTestUser() const = 0;
  virtual DateTime UserCreationDate() const = 0;

  // The record as it is stored, which every Set replaces.
  template <class T>
  const T& Get() const {
    return static_cast<const ProfileRecordOf<T>&>(Find(detail::kProfileRecordType<T>)).value;
  }
  // Stores the whole record on the device, and soon on the backend.
  template <class T>
  void Set(T changed) {
    auto& record = static_cast<ProfileRecordOf<T>&>(Find(detail::kProfileRecordType<T>));
    record.value = std::move(changed);
    Store(record);
  }

  // Changes the record and stores it:
  //   userProfile.Change<DailyChallengeOfferData>([](auto& totals) { ++totals.totalLevelsAttempts; });
  template <class T>
  void Change(const std::invocable<T&> auto& change) {
    T record = Get<T>();
    change(record);
    Set(std::move(record));
  }

  // Loads the records. The login comes first, as it brings what the backend keeps of them.
  virtual void Initialize() = 0;
  // Sends what changed to the backend.
  virtual Task<> UploadCachedDataAsync(float delayBeforeUpload) = 0;

 protected:
  virtual ProfileRecord& Find(std::type_index type) const = 0;
  virtual void Store(ProfileRecord& record) = 0;
};

}  // namespace game
