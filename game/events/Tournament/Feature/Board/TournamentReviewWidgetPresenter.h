#pragma once

#include "game/base/GameCommon/Infrastructure/PopupServices.h"
#include "game/base/SceneTransitionModule/Infrastructure/ISceneTransitionService.h"
#include "game/events/Tournament/Feature/Board/TournamentReviewWidgetView.h"
#include "game/events/Tournament/Infrastructure/ITournamentSessionModel.h"
#include "game/levels/JourneyCoreModule/Infrastructure/ILevelProgressManager.h"
#include "game/lobby/Lobby/Infrastructure/LobbyPresenters.h"
#include "game/player/RewardsModule/Infrastructure/IRewardIconsProvider.h"

namespace game {

// Fills the tournament's board, and shows there what a won level has changed.
class TournamentReviewWidgetPresenter final : public Object {
 public:
  TournamentReviewWidgetPresenter(ITournamentSessionModel& sessionModel, TournamentPlayerItemsPool& pool,
                                  ITournamentProfileService& profileService,
                                  ITournamentSettingsProvider& settingsProvider, IRewardIconsProvider& rewardIcons,
                                  std::shared_ptr<ILobbyPlayButtonPresenter> playButton,
                                  ILevelProgressManager& levelProgressManager,
                                  ISceneTransitionService& sceneTransitionService, IPopupFeedback& feedback,
                                  IMultimediaController& multimediaController, IL12& l12)
      : _sessionModel(sessionModel),
        _pool(pool),
        _profileService(profileService),
        _settingsProvider(settingsProvider),
        _rewardIcons(rewardIcons),
        _playButton(std::move(playButton)),
        _levelProgressManager(levelProgressManager),
        _sceneTransitionService(sceneTransitionService),
        _feedback(feedback),
        _multimediaController(multimediaController),
        _l12(l12) {}

  Event<TournamentCloseReason> CloseRequested;

  void Initialize(TournamentReviewWidgetView& view, TournamentReviewWidgetData data);
  // Ends when the board stands as it is now, after what the last level has changed.
  Task<> ShowAsync(CancellationToken token);

 private:
  void Listen();
  void UpdateTimer();
  void Play();
  void OnTapToContinue();

  PlayersListContent Content() const;
  std::map<int, std::vector<StoreRewardData>> Rewards() const;
  Task<> AnimateResultsAsync(CancellationToken token);
  Task<> AnimateTrophies(CancellationToken token);
  Task<> AnimatePlace(CancellationToken token);
  const ScoreData& NewScore() const { return _data.leaderboardSnapshot->me.score; }

  ITournamentSessionModel& _sessionModel;
  TournamentPlayerItemsPool& _pool;
  ITournamentProfileService& _profileService;
  ITournamentSettingsProvider& _settingsProvider;
  IRewardIconsProvider& _rewardIcons;
  const std::shared_ptr<ILobbyPlayButtonPresenter> _playButton;
  ILevelProgressManager& _levelProgressManager;
  ISceneTransitionService& _sceneTransitionService;
  IPopupFeedback& _feedback;
  IMultimediaController& _multimediaController;
  IL12& _l12;

  Ref<TournamentReviewWidgetView> _view;
  TournamentReviewWidgetData _data;
  std::vector<Subscription> _subscriptions;
  CancellationTokenSource _trophies;
  bool _isAnimating = false;
  int _tapToContinueCounter = 0;  // since the board opened
};

}  // namespace game
