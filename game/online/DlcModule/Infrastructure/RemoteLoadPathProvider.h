#pragma once

#include <string>

namespace game {

// The kinds of downloadable content.
enum class Profiles { Dev = 0, PreProd = 1, Prod = 2 };

// Knows where downloadable content comes from.
class RemoteLoadPathProvider {
 public:
  // That of players unless another is chosen.
  static std::string CdnUrl();
  static void SetRemoteLoadPath(Profiles profile);
  // The address of the content host, without a slash at its end.
  static void SetStorage(std::string address);
};

}  // namespace game
