#pragma once

#include <memory>

namespace engine {

// Base of every class that has member coroutines: a coroutine keeps its object alive until it ends.
// Such objects are made by the container or by std::make_shared.
class Object : public std::enable_shared_from_this<Object> {
 public:
  virtual ~Object() = default;

 protected:
  Object() = default;
  Object(const Object&) = default;
  Object& operator=(const Object&) = default;
};

}  // namespace engine
