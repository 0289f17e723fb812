#pragma once

#include "game/base/GameCommon/Infrastructure/IWeightedSelectionService.h"
#include "game/online/Configurations/Feature/SegmentFileEntity.h"
#include "game/online/Configurations/Infrastructure/ConfigsSettings.h"
#include "game/online/Configurations/Infrastructure/UserSegmentData.h"

namespace game {

// Decides to which segment the player belongs: the one of earlier starts where it still fits, else one drawn by weight.
class UserSegmentService {
 public:
  static constexpr char DefaultSegmentName[] = "default";

  UserSegmentService(IWeightedSelectionService& weightedSelection, ConfigsSettings& settings)
      : _weightedSelection(weightedSelection), _settings(settings) {}

  void SetSegments(std::vector<SegmentFileEntity> segments) { _segments = std::move(segments); }

  // The name of the segment that the player belongs to now.
  std::string UpdateUserSegment(const UserSegmentData& user);

 private:
  using Candidates = std::vector<const SegmentFileEntity*>;

  // The segment with this id, or where it sends its players.
  const SegmentFileEntity* GetCurrentSegment(const std::string& segmentName) const;
  // Those that a player from these countries and this source may enter, whatever the platform.
  Candidates SelectSegments(const std::string& mediaSource, const std::vector<std::string>& userCountryCodes) const;
  // Empty when there is none to draw.
  std::string DrawByWeight(const Candidates& candidates);

  IWeightedSelectionService& _weightedSelection;
  const ConfigsSettings& _settings;
  std::vector<SegmentFileEntity> _segments;
};

}  // namespace game
