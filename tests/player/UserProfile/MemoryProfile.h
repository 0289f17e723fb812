#pragma once

#include "game/player/UserProfile/Infrastructure/IUserProfile.h"

namespace game {

// A profile that is kept nowhere, for tests of what reads and sets its records.
struct MemoryProfile : IUserProfile {
  bool Inited() const override { return inited; }
  std::string UserId() const override { return "user"; }
  bool IsUserNewlyCreated() const override { return isUserNewlyCreated; }
  bool IsTestUser() const override { return false; }
  DateTime UserCreationDate() const override { return {}; }
  void Initialize() override { inited = true; }
  Task<> UploadCachedDataAsync(float) override { return CompletedTask(); }

  bool inited = true;
  bool isUserNewlyCreated = false;
  int stored = 0;  // how often a record was set

 protected:
  ProfileRecord& Find(std::type_index type) const override { return *_records.at(type); }
  void Store(ProfileRecord&) override { ++stored; }

 private:
  ProfileRecords _records = MakeProfileRecords();
};

}  // namespace game
