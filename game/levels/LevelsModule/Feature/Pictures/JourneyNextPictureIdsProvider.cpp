#include "game/levels/LevelsModule/Feature/Pictures/JourneyNextPictureIdsProvider.h"

#include "content/GlobalJourneyLevelsItem.pb.h"

namespace game {
namespace {

// The id names files, so it must not lead anywhere else.
bool IsPlainName(const std::string& id) {
  return !id.empty() && std::all_of(id.begin(), id.end(), [](unsigned char character) {
    return std::isalnum(character) || character == '-' || character == '_';
  });
}

}  // namespace

std::set<std::string> JourneyNextPictureIdsProvider::GetNextPictureIds(int levels) const {
  const std::string language = _languageService.CurrentLanguage();
  const int current = _levelProgressManager.CurrentLevel();
  std::set<std::string> ids;
  for (const auto* const level :
       _levelLocalizationProvider.GetGlobalJourneyLevelModels(language, current, current + levels - 1)) {
    const std::string levelId = _levelLocalizationProvider.GetLevelId(*level, language);
    const auto picture = _levelLocalizationProvider.GetLevelLocalization(language, levelId).picture;
    if (picture && IsPlainName(picture->pictureId)) ids.insert(picture->pictureId);
  }
  return ids;
}

}  // namespace game
