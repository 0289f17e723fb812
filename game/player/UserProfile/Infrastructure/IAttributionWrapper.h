#pragma once

#include <map>
#include <string>

#include "engine/core/Event.h"

namespace game {

// Knows which campaign brought the player.
class IAttributionWrapper {
 public:
  using ConversionData = std::map<std::string, std::string>;

  virtual ~IAttributionWrapper() = default;
  Event<const std::string&> MediaSourceReceived;
  // Raised before MediaSourceReceived; may come more than once.
  Event<const ConversionData&> OnAttributionDataReceived;

  virtual const ConversionData& CachedConversionData() const = 0;  // empty until the first data
  virtual bool IsInitialized() const = 0;
  virtual const std::string& CachedMediaSource() const = 0;  // empty until there is one
  virtual bool IsMediaSourceExists() const = 0;
  virtual void Initialize() = 0;
};

}  // namespace game
