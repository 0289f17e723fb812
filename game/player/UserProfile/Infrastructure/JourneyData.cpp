/*
 * Carries out the changes of a player's journey and the lookups by language. Basic, hard and
 * random levels are plain counters, while star levels are entries whose state moves on and is
 * counted when asked for. Completing or rejecting a level also clears the attempts at the active
 * one.
 */
#include "game/player/UserProfile/Infrastructure/JourneyData.h"

#include "game/base/Helpers/Infrastructure/AddOrReplace.h"
#include "game/levels/LevelsModule/Infrastructure/JourneyLevelModel.h"

namespace game {
namespace {

// The state is stored as text, so both sides are compared by name; a text that names no known
// state matches none.
bool IsInState(const StarLevelJourneyProgress& level, StarLevelState state) {
  return level.state == ToStringValue(state);
}

}  // namespace

int StarLevelsJourneyProgress::GetTotalNumberOfCompletedStarLevels() const {
  return std::count_if(levels.begin(), levels.end(),
                       [](const auto& level) { return IsInState(level, StarLevelState::Completed); });
}

void JourneyProgress::CompleteBasicLevel() {
  ++numberOfCompletedBasicLevels;
  ResetActiveLevelAttempts();
}

void JourneyProgress::CompleteHardLevel() {
  ++numberOfCompletedHardLevels;
  ResetActiveLevelAttempts();
}

void JourneyProgress::CompleteStarLevel(int levelNumber) {
  // Done before the search, so the attempts end even where no entry fits.
  ResetActiveLevelAttempts();
  for (StarLevelJourneyProgress& level : starLevelJourneyProgress.levels) {
    // Both must fit: with a rejected and an active entry of number 20, the rejected one is passed
    // over and the active one completed. A second call then finds nothing to change.
    if (level.levelNumber != levelNumber || !IsInState(level, StarLevelState::Active)) continue;
    level.state = ToStringValue(StarLevelState::Completed);
    return;
  }
}

void JourneyProgress::CompleteRandomLevel() {
  ++numberOfCompletedRandomLevels;
  // Raised together with the counter above, which can be reset on its own.
  ++totalNumberOfCompletedRandomLevels;
  ResetActiveLevelAttempts();
}

void JourneyProgress::IncreaseActiveLevelAttempts() {
  ++numberOfActiveLevelAttempts;
  ++numberOfLevelAttempts;
}

void JourneyProgress::AddOrReplaceStarLevelProgress(StarLevelJourneyProgress entry) {
  // The level id is the key here, not the number, so entries of different ids may share a number.
  AddOrReplace(starLevelJourneyProgress.levels, std::move(entry), &StarLevelJourneyProgress::levelId);
}

bool JourneyProgress::RejectExistingStarLevel(std::string_view levelId) {
  for (StarLevelJourneyProgress& level : starLevelJourneyProgress.levels) {
    if (level.levelId != levelId) continue;
    // Set whatever the state was before, so a completed level that is rejected no longer counts as
    // completed.
    level.state = ToStringValue(StarLevelState::Rejected);
    ResetActiveLevelAttempts();
    return true;
  }
  return false;
}

const JourneyProgress& JourneyData::GetProgressByLanguage(std::string_view languageCode) const {
  // Static, because a reference to it is returned and has to outlive the call. All unknown
  // languages share it.
  static const JourneyProgress none;
  const auto* const own = Find(journeyProgressByLanguages, languageCode, &JourneyProgressByLanguage::languageCode);
  // Points into the list itself, so the reference holds only until that list is changed or
  // replaced.
  return own ? own->progress : none;
}

const StarLevelsJourneyProgress& JourneyData::GetStarLevelsProgressByLanguage(std::string_view languageCode) const {
  return GetProgressByLanguage(languageCode).starLevelJourneyProgress;
}

}  // namespace game
