/*
 * Declares the process that ends a tournament for the player, from the claim to the closed result
 * popup. The public entry lets one run through at a time; inside it the claim yields an answer,
 * the answer becomes popup data, and the outcome of the popup decides whether the kept prize is
 * dropped. Two flags tell the whole run apart from the part in which the popup is opened and
 * shown.
 */
#pragma once

#include "game/base/GameCommon/Infrastructure/IGlobalStateManager.h"
#include "game/base/NavigationModule/Infrastructure/INavigation.h"
#include "game/events/Tournament/Infrastructure/ITournamentAnalyticsSender.h"
#include "game/events/Tournament/Infrastructure/ITournamentCacheProvider.h"
#include "game/events/Tournament/Infrastructure/ITournamentEndHandlerProcess.h"
#include "game/events/Tournament/Infrastructure/ITournamentInteractor.h"
#include "game/events/Tournament/Infrastructure/ITournamentProfileService.h"
#include "game/events/Tournament/Infrastructure/ITournamentSessionModel.h"
#include "game/events/Tournament/Infrastructure/ITournamentSettingsProvider.h"
#include "game/online/ZephraneModule/Infrastructure/IInventoryProvider.h"
#include "game/outside/CrashlyticsModule/Infrastructure/ICrashlyticsManager.h"
#include "game/player/MainCharacterModule/Infrastructure/IFrameController.h"
#include "game/player/UserProfile/Infrastructure/IUserProfile.h"

namespace game {

// Holds its services by reference, so they must outlive it and also any balance update that it
// started without waiting.
class TournamentEndHandlerProcess final : public Object, public ITournamentEndHandlerProcess {
 public:
  TournamentEndHandlerProcess(ITournamentSessionModel& sessionModel, INavigation& navigation,
                              ITournamentInteractor& interactor, ICrashlyticsManager& crashlyticsManager,
                              ITournamentCacheProvider& cacheProvider, IUserProfile& userProfile,
                              IInventoryProvider& inventoryProvider, ITournamentAnalyticsSender& analyticsSender,
                              ITournamentProfileService& profileService, ITournamentSettingsProvider& settingsProvider,
                              IFrameController& frameController, IGlobalStateManager& globalStateManager)
      : _sessionModel(sessionModel),
        _navigation(navigation),
        _interactor(interactor),
        _crashlyticsManager(crashlyticsManager),
        _cacheProvider(cacheProvider),
        _userProfile(userProfile),
        _inventoryProvider(inventoryProvider),
        _analyticsSender(analyticsSender),
        _profileService(profileService),
        _settingsProvider(settingsProvider),
        _frameController(frameController),
        _globalStateManager(globalStateManager) {}

  // True from the closing of the main popup until the end popup is done, but not during the claim.
  bool IsExecuting() const override { return _isExecuting; }
  // Waits for a run in progress, then does nothing unless the session is WaitingToEnd and not yet
  // marked as over.
  Task<> TryRunRewardGiveSequence(CancellationToken token) override;

 private:
  using Reward = wire::tournament::v1::ClaimTournamentRewardResponse;

  Task<> RunRewardGiveSequence(CancellationToken token);
  // Empty when the claim brought no answer; then nothing is kept or shown, and a later run may
  // claim again.
  Task<std::optional<Reward>> ClaimRewardsAsync(CancellationToken token);
  // A prize is kept until the player has seen it.
  void KeepPendingRewards(const std::vector<RewardItem>& rewards);
  // Takes the list by value, because the caller doesn't wait and its own list is gone before the
  // coroutine ends.
  Task<> UpdateCurrencyPropertiesAsync(std::vector<RewardItem> rewards);
  void SendEndTournamentEvent(const TournamentSessionData& session, const Reward& answer,
                              const std::vector<RewardItem>& rewards);

  // The score is passed in because it comes from the claim's answer, or from the session when the
  // prize was claimed earlier.
  TournamentEndPopupData PopupData(std::vector<RewardItem> rewards, ScoreData score) const;
  Task<> ShowEndPopupAsync(TournamentEndPopupData data, CancellationToken token);
  bool IsSceneChanging() const { return _globalStateManager.CurrentState() == GameState::Loading; }
  // False where the lobby was left before the player had closed it.
  Task<bool> OpenEndPopupAsync(TournamentEndPopupData data, CancellationToken token);

  ITournamentSessionModel& _sessionModel;
  INavigation& _navigation;
  ITournamentInteractor& _interactor;
  ICrashlyticsManager& _crashlyticsManager;
  ITournamentCacheProvider& _cacheProvider;
  IUserProfile& _userProfile;
  IInventoryProvider& _inventoryProvider;
  ITournamentAnalyticsSender& _analyticsSender;
  ITournamentProfileService& _profileService;
  ITournamentSettingsProvider& _settingsProvider;
  IFrameController& _frameController;
  IGlobalStateManager& _globalStateManager;

  // Held for a whole run, claim and popup included; later callers wait on it.
  bool _isRunning = false;
  // Held only inside OpenEndPopupAsync.
  bool _isExecuting = false;
};

}  // namespace game
