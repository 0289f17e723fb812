#pragma once

#include "engine/widgets/Button.h"
#include "game/base/GameCommon/Infrastructure/InteractiveHintView.h"
#include "game/base/GameCommon/Infrastructure/LocalizationTextComponent.h"
#include "game/events/DailyMissionOfferModule/Feature/DailyGoalPanelViews.h"
#include "game/shop/OffersModule/Infrastructure/FlyingGiftView.h"
#include "game/shop/OffersModule/Infrastructure/IOfferPresenter.h"

namespace game {

// The gift for today's missions: waiting, or collected.
class DailyMissionGiftPanelView final : public Component {
 public:
  void SetCollected(bool isCollected) { animator->SetTrigger(isCollected ? "ClosedPassive" : "ClosedActive"); }
  // It opens and flies to the player.
  Task<> Give(CancellationToken token);
  // It is back, and closes.
  Task<> Close(CancellationToken token);

  void Bind(Fields& fields) override { fields("animator", animator)("flyingGift", flyingGift); }

 private:
  Ref<engine::Animator> animator;
  Ref<FlyingGiftView> flyingGift;

  static inline const ComponentClass<DailyMissionGiftPanelView> registered;
};

// The card at the foot of the lobby: small panels for the goals and, unfolded, large ones.
class LobbyDailyMissionOfferSectionView final : public BaseOfferView {
 public:
  // Shows the panels of these goals in their order. A kind without panels is left out.
  void ShowGoals(const DailyGoals& goals);
  Ref<MinimalDailyGoalPanelView> SmallPanel(DailyGoalType type) const;

  bool IsOpened() const { return _isOpened; }
  void FoldInOut();
  Task<> WaitForAnimation(CancellationToken token);

  void Bind(Fields& fields) override;

  Ref<LocalizationTextComponent> localizationTextComponent;
  Ref<engine::Text> timeLeftText;
  Ref<engine::Button> timerHintButton, foldButton, backgroundButton;
  Ref<InteractiveHintView> timerHint;
  Ref<engine::Rect> tutorialOutline, foldCorner;
  Ref<DailyMissionGiftPanelView> gift;

 private:
  Ref<engine::Animator> animator;
  std::vector<Ref<MinimalDailyGoalPanelView>> goals;
  std::vector<Ref<DailyGoalPanelView>> expandedGoals;
  Ref<SceneObject> separator;
  bool _isOpened = false;

  static inline const ComponentClass<LobbyDailyMissionOfferSectionView> registered;
};

}  // namespace game
