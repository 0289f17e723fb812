#include "game/duels/MultiplayerGameplay/Feature/Services/GameplayMultiplayerManager.h"

#include "game/base/NavigationModule/Infrastructure/NavigationRoutes.h"
#include "game/duels/MultiplayerGameplay/Infrastructure/MultiplayerPopupOptions.h"

namespace game {

bool GameplayMultiplayerManager::IsLevelTutorial() const {
  return _tutorialManager.IsTutorialActive(TutorialType::BasicMultiplayerGameplay);
}

bool GameplayMultiplayerManager::IsSelectionSkipped() const {
  return IsLevelTutorial() && !_tutorialManager.IsTutorialActive(TutorialType::BoosterSelection);
}

Task<bool> GameplayMultiplayerManager::TryShowBoosterSelectionPopupAsync(CancellationToken token) {
  if (IsSelectionSkipped()) return CompletedTask(true);
  return _boosterSelection.ShowBoosterSelectionPopupAsync(IsLevelTutorial(), std::move(token));
}

std::shared_ptr<ISynchronizedGameSession> GameplayMultiplayerManager::CreateSession() {
  const auto session = _container.ResolveShared<ISynchronizedGameSession>();
  session->Initialize(_progress.CreateLevel(IsLevelTutorial()));
  return session;
}

Task<BoosterSelectionResult> GameplayMultiplayerManager::GetBoosterSelectionResultAsync(CancellationToken token) {
  if (IsSelectionSkipped())
    return CompletedTask(BoosterSelectionResult::Success(_boosterSelection.GetSelectedPlayerTutorialBoosters()));
  return _boosterSelection.WaitForBoosterSelectionResultAsync(std::move(token));
}

std::shared_ptr<IMultiplayerSession> GameplayMultiplayerManager::GetPlayerSession(PassiveBoosters selectedBoosters) {
  return _sessionFactory.CreatePlayer(std::move(selectedBoosters));
}

Task<std::shared_ptr<IMultiplayerSession>> GameplayMultiplayerManager::GetOpponentSession(
    std::shared_ptr<MultiplayerLevelModel> level, std::shared_ptr<BaseProfileModel> playerProfile,
    CancellationToken token) {
  const bool isTutorial = IsLevelTutorial();
  const PassiveBoosters& playerBoosters = playerProfile->passiveBoosters;
  const auto session = _sessionFactory.CreateOpponent(_boosterSelection.GetOpponentBoosters(isTutorial, playerBoosters),
                                                      playerBoosters.size() > 1, isTutorial);
  if (isTutorial && !_tutorialManager.IsTutorialActive(TutorialType::LookingOpponent)) co_return session;

  const LookingOpponentPopupOptions options{level->levelLocalization.theme.value_or(""),
                                            {playerProfile, session->ProfileModel()}};
  Task<bool> search = _navigation.Navigate(
      isTutorial ? NavigationRoutes::LookingOpponentPopupForTutorialPopup : NavigationRoutes::LookingOpponentPopup,
      {{kLookingOpponentPopupOptions, options}}, token);
  co_await search;
  co_return session;
}

}  // namespace game
