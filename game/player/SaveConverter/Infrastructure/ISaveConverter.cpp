#include "game/player/SaveConverter/Infrastructure/ISaveConverter.h"

#include <fmt/ranges.h>

#include <charconv>

namespace game {

Version Version::Parse(std::string_view text) {
  std::vector<int> numbers;
  const char* const end = text.data() + text.size();
  for (const char* at = text.data();; ++at) {
    const auto [next, error] = std::from_chars(at, end, numbers.emplace_back());
    const bool isNumber = error == std::errc() && *at != '-' && (next == end || *next == '.');
    if (!isNumber || numbers.size() > 4) throw std::invalid_argument(fmt::format("\"{}\" is no version", text));
    at = next;
    if (at == end) break;
  }
  if (numbers.size() < 2) throw std::invalid_argument(fmt::format("\"{}\" is no version", text));
  return Version(std::move(numbers));
}

std::string Version::ToString() const { return fmt::format("{}", fmt::join(_numbers, ".")); }

}  // namespace game
