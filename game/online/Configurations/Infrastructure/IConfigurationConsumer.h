#pragma once

#include <string>
#include <string_view>
#include <vector>

namespace game {

enum class ConfigurationContentType { Json = 0, Protobuf = 1 };

// One variant of a configuration as it arrives.
struct ConfigDataStructure {
  std::string variantName;
  std::string_view content;
  ConfigurationContentType contentType = ConfigurationContentType::Protobuf;
};

// Holds one configuration for as long as the game runs. Each load hands it all variants and then says which one counts.
class IConfigurationConsumer {
 public:
  virtual ~IConfigurationConsumer() = default;
  // The name of the configuration on the server.
  virtual const std::string& ConfigName() const = 0;
  // Parses the variants; what does not parse is an error. It may run on a worker thread while the game reads: readers
  // see nothing new before the next call.
  virtual void AddConfigurationData(const std::vector<ConfigDataStructure>& data) = 0;
  // Shows one of these variants to the readers. On the main thread.
  virtual void ConsumeConfigurationData(const ConfigDataStructure& config) = 0;
};

}  // namespace game
