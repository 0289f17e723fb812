#pragma once

#include <string>

namespace game {

// Something that the player earns on the journey again and again, of which the next one can be announced. A module
// binds its own.
class IJourneyRewardProgression {
 public:
  virtual ~IJourneyRewardProgression() = default;
  // Names its switch in the configuration, and its icon.
  virtual std::string Id() const = 0;
  virtual bool IsActive() const = 0;
  // The journey level that brings the next one; 0 where there is none.
  virtual int OpenFromLevel() const = 0;
};

}  // namespace game
