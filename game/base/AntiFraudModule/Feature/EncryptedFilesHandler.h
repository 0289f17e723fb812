/*
 * Declares the handler that encrypts private files with one of three password bases. Two of them
 * are set at construction and never change; the third is asked from the user id provider when it
 * is needed. Beyond these it keeps no state, so calls don't depend on earlier ones.
 */
#pragma once

#include "game/base/AntiFraudModule/Infrastructure/IEncryptedFilesHandler.h"
#include "game/player/UserProfile/Infrastructure/IUserIdProvider.h"

namespace game {

class EncryptedFilesHandler final : public IEncryptedFilesHandler {
 public:
  explicit EncryptedFilesHandler(IUserIdProvider& userIdProvider);

  bool WriteEncryptedFile(const std::string& fileName, const std::string& filePath, const std::string& content,
                          PasswordType passwordType) override;
  bool WriteEncryptedFileBytes(const std::string& fileName, const std::string& filePath, const std::string& content,
                               PasswordType passwordType) override;
  std::string ReadEncryptedFile(const std::string& fileName, const std::string& filePath,
                                PasswordType passwordType) override;
  bool IsFileExistsAndValid(const std::string& fileName, const std::string& filePath,
                            PasswordType passwordType) override;
  std::optional<std::string> ReadEncryptedFileBytes(const std::string& fileName, const std::string& filePath,
                                                    PasswordType passwordType) override;
  void DeleteUselessFile(const std::string& fileName, const std::string& filePath, PasswordType passwordType) override;

 private:
  // The one place where passwords are formed, so that reading and writing agree. Throws
  // std::out_of_range for an unknown type.
  std::string PasswordOf(const std::string& fileName, PasswordType passwordType) const;

  // Not owned: it must outlive the handler.
  IUserIdProvider& _userIdProvider;
  // Const, so it can be read from several threads without a lock.
  const std::string _deviceUniqueId;
  const std::string _offlineModePassword;  // made for this installation, and never shipped
};

}  // namespace game
