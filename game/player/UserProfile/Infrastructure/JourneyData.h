/*
 * Keeps how far the player came, separately for each language. JourneyData holds a list of
 * languages, each with a JourneyProgress, which in turn holds the counters and the star levels.
 * Sums over them are worked out on demand, so they can't drift from what is stored. A changed copy
 * has to be set in the profile again to be kept.
 */
#pragma once

#include <string>
#include <string_view>
#include <vector>

namespace game {

// A star level that the player met on the way.
struct StarLevelJourneyProgress {
  int levelNumber = 0;
  std::string levelId;
  std::string state;  // the name of a StarLevelState

  template <class Fields>
  void Describe(Fields& fields) {
    fields("levelNumber", levelNumber)("levelId", levelId)("state", state);
  }
};

// The completed levels are counted from the list at each call, while the number of activated ones
// is stored and isn't touched when the list changes.
struct StarLevelsJourneyProgress {
  int GetTotalNumberOfCompletedStarLevels() const;

  std::vector<StarLevelJourneyProgress> levels;
  int totalNumberOfActivatedLevels = 0;

  template <class Fields>
  void Describe(Fields& fields) {
    fields("levels", levels)("totalNumberOfActivatedLevels", totalNumberOfActivatedLevels);
  }
};

// How far the player came in one language.
struct JourneyProgress {
  // Star and random levels are left out; the sum below adds them.
  int NumberOfCompletedMainLevels() const { return numberOfCompletedBasicLevels + numberOfCompletedHardLevels; }
  int NumberOfCompletedStarLevels() const { return starLevelJourneyProgress.GetTotalNumberOfCompletedStarLevels(); }
  int NumberOfCompletedLevels() const {
    // Takes the random total that no reset touches, so the sum doesn't fall when random mode
    // starts over. With 10 basic, 2 hard, 3 completed star levels and a random total of 4, it is
    // 12 + 3 + 4 = 19, even if the resettable counter is at 1.
    return NumberOfCompletedMainLevels() + NumberOfCompletedStarLevels() + totalNumberOfCompletedRandomLevels;
  }

  // A completed level ends the attempts at the active one.
  void CompleteBasicLevel();
  void CompleteHardLevel();
  // The first active star level of this number.
  void CompleteStarLevel(int levelNumber);
  // Raises both random counters, the resettable one and the total.
  void CompleteRandomLevel();
  // The total stays.
  void ResetRandomCompletedLevels() { numberOfCompletedRandomLevels = 0; }
  // Adds the amount as it is, so a negative one would lower the total.
  void IncreaseRevealedLettersAmount(int amount) { totalRevealedLettersAmount += amount; }
  // Counts the attempt twice over: for the active level and for all levels together.
  void IncreaseActiveLevelAttempts();
  // numberOfLevelAttempts stays: after 3 attempts and a completed level the two counters stand at
  // 0 and 3, and after the next attempt at 1 and 4.
  void ResetActiveLevelAttempts() { numberOfActiveLevelAttempts = 0; }
  // Replaces the entry with the same level id.
  void AddOrReplaceStarLevelProgress(StarLevelJourneyProgress entry);
  // False where the star level is unknown.
  bool RejectExistingStarLevel(std::string_view levelId);

  int numberOfCompletedBasicLevels = 0;
  int numberOfCompletedHardLevels = 0;
  // Since the last reset; the next field counts on across resets.
  int numberOfCompletedRandomLevels = 0;
  int totalNumberOfCompletedRandomLevels = 0;
  int totalRevealedLettersAmount = 0;
  // For the active level only; the next field is never set back by the methods here.
  int numberOfActiveLevelAttempts = 0;
  int numberOfLevelAttempts = 0;
  StarLevelsJourneyProgress starLevelJourneyProgress;

  template <class Fields>
  void Describe(Fields& fields) {
    fields("numberOfCompletedBasicLevels", numberOfCompletedBasicLevels);
    fields("numberOfCompletedHardLevels", numberOfCompletedHardLevels);
    fields("numberOfCompletedRandomLevels", numberOfCompletedRandomLevels);
    fields("totalNumberOfCompletedRandomLevels", totalNumberOfCompletedRandomLevels);
    fields("totalRevealedLettersAmount", totalRevealedLettersAmount);
    fields("numberOfActiveLevelAttempts", numberOfActiveLevelAttempts);
    fields("numberOfLevelAttempts", numberOfLevelAttempts);
    fields("starLevelJourneyProgress", starLevelJourneyProgress);
    // The three sums are handed over as derived values, for they have no fields of their own to be
    // read back into.
    fields.Derived("NumberOfCompletedMainLevels", NumberOfCompletedMainLevels());
    fields.Derived("NumberOfCompletedStarLevels", NumberOfCompletedStarLevels());
    fields.Derived("NumberOfCompletedLevels", NumberOfCompletedLevels());
  }
};

// The language code is the key by which JourneyData finds the progress. Nothing here keeps a code
// from being listed twice.
struct JourneyProgressByLanguage {
  std::string languageCode;
  JourneyProgress progress;

  template <class Fields>
  void Describe(Fields& fields) {
    fields("languageCode", languageCode)("progress", progress);
  }
};

// The lookups are read-only and add no entry for an unknown language, so whoever records the first
// progress in a language has to add its entry.
struct JourneyData {
  // An unknown language has made no progress.
  const JourneyProgress& GetProgressByLanguage(std::string_view languageCode) const;
  const StarLevelsJourneyProgress& GetStarLevelsProgressByLanguage(std::string_view languageCode) const;

  bool isRandomModeActive = false;
  std::vector<JourneyProgressByLanguage> journeyProgressByLanguages;

  template <class Fields>
  void Describe(Fields& fields) {
    fields("isRandomModeActive", isRandomModeActive)("journeyProgressByLanguages", journeyProgressByLanguages);
  }
};

}  // namespace game
