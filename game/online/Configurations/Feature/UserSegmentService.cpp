/*
 * Keeps a player in a fitting segment or finds a new one, working on the list last given to
 * SetSegments. UpdateUserSegment runs the decision: it follows redirects from the player's segment
 * with GetCurrentSegment, and returns early when nothing calls for a change. Otherwise
 * SelectSegments narrows the list by country, source, weight and version, and DrawByWeight picks
 * among what is left. The default segment is the fallback when the player has no data to go by or
 * nothing can be drawn. Candidates are pointers into the stored list, so they hold only until that
 * list is replaced.
 */
#include "game/online/Configurations/Feature/UserSegmentService.h"

#include <strings.h>

#include <set>

#include "engine/data/Log.h"
#include "game/base/Helpers/Infrastructure/Find.h"
#include "game/online/Configurations/Feature/AppVersionUtility.h"

namespace game {
namespace {

// Country codes are the same in any letter case.
bool HaveCommonCountry(const std::vector<std::string>& a, const std::vector<std::string>& b) {
  // An empty list on either side gives false. A player without known countries therefore matches
  // no segment bound to a country, and no exception either.
  return std::ranges::any_of(a, [&](const std::string& code) {
    return std::ranges::any_of(b, [&](const std::string& other) { return !strcasecmp(code.c_str(), other.c_str()); });
  });
}

}  // namespace

const SegmentFileEntity* UserSegmentService::GetCurrentSegment(const std::string& segmentName) const {
  const SegmentFileEntity* current = nullptr;
  std::set<std::string> seen;  // redirects may form a circle
  // Follows forceGoToSegment from id to id and keeps the last segment found. With a to b to c the
  // result is c; with a to b and back to a, the second visit to a ends the walk at b. A redirect
  // to an unknown id leaves the segment that named it, and an unknown first id gives null.
  for (std::string name = segmentName; !name.empty() && seen.insert(name).second;) {
    const auto next = std::ranges::find_if(
        _segments, [&](const SegmentFileEntity& segment) { return segment.properties.id == name; });
    if (next == _segments.end()) break;
    current = &*next;
    name = next->properties.forceGoToSegment;
  }
  return current;
}

UserSegmentService::Candidates UserSegmentService::SelectSegments(
    const std::string& mediaSource, const std::vector<std::string>& userCountryCodes) const {
  Candidates all;
  for (const SegmentFileEntity& segment : _segments) all.push_back(&segment);
  // Segments that are meant for what the player has go before those that are meant for everybody.
  const auto prefer = [&all](auto isMeant, auto isForAll) {
    // A single segment that is meant for the player is enough to push out the general ones. If A
    // lists "de" and B lists no country, a player from "de" keeps only A and one from "fr" keeps
    // only B.
    if (std::ranges::any_of(all, isMeant))
      std::erase_if(all, [&](const SegmentFileEntity* segment) { return !isMeant(segment); });
    else
      std::erase_if(all, [&](const SegmentFileEntity* segment) { return !isForAll(segment); });
  };
  prefer(
      [&](const SegmentFileEntity* segment) {
        return segment->properties.android && HaveCommonCountry(segment->properties.countryCodes, userCountryCodes);
      },
      [](const SegmentFileEntity* segment) { return segment->properties.countryCodes.empty(); });
  // Runs after the choice by country, so general segments that were pushed out there do not come
  // back when an exception removes the one that replaced them.
  std::erase_if(all, [&](const SegmentFileEntity* segment) {
    return HaveCommonCountry(segment->properties.exceptCountryCodes, userCountryCodes);
  });
  prefer(
      [&](const SegmentFileEntity* segment) {
        return !mediaSource.empty() && Contains(segment->properties.allowedMediaSources, mediaSource);
      },
      [](const SegmentFileEntity* segment) { return segment->properties.allowedMediaSources.empty(); });

  // The default segment is left out of the draw because UpdateUserSegment falls back to it by
  // itself. A weight below 1 takes a segment out of the draw.
  std::erase_if(all, [&](const SegmentFileEntity* segment) {
    const SegmentProperties& properties = segment->properties;
    return segment->segmentName == DefaultSegmentName || properties.weight < 1 ||
           !AppVersionUtility::VersionLessOrEqual(properties.minVersion, _settings.appVersion) ||
           !AppVersionUtility::VersionHigherOrEqual(properties.maxVersion, _settings.appVersion);
  });
  return all;
}

std::string UserSegmentService::DrawByWeight(const Candidates& candidates) {
  WeightMap<const SegmentFileEntity*> weights;
  // Capping each weight at the largest int divided by the number of candidates keeps the total in
  // range: with 4 candidates the cap is 536870911. The 1 avoids a division by zero for an empty
  // list.
  const int most = std::numeric_limits<int>::max() / std::max<int>(1, candidates.size());  // their sum is an int, too
  for (const SegmentFileEntity* segment : candidates)
    if (segment->properties.android) weights.emplace_back(segment, std::min(segment->properties.weight, most));
  const auto chosen = _weightedSelection.ChooseItemByWeight(weights);
  if (!chosen) return "";
  const SegmentProperties& properties = (*chosen)->properties;
  if (properties.forceGoToSegment.empty()) {
    Log::Info("[Segment Service] Segment is selected by final: {}", properties.id);
    return properties.id;
  }
  Log::Info("[Segment Service] Segment is selected by current: {}", properties.forceGoToSegment);
  return properties.forceGoToSegment;
}

std::string UserSegmentService::UpdateUserSegment(const UserSegmentData& user) {
  // A new player goes on even without a source, so that the draw can place them.
  if (user.segmentName.empty() && user.mediaSource.empty() && !user.isUserNewlyCreated) {
    Log::Info("[Segment Service] User is old and without any info. Default segment is selected.");
    return DefaultSegmentName;
  }
  const SegmentFileEntity* current = GetCurrentSegment(user.segmentName);
  // A source that becomes known for the first time reopens the choice, even for a player who has a
  // valid segment.
  const bool isMediaSourceNew = user.prevMediaSource.empty() && !user.mediaSource.empty();
  if (current && !isMediaSourceNew) {
    if (user.userCountryCodes.empty() || !user.needToUpdateSegmentByLocation) {
      Log::Info("[Segment Service] User segment is up to date: {}", current->segmentName);
      return current->segmentName;
    }
    Log::Info("[Segment Service] Need to update segment by location.");
  }
  Log::Info("[Segment Service] Updating segment....");

  Candidates matching = SelectSegments(user.mediaSource, user.userCountryCodes);
  // Platform counts here, though SelectSegments may return segments for other platforms: a list
  // without an Android segment is as good as empty for the draw.
  const bool isSegmentsForSourceIsEmpty =
      !user.mediaSource.empty() &&
      std::ranges::none_of(matching, [](const SegmentFileEntity* segment) { return segment->properties.android; });
  Log::Info("[Segment Service] IsSegmentsForSourceIsEmpty : {}", isSegmentsForSourceIsEmpty ? "True" : "False");
  if (isSegmentsForSourceIsEmpty && current) {
    // The present segment survives a source without segments of its own, unless it excludes the
    // player's country. In that case the default is taken without a draw.
    if (!HaveCommonCountry(current->properties.exceptCountryCodes, user.userCountryCodes)) {
      Log::Info("[Segment Service] Segment exists but does not correspond to media source. Segment: {}",
                current->segmentName);
      return current->segmentName;
    }
    Log::Info("[Segment Service] Segment exists but excepted countries contains user country. Segment: {}",
              current->segmentName);
    Log::Info("[Segment Service] Setting default segment");
    return DefaultSegmentName;
  }
  // Checked before the draw, so that a player whose segment still qualifies is not moved by
  // chance.
  if (!user.segmentName.empty() && std::ranges::any_of(matching, [&](const SegmentFileEntity* segment) {
        return segment->segmentName == user.segmentName;
      })) {
    Log::Info("[Segment Service] Available segments contains previous segment. Selecting the same segment...");
    return user.segmentName;
  }
  // An empty source leaves just the segments without a source list. This changes the result when
  // segments naming the source had pushed those out and then failed on weight, version or
  // platform.
  if (isSegmentsForSourceIsEmpty) matching = SelectSegments("", user.userCountryCodes);
  const std::string drawn = DrawByWeight(matching);
  if (!drawn.empty()) return drawn;
  Log::Info("[Segment Service] Segment is not selected. Default segment is selected.");
  return DefaultSegmentName;
}

}  // namespace game
