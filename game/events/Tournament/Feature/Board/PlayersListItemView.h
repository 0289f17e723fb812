#pragma once

#include "engine/animation/Animator.h"
#include "engine/scene/Rect.h"
#include "engine/templates/Fields.h"
#include "engine/widgets/Button.h"
#include "engine/widgets/Image.h"
#include "engine/widgets/Receivers.h"
#include "engine/widgets/Text.h"
#include "game/events/Tournament/Infrastructure/ITournamentProfileService.h"
#include "game/player/UserProfile/Infrastructure/StoreRewardData.h"

namespace game {

// One reward in the bubble beside a gift.
class RewardTooltipItemView final : public Component {
 public:
  void Bind(Fields& fields) override { fields("iconImage", iconImage)("amountText", amountText); }
  void Setup(const StoreRewardData& reward) {
    iconImage->SetSprite(reward.PriceIcon);
    amountText->SetText("x" + std::to_string(reward.Amount));
  }

 private:
  Ref<engine::Image> iconImage;
  Ref<engine::Text> amountText;

  static inline const ComponentClass<RewardTooltipItemView> registered;
};

// Takes the drags that begin on the bubble, so that the list behind it stays.
class RewardTooltipScrollBlocker final : public Component, public engine::IDragReceiver {
 public:
  static constexpr bool kIsAttached = true;

  void OnBeginDrag(const engine::Drag&) override {}
  void OnDrag(const engine::Drag&) override {}
  void OnEndDrag(const engine::Drag&) override {}

 private:
  static inline const ComponentClass<RewardTooltipScrollBlocker> registered;
};

// A row of the leaderboard: a player with their place, their trophies and what the place wins.
class PlayersListItemView final : public Component {
 public:
  void Bind(Fields& fields) override;
  void OnCreate() override;
  void OnDisable() override;

  void Initialize(const LeaderboardPlayer& player, const SessionAvatarData& portrait);
  void SetUserName(const std::string& playerName);
  void SetAvatar(const Asset<engine::Sprite>& picture) {
    if (picture) avatar->SetSprite(picture);
  }
  void SetPlaceText(int place) { placeText->SetText(std::to_string(place)); }
  void SetTrophiesAmount(int64_t amount) { trophiesAmountText->SetText(std::to_string(amount)); }

  // What a tap on the gift tells. The gift shows once its colour is adjusted to a place.
  void SetRewards(const std::vector<StoreRewardData>& rewards);
  // Shows the gift of this place, if the row has rewards.
  void AdjustGiftColor(int place);

  // The medals of the place that is shown and of the one that comes; an empty one is none.
  void SetMedals(Asset<engine::Sprite> zero, Asset<engine::Sprite> current);
  void SetAsPlaceZero() { EnableMedals(true, false); }
  void SetAsPlaceCurrent() { EnableMedals(false, true); }
  Task<> PlaceToCurrentAsync(CancellationToken token);

  Task<> OpenAsync(CancellationToken token) { return Play("Open", std::move(token)); }
  void SetAnimationSpeed(float speed) { animator->SetSpeed(speed); }

  // The player wants to know what a place wins.
  Event<> GiftButtonClicked;

 private:
  void EnableMedals(bool zero, bool current);
  Task<> Play(engine::AnimationId trigger, CancellationToken token);
  Task<> ShowTooltip();

  Ref<engine::Animator> animator, tooltipAnimator;
  Ref<engine::Text> placeText, nameText, trophiesAmountText;
  Ref<engine::Image> avatar, frame;
  Ref<engine::Image> medalZero, medalCurrent;  // of the shown place, and of the next one
  std::vector<Ref<RewardTooltipItemView>> rewardViews;
  Ref<engine::Button> giftButton;
  std::vector<Ref<SceneObject>> gifts;  // of the places 1, 2, 3, and of all others

  bool _hasRewards = false;
  bool _isTooltipActive = false;
  CancellationTokenSource _tooltip;
  Subscription _giftTaps;

  static inline const ComponentClass<PlayersListItemView> registered;
};

}  // namespace game
