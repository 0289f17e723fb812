#pragma once

#include <string>

namespace game {

// Public web servers that answer a plain request quickly.
struct WebServers {
  std::string probeAddress;       // tells whether the internet can be reached
  std::string timeServerAddress;  // tells the time in its "date" header

  template <class Fields>
  void Describe(Fields& fields) {
    fields("probeAddress", probeAddress)("timeServerAddress", timeServerAddress);
  }
};

}  // namespace game
