#pragma once

#include "game/levels/JourneyCoreModule/Infrastructure/ILevelProgressManager.h"
#include "game/levels/LevelsModule/Infrastructure/IStarLevelService.h"
#include "game/levels/UpcomingFeaturesPreviewModule/Feature/JourneyNotificationSpriteCollection.h"
#include "game/levels/UpcomingFeaturesPreviewModule/Infrastructure/IUpcomingFeaturesNotificationProgressionHandler.h"
#include "game/levels/UpcomingFeaturesPreviewModule/Infrastructure/IUpcomingFeaturesPreviewPresenter.h"

namespace game {

class UpcomingFeaturesPreviewPresenter final : public IUpcomingFeaturesPreviewPresenter {
 public:
  UpcomingFeaturesPreviewPresenter(IUpcomingFeaturesNotificationProgressionHandler& handler,
                                   ILevelProgressManager& levelProgressManager, IStarLevelService& starLevelService,
                                   const Asset<JourneyNotificationSpriteCollection>& sprites, IL12& l12)
      : _handler(handler),
        _levelProgressManager(levelProgressManager),
        _starLevelService(starLevelService),
        _sprites(sprites),
        _l12(l12) {}

  void Initialize(UpcomingFeaturesPreviewPresenterData data) override;
  void UpdateView(bool isLevelChanged) override;
  void Dispose() override { _scrolls.Unsubscribe(); }

 private:
  void Show(const JourneyProgression& feature, bool isLevelChanged);
  // How many levels the player has to play before it, star levels included.
  int LevelsLeft(const JourneyProgression& feature, bool isLevelChanged) const;
  // Nothing where the road doesn't show the level.
  Ref<engine::Rect> CellOf(int levelNumber) const;

  IUpcomingFeaturesNotificationProgressionHandler& _handler;
  ILevelProgressManager& _levelProgressManager;
  IStarLevelService& _starLevelService;
  const Asset<JourneyNotificationSpriteCollection> _sprites;
  IL12& _l12;
  UpcomingFeaturesPreviewPresenterData _data;
  Subscription _scrolls;
};

}  // namespace game
