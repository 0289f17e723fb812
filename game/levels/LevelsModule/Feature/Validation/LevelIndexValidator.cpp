#include "game/levels/LevelsModule/Feature/Validation/LevelIndexValidator.h"

#include "content/DailyChallengeLevelsCollection.pb.h"
#include "content/GlobalJourneyLevelsCollection.pb.h"
#include "content/StarJourneyLevelsCollection.pb.h"
#include "game/levels/EncryptionModule/Infrastructure/CipherType.h"
#include "game/levels/LevelsModule/Infrastructure/LevelType.h"

namespace game {
namespace {

// What the levels of a group need beyond the others: a message, or nothing.
std::string MissingIn(const content::GlobalJourneyLevelsItem&, const LevelLocalizationConfig&) { return ""; }
std::string MissingIn(const content::StarJourneyLevelsItem&, const LevelLocalizationConfig& text) {
  return text.theme.empty() ? "Theme" : "";
}
std::string MissingIn(const content::DailyChallengeLevelsItem&, const LevelLocalizationConfig& text) {
  return text.hints.empty() ? "Hints" : "";
}

}  // namespace

template <class Collection>
std::vector<std::string> LevelIndexValidator<Collection>::Validate(const Collection& collection) const {
  std::vector<std::string> messages;
  for (const auto& level : collection) {
    const std::string forLevel = " for Level Id: " + level.Id();
    if (level.Id().empty()) messages.push_back("Id cannot be null or empty.");
    if (!IsValidCipherType(level.CipherType()))
      messages.push_back("Invalid CipherType: " + level.CipherType() + forLevel);
    for (const char* const language : {"en", "es", "pt", "fr", "de", "uk", "it", "tr", "en-gb"}) {
      const std::string levelId = _levelLocalizationProvider.GetLevelId(level, language);
      if (levelId.empty()) continue;
      const LevelLocalizationConfig text = _levelLocalizationProvider.GetLevelLocalization(language, levelId);
      const std::string named = std::string(language) + " Id: " + levelId + forLevel;
      if (text.quoteShort.empty())
        messages.push_back("Invalid Localization " + named);
      else if (const std::string missing = MissingIn(level, text); !missing.empty())
        messages.push_back("Invalid " + missing + " for Localization " + named);
    }
    if constexpr (requires { level.LevelType(); }) {
      if (!IsValidLevelType(level.LevelType()))
        messages.push_back("Invalid LevelType: " + level.LevelType() + forLevel);
    }
  }
  return messages;
}

template class LevelIndexValidator<GlobalJourneyLevelsCollection>;
template class LevelIndexValidator<StarJourneyLevelsCollection>;
template class LevelIndexValidator<DailyChallengeLevelsCollection>;

}  // namespace game
