#pragma once

#include <cstdint>
#include <cstring>
#include <type_traits>

namespace engine {

// Sums up plain values in 64 bits, so that pictures can be compared without keeping them.
class Hash {
 public:
  template <class... T>
  void Add(const T&... values) {
    (AddOne(values), ...);
  }
  uint64_t Value() const { return _value ^ _value >> 29; }

 private:
  template <class T>
  void AddOne(const T& value) {
    static_assert(std::is_trivially_copyable_v<T> && sizeof(T) % 4 == 0);
    const char* bytes = reinterpret_cast<const char*>(&value);
    for (size_t i = 0; i < sizeof(T); i += 4) {
      uint32_t word;
      std::memcpy(&word, bytes + i, 4);
      _value = (_value ^ word) * 0x9E3779B97F4A7C15ull;
      _value ^= _value >> 32;
    }
  }

  uint64_t _value = 0x2545F4914F6CDD1Dull;
};

}  // namespace engine
