#pragma once

#include <limits>
#include <string>

#include "engine/data/Culture.h"
#include "engine/data/Random.h"
#include "engine/data/Record.h"

namespace game {

// Fills records with made-up values, for trying things out: texts that name their field, and any whole numbers. All
// else is zero or empty.
class CustomRandomizer {
 public:
  template <engine::Record T>
  static void Randomize(T& record) {
    Filler fields;
    record.Describe(fields);
  }

  template <class T>
  static T GetRandomValue() {
    if constexpr (std::is_same_v<T, std::string>)
      return "fake-string";
    else if constexpr (std::is_same_v<T, int>)
      return engine::Random::Int(0, std::numeric_limits<int>::max());
    else
      return T();
  }

 private:
  struct Filler {
    template <class T>
    Filler& operator()(const char* name, T& field) {
      field = GetRandomValue<T>();
      if constexpr (std::is_same_v<T, std::string>) field += "-" + engine::Culture::Get("").ToLower(name);
      return *this;
    }
    template <class T>
    Filler& Derived(const char*, const T&) {
      return *this;
    }
  };
};

}  // namespace game
