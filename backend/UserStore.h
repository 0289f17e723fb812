#pragma once

#include <filesystem>
#include <map>
#include <memory>

#include "phrasewalk/backend/records.pb.h"

namespace backend {

// A random name for users, sessions and payments.
std::string NewUid();

// Keeps one file for each player.
class UserStore {
 public:
  explicit UserStore(std::filesystem::path folder);

  phrasewalk::backend::UserRecord* FindByInstallation(const std::string& installationUid);
  phrasewalk::backend::UserRecord* Find(const std::string& userUid);
  phrasewalk::backend::UserRecord* FindByPayment(const std::string& paymentReference);
  phrasewalk::backend::UserRecord& Add(phrasewalk::backend::UserRecord record);
  // Writes the player's file; after a crash it holds the old or the new state.
  void Save(const phrasewalk::backend::UserRecord& record) const;

 private:
  std::filesystem::path _folder;
  std::map<std::string, std::unique_ptr<phrasewalk::backend::UserRecord>> _users;
};

}  // namespace backend
