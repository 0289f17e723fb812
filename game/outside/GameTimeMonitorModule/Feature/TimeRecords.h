/*
 * Remembers when something happened, by id. The object has no state of its own: each call reads or
 * changes the profile directly, so there is nothing to load first.
 */
#pragma once

#include "game/outside/GameTimeMonitorModule/Infrastructure/ITimeRecords.h"
#include "game/player/UserProfile/Infrastructure/IUserProfile.h"

namespace game {

class TimeRecords final : public ITimeRecords {
 public:
  explicit TimeRecords(IUserProfile& userProfile) : _userProfile(userProfile) {}

  void AddRecord(const std::string& recordId, DateTime dateTime) override;
  void RemoveRecord(const std::string& recordId) override;
  std::optional<DateTime> GetRecord(const std::string& recordId) const override;

 private:
  IUserProfile& _userProfile;
};

}  // namespace game
