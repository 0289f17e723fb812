#pragma once

#include <vector>

#include "game/online/Configurations/Infrastructure/ConfigVariantForSegment.h"

namespace game {

// Who belongs to a segment.
struct SegmentProperties {
  std::string id = {};
  int weight = 0;  // how often it is drawn among those that are open to a player
  bool android = false;
  bool ios = false;
  std::string minVersion = {};
  std::string maxVersion = {};
  std::vector<std::string> allowedMediaSources = {};
  std::string forceGoToSegment = {};  // the id of the segment that takes its players
  std::vector<std::string> countryCodes = {};
  std::vector<std::string> exceptCountryCodes = {};

  template <class Fields>
  void Describe(Fields& fields) {
    fields("id", id)("Weight", weight)("Android", android)("Ios", ios)("MinVersion", minVersion)(
        "MaxVersion", maxVersion)("AllowedMediaSources", allowedMediaSources)("ForceGoToSegment", forceGoToSegment)(
        "CountryCodes", countryCodes)("ExceptCountryCodes", exceptCountryCodes);
  }
};

// A group of players and the configurations that they get.
struct SegmentFileEntity {
  std::string segmentName;
  std::vector<ConfigVariantForSegment> linkedConfigs;
  SegmentProperties properties;
};

}  // namespace game
