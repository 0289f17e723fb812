#include "game/lobby/Lobby/Feature/Actions/LevelActionExecutor.h"

#include "engine/core/Waits.h"
#include "game/base/GameCommon/Infrastructure/ActionDisposable.h"
#include "game/lobby/Lobby/Feature/Road/BaseLevelView.h"
#include "game/lobby/Lobby/Infrastructure/LobbyActions.h"

namespace game {

Task<> LevelActionExecutor::Execute(std::vector<LobbyAction> actions, CancellationToken token) {
  for (const LobbyAction& action : actions) co_await _lobbyActionService.ExecuteActionReactionAsync(action, token);
}

Task<> LevelActionExecutor::ExecuteInSight(std::vector<LobbyAction> actions, CancellationToken token) {
  for (const LobbyAction& action : actions) {
    co_await _navigation.UntilLobbyIsFree(token);
    co_await _lobbyActionService.ExecuteActionReactionAsync(action, token);
  }
}

Ref<BaseLevelView> LevelActionExecutor::ActiveLevel() const {
  return _lobbyContext->LobbyLevelsGalleryPresenter().GetActiveLevelItem();
}

Task<> LevelActionExecutor::ExecuteWinnerQueue(ModeType modeType, LevelType completeLevelType,
                                               CancellationToken token) {
  if (modeType == ModeType::Multiplayer) {
    const std::vector<LobbyAction> wonDuel = {CharacterEarnedXpAction(), DuelWinScoreAdjustmentAction()};
    co_await Execute(wonDuel, token);
    co_return;
  }
  const bool isJourneyCompleted = _levelProgressManager.IsAllLevelsCompleted();
  if (isJourneyCompleted && _levelProgressManager.IsRandomModeActive()) {
    const std::vector<LobbyAction> hop = {CharacterIdleJumpAction(), CharacterIdleAction()};
    co_await Execute(hop, token);
    co_await ExecuteDefaultQueue(token);
  } else {
    co_await ExecuteLevelQueue(completeLevelType, isJourneyCompleted, token);
  }
}

Task<> LevelActionExecutor::ExecuteLevelQueue(LevelType completeLevelType, bool isJourneyCompleted,
                                              CancellationToken token) {
  const Ref<BaseLevelView> next = ActiveLevel();
  if (!next) co_return;
  const int index = next->LevelIndex();
  if (next->GameMode() == GameModeType::Star) {
    {
      IScreenLockController& screenLock = _lobbyContext->ScreenLockController();
      screenLock.RequestBlockInput();
      const ActionDisposable unblock([&screenLock] { screenLock.RequestUnblockInput(); });
      co_await GoToNextLevel(completeLevelType, token);
      co_await _navigation.UntilLobbyIsFree(token);  // or a tap on the next level could come first
    }
    const LobbyAction offer = ShowStarLevelOfferAction{index};
    co_await _lobbyActionService.ExecuteActionReactionAsync(offer, token);
  } else {
    co_await GoToNextLevel(completeLevelType, token);
  }
  if (isJourneyCompleted) {
    const std::vector<LobbyAction> end = {CompleteAllLevelItemsAction()};
    co_await ExecuteInSight(end, token);
    co_return;
  }
  co_await ExecuteOfferActions(token);
  const std::vector<LobbyAction> tutorials = {TryShowPlayButtonTutorialAction(), TryShowProfileTutorialAction()};
  co_await ExecuteInSight(tutorials, token);
}

Task<> LevelActionExecutor::GoToNextLevel(LevelType completeLevelType, CancellationToken token) {
  const Ref<BaseLevelView> next = ActiveLevel();
  const int index = next->LevelIndex(), doneIndex = index - 1;
  const Ref<BaseLevelView> done = _lobbyContext->LobbyLevelsGalleryPresenter().GetLevelItemByIndex(doneIndex);
  std::vector<LobbyAction> actions = {CheckPendingLevelRewardAction(), CheckPendingProfileRewardAction(),
                                      CheckHolidayPendingRewardAction()};
  if (done) {
    actions.insert(actions.end(), {UpdateLevelItemAction{doneIndex, false}, SwitchLevelItemAction{doneIndex, index},
                                   CharacterJumpToNextLevelAction{next->CharacterContainer(), done->GameMode()}});
  }
  actions.insert(actions.end(), {UpdateLevelItemAction{index, true}, CharacterIdleAction(),
                                 CheckGainedHolidayItemsAction{completeLevelType}});
  co_await Execute(actions, token);
}

Task<> LevelActionExecutor::ExecuteFailureQueue(ModeType modeType, CancellationToken token) {
  if (modeType != ModeType::Multiplayer) co_return;
  Task<> character = _lobbyActionService.ExecuteActionReactionAsync(CharacterLostXpAction(), token);
  Task<> button = _lobbyActionService.ExecuteActionReactionAsync(DuelFailScoreAdjustmentAction(), token);
  co_await engine::WhenAll(std::move(character), std::move(button));
}

Task<> LevelActionExecutor::ExecuteLevelRejectedQueue(CancellationToken token) {
  if (const Ref<BaseLevelView> active = ActiveLevel()) {
    const std::vector<LobbyAction> skip = {SkipLevelItemAction{active->LevelIndex()}, CharacterIdleAction()};
    co_await Execute(skip, token);
  }
  co_await ExecuteDefaultQueue(token);
}

Task<> LevelActionExecutor::ExecuteDefaultQueue(CancellationToken token) {
  const std::vector<LobbyAction> rewards = {CheckPendingLevelRewardAction(), CheckPendingProfileRewardAction(),
                                            CheckHolidayPendingRewardAction()};
  co_await Execute(rewards, token);
  co_await ExecuteOfferActions(token);
}

Task<> LevelActionExecutor::ExecuteOfferActions(CancellationToken token) {
  engine::ThrowIfCancelled(token);  // the road may have gone
  const Ref<BaseLevelView> active = ActiveLevel();
  if (active && active->GameMode() == GameModeType::Star) co_return;
  const std::vector<LobbyAction> offers = {
      TryShowDailyMissionOfferAction(),
      TryShowDailyChallengeOfferAction(),
      TryShowMultiplayerWelcomeTutorialAction(),
      TryStartStoryEventOfferAction(),
      TryEndStoryEventOfferAction(),
      TryStartWelcomeTournamentOfferTutorialAction(),
      TryStartFirstEntryTournamentOfferTutorialAction(),
      TryEndTournamentOfferAction(),
      TryStartHolidayStoryEventOfferAction(),
      TryOpenHolidayEventOfferAction(),
      TryEndHolidayStoryEventOfferAction(),
  };
  co_await ExecuteInSight(offers, token);
}

}  // namespace game
