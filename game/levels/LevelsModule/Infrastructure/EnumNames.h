#pragma once

#include <array>
#include <stdexcept>
#include <string>
#include <string_view>

namespace game {

// The names of an enumeration's values, by which content and saved levels know them. Specialised beside each
// enumeration whose values count up from 0: its own name as `type`, and `values` in order.
template <class E>
struct EnumNames;

template <class E>
bool IsNameOf(std::string_view text) {
  for (const std::string_view name : EnumNames<E>::values)
    if (name == text) return true;
  return false;
}

// The value of exactly this name; any other text is refused.
template <class E>
E FromName(std::string_view text) {
  const auto& names = EnumNames<E>::values;
  for (size_t i = 0; i < names.size(); ++i)
    if (names[i] == text) return static_cast<E>(i);
  throw std::invalid_argument("Unknown " + std::string(EnumNames<E>::type) + ": " + std::string(text));
}

template <class E>
requires requires { EnumNames<E>::values; }
std::string ToStringValue(E value) {
  const auto index = static_cast<size_t>(value);
  if (index < EnumNames<E>::values.size()) return std::string(EnumNames<E>::values[index]);
  throw std::invalid_argument("Unknown " + std::string(EnumNames<E>::type) + ": " +
                              std::to_string(static_cast<int>(value)));
}

}  // namespace game
