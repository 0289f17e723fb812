#pragma once

#include <string>
#include <typeindex>

namespace game {

// The name of a class without its namespaces, as it is stored and logged.
std::string ShortTypeName(std::type_index type);

template <class T>
std::string ShortTypeName() {
  return ShortTypeName(typeid(T));
}

}  // namespace game
