#pragma once

#include <map>
#include <string>

#include "game/base/AntiFraudModule/Infrastructure/PasswordType.h"

namespace game {

// Brings older caches into the encrypted form. Nothing old is deleted before the new file is safely there.
class ICachedFilesMigrator {
 public:
  virtual ~ICachedFilesMigrator() = default;
  // Whether the file exists and is a plain one: ".json" or without an extension.
  virtual bool CheckIfMigrationNeeded(const std::string& filePath) = 0;
  // The texts of a folder's plain files by their names without extension. The files stay; call DeleteMigratedFiles when
  // they are written anew.
  virtual std::map<std::string, std::string> GetDataToMigrate(const std::string& cacheDirectoryPath) = 0;
  // Deletes the plain files that have an encrypted one beside them, which can be read.
  virtual void DeleteMigratedFiles(const std::string& cacheDirectoryPath) = 0;
  // True when the file was encrypted anew. An empty one is deleted; otherwise it stays as it is.
  virtual bool MigrateFileToNewPassword(const std::string& fileName, const std::string& filePath, PasswordType oldPass,
                                        PasswordType newPass) = 0;
  virtual void MigrateFromOldFilesToEncrypted(const std::string& cacheDirectoryPath) = 0;
};

}  // namespace game
