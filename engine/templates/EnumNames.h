#pragma once

#include <array>
#include <string_view>
#include <type_traits>
#include <utility>

namespace engine {

namespace detail {

// The compiler spells the value as its enumerator where it has one, and as a cast where it has none.
template <auto value>
constexpr std::string_view EnumeratorName() {
  std::string_view text = __PRETTY_FUNCTION__;
  text = text.substr(text.find("value = ") + 8);
  text = text.substr(0, text.find_first_of(";]"));
  if (text.front() == '(') return {};
  const size_t colon = text.rfind(':');
  return colon == text.npos ? text : text.substr(colon + 1);
}

template <class E, int first, int... i>
constexpr auto EnumeratorNames(std::integer_sequence<int, i...>) {
  return std::array{EnumeratorName<static_cast<E>(first + i)>()...};
}

}  // namespace detail

// Reads an enumeration value by its name in the code, which may begin with a small letter here. Values from -1 to 62
// are known.
template <class E>
requires std::is_enum_v<E>
bool ParseEnum(std::string_view text, E& value) {
  constexpr int kFirst = std::is_signed_v<std::underlying_type_t<E>> ? -1 : 0;
  static constexpr auto names = detail::EnumeratorNames<E, kFirst>(std::make_integer_sequence<int, 64>());
  for (size_t i = 0; i < names.size(); ++i) {
    if (names[i].empty() || text.empty() || names[i].substr(1) != text.substr(1)) continue;
    if (names[i][0] != text[0] && names[i][0] != text[0] - 'a' + 'A') continue;
    value = static_cast<E>(kFirst + static_cast<int>(i));
    return true;
  }
  return false;
}

}  // namespace engine
