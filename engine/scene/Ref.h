#pragma once

#include <concepts>
#include <memory>
#include <stdexcept>
#include <typeinfo>

#include "engine/core/Object.h"

namespace engine {

// Thrown where a reference is used that leads to nothing, or to something that was destroyed.
class DeadReferenceException : public std::logic_error {
 public:
  explicit DeadReferenceException(const std::type_info& type);
};

// Something that ends at a moment of its own, however long its memory stays: scene objects and components.
class Mortal : public Object {
 public:
  ~Mortal() override { *_alive = false; }
  bool IsAlive() const { return *_alive; }

 private:
  friend class Component;
  friend class SceneObject;
  template <class T>
  friend class Ref;
  const std::shared_ptr<bool> _alive = std::make_shared<bool>(true);
};

// The way to hold a scene object, a component or an interface of one. It tests false once that is destroyed; to use it
// then throws.
template <class T>
class Ref {
 public:
  Ref() = default;
  Ref(std::nullptr_t) {}
  Ref(T* object) : _object(object) {
    if (object) _alive = AsMortal(object)->_alive;
  }
  Ref(T& object) : Ref(&object) {}
  template <class U>
  requires(!std::same_as<U, T> && std::convertible_to<U*, T*>) Ref(const Ref<U>& other)
      : _object(other._object), _alive(other._alive) {}

  explicit operator bool() const { return _alive && *_alive; }
  // Null once it is destroyed.
  T* Get() const { return *this ? _object : nullptr; }
  // Null if it never led to anything; throws once that is destroyed.
  T* OrNull() const { return _object ? &**this : nullptr; }
  T& operator*() const {
    if (!*this) throw DeadReferenceException(typeid(T));
    return *_object;
  }
  T* operator->() const { return &**this; }

  // All that lead to nothing any more are equal.
  friend bool operator==(const Ref& a, const Ref& b) { return a.Get() == b.Get(); }
  friend bool operator==(const Ref& a, const T* b) { return a.Get() == b; }
  friend bool operator==(const Ref& a, const T& b) { return a.Get() == &b; }

 private:
  template <class U>
  friend class Ref;
  static const Mortal* AsMortal(const T* object) {
    if constexpr (std::derived_from<T, Mortal>)
      return object;
    else
      return &dynamic_cast<const Mortal&>(*object);
  }

  T* _object = nullptr;
  std::shared_ptr<const bool> _alive;
};

}  // namespace engine
