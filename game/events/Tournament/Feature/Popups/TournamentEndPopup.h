#pragma once

#include "engine/scene/Rect.h"
#include "game/base/GameCommon/Infrastructure/Popup.h"
#include "game/events/Tournament/Infrastructure/ITournamentAnalyticsSender.h"
#include "game/events/Tournament/Infrastructure/TournamentRecords.h"
#include "game/player/MainCharacterModule/Infrastructure/ICharacterController.h"
#include "game/player/RewardsModule/Infrastructure/IRewardPrefabProvider.h"
#include "game/player/RewardsModule/Infrastructure/RewardBoxView.h"

namespace game {

struct TournamentEndPopupView final : PopupView {
  void Bind(Fields& fields) override;

  void SetResult(const TournamentEndPopupData& data, const Asset<engine::Sprite>& avatar);
  // The box of the place, with what is in it.
  void SetRewards(int place, std::vector<Ref<BaseRewardView>> rewards);
  // Ends when the box is open; until then no tap counts.
  Task<> UnboxAsync(CancellationToken token);
  Task<> PlayRewardsClaimAnimationAsync(CancellationToken token);

  Ref<engine::Button> tapButton;

 private:
  Ref<engine::Text> tournamentName, playerName, placeValueText, trophiesValueText;
  Ref<engine::Image> userpic;
  std::vector<Ref<SceneObject>> places;      // of the places 1, 2, 3, and of all others
  std::vector<Ref<RewardBoxView>> giftInfo;  // the same
  Ref<engine::Rect> result;
  Ref<SceneObject> tapToContinueText, tapToCollectText;
  Ref<RewardBoxView> _currentEndGiftView;

  static inline const ComponentClass<TournamentEndPopupView> registered;
};

// How the tournament ended for the player. Where that was worth something, a first tap opens the box, and the next one
// takes what is in it.
class TournamentEndPopupPresenter final : public Popup<TournamentEndPopupView> {
 public:
  TournamentEndPopupPresenter(PopupServices& services, ITournamentAnalyticsSender& analyticsSender,
                              IRewardPrefabProvider& rewardPrefabProvider, ICharacterController& characterController)
      : Popup(services, PopupStyle{"Popups/TournamentsEndPopup", "", VibrationPattern::None}.IgnoringFirstTaps()),
        _analyticsSender(analyticsSender),
        _rewardPrefabProvider(rewardPrefabProvider),
        _characterController(characterController) {}

 protected:
  void Prepare(TournamentEndPopupView& view) override;
  Task<> Run(CancellationToken token) override;

 private:
  ITournamentAnalyticsSender& _analyticsSender;
  IRewardPrefabProvider& _rewardPrefabProvider;
  ICharacterController& _characterController;
  bool _hasRewards = false;
};

}  // namespace game
