/*
 * Turns a folder's plain cache files into encrypted ones, and encrypts single files anew under
 * another password. A folder goes through GetDataToMigrate, one write for each name, and
 * DeleteMigratedFiles, with the device based password throughout. Both folder steps choose their
 * files by the same test, IsPlain.
 */
#include "game/base/AntiFraudModule/Feature/CachedFilesMigrator.h"

#include <filesystem>

#include "engine/data/Files.h"

namespace game {

using engine::Files;

namespace {

// "a" and "a.json" are plain, "a.actk" isn't, so encrypted files in the same folder are passed
// over. The comparison is exact: "a.JSON" doesn't count.
bool IsPlain(const std::filesystem::path& file) { return !file.has_extension() || file.extension() == ".json"; }

std::vector<std::filesystem::path> PlainFilesIn(const std::filesystem::path& folder) {
  std::vector<std::filesystem::path> files;
  // List gives bare names, so the folder is put before each.
  for (const std::string& name : Files::List(folder))
    if (IsPlain(name)) files.push_back(folder / name);
  return files;
}

}  // namespace

bool CachedFilesMigrator::CheckIfMigrationNeeded(const std::string& filePath) {
  return Files::Exists(filePath) && IsPlain(filePath);
}

std::map<std::string, std::string> CachedFilesMigrator::GetDataToMigrate(const std::string& cacheDirectoryPath) {
  std::map<std::string, std::string> data;
  for (const auto& file : PlainFilesIn(cacheDirectoryPath)) data.emplace(file.stem(), Files::Read(file).value_or(""));
  return data;
}

void CachedFilesMigrator::DeleteMigratedFiles(const std::string& cacheDirectoryPath) {
  for (const auto& file : PlainFilesIn(cacheDirectoryPath)) {
    // Drops the extension: "cache/a.json" becomes "cache/a", the path that
    // MigrateFromOldFilesToEncrypted writes to. The handler adds ".actk" itself.
    const std::string encrypted = std::filesystem::path(file).replace_extension();
    // The name and the password type must match those of the write, or the encrypted file won't
    // open and the plain one stays.
    if (_encryptedFilesHandler.IsFileExistsAndValid(file.stem(), encrypted, PasswordType::DeviceIdBased))
      Files::Delete(file);
  }
}

void CachedFilesMigrator::MigrateFromOldFilesToEncrypted(const std::string& cacheDirectoryPath) {
  for (const auto& [name, text] : GetDataToMigrate(cacheDirectoryPath))
    _encryptedFilesHandler.WriteEncryptedFile(name, cacheDirectoryPath + "/" + name, text, PasswordType::DeviceIdBased);
  // Must come after the writes, as a plain file goes only when its encrypted one can be read.
  DeleteMigratedFiles(cacheDirectoryPath);
}

bool CachedFilesMigrator::MigrateFileToNewPassword(const std::string& fileName, const std::string& filePath,
                                                   PasswordType oldPass, PasswordType newPass) {
  // Keeps two calls from reading and rewriting the same file at once. The folder methods don't
  // take this lock.
  const std::lock_guard lock(_cacheLock);
  if (!_encryptedFilesHandler.IsFileExistsAndValid(fileName, filePath, oldPass)) return false;
  const auto content = _encryptedFilesHandler.ReadEncryptedFileBytes(fileName, filePath, oldPass);
  const bool isNamed = filePath.find(kEncryptedFilesExtension) != std::string::npos;
  // Existence and deletion are asked of Files, which needs the full name: "cache/a" becomes
  // "cache/a.actk", while "cache/a.actk" stays as it is.
  const std::string storedPath = isNamed ? filePath : filePath + kEncryptedFilesExtension;
  if (!content || !Files::Exists(storedPath)) return false;
  if (content->empty()) {
    Files::Delete(storedPath);
    return false;
  }
  // Writing replaces the old file at once or not at all.
  return _encryptedFilesHandler.WriteEncryptedFileBytes(fileName, storedPath, *content, newPass);
}

}  // namespace game
