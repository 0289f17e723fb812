#pragma once

#include <filesystem>
#include <map>
#include <optional>
#include <string>

namespace backend {

// Serves the packed configuration as a content delivery network would: "/configs/APPLICATION/prod/" and a file's path.
// A batched file may be asked for in part, "GameplaySettings,GlobalJourneyLevelsCollection[0:100],LevelLocalizationEN-
// Collection": whole configurations, and levels of a range with their texts behind them.
class ContentHost {
 public:
  explicit ContentHost(const std::filesystem::path& folder);

  // Nothing where there is no such file.
  std::optional<std::string> Answer(const std::string& path, const std::string& query) const;

 private:
  std::map<std::string, std::string> _files;  // by their path behind the environment
};

}  // namespace backend
