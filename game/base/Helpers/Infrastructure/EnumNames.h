#pragma once

#include <stdexcept>

#include "engine/core/Container.h"
#include "engine/templates/EnumNames.h"

// Saved records and content know the values of enumerations by their names in the code.
namespace game {

template <class E>
std::string UnknownValue(const std::string& value) {
  const std::string type = engine::detail::NameOf(typeid(E));
  return "Unknown " + type.substr(type.rfind(':') + 1) + ": " + value;
}

template <class E>
bool IsNameOf(std::string_view text) {
  return engine::ValueNamed<E>(text).has_value();
}

// The value of exactly this name; any other text is refused.
template <class E>
E FromName(std::string_view text) {
  if (const std::optional<E> value = engine::ValueNamed<E>(text)) return *value;
  throw std::invalid_argument(UnknownValue<E>(std::string(text)));
}

template <class E>
requires std::is_enum_v<E> std::string ToStringValue(E value) {
  if (const std::string_view name = engine::NameOf(value); !name.empty()) return std::string(name);
  throw std::invalid_argument(UnknownValue<E>(std::to_string(static_cast<int>(value))));
}

}  // namespace game
