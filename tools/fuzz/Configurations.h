#pragma once

#include <map>
#include <string>

namespace game {

// The remote configuration, damaged on its way or in the cache. The start must find something good: at worst the
// configuration of the start before.
class Configurations {
 public:
  // Uses the folder for itself.
  explicit Configurations(std::string folder);
  // Throws where a start finds nothing.
  void TryOne();

 private:
  const std::string _folder;
  std::map<std::string, std::string> _messages, _json;  // by the end of their address
};

}  // namespace game
