#pragma once

#include <algorithm>
#include <functional>

namespace game {

// What a map holds under the key, or null.
template <class Map, class Key>
auto* Find(Map& map, const Key& key) {
  const auto found = map.find(key);
  return found == map.end() ? nullptr : &found->second;
}

// The first item of a list that has this value, or null:
//   if (const Language* language = Find(_languages, id, &Language::id)) Show(*language);
template <class List, class Value, class Projection>
auto* Find(List& list, const Value& value, Projection projection) {
  const auto found = std::ranges::find(list, value, projection);
  return found == std::ranges::end(list) ? nullptr : &*found;
}

}  // namespace game
