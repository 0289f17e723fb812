#pragma once

#include <string>

namespace game {

class IValidatable {
 public:
  virtual ~IValidatable() = default;
  virtual bool IsValid() const = 0;
};

// A record with an id.
struct BaseEntity : IValidatable {
  bool IsValid() const override { return !id.empty(); }
  std::string id;
};

}  // namespace game
