#include "game/levels/UpcomingFeaturesPreviewModule/Feature/UpcomingFeaturesNotificationProgressionHandler.h"

#include "content/GameplaySettings.pb.h"
#include "content/GlobalJourneyLevelsItem.pb.h"
#include "content/JourneyNotificatorCollection.pb.h"
#include "content/StarLevelSettingItem.pb.h"
#include "game/base/Helpers/Infrastructure/Find.h"
#include "game/levels/UpcomingFeaturesPreviewModule/Feature/CurrentStarLevel.h"
#include "game/levels/UpcomingFeaturesPreviewModule/Feature/FeatureIds.h"

namespace game {
namespace {

struct Mechanic {
  const char* id;
  const char* name;  // in the content
  int (*isOn)(const content::GameplaySettings&);
};
constexpr Mechanic kNoticedMechanics[] = {
    {"singleLocker", "SingleLocker", [](const content::GameplaySettings& s) { return int{s.LockOneMechanic()}; }},
    {"doubleLocker", "DoubleLocker", [](const content::GameplaySettings& s) { return int{s.LockTwoMechanic()}; }},
    {"picture", "Pictures", [](const content::GameplaySettings& s) { return int{s.PicturesMechanic()}; }},
    {"cornerPaper", "CornerPaper", [](const content::GameplaySettings& s) { return int{s.CornerpaperMechanic()}; }},
    {"countdowns", "Countdown", [](const content::GameplaySettings& s) { return int{s.CountdownMechanic()}; }},
    {"scratches", "Scratch", [](const content::GameplaySettings& s) { return int{s.ScratchMechanic()}; }},
};

}  // namespace

bool UpcomingFeaturesNotificationProgressionHandler::IsFeatureActive() const {
  return _gameplaySettings->NextFeatureIndicator() > 0;
}

bool UpcomingFeaturesNotificationProgressionHandler::IsNotificatorOn(const std::string& id) const {
  for (const auto& notificator : _notificators)
    if (IsFeature(notificator.Id(), id)) return notificator.IsActive();
  return false;
}

void UpcomingFeaturesNotificationProgressionHandler::AddRewards(Progressions& progressions) const {
  for (const IJourneyRewardProgression* const reward : _rewards)
    if (reward->IsActive()) progressions.push_back({reward->Id(), reward->OpenFromLevel(), true});
}

void UpcomingFeaturesNotificationProgressionHandler::AddLevelFeatures(Progressions& progressions) const {
  std::vector<const Mechanic*> unseen;
  for (const Mechanic& mechanic : kNoticedMechanics) unseen.push_back(&mechanic);
  std::optional<int> firstHard;
  for (const auto* const level : _levelService.GetGlobalJourneyLevels(_userProfileSettings.LanguageCode())) {
    std::erase_if(unseen, [&](const Mechanic* mechanic) {
      const auto& names = level->Mechanics();
      if (!Contains(names, mechanic->name)) return false;
      if (mechanic->isOn(*_gameplaySettings) > 0) progressions.push_back({mechanic->id, level->LevelNumber()});
      return true;
    });
    if (!firstHard && level->LevelType() == "Hard") firstHard = level->LevelNumber();
    if (unseen.empty() && firstHard) break;
  }
  if (firstHard) progressions.push_back({"hard", *firstHard});
}

void UpcomingFeaturesNotificationProgressionHandler::AddStarLevels(Progressions& progressions) const {
  if (_starLevelService.IsActive() && !_starLevelService.IsAlreadyInteractWithStarLevels())
    progressions.push_back({kStarFeatureId, _starLevelService.GetStarLevelSetting()->Level() + 1});
}

int UpcomingFeaturesNotificationProgressionHandler::PlayerLevel(bool isLevelChanged) const {
  const int completed = _levelProgressManager.CompletedLevels();
  const bool isAtStar = IsCurrentStarLevelPassed(_starLevelService, completed + 1, isLevelChanged) == false;
  return isAtStar ? completed : completed + 1;
}

std::optional<JourneyProgression> UpcomingFeaturesNotificationProgressionHandler::GetSubsequentFeatureData(
    bool isLevelChanged) const {
  Progressions progressions;
  AddRewards(progressions);
  AddLevelFeatures(progressions);
  AddStarLevels(progressions);

  const int completed = _levelProgressManager.CompletedLevels();
  const int player = PlayerLevel(isLevelChanged);
  const int maxGap = _gameplaySettings->NextFeatureIndicatorMaxLevelGap();
  std::erase_if(progressions, [&](const JourneyProgression& progression) {
    const int ahead = progression.openFromLevel - player;
    return progression.openFromLevel <= completed + 1 || ahead < 1 || ahead > maxGap ||
           !IsNotificatorOn(progression.id);
  });
  // Of several at one level a star level comes first, then a reward, then whatever was found first.
  const auto rank = [](const JourneyProgression& progression) {
    return std::pair(progression.openFromLevel, progression.id == kStarFeatureId ? 0 : progression.isReward ? 1 : 2);
  };
  const auto next = std::ranges::min_element(progressions, {}, rank);
  return next == progressions.end() ? std::nullopt : std::optional(*next);
}

}  // namespace game
