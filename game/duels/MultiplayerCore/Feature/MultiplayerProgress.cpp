#include "game/duels/MultiplayerCore/Feature/MultiplayerProgress.h"

#include "game/duels/MultiplayerLevelsModule/Infrastructure/MultiplayerLevelModel.h"
#include "game/player/Coins/Infrastructure/CurrencyIds.h"

namespace game {
namespace {

constexpr size_t kMaxStartedCachingLevels = 40;
constexpr char kSource[] = "Multiplayer";
constexpr char kLevelCompleteReason[] = "LevelComplete";

}  // namespace

void MultiplayerProgressModel::AddStartedLevel(const std::string& levelId) {
  _userProfile.Change<MultiplayerProgressData>([&levelId](MultiplayerProgressData& data) {
    if (data.startedLevelIds.size() >= kMaxStartedCachingLevels)
      data.startedLevelIds.erase(data.startedLevelIds.begin());
    data.startedLevelIds.push_back(levelId);
    ++data.amountOfStartingDuels;
  });
}

void MultiplayerProgressModel::CompleteLevel() {
  _userProfile.Change<MultiplayerProgressData>([](auto& data) { ++data.amountOfCompletedDuels; });
}

void MultiplayerProgressModel::SetLastSessionData(MultiplayerLastSessionData lastSessionData) {
  _userProfile.Change<MultiplayerProgressData>([&](auto& data) { data.lastSessionData = std::move(lastSessionData); });
}

std::shared_ptr<MultiplayerLevelModel> MultiplayerLevelProgressManager::CreateLevel(bool isTutorial) {
  const std::string language = _userProfileSettings.LanguageCode();
  auto level = _levelService.CreateLevel(
      _levelService.GetNextLevelId(_progress.StartedLevelIds(), language, isTutorial), language);
  _progress.AddStartedLevel(level->levelId);
  return level;
}

void MultiplayerLevelProgressManager::CompleteLevel(const std::string&, int xpValue) {
  const int change = std::max(xpValue, -_currencyManager.GetAmountById(CurrencyIds::Xp));
  if (xpValue >= 0 || change < 0)
    _currencyManager.AddPendingTransaction(CurrencyIds::Xp, change, kSource, kLevelCompleteReason);
  _progress.CompleteLevel();
}

}  // namespace game
