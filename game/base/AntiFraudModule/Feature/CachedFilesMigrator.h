/*
 * Declares the migrator, which does its encrypted reading and writing through the handler it is
 * given and keeps no list of files between calls.
 */
#pragma once

#include <mutex>

#include "game/base/AntiFraudModule/Infrastructure/ICachedFilesMigrator.h"
#include "game/base/AntiFraudModule/Infrastructure/IEncryptedFilesHandler.h"

namespace game {

class CachedFilesMigrator final : public ICachedFilesMigrator {
 public:
  explicit CachedFilesMigrator(IEncryptedFilesHandler& encryptedFilesHandler)
      : _encryptedFilesHandler(encryptedFilesHandler) {}

  bool CheckIfMigrationNeeded(const std::string& filePath) override;
  std::map<std::string, std::string> GetDataToMigrate(const std::string& cacheDirectoryPath) override;
  void DeleteMigratedFiles(const std::string& cacheDirectoryPath) override;
  bool MigrateFileToNewPassword(const std::string& fileName, const std::string& filePath, PasswordType oldPass,
                                PasswordType newPass) override;
  void MigrateFromOldFilesToEncrypted(const std::string& cacheDirectoryPath) override;

 private:
  // Not owned: the handler must outlive the migrator.
  IEncryptedFilesHandler& _encryptedFilesHandler;
  // Held for the whole of MigrateFileToNewPassword. It isn't recursive, so that method must not be
  // called again from within itself.
  std::mutex _cacheLock;
};

}  // namespace game
