#include "game/levels/JourneyCoreModule/Feature/JourneyProgressModel.h"

#include "game/base/Helpers/Infrastructure/Find.h"

namespace game {
namespace {

JourneyProgress& ProgressOf(JourneyData& data, const std::string& languageCode) {
  auto& all = data.journeyProgressByLanguages;
  auto* const own = Find(all, languageCode, &JourneyProgressByLanguage::languageCode);
  return own ? own->progress : all.emplace_back(JourneyProgressByLanguage{languageCode, {}}).progress;
}

void SetCompletedLevels(JourneyProgress& progress, int completeLevels) {
  progress.numberOfCompletedBasicLevels = completeLevels;
  progress.numberOfCompletedHardLevels = 0;
}

}  // namespace

template <class Change>
void JourneyProgressModel::ChangeProgress(const std::string& languageCode, Change change) {
  _userProfile.Change<JourneyData>([&](auto& data) { change(ProgressOf(data, languageCode)); });
}

void JourneyProgressModel::SetRandomMode(bool isActive) {
  _userProfile.Change<JourneyData>([&](auto& data) { data.isRandomModeActive = isActive; });
}

void JourneyProgressModel::IncreaseActiveLevelAttempts(const std::string& languageCode) {
  ChangeProgress(languageCode, [](JourneyProgress& progress) { progress.IncreaseActiveLevelAttempts(); });
}

void JourneyProgressModel::CompleteBasicLevelByLanguageCode(const std::string& languageCode,
                                                            int revealedLettersAmount) {
  ChangeProgress(languageCode, [=](JourneyProgress& progress) {
    progress.CompleteBasicLevel();
    progress.IncreaseRevealedLettersAmount(revealedLettersAmount);
  });
}

void JourneyProgressModel::CompleteHardLevelByLanguageCode(const std::string& languageCode, int revealedLettersAmount) {
  ChangeProgress(languageCode, [=](JourneyProgress& progress) {
    progress.CompleteHardLevel();
    progress.IncreaseRevealedLettersAmount(revealedLettersAmount);
  });
}

void JourneyProgressModel::CompleteStarLevelByLanguageCode(const std::string& languageCode, int levelNumber,
                                                           int revealedLettersAmount) {
  ChangeProgress(languageCode, [=](JourneyProgress& progress) {
    progress.CompleteStarLevel(levelNumber);
    progress.IncreaseRevealedLettersAmount(revealedLettersAmount);
  });
}

void JourneyProgressModel::CompleteRandomLevelByLanguageCode(const std::string& languageCode) {
  ChangeProgress(languageCode, [](JourneyProgress& progress) { progress.CompleteRandomLevel(); });
}

void JourneyProgressModel::ResetRandomLevelsByLanguageCode(const std::string& languageCode) {
  ChangeProgress(languageCode, [](JourneyProgress& progress) { progress.ResetRandomCompletedLevels(); });
}

void JourneyProgressModel::SetCompleteLevelsByLanguageCode(const std::string& languageCode, int completeLevels) {
  ChangeProgress(languageCode, [=](JourneyProgress& progress) { SetCompletedLevels(progress, completeLevels); });
}

void JourneyProgressModel::SetTotalCompleteLevels(int completeLevels) {
  _userProfile.Change<JourneyData>([&](auto& data) {
    for (auto& [language, progress] : data.journeyProgressByLanguages) SetCompletedLevels(progress, 0);
    SetCompletedLevels(ProgressOf(data, _userProfileSettings.LanguageCode()), completeLevels);
  });
}

void JourneyProgressModel::ActivateStarLevel(int levelNumber, const std::string& levelId,
                                             const std::string& languageCode) {
  ChangeProgress(languageCode, [&](JourneyProgress& progress) {
    progress.AddOrReplaceStarLevelProgress({levelNumber, levelId, ToStringValue(StarLevelState::Active)});
    ++progress.starLevelJourneyProgress.totalNumberOfActivatedLevels;
  });
}

void JourneyProgressModel::SkipStarLevel(int levelNumber, const std::string& levelId, const std::string& languageCode) {
  Decline(levelNumber, levelId, languageCode, StarLevelState::Skipped);
}

void JourneyProgressModel::RejectStarLevel(int levelNumber, const std::string& levelId,
                                           const std::string& languageCode) {
  Decline(levelNumber, levelId, languageCode, StarLevelState::Rejected);
}

void JourneyProgressModel::Decline(int levelNumber, const std::string& levelId, const std::string& languageCode,
                                   StarLevelState state) {
  ChangeProgress(languageCode, [&](JourneyProgress& progress) {
    if (!progress.RejectExistingStarLevel(levelId))
      progress.AddOrReplaceStarLevelProgress({levelNumber, levelId, ToStringValue(state)});
  });
}

}  // namespace game
