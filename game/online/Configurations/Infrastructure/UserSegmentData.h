#pragma once

#include <string>
#include <vector>

namespace game {

// What decides to which segment a player belongs.
struct UserSegmentData {
  std::string segmentName = {};  // chosen at an earlier start; empty for none
  std::string mediaSource = {};  // where the installation came from, as far as it is known now
  std::string prevMediaSource = {};
  bool isUserNewlyCreated = false;
  std::vector<std::string> userCountryCodes = {};
  bool needToUpdateSegmentByLocation = false;
};

}  // namespace game
