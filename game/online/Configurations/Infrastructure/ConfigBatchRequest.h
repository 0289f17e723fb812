#pragma once

#include <optional>
#include <string>
#include <vector>

namespace game {

// Names the configurations that a download is to bring, whole or in part.
class ConfigBatchRequest {
 public:
  // Blank names add nothing.
  ConfigBatchRequest& AddCollection(const std::string& collection);
  // Asks for levels by their index, with their texts from the linked collection.
  ConfigBatchRequest& AddRangeWithLinkedCollection(const std::string& mainCollection, int start, int count,
                                                   const std::string& linkedCollection);

  // Every name once, in order.
  std::vector<std::string> GetAllCollections() const;
  // "GameplaySettings,GlobalJourneyLevelsCollection[100:200],LevelLocalizationENCollection"; the end of a range is
  // one past its last index.
  std::string ToString() const;
  // The address with this request as its query; unchanged when nothing is asked for.
  std::string ToQueryUrl(const std::string& baseUrl) const;

 private:
  struct Part {
    std::string main;
    std::string range;
    std::string linked;
  };
  std::vector<Part> _parts;
};

// How to load a configuration from elsewhere than the default host.
struct ConfigLoadOptions {
  std::string baseDomain;  // host[:port][/path], without "https://"; empty for the default host
  std::optional<ConfigBatchRequest> configBatchRequest = {};
  bool useCache = true;
};

}  // namespace game
