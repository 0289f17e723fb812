#pragma once

#include "game/online/Configurations/Feature/BaseConfigsLoader.h"
#include "game/online/Configurations/Infrastructure/IConfigurationConsumer.h"

namespace game {

// One of the forms in which the configuration is served.
class IConfigProvider {
 public:
  virtual ~IConfigProvider() = default;
  // The highest is tried first.
  virtual int Priority() const = 0;
  virtual BaseConfigsLoader& Loader() = 0;
  // Where the loader keeps its cache.
  virtual std::string PersistentDataConfigsFolder() const = 0;
  virtual ConfigurationContentType ContentType() const = 0;
};

}  // namespace game
