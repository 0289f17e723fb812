#pragma once

#include <filesystem>
#include <map>
#include <memory>

#include "phrasewalk/backend/records.pb.h"

namespace backend {

// A random name for users, sessions and payments.
std::string NewUid();

// Whatever happens meanwhile, the file is the old or the new one, never a part of it. It is the owner's business.
void WriteFile(const std::filesystem::path& path, const std::string& bytes);

// Keeps one file for each player.
class UserStore {
 public:
  // Throws where another process keeps its players in this folder: each would overwrite what the other one saves.
  explicit UserStore(std::filesystem::path folder);
  ~UserStore();
  UserStore(const UserStore&) = delete;
  UserStore& operator=(const UserStore&) = delete;

  phrasewalk::backend::UserRecord* FindByInstallation(const std::string& installationUid);
  phrasewalk::backend::UserRecord* Find(const std::string& userUid);
  phrasewalk::backend::UserRecord* FindByPayment(const std::string& paymentReference);
  const std::map<std::string, std::unique_ptr<phrasewalk::backend::UserRecord>>& All() const { return _users; }
  phrasewalk::backend::UserRecord& Add(phrasewalk::backend::UserRecord record);
  // Writes the player's file.
  void Save(const phrasewalk::backend::UserRecord& record) const;

 private:
  const std::filesystem::path _folder;
  const int _lock;  // the file that only one process at a time can lock
  std::map<std::string, std::unique_ptr<phrasewalk::backend::UserRecord>> _users;
};

}  // namespace backend
