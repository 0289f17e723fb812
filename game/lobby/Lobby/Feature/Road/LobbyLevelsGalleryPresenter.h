#pragma once

#include "game/base/NavigationModule/Infrastructure/INavigation.h"
#include "game/events/StoryEventOfferModule/Infrastructure/IStoryEventOfferService.h"
#include "game/levels/JourneyCoreModule/Infrastructure/ILevelProgressManager.h"
#include "game/levels/LevelRewardModule/Infrastructure/ILevelRewardService.h"
#include "game/levels/UpcomingFeaturesPreviewModule/Infrastructure/IUpcomingFeaturesPreviewPresenter.h"
#include "game/lobby/Lobby/Feature/Road/LevelGalleryPanelView.h"
#include "game/lobby/Lobby/Feature/Road/LevelItemViewFactory.h"
#include "game/lobby/Lobby/Infrastructure/ILobbyActionService.h"
#include "game/lobby/Lobby/Infrastructure/LobbyActions.h"
#include "game/lobby/Lobby/Infrastructure/LobbyPresenters.h"
#include "game/player/ProfileModule/Infrastructure/IProfileItemsRewardsProvider.h"

namespace game {

struct LobbyLevelsGalleryModel {
  Ref<LevelGalleryPanelView> galleryPanelView;
  Ref<UpcomingFeaturesPreviewView> upcomingFeaturesPreviewView;
  std::shared_ptr<IJourneyOffersPresenter> journeyOffersPresenter;
  std::vector<JourneyLevelModel> levelModels;
  bool isLevelChanged = false;
  Ref<engine::Rect> flyingItemsLobbyContainer;
  CancellationToken token;
};

// Builds the road around the player, and does what a game changes on it.
class LobbyLevelsGalleryPresenter final : public Object, public ILobbyLevelsGalleryPresenter {
 public:
  LobbyLevelsGalleryPresenter(LevelItemViewFactory& levelItemViewFactory, ILevelProgressManager& levelProgressManager,
                              ILobbyActionService& lobbyActionService, INavigation& navigation,
                              ILevelRewardService& levelRewardService, IL12& l12,
                              std::shared_ptr<IUpcomingFeaturesPreviewPresenter> upcomingFeaturesPreviewPresenter,
                              IProfileItemsRewardsProvider& profileItemsRewardsProvider,
                              IHolidayStoryEventLobbyItemsService& holidayItemsService);

  Task<> InitializeAsync(LobbyLevelsGalleryModel galleryModel) override;
  Ref<BaseLevelView> GetLevelItemByIndex(int levelIndex) const override;
  Ref<BaseLevelView> GetActiveLevelItem() const override;
  void Dispose() override { _upcomingFeaturesPreviewPresenter->Dispose(); }

 private:
  void AdjustViewportBasedOnCompletion(bool allLevelsCompleted);
  void RegisterActionReactions();
  Task<> ShowStarLevelOffer(ShowStarLevelOfferAction action, CancellationToken token);
  Task<> SkipLevelItem(SkipLevelItemAction action, CancellationToken token);
  Task<> CheckHolidayPendingReward(CheckHolidayPendingRewardAction action, CancellationToken token);
  Task<> CheckGainedHolidayItems(CheckGainedHolidayItemsAction action, CancellationToken token);
  Task<> ShowJourneyCompleted(CompleteAllLevelItemsAction action, CancellationToken token);
  // Nothing without a holiday event.
  std::shared_ptr<IHolidayStoryEventLobbyV2WidgetPresenter> HolidayWidget() const;

  LevelItemViewFactory& _levelItemViewFactory;
  ILevelProgressManager& _levelProgressManager;
  ILobbyActionService& _lobbyActionService;
  INavigation& _navigation;
  ILevelRewardService& _levelRewardService;
  IL12& _l12;
  const std::shared_ptr<IUpcomingFeaturesPreviewPresenter> _upcomingFeaturesPreviewPresenter;
  IProfileItemsRewardsProvider& _profileItemsRewardsProvider;
  IHolidayStoryEventLobbyItemsService& _holidayItemsService;

  LobbyLevelsGalleryModel _model;
};

}  // namespace game
