#pragma once

#include <strings.h>

#include <string>

namespace game {

inline constexpr char kStarFeatureId[] = "star";

// The configuration may write an id in any case.
inline bool IsFeature(const std::string& id, const std::string& feature) {
  return strcasecmp(id.c_str(), feature.c_str()) == 0;
}

}  // namespace game
