/*
 * Holds the players in memory, with a file for each in a folder that is locked, where the file
 * system can do so, for the life of the store. The constructor takes the lock first and then loads
 * the files. Lookups hand out pointers to the records in memory, and changes made through them
 * reach the disk only with Save.
 */
#include "backend/UserStore.h"

#include <fcntl.h>
#include <sodium.h>
#include <sys/file.h>
#include <unistd.h>

#include <cerrno>
#include <cstdio>
#include <fstream>
#include <stdexcept>

namespace backend {

using phrasewalk::backend::UserRecord;

namespace {

constexpr char kExtension[] = ".user";

// The lock lasts as long as the returned descriptor is open, so the caller must keep it. O_CLOEXEC
// prevents a program started from this process from holding on to it.
int LockFolder(const std::filesystem::path& folder) {
  std::filesystem::create_directories(folder);
  const std::filesystem::path path = folder / "lock";
  const int file = open(path.c_str(), O_CREAT | O_RDWR | O_CLOEXEC, 0600);
  if (file < 0) throw std::runtime_error("The local backend cannot write " + path.string());
  // A file system that knows no locks is no reason not to start.
  if (flock(file, LOCK_EX | LOCK_NB) == 0 || errno != EWOULDBLOCK) return file;
  close(file);
  throw std::runtime_error("Another local backend is using " + folder.string() + "; the game may be open already");
}

}  // namespace

std::string NewUid() {
  unsigned char bytes[16];
  randombytes_buf(bytes, sizeof bytes);
  std::string uid;
  for (const unsigned char byte : bytes) uid += {"0123456789abcdef"[byte >> 4], "0123456789abcdef"[byte & 15]};
  return uid;
}

// The temporary file lies beside the target, as rename replaces a file in one step only within one
// file system. The fsync comes first, so that the name does not pass to bytes that are not yet on
// disk. A short write counts as failure and leaves the old file as it was.
void WriteFile(const std::filesystem::path& path, const std::string& bytes) {
  const std::filesystem::path temporary = path.string() + ".new";
  const int file = open(temporary.c_str(), O_CREAT | O_WRONLY | O_TRUNC, 0600);
  const bool written =
      file >= 0 && write(file, bytes.data(), bytes.size()) == static_cast<ssize_t>(bytes.size()) && fsync(file) == 0;
  if (file >= 0) close(file);
  if (!written) throw std::runtime_error("The local backend cannot write " + temporary.string());
  std::filesystem::rename(temporary, path);
}

UserStore::UserStore(std::filesystem::path folder) : _folder(std::move(folder)), _lock(LockFolder(_folder)) {
  for (const auto& entry : std::filesystem::directory_iterator(_folder)) {
    // This also passes over the lock file and a left-over "x.user.new", whose extension is ".new".
    if (entry.path().extension() != kExtension) continue;
    std::ifstream file(entry.path(), std::ios::binary);
    auto record = std::make_unique<UserRecord>();
    if (record->ParseFromIstream(&file))
      _users[record->user().user_uid()] = std::move(record);
    else
      std::fprintf(stderr, "The local backend skips a damaged file: %s\n", entry.path().c_str());
  }
}

UserStore::~UserStore() { close(_lock); }

UserRecord* UserStore::FindByInstallation(const std::string& installationUid) {
  for (const auto& [uid, record] : _users)
    if (record->installation_uid() == installationUid) return record.get();
  return nullptr;
}

UserRecord* UserStore::Find(const std::string& userUid) {
  const auto found = _users.find(userUid);
  return found == _users.end() ? nullptr : found->second.get();
}

UserRecord* UserStore::FindByPayment(const std::string& paymentReference) {
  for (const auto& [uid, record] : _users)
    for (const auto& invoice : record->invoices())
      if (invoice.payment_reference() == paymentReference) return record.get();
  return nullptr;
}

// A record with the same uid is replaced, which ends pointers to the old one. Nothing is written
// until Save.
UserRecord& UserStore::Add(UserRecord record) {
  auto& place = _users[record.user().user_uid()];
  place = std::make_unique<UserRecord>(std::move(record));
  return *place;
}

void UserStore::Save(const UserRecord& record) const {
  WriteFile(_folder / (record.user().user_uid() + kExtension), record.SerializeAsString());
}

}  // namespace backend
