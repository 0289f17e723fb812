#pragma once

#include <string>

namespace game {

enum class ContentValidationResult { Empty = 0, Short = 1, Valid = 2, NotValid = 3 };

// Says whether a player may go by a name.
class IBadWordsService {
 public:
  virtual ~IBadWordsService() = default;
  // The length is counted in UTF-16 units; 0 allows any.
  virtual ContentValidationResult Validate(const std::string& name, int minLength) = 0;
};

}  // namespace game
