#pragma once

#include <optional>
#include <string>

#include "game/base/AntiFraudModule/Infrastructure/PasswordType.h"

namespace game {

inline constexpr char kEncryptedFilesExtension[] = ".actk";

// Keeps the game's private files encrypted. `fileName` is part of the password, `filePath` is where the file lies; a
// path without an extension gets ".actk". No failure reaches the caller: it is logged, and the file reads as absent.
// May be called from any thread.
class IEncryptedFilesHandler {
 public:
  virtual ~IEncryptedFilesHandler() = default;
  // False where it could not be written; the old file stays.
  virtual bool WriteEncryptedFile(const std::string& fileName, const std::string& filePath, const std::string& content,
                                  PasswordType passwordType) = 0;
  virtual bool WriteEncryptedFileBytes(const std::string& fileName, const std::string& filePath,
                                       const std::string& content, PasswordType passwordType) = 0;
  // The text, empty when there is nothing to read.
  virtual std::string ReadEncryptedFile(const std::string& fileName, const std::string& filePath,
                                        PasswordType passwordType) = 0;
  virtual bool IsFileExistsAndValid(const std::string& fileName, const std::string& filePath,
                                    PasswordType passwordType) = 0;
  virtual std::optional<std::string> ReadEncryptedFileBytes(const std::string& fileName, const std::string& filePath,
                                                            PasswordType passwordType) = 0;
  // Deletes a file that is empty, or that this password doesn't open. One that can't be read just now stays.
  virtual void DeleteUselessFile(const std::string& fileName, const std::string& filePath,
                                 PasswordType passwordType) = 0;
};

}  // namespace game
