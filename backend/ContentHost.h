#pragma once

#include <filesystem>
#include <map>
#include <optional>
#include <string>

namespace backend {

// Serves the packed content as a content delivery network would: the configuration under "/configs/APPLICATION/prod/",
// and what is downloaded in groups under "/dlc-prod/APPLICATION/", "/dlc-preprod/…" and "/dlc-dev/…" alike.
// A batched file may be asked for in part, "GameplaySettings,GlobalJourneyLevelsCollection[0:100],LevelLocalizationEN-
// Collection": whole configurations, and levels of a range with their texts after them.
class ContentHost {
 public:
  explicit ContentHost(const std::filesystem::path& folder);

  // Nothing where there is no such file.
  std::optional<std::string> Answer(const std::string& path, const std::string& query) const;

 private:
  std::map<std::string, std::string> _files;  // by their path in the folder
};

}  // namespace backend
