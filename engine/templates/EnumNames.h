#pragma once

#include <array>
#include <optional>
#include <string>
#include <string_view>
#include <type_traits>
#include <utility>
#include <vector>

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

// The names of an enumeration's values from -1 to 62 (from 0 where there is no -1); an empty one where it has no value.
template <class E>
requires std::is_enum_v<E>
struct EnumNames {
  static constexpr int kFirst = std::is_signed_v<std::underlying_type_t<E>> ? -1 : 0;
  static constexpr auto kNames = detail::EnumeratorNames<E, kFirst>(std::make_integer_sequence<int, 64>());
};

// All values that have a name, in their order.
template <class E>
std::vector<E> ValuesOf() {
  std::vector<E> values;
  const auto& names = EnumNames<E>::kNames;
  for (size_t i = 0; i < names.size(); ++i)
    if (!names[i].empty()) values.push_back(static_cast<E>(EnumNames<E>::kFirst + static_cast<int>(i)));
  return values;
}

// The name of a value in the code; empty where it has none.
template <class E>
constexpr std::string_view NameOf(E value) {
  const auto index = static_cast<size_t>(static_cast<int>(value) - EnumNames<E>::kFirst);
  return index < EnumNames<E>::kNames.size() ? EnumNames<E>::kNames[index] : std::string_view();
}

// The value of exactly this name.
template <class E>
constexpr std::optional<E> ValueNamed(std::string_view name) {
  if (name.empty()) return std::nullopt;
  const auto& names = EnumNames<E>::kNames;
  for (size_t i = 0; i < names.size(); ++i)
    if (names[i] == name) return static_cast<E>(EnumNames<E>::kFirst + static_cast<int>(i));
  return std::nullopt;
}

// Reads an enumeration value by its name in the code, which may begin with a small letter here.
template <class E>
requires std::is_enum_v<E>
bool ParseEnum(std::string_view text, E& value) {
  std::string name(text);
  if (!name.empty() && name[0] >= 'a' && name[0] <= 'z') name[0] = static_cast<char>(name[0] - 'a' + 'A');
  const std::optional<E> found = ValueNamed<E>(name);
  if (found) value = *found;
  return found.has_value();
}

}  // namespace engine
