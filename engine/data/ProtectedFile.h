#pragma once

#include <optional>
#include <string>
#include <string_view>

namespace engine {

// Encrypted files that only this installation can read, with their password. A path without an extension gets ".actk".
// From any thread; nothing is thrown.
class ProtectedFile {
 public:
  // Neither bytes nor an error where there is no such file.
  struct Content {
    std::optional<std::string> bytes;
    std::string error;
    bool isWrongPassword = false;
  };
  // A damaged file is set aside.
  static Content Read(const std::string& path, std::string_view password);

  // The error, or empty when the file was written.
  static std::string Write(const std::string& path, std::string_view bytes, std::string_view password);

  // Where the file really lies.
  static std::string PathOf(const std::string& path);

  // Names this installation; the same as long as its files can be read.
  static std::string InstallationId();
};

}  // namespace engine
