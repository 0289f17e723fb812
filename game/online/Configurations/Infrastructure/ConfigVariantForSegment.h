#pragma once

#include <cstdint>
#include <string>

namespace game {

// A variant of a configuration and its version.
struct ConfigVariantForSegment {
  std::string configName;
  std::string variantName;
  int64_t v = 0;

  bool operator==(const ConfigVariantForSegment&) const = default;

  template <class Fields>
  void Describe(Fields& fields) {
    fields("configName", configName)("variantName", variantName)("v", v);
  }
};

}  // namespace game
