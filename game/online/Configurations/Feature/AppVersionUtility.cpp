/*
 * Turns dotted versions into lists of numbers and compares them from left to right. The lower
 * bound pads the shorter list with zeros, while the upper bound fits the app's list to its own
 * length.
 */
#include "game/online/Configurations/Feature/AppVersionUtility.h"

#include <charconv>
#include <vector>

namespace game {
namespace {

// What is no number counts as 0.
int ToNumber(std::string_view piece) {
  const size_t begin = piece.find_first_not_of(" \t");
  if (begin == std::string_view::npos) return 0;
  piece = piece.substr(begin, piece.find_last_not_of(" \t") + 1 - begin);
  // from_chars takes a minus sign but no plus.
  if (piece.starts_with('+')) piece.remove_prefix(1);
  int number = 0;
  const auto [end, error] = std::from_chars(piece.data(), piece.data() + piece.size(), number);
  return error == std::errc() && end == piece.data() + piece.size() ? number : 0;
}

std::vector<int> Split(std::string_view version) {
  std::vector<int> numbers;
  // The `<=` lets a last empty piece count: "1." gives 1 and 0, and an empty text gives a single
  // 0.
  for (size_t begin = 0; begin <= version.size();) {
    const size_t end = std::min(version.find('.', begin), version.size());
    numbers.push_back(ToNumber(version.substr(begin, end - begin)));
    begin = end + 1;
  }
  return numbers;
}

}  // namespace

bool AppVersionUtility::VersionLessOrEqual(const std::string& version, const std::string& appVersion) {
  if (version.empty()) return true;
  std::vector<int> bound = Split(version), app = Split(appVersion);
  const size_t length = std::max(bound.size(), app.size());
  bound.resize(length);
  app.resize(length);
  // Numbers, not letters, decide: 1.9 is below 1.10. Through the padding, "1.2" meets the bound
  // "1.2.0".
  return bound <= app;
}

bool AppVersionUtility::VersionHigherOrEqual(const std::string& version, const std::string& appVersion) {
  if (version.empty()) return true;
  const std::vector<int> bound = Split(version);
  std::vector<int> app = Split(appVersion);
  // Cuts 1.2.7 to 1.2 for the bound "1.2", so it passes; 1.3.0 becomes 1.3 and does not.
  app.resize(bound.size());
  return app <= bound;
}

}  // namespace game
