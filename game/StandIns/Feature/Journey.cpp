/*
 * Keeps the player's way through the levels in the user profile. Progress is stored for each
 * language, while the level being played is stored apart as LevelProgressData. Creating a level
 * saves it there, and completing or resetting it puts an empty one in its place.
 */
#include "game/StandIns/Feature/Journey.h"

namespace game::stand_ins {

int JourneyProgressModel::GetTotalLevelsCompleted() const {
  int count = 0;
  for (const auto& [language, progress] : userProfile.Get<JourneyData>().journeyProgressByLanguages)
    count += progress.NumberOfCompletedLevels();
  return count;
}

JourneyProgress Journey::Progress() const {
  return _userProfile.Get<JourneyData>().GetProgressByLanguage(_userProfileSettings.LanguageCode());
}

// Edits a copy and sets it back as a whole, so the profile is not set if the change throws. A
// language without an entry gets an empty one at the end first.
void Journey::ChangeProgress(const std::function<void(JourneyProgress&)>& change) {
  const std::string language = _userProfileSettings.LanguageCode();
  JourneyData data = _userProfile.Get<JourneyData>();
  auto& all = data.journeyProgressByLanguages;
  auto own = std::ranges::find(all, language, &JourneyProgressByLanguage::languageCode);
  if (own == all.end()) own = all.insert(own, {language, {}});
  change(own->progress);
  _userProfile.Set(std::move(data));
}

// Adds up the main levels of all languages, so the count does not start again when the player
// changes the language.
int Journey::CompletedLevels() const {
  int count = 0;
  for (const auto& [language, progress] : _userProfile.Get<JourneyData>().journeyProgressByLanguages)
    count += progress.NumberOfCompletedMainLevels();
  return count;
}

int Journey::CurrentLevel() {
  const int count = _levelService.GetMaxGlobalJourneyLevelNumber(_userProfileSettings.LanguageCode());
  // Levels count from 1 and wrap round: of 10 levels, 9 completed give level 10, and 10 completed
  // give level 1. The check for zero also keeps the remainder from dividing by zero.
  return count > 0 ? CompletedLevels() % count + 1 : CompletedLevels() + 1;
}

std::shared_ptr<LevelModel> Journey::CreateCurrentLevel(bool paidEntry) {
  const std::string language = _userProfileSettings.LanguageCode();
  const int count = _levelService.GetMaxGlobalJourneyLevelNumber(language);
  for (int refused = 0;; ++refused) {
    try {
      const std::shared_ptr<LevelModel> level =
          _levelService.CreateJourneyLevel(CurrentLevel(), language, paidEntry, false);
      // Comes after the creation, so a refused level does not count as an attempt.
      ChangeProgress([](JourneyProgress& progress) { progress.IncreaseActiveLevelAttempts(); });
      SaveLevel(*level);
      return level;
    } catch (const std::invalid_argument& exception) {
      // Ends the loop once as many levels were refused as there are: with 3 levels the third
      // refusal is thrown on, with none the first.
      if (refused + 1 >= count) throw;
      _logService.LogError(exception.what());
      ChangeProgress([](JourneyProgress& progress) { progress.CompleteBasicLevel(); });  // on with the next one
    }
  }
}

void Journey::SaveLevel(const LevelModel& level) {
  LevelProgressData saved = SavedLevel();
  if (saved.IsLevelInProgress())
    _levelDataConverter.UpdateLevelProgress(saved, level);
  else
    saved = _levelDataConverter.ConvertToProgressData(level);
  _userProfile.Set(std::move(saved));
}

void Journey::RestartLevel() {
  // Must be read before the reset, which empties the saved level.
  const bool paidEntry = SavedLevel().IsPaidLevelInProgress();
  ResetLevel();
  CreateCurrentLevel(paidEntry);
}

void Journey::ResetLevel() { _userProfile.Set(LevelProgressData()); }

void Journey::CompleteLevel(int revealedLettersAmount) {
  // Also read before the reset; the save holds the type as text.
  const bool isHard = SavedLevel().levelType == ToStringValue(LevelType::Hard);
  ChangeProgress([&](JourneyProgress& progress) {
    isHard ? progress.CompleteHardLevel() : progress.CompleteBasicLevel();
    progress.IncreaseRevealedLettersAmount(revealedLettersAmount);
  });
  // Comes before the events, so their listeners find the new progress and no level in progress.
  ResetLevel();
  CurrentLevelChanged.Raise(CurrentLevel());
  LevelCompleted.Raise(_userProfileSettings.LanguageCode(), CompletedLevels());
}

}  // namespace game::stand_ins
