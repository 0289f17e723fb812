#include "game/StandIns/Feature/Journey.h"

#include "engine/data/Files.h"
#include "engine/data/Json.h"

namespace game::stand_ins {
namespace {

std::string FilePath() { return engine::Files::DataFolder() + "/journey.json"; }

}  // namespace

JourneyProgress::JourneyProgress(ILogService& logService) {
  try {
    if (const auto text = engine::Files::Read(FilePath())) engine::Json::Fill(*this, *text);
  } catch (const std::exception& exception) {
    logService.LogError(std::string("The journey can't be read: ") + exception.what());
  }
}

void JourneyProgress::Store() const { engine::Files::Write(FilePath(), engine::Json::Write(*this)); }

int Journey::CurrentLevel() {
  const int count = _levelService.GetMaxGlobalJourneyLevelNumber(_userProfileSettings.LanguageCode());
  return count > 0 ? _progress.completedLevels % count + 1 : _progress.completedLevels + 1;
}

std::shared_ptr<LevelModel> Journey::CreateCurrentLevel(bool paidEntry) {
  const std::string language = _userProfileSettings.LanguageCode();
  const int count = _levelService.GetMaxGlobalJourneyLevelNumber(language);
  for (int refused = 0;; ++refused) {
    try {
      const std::shared_ptr<LevelModel> level =
          _levelService.CreateJourneyLevel(CurrentLevel(), language, paidEntry, false);
      ++_progress.currentLevelAttempts;
      ++_progress.totalLevelsAttempts;
      SaveLevel(*level);
      return level;
    } catch (const std::invalid_argument& exception) {
      if (refused + 1 >= count) throw;
      _logService.LogError(exception.what());
      ++_progress.completedLevels;  // on with the next one
    }
  }
}

void Journey::SaveLevel(const LevelModel& level) {
  if (IsLevelInProgress())
    _levelDataConverter.UpdateLevelProgress(_progress.level, level);
  else
    _progress.level = _levelDataConverter.ConvertToProgressData(level);
  _progress.Store();
}

void Journey::RestartLevel() {
  const bool paidEntry = _progress.level.IsPaidLevelInProgress();
  _progress.level = {};
  CreateCurrentLevel(paidEntry);
}

void Journey::ResetLevel() {
  _progress.level = {};
  _progress.Store();
}

void Journey::CompleteLevel(int) {
  ++_progress.completedLevels;
  _progress.currentLevelAttempts = 0;
  ResetLevel();
  CurrentLevelChanged.Raise(CurrentLevel());
  LevelCompleted.Raise(_userProfileSettings.LanguageCode(), _progress.completedLevels);
}

}  // namespace game::stand_ins
