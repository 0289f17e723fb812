#pragma once

#include <memory>
#include <optional>
#include <type_traits>
#include <utility>

namespace engine {

// A record names its fields once; JSON, copies and whatever else has to walk over them all go by that:
//
//   template <class Fields>
//   void Describe(Fields& fields) {
//     fields("LevelId", levelId)("Mistakes", mistakes);
//     fields.Derived("IsLost", IsLost());  // is written with the others, and never read
//   }
//
// A derived record calls its base's Describe first.
namespace detail {

struct AnyFields {
  template <class T>
  AnyFields& operator()(const char* name, T& field);
  template <class T>
  AnyFields& Derived(const char* name, const T& value);
};

}  // namespace detail

template <class T>
concept Record = requires(std::remove_const_t<T>& record, detail::AnyFields& fields) {
  record.Describe(fields);
};

// Walks over the fields of a record that is only looked at.
template <Record T, class Fields>
void DescribeConst(const T& record, Fields& fields) {
  const_cast<T&>(record).Describe(fields);
}

namespace detail {

// Gives every shared record within a value a copy of its own.
struct Separator {
  template <class T>
  Separator& operator()(const char*, T& field) {
    Separate(field);
    return *this;
  }
  template <class T>
  Separator& Derived(const char*, const T&) {
    return *this;
  }

  template <class T>
  void Separate(T& value) {
    if constexpr (Record<T>) {
      value.Describe(*this);
    } else if constexpr (requires { value.begin(); }) {
      for (auto& element : value) Separate(element);
    }
  }
  template <class Key, class T>
  void Separate(std::pair<const Key, T>& entry) {
    Separate(entry.second);
  }
  template <class T>
  void Separate(std::optional<T>& value) {
    if (value) Separate(*value);
  }
  template <class T>
  void Separate(std::shared_ptr<T>& shared) {
    static_assert(!std::is_polymorphic_v<T> || std::is_final_v<T>, "a copy would lose what a derived class adds");
    if (!shared) return;
    shared = std::make_shared<T>(*shared);
    Separate(*shared);
  }
};

}  // namespace detail

// A copy that shares nothing with its original.
template <class T>
T DeepCopy(const T& original) {
  T copy = original;
  detail::Separator().Separate(copy);
  return copy;
}

}  // namespace engine
