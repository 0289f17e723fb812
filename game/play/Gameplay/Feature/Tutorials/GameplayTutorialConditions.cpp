#include "game/play/Gameplay/Feature/Tutorials/GameplayTutorialConditions.h"

#include "game/base/NavigationModule/Infrastructure/NavigationParams.h"
#include "game/base/NavigationModule/Infrastructure/NavigationRoutes.h"
#include "game/levels/BoostSystemModule/Infrastructure/BoosterIds.h"

namespace game {

bool OpenStoreTutorialActivationCondition::CheckActivationCondition() {
  if (!_storeService.Available().Value() || _storeService.IsStoreShowedAtLeastOnce()) return false;
  const IGameplayBoosterManager::Boosters& boosters = _boosterManager.GetBoosters();
  const auto hints = boosters.find(BoosterIds::OpenLetterBooster);
  return hints != boosters.end() && hints->second->Count() == 0 &&
         _tutorialShopEnterBehavior.IsTutorialShopEnterEnabled();
}

bool ProfileTutorialActivationCondition::CheckActivationCondition() {
  const int openLevel = _gameplaySettings->ProfileOpenLevel();
  return _tutorialProfileEnableBehavior.IsTutorialEnabled() && openLevel > 0 &&
         _journeyProgressModel.GetTotalLevelsCompleted() >= openLevel;
}

void BasicGameplayTutorialCompletionAction::GiveReward() {
  _boosterManager.AddBoosterTutorialReward(BoosterIds::OpenLetterBooster);
}

Task<> BasicGameplayTutorialCompletionAction::ShowCompleteResult(CancellationToken token) {
  const int amount = _boosterManager.GetBoosterTutorialReward(BoosterIds::OpenLetterBooster);
  if (amount < 1) co_return;
  _giftActivityAnalytics.SendGiftClaimedEvent(GiftPlacement::Tutorial);
  NavigationOptions options({{NavigationParams::PriceAmount, amount}});
  co_await _navigation.NavigateAndWaitForClose(NavigationRoutes::TutorialGiftPopup, options.KeepMemory(), token);
}

}  // namespace game
