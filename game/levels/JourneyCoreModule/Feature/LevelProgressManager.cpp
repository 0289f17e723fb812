#include "game/levels/JourneyCoreModule/Feature/LevelProgressManager.h"

namespace game {
namespace {

// How much of the road is shown: this many levels before the current one, and this many positions in all.
constexpr int kDefaultPreviousLevelsCount = 4;
constexpr int kDefaultAdditionalLevelsCount = 13;

}  // namespace

int LevelProgressManager::CurrentLevel() { return IsAllLevelsCompleted() ? NextRandomLevel() : CompletedLevels() + 1; }

int LevelProgressManager::NextRandomLevel() {
  const std::string language = Language();
  const int played = _model.GetCompletedRandomLevelsByLanguage(language);
  const auto [first, last] = _levelService.GetHighestGlobalJourneyLoadedRange(language);
  if (0 <= played && played < last - first) return first + played;
  if (played != 0) _model.ResetRandomLevelsByLanguageCode(language);
  return first;
}

bool LevelProgressManager::IsStarLevelInProgress() const {
  return IsLevelInProgress() && ToLevelType(_model.GetLevelProgressData().levelType) == LevelType::Star;
}

std::shared_ptr<LevelModel> LevelProgressManager::CreateCurrentLevel(bool paidEntry) {
  const std::string language = Language();
  for (int refused = 0;; ++refused) {
    _model.SetRandomMode(IsAllLevelsCompleted());
    const int levelNumber = CurrentLevel();
    try {
      const std::shared_ptr<LevelModel> level =
          _levelService.CreateJourneyLevel(levelNumber, language, paidEntry, false);
      SaveLevel(*level);
      _model.IncreaseActiveLevelAttempts(language);
      return level;
    } catch (const std::invalid_argument& exception) {
      if (refused >= GetMaxGlobalJourneyLevelNumber()) throw;  // there is nothing to play
      Log::Error(exception.what());
      PassBrokenLevel(levelNumber, language);
    }
  }
}

void LevelProgressManager::PassBrokenLevel(int levelNumber, const std::string& language) {
  if (_levelService.GetActiveJourneyLevel(levelNumber, language).levelType == LevelType::Star)
    _levelService.RejectLevel(levelNumber, language);
  else if (IsAllLevelsCompleted())
    CompleteRandomLevel(language);
  else
    _model.CompleteBasicLevelByLanguageCode(language, 0);
}

void LevelProgressManager::SaveLevel(const LevelModel& level) {
  if (!IsLevelInProgress()) return _model.SaveLevelProgressData(_levelDataConverter.ConvertToProgressData(level));
  LevelProgressData saved = _model.GetLevelProgressData();
  _levelDataConverter.UpdateLevelProgress(saved, level);
  _model.SaveLevelProgressData(std::move(saved));
}

std::shared_ptr<LevelModel> LevelProgressManager::LoadCurrentLevel() {
  const std::shared_ptr<LevelModel> level = _levelDataConverter.ConvertToModel(_model.GetLevelProgressData());
  if (level->levelId.empty()) level->levelId = GetCurrentJourneyLevelId();
  return level;
}

void LevelProgressManager::RestartLevel() {
  const bool paidEntry = _model.IsPaidLevelInProgress();
  ResetLevel();
  CreateCurrentLevel(paidEntry);
}

void LevelProgressManager::RejectLevel() {
  _levelService.RejectLevel(CurrentLevel(), Language());
  ResetLevel();
}

void LevelProgressManager::CompleteLevel(int revealedLettersAmount) {
  const std::string language = Language();
  if (IsAllLevelsCompleted()) {
    CompleteRandomLevel(language);
  } else {
    switch (ToLevelType(_model.GetLevelProgressData().levelType)) {
      case LevelType::Star:
        _model.CompleteStarLevelByLanguageCode(language, CompletedLevels() + 1, revealedLettersAmount);
        _journeyAnalytics.TrackStarLevelCompletion();
        break;
      case LevelType::Hard:
        _model.CompleteHardLevelByLanguageCode(language, revealedLettersAmount);
        break;
      case LevelType::Basic:
        _model.CompleteBasicLevelByLanguageCode(language, revealedLettersAmount);
        break;
      default:
        throw std::out_of_range("levelType: " + _model.GetLevelProgressData().levelType);
    }
  }
  _journeyAnalytics.TrackLevelCompletion();
  ResetLevel();
  CurrentLevelChanged.Raise(CurrentLevel());
  if (!IsAllLevelsCompleted()) LevelCompleted.Raise(language, CompletedLevels());
}

void LevelProgressManager::CompleteRandomLevel(const std::string& language) {
  if (_model.GetCompletedRandomLevelsByLanguage(language) >= GetMaxGlobalJourneyLevelNumber())
    _model.ResetRandomLevelsByLanguageCode(language);
  else
    _model.CompleteRandomLevelByLanguageCode(language);
  ValidateAndResetRandomMode();
}

void LevelProgressManager::ValidateAndResetRandomMode() {
  if (!_model.IsRandomMode() || IsAllLevelsCompleted()) return;
  _model.SetRandomMode(false);
  _model.ResetRandomLevelsByLanguageCode(Language());
  ResetLevel();
}

std::vector<JourneyLevelModel> LevelProgressManager::GetJourneyLevels(int fromLevel, int count, bool isLevelChanged) {
  return _levelService.GetJourneyLevelsWithLevelNumberInMiddle(
      std::max(fromLevel, 1), count, Language(), CompletedLevels() + 1, IsAllLevelsCompleted(), isLevelChanged);
}

std::vector<JourneyLevelModel> LevelProgressManager::GetRelevantJourneyLevels(bool isLevelChanged) {
  return GetJourneyLevels(CompletedLevels() - kDefaultPreviousLevelsCount, kDefaultAdditionalLevelsCount,
                          isLevelChanged);
}

std::vector<JourneyLevelModel> LevelProgressManager::GetNextJourneyLevels(int amount, bool isLevelChanged) {
  std::vector<JourneyLevelModel> levels = GetJourneyLevels(CompletedLevels() + 1, amount, isLevelChanged);
  if (!levels.empty()) levels.erase(levels.begin());
  return levels;
}

void LevelProgressManager::SetTotalCompletedLevels(int level) {
  _model.SetTotalCompleteLevels(level);
  CurrentLevelChanged.Raise(CurrentLevel());
}

}  // namespace game
