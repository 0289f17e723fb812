#include "game/events/DailyChallengeModule/Feature/Levels/DailyChallengeLevelManager.h"

#include <fmt/format.h>

#include "content/DailyChallengeLevelsCollection.pb.h"

namespace game {

std::shared_ptr<LevelModel> DailyChallengeLevelManager::CreateCurrentLevel(bool paidEntry) {
  using content::DailyChallengeLevelsItem;
  const std::string language = _userProfileSettings.LanguageCode();
  const size_t levels = _levelLocalizationProvider.GetLevels<DailyChallengeLevelsItem>(language).size();
  for (size_t refused = 0;; ++refused) {
    try {
      const std::shared_ptr<LevelModel> level =
          Build(language, _offerDataService.GetActiveLevelIndex(language), paidEntry);
      SaveLevel(*level);
      CountAttempt();
      return level;
    } catch (const std::invalid_argument& exception) {
      if (refused >= levels) throw;  // there is nothing to play
      _logService.LogError(exception.what());
      _offerDataService.ReplaceActiveLevel();
    }
  }
}

std::shared_ptr<LevelModel> DailyChallengeLevelManager::Build(const std::string& language, int levelIndex,
                                                              bool paidEntry) {
  const auto* const item =
      _levelLocalizationProvider.GetLevel<content::DailyChallengeLevelsItem>(language, levelIndex + 1);
  const std::string levelId = item ? _levelLocalizationProvider.GetLevelId(*item, language) : "";
  if (levelId.empty())
    throw std::invalid_argument(fmt::format("There is no daily level {} for {}.", levelIndex + 1, language));
  if (!IsValidCipherType(item->CipherType()))
    throw std::invalid_argument(
        fmt::format("Level {} ({}) can't be built: its cipher is \"{}\"", levelId, language, item->CipherType()));
  return _levelService.CreateLevel(_levelProgressManager.CurrentLevel(), levelId, language, paidEntry,
                                   _levelLocalizationProvider.GetLevelLocalization(language, levelId),
                                   ToCipherType(item->CipherType()), LevelType::DailyChallenge,
                                   ToMechanicType({item->Mechanics().begin(), item->Mechanics().end()}));
}

void DailyChallengeLevelManager::CountAttempt() {
  DailyChallengeOfferData totals = Totals();
  ++totals.totalLevelsAttempts;
  _userProfile.Set(std::move(totals));
  DailyChallengeLevelProgressData inPlay = InPlay();
  ++inPlay.levelAttempts;
  _userProfile.Set(std::move(inPlay));
}

void DailyChallengeLevelManager::SaveLevel(const LevelModel& level) {
  DailyChallengeLevelProgressData inPlay = InPlay();
  if (inPlay.IsLevelInProgress())
    _levelDataConverter.UpdateLevelProgress(inPlay.levelProgressData, level);
  else
    inPlay.levelProgressData = _levelDataConverter.ConvertToProgressData(level);
  _userProfile.Set(std::move(inPlay));
}

void DailyChallengeLevelManager::RestartLevel() {
  const bool paidEntry = InPlay().levelProgressData.IsPaidLevelInProgress();
  ResetLevel();
  CreateCurrentLevel(paidEntry);
}

void DailyChallengeLevelManager::ResetLevel() {
  DailyChallengeLevelProgressData inPlay = InPlay();
  inPlay.levelProgressData = {};
  _userProfile.Set(std::move(inPlay));
}

std::shared_ptr<LevelModel> DailyChallengeLevelManager::LoadCurrentLevel() {
  const std::shared_ptr<LevelModel> level = _levelDataConverter.ConvertToModel(InPlay().levelProgressData);
  level->levelNumber = _levelProgressManager.CurrentLevel();
  return level;
}

void DailyChallengeLevelManager::CompleteLevel(int) {
  const Date day = InPlay().date;  // the calendar may show another month
  _offerDataService.CompleteActiveLevel();
  _calendarController.RefreshMonth(day.year, day.month);
  if (!_offerDataService.IsMonthCompleted(day.year, day.month)) return;
  const Date& today = _calendarController.CurrentDay.Value();
  _analytics.SendPictureOpenEvent(day.year == today.year && day.month == today.month);
}

}  // namespace game
