#pragma once

#include <functional>
#include <iterator>

// Look-ups that answer, instead of a place to be compared with the end. What they find belongs to the collection.
namespace game {

// What a map holds under the key, or null.
template <class Map, class Key>
auto* Find(Map& map, const Key& key) {
  const auto found = map.find(key);
  return found == map.end() ? nullptr : &found->second;
}

// The first item of a list for which this holds, or null.
template <class List, class Condition>
auto* FindIf(List& list, const Condition& holds) {
  decltype(&*std::begin(list)) found = nullptr;
  for (auto item = std::begin(list); !found && item != std::end(list); ++item)
    if (std::invoke(holds, *item)) found = &*item;
  return found;
}

// The first item of a list that has this value, or null:
//   if (const Language* language = Find(_languages, id, &Language::id)) Show(*language);
template <class List, class Value, class Projection>
auto* Find(List& list, const Value& value, Projection projection) {
  return FindIf(list, [&](const auto& item) { return std::invoke(projection, item) == value; });
}

// Whether an item of the list is this value, or has it.
template <class List, class Value, class Projection = std::identity>
bool Contains(const List& list, const Value& value, Projection projection = {}) {
  return Find(list, value, projection) != nullptr;
}

// A copy of what was found, or an empty one:
//   return OrEmpty(Find(_pictures, id));
template <class T>
T OrEmpty(const T* found) {
  return found ? *found : T();
}

}  // namespace game
