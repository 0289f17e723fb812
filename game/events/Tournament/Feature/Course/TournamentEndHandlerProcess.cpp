/*
 * Gives the player the prize of a tournament that has ended and shows the result. A run first
 * looks for rewards kept from an earlier claim; without them it claims from the backend, keeps the
 * answer, reports the end to analytics and opens the popup. Kept rewards go straight to the popup,
 * with no second claim or event. They are cleared only after the popup step reports that it is
 * over, so a run broken off before that can be repeated.
 */
#include "game/events/Tournament/Feature/Course/TournamentEndHandlerProcess.h"

#include "engine/core/Waits.h"
#include "game/base/Helpers/Infrastructure/Attempt.h"
#include "game/base/Helpers/Infrastructure/Find.h"
#include "game/base/Helpers/Infrastructure/Turn.h"
#include "game/base/NavigationModule/Infrastructure/NavigationRoutes.h"

namespace game {
namespace {

constexpr char kHint[] = "booster/openLetter";

std::vector<RewardItem> ConvertRewards(const wire::tournament::v1::ClaimTournamentRewardResponse& answer) {
  std::vector<RewardItem> rewards;
  for (const auto& item : answer.reward().rewards()) {
    RewardItem& reward = rewards.emplace_back();
    reward.id = item.name();
    reward.amount = static_cast<int>(item.amount());
  }
  return rewards;
}

}  // namespace

// The flag is tested again after each wait, since another waiting caller may have taken the turn
// first. The session is checked after the wait because the run before may have finished the
// tournament.
Task<> TournamentEndHandlerProcess::TryRunRewardGiveSequence(CancellationToken token) {
  while (_isRunning) co_await engine::While([this] { return _isRunning; }, token);
  if (_sessionModel.State() != EventState::WaitingToEnd || _sessionModel.IsOver(_sessionModel.ParticipationId()))
    co_return;  // its state lasts a moment longer
  const Turn turn(_isRunning);
  co_await RunRewardGiveSequence(token);
}

Task<> TournamentEndHandlerProcess::RunRewardGiveSequence(CancellationToken token) {
  // A copy, so the figures for analytics stay as they were before the claim, whatever changes in
  // the profile during the waits.
  const TournamentSessionData session = _userProfile.Get<TournamentData>().tournamentSessionData;
  if (!session.pendingRewards.empty()) {  // claimed before, and not seen
    const LeaderboardPlayer* const player = _sessionModel.CurrentPlayer();
    const ScoreData score = player ? player->score : ScoreData();
    co_await ShowEndPopupAsync(PopupData(session.pendingRewards, score), token);
    co_return;
  }
  const std::optional<Reward> answer = co_await ClaimRewardsAsync(token);
  if (!answer) co_return;
  const std::vector<RewardItem> rewards = ConvertRewards(*answer);
  SendEndTournamentEvent(session, *answer, rewards);
  const ScoreData score{answer->score(), answer->position()};
  co_await ShowEndPopupAsync(PopupData(rewards, score), token);
}

Task<std::optional<TournamentEndHandlerProcess::Reward>> TournamentEndHandlerProcess::ClaimRewardsAsync(
    CancellationToken token) {
  const bool isPending =
      _sessionModel.CachedServerState() == wire::tournament::v1::USER_TOURNAMENT_STATUS_REWARD_PENDING;
  std::optional<Reward> answer = co_await _interactor.ClaimRewardAsync(isPending, token);
  // Kept before the caller reports or shows anything, so leaving during the popup doesn't lose the
  // prize.
  if (answer) KeepPendingRewards(ConvertRewards(*answer));
  co_return answer;
}

// Rewards without an id or with an amount of zero or less are dropped: of the amounts 5, 0 and -1
// only 5 is kept. If nothing is left, neither the cache nor the balance is touched.
void TournamentEndHandlerProcess::KeepPendingRewards(const std::vector<RewardItem>& rewards) {
  std::vector<RewardItem> pending;
  for (const RewardItem& reward : rewards)
    if (!reward.id.empty() && reward.amount > 0) pending.push_back(reward);
  if (pending.empty()) return;
  _cacheProvider.SetPendingReward(pending);
  _cacheProvider.CacheState(_sessionModel.CachedServerState());  // with the final place
  // Not awaited, so the popup doesn't have to wait for the inventory.
  Attempt(UpdateCurrencyPropertiesAsync(pending)).Forget();
}

Task<> TournamentEndHandlerProcess::UpdateCurrencyPropertiesAsync(std::vector<RewardItem> rewards) {
  IInventory* const inventory = co_await _inventoryProvider.GetCurrentInventoryInitializedAsync();
  if (!inventory) co_return;
  // The counts below are read after the refresh, so that analytics doesn't get the old balance.
  co_await inventory->RefreshUserBalanceAsync();
  for (const RewardItem& reward : rewards)
    _analyticsSender.SetRewardUserProperty(reward.id, inventory->GetCount(reward.id));
}

// A frame is recognised by its id being among all frame ids. Hints used come from the booster
// statistics and hints earned from the rewards, both under the same id; a missing entry counts as
// 0.
void TournamentEndHandlerProcess::SendEndTournamentEvent(const TournamentSessionData& session, const Reward& answer,
                                                         const std::vector<RewardItem>& rewards) {
  const std::vector<std::string> frames = _frameController.GetAllFrameIds();
  const auto isFrame = [&](const RewardItem& reward) { return Contains(frames, reward.id); };
  const BoosterTrackingInfo* const hintsUsed = Find(session.boosterStats, kHint, &BoosterTrackingInfo::id);
  const RewardItem* const hintsEarned = Find(rewards, kHint, &RewardItem::id);

  TournamentProgressData progress;
  progress.saveStreakTotalUsed = session.saveStreakTotalUsed;
  progress.totalHintsUsed = hintsUsed ? hintsUsed->uses : 0;
  progress.levelsCompleted = session.levelsCompleted;
  progress.frameEarned = std::ranges::any_of(rewards, isFrame);
  progress.hintsEarned = hintsEarned ? hintsEarned->amount : 0;
  _analyticsSender.SendTournamentEnd(progress, answer.position(), answer.score(), _cacheProvider.PlayedTournaments());
}

TournamentEndPopupData TournamentEndHandlerProcess::PopupData(std::vector<RewardItem> rewards, ScoreData score) const {
  TournamentEndPopupData data;
  data.rewards = std::move(rewards);
  data.place = score.place;
  data.score = static_cast<int>(score.trophiesCount);
  data.tournamentName = _settingsProvider.GetTournamentName(_sessionModel.TournamentName());
  // Without a current player the name and avatar keep their defaults; place and score don't depend
  // on it.
  if (const LeaderboardPlayer* const player = _sessionModel.CurrentPlayer()) {
    data.playerName = player->name;
    data.avatarId = player->avatarId;
  }
  return data;
}

Task<> TournamentEndHandlerProcess::ShowEndPopupAsync(TournamentEndPopupData data, CancellationToken token) {
  const bool isOver = co_await OpenEndPopupAsync(std::move(data), token);
  if (!isOver) co_return;  // the next visit shows it
  _profileService.ResetSessionAvatars();
  // The next run would otherwise take the branch for a prize that was claimed but not seen.
  _cacheProvider.SetPendingReward({});
  _cacheProvider.CacheState(wire::tournament::v1::USER_TOURNAMENT_STATUS_COMPLETED);
}

Task<bool> TournamentEndHandlerProcess::OpenEndPopupAsync(TournamentEndPopupData data, CancellationToken token) {
  if (token.stop_requested()) co_return false;
  const Turn turn(_isExecuting);
  // Read before the waits, so SetOver names the tournament whose result was shown even if the
  // session has moved on.
  const std::string participationId = _sessionModel.ParticipationId();
  NavigationOptions options({{kTournamentEndPopupDataParameter, std::move(data)}});
  try {
    _navigation.TryToClose(NavigationRoutes::TournamentMainPopup);
    co_await _navigation.UntilLobbyIsFree(token);
    const bool wasShown =
        co_await _navigation.NavigateAndWaitForClose(NavigationRoutes::TournamentEndPopup, options.OnTop(), token);
    if (IsSceneChanging()) co_return false;  // that has closed it, and not the player
    // TryRunRewardGiveSequence checks this mark and doesn't begin again while the state still says
    // WaitingToEnd.
    if (wasShown) _sessionModel.SetOver(participationId);
  } catch (const engine::OperationCanceledException&) {
    // Cancellation leaves the kept prize in place for a later run.
    co_return false;
  } catch (const std::exception& exception) {
    // Other errors are reported and fall through to true, so the caller goes on to clear the kept
    // prize.
    _crashlyticsManager.SendException(exception);
    Log::Exception(exception);
  }
  co_return true;
}

}  // namespace game
