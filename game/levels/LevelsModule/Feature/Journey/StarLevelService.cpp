#include "game/levels/LevelsModule/Feature/Journey/StarLevelService.h"

#include "content/StarJourneyLevelsItem.pb.h"
#include "content/StarLevelSettingCollection.pb.h"
#include "game/base/Helpers/Infrastructure/Find.h"
#include "game/levels/LevelsModule/Feature/Journey/ToJourneyLevel.h"

namespace game {

const content::StarLevelSettingItem* StarLevelService::GetStarLevelSetting() const {
  return Find(_settings, Language(), &content::StarLevelSettingItem::LanguageCode);
}

bool StarLevelService::IsActive() const {
  const content::StarLevelSettingItem* const setting = GetStarLevelSetting();
  return setting && setting->Level() > 0;
}

bool StarLevelService::IsSupportedLanguage(const std::string& languageCode) const {
  return Contains(_settings, languageCode, &content::StarLevelSettingItem::LanguageCode);
}

bool StarLevelService::IsFreeStarLevelAvailable(const std::string& languageCode) const {
  const int activated =
      _userProfile.Get<JourneyData>().GetStarLevelsProgressByLanguage(languageCode).totalNumberOfActivatedLevels;
  return IsActive() && activated < GetStarLevelSetting()->FreeLevelFromInstall();
}

const StarLevelJourneyProgress* StarLevelService::AcceptedAt(int levelNumber, const std::string& languageCode) const {
  for (const Entry& entry : Met(languageCode)) {
    if (entry.levelNumber != levelNumber) continue;
    const StarLevelState state = ToStarLevelState(entry.state);
    if (state != StarLevelState::Skipped && state != StarLevelState::Rejected) return &entry;
  }
  return nullptr;
}

std::optional<JourneyLevelModel> StarLevelService::TryGetActiveOrCompletedStarLevel(
    int levelNumber, const std::string& languageCode) const {
  const Entry* const entry = AcceptedAt(levelNumber, languageCode);
  if (!entry || !IsActive()) return std::nullopt;
  const StarLevelState state = ToStarLevelState(entry->state);
  if (state == StarLevelState::NotStarted) return std::nullopt;
  return Describe(entry->levelId, levelNumber, languageCode,
                  state == StarLevelState::Completed ? JourneyLevelState::Completed : JourneyLevelState::Active);
}

std::optional<JourneyLevelModel> StarLevelService::TryGetActiveStarLevel(int levelNumber,
                                                                         const std::string& languageCode) const {
  std::optional<JourneyLevelModel> level = TryGetActiveOrCompletedStarLevel(levelNumber, languageCode);
  if (level && level->levelState != JourneyLevelState::Active) level.reset();
  return level;
}

std::optional<StarLevelModel> StarLevelService::TryGetStarLevelProgress(const std::string& levelId,
                                                                        const std::string& languageCode) const {
  const std::vector<Entry>& met = Met(languageCode);
  const auto entry = std::ranges::find(met, levelId, &Entry::levelId);
  if (entry == met.end()) return std::nullopt;
  const auto level = Describe(levelId, entry->levelNumber, languageCode, JourneyLevelState::NotStarted);
  if (!level) return std::nullopt;
  return StarLevelModel{*level, ToStarLevelState(entry->state)};
}

std::string StarLevelService::GetStarJourneyLevelId(const std::string& levelId) const {
  const content::StarJourneyLevelsItem* const item = FindItem(levelId, Language());
  return item ? item->Id() : "";
}

const content::StarJourneyLevelsItem* StarLevelService::FindItem(const std::string& levelId,
                                                                 const std::string& languageCode) const {
  for (const auto* item : _levelLocalizationProvider.GetLevels<content::StarJourneyLevelsItem>(languageCode))
    if (_levelLocalizationProvider.GetLevelId(*item, languageCode) == levelId) return item;
  return nullptr;
}

std::optional<JourneyLevelModel> StarLevelService::Describe(const std::string& levelId, int levelNumber,
                                                            const std::string& languageCode,
                                                            JourneyLevelState state) const {
  const content::StarJourneyLevelsItem* const item = FindItem(levelId, languageCode);
  if (!item) return std::nullopt;
  return ToJourneyLevel(*item, levelId, levelNumber, LevelType::Star, state);
}

bool StarLevelService::IsStarPosition(int levelNumber) const {
  const content::StarLevelSettingItem& setting = *GetStarLevelSetting();
  const int pastFirst = levelNumber - setting.Level() - 1;
  return pastFirst == 0 || (pastFirst > 0 && setting.Frequency() != 0 && pastFirst % setting.Frequency() == 0);
}

std::optional<JourneyLevelModel> StarLevelService::NextOffer(int levelNumber, const std::string& languageCode,
                                                             const std::set<std::string>& reserved,
                                                             JourneyLevelState state) const {
  const std::vector<Entry>& met = Met(languageCode);
  for (const auto* item : _levelLocalizationProvider.GetLevels<content::StarJourneyLevelsItem>(languageCode)) {
    const std::string levelId = _levelLocalizationProvider.GetLevelId(*item, languageCode);
    if (!reserved.contains(levelId) && !Contains(met, levelId, &Entry::levelId))
      return ToJourneyLevel(*item, levelId, levelNumber, LevelType::Star, state);
  }
  const Entry* last = nullptr;
  for (const Entry& entry : met)
    if (ToStarLevelState(entry.state) == StarLevelState::Skipped && (!last || entry.levelNumber > last->levelNumber))
      last = &entry;
  return last ? Describe(last->levelId, levelNumber, languageCode, state) : std::nullopt;
}

std::optional<JourneyLevelModel> StarLevelService::StarLevelAt(int levelNumber, const std::string& languageCode,
                                                               const std::set<std::string>& reserved,
                                                               bool includeNotActivatedForCurrentLevel,
                                                               bool setActive) const {
  if (!IsActive()) return std::nullopt;
  const int currentLevel = _journeyProgressModel.GetTotalMainLevelsCompleted() + 1;
  if (levelNumber > currentLevel)
    return IsStarPosition(levelNumber) ? NextOffer(levelNumber, languageCode, reserved, JourneyLevelState::NotStarted)
                                       : std::nullopt;
  // Whatever the language was in which it was played.
  for (const auto& [language, progress] : _userProfile.Get<JourneyData>().journeyProgressByLanguages)
    if (auto accepted = TryGetActiveOrCompletedStarLevel(levelNumber, language)) return accepted;
  if (levelNumber != currentLevel || !includeNotActivatedForCurrentLevel) return std::nullopt;

  const JourneyLevelState state = setActive ? JourneyLevelState::Active : JourneyLevelState::NotStarted;
  for (const Entry& declined : Met(languageCode))
    if (declined.levelNumber == levelNumber && ToStarLevelState(declined.state) != StarLevelState::Active)
      return Describe(declined.levelId, levelNumber, languageCode, state);
  return IsStarPosition(levelNumber) ? NextOffer(levelNumber, languageCode, reserved, state) : std::nullopt;
}

std::vector<JourneyLevelModel> StarLevelService::AddStarLevels(std::vector<JourneyLevelModel> window,
                                                               const std::string& languageCode,
                                                               bool includeNotActivatedForCurrentLevel) const {
  if (!IsActive()) return window;
  std::vector<JourneyLevelModel> road;
  std::set<std::string> reserved;
  for (JourneyLevelModel& level : window) {
    auto star = StarLevelAt(level.levelNumber, languageCode, reserved, includeNotActivatedForCurrentLevel, true);
    if (star && (level.levelState != JourneyLevelState::Active || star->levelState != JourneyLevelState::NotStarted)) {
      reserved.insert(star->levelId);
      road.push_back(std::move(*star));
    }
    road.push_back(std::move(level));
  }
  return road;
}

bool StarLevelService::TryRejectActiveStarLevel(int levelNumber, const std::string& languageCode) {
  const std::vector<Entry> met = Met(languageCode);  // each rejection replaces the list
  bool wasActive = false;
  for (const Entry& entry : met) {
    if (entry.levelNumber != levelNumber || ToStarLevelState(entry.state) != StarLevelState::Active) continue;
    _journeyProgressModel.RejectStarLevel(levelNumber, entry.levelId, languageCode);
    wasActive = true;
  }
  return wasActive;
}

}  // namespace game
