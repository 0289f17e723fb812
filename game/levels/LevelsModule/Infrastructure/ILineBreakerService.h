#pragma once

#include <string>
#include <vector>

namespace game {

// Breaks a phrase into the lines in which it is shown.
class ILineBreakerService {
 public:
  static constexpr int MaxLineLength = 11;

  virtual ~ILineBreakerService() = default;
  // Lines of at most this many characters; a longer word is cut, with a hyphen where it goes on.
  virtual std::vector<std::u16string> BreakIntoLines(std::u16string_view phrase, int maxLineLength = MaxLineLength) = 0;
};

}  // namespace game
