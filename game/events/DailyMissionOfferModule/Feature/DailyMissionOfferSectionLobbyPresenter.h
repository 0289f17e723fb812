#pragma once

#include "game/base/GameCommon/Infrastructure/IMultimediaController.h"
#include "game/base/NavigationModule/Infrastructure/INavigation.h"
#include "game/events/DailyMissionOfferModule/Feature/DailyMissionAnalytics.h"
#include "game/events/DailyMissionOfferModule/Feature/DailyMissionSectionView.h"
#include "game/events/DailyMissionOfferModule/Infrastructure/IDailyMissionOfferSectionLobbyPresenter.h"
#include "game/events/DailyMissionOfferModule/Infrastructure/IDailyMissionOfferService.h"
#include "game/shop/OffersModule/Infrastructure/BaseOfferPresenter.h"

namespace game {

// The missions in the lobby. Each time it comes, what was earned since is counted up, and a finished day's gift is
// given.
class DailyMissionOfferSectionLobbyPresenter final
    : public BaseOfferPresenter<LobbyDailyMissionOfferSectionView, IDailyMissionOfferService>,
      public IDailyMissionOfferSectionLobbyPresenter {
 public:
  DailyMissionOfferSectionLobbyPresenter(IMultimediaController& multimediaController, IL12& l12,
                                         DailyMissionAnalytics& analytics, INavigation& navigation)
      : _multimediaController(multimediaController), _l12(l12), _analytics(analytics), _navigation(navigation) {}

  Ref<engine::Rect> FoldInOutButton() const override { return View()->foldCorner; }
  Ref<engine::Rect> TutorialOutlineTransform() const override { return View()->tutorialOutline; }
  void BlockInput(bool isBlocked) override { _isBlocked = isBlocked; }
  Task<> HandleFoldInOutTutorialAsync(CancellationToken token) override;
  Task<> WaitForGift(CancellationToken token) override;

 protected:
  void Initialize() override;

 private:
  void ShowGoals();
  // Unless a tutorial or the gift has the player's attention.
  void ListenTo(const Ref<engine::Button>& button, void (DailyMissionOfferSectionLobbyPresenter::*action)());
  void FoldInOut();
  void ShowTimerHint();
  void HideTimerHint();

  Task<> TryShowReward(CancellationToken token);
  void CountUp(DailyGoalType type, int amount);
  void GiveFeedback(DailyGoalType type, int value, int target);

  IMultimediaController& _multimediaController;
  IL12& _l12;
  DailyMissionAnalytics& _analytics;
  INavigation& _navigation;
  bool _isBlocked = false;       // by a tutorial
  bool _isGivingReward = false;  // until it is with the player
};

}  // namespace game
