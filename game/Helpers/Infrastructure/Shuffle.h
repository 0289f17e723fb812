#pragma once

#include <utility>
#include <vector>

#include "engine/data/Random.h"

namespace game {

// Puts the elements into a random order.
template <class T>
void Shuffle(std::vector<T>& list) {
  for (size_t left = list.size(); left > 1; --left)
    std::swap(list[left - 1], list[engine::Random::Int(0, static_cast<int>(left))]);
}

}  // namespace game
