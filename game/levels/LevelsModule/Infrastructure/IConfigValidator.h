#pragma once

#include <string>
#include <vector>

namespace game {

// Checks content for the mistakes of its writers, at a tester's wish. Bound for the journey's, the star and the daily
// levels, and for the level texts of each language.
template <class Collection>
class IConfigValidator {
 public:
  virtual ~IConfigValidator() = default;
  // A message for each mistake.
  virtual std::vector<std::string> Validate(const Collection& collection) const = 0;
};

}  // namespace game
