#include "game/events/DailyChallengeModule/Feature/Levels/DailyChallengeLevelManager.h"

#include "content/DailyChallengeLevelsCollection.pb.h"

namespace game {

std::shared_ptr<LevelModel> DailyChallengeLevelManager::Build(bool paidEntry) {
  using content::DailyChallengeLevelsItem;
  const std::string language = Services().settings.LanguageCode();
  const size_t levels = Services().localization.GetLevels<DailyChallengeLevelsItem>(language).size();
  for (size_t refused = 0;; ++refused) {
    try {
      const int levelNumber = _offerDataService.GetActiveLevelIndex(language) + 1;
      return BuildFrom(Services().localization.GetLevel<DailyChallengeLevelsItem>(language, levelNumber),
                       LevelType::DailyChallenge, paidEntry);
    } catch (const std::invalid_argument& exception) {
      if (refused >= levels) throw;  // there is nothing to play
      Log::Error(exception.what());
      _offerDataService.ReplaceActiveLevel();
    }
  }
}

void DailyChallengeLevelManager::CompleteLevel(int) {
  const Date day = LevelInPlay().date;  // the calendar may show another month
  _offerDataService.CompleteActiveLevel();
  _calendarController.RefreshMonth(day.year, day.month);
  _calendarController.SelectDay(day);  // midnight may have chosen another one
  if (!_offerDataService.IsMonthCompleted(day.year, day.month)) return;
  const Date& today = _calendarController.CurrentDay.Value();
  _analytics.SendPictureOpenEvent(day.year == today.year && day.month == today.month);
}

}  // namespace game
