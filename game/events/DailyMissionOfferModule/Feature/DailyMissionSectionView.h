#pragma once

#include "engine/widgets/Button.h"
#include "game/base/GameCommon/Infrastructure/InteractiveHintView.h"
#include "game/base/GameCommon/Infrastructure/LocalizationTextComponent.h"
#include "game/events/DailyMissionOfferModule/Feature/DailyGoalPanelViews.h"
#include "game/shop/OffersModule/Infrastructure/FlyingGiftView.h"
#include "game/shop/OffersModule/Infrastructure/IOfferPresenter.h"

namespace game {

// The gift for today's missions: waiting, or collected.
class DailyMissionGiftPanelView final : public engine::Component {
 public:
  void SetCollected(bool isCollected) { animator->SetTrigger(isCollected ? "ClosedPassive" : "ClosedActive"); }
  // It opens and flies to the player.
  engine::Task<> Give(engine::CancellationToken token);
  // It is back, and closes.
  engine::Task<> Close(engine::CancellationToken token);

  void Bind(engine::Fields& fields) override { fields("animator", animator)("flyingGift", flyingGift); }

 private:
  engine::Ref<engine::Animator> animator;
  engine::Ref<FlyingGiftView> flyingGift;

  static inline const engine::ComponentClass<DailyMissionGiftPanelView> registered;
};

// The card at the foot of the lobby: small panels for the goals and, unfolded, large ones.
class LobbyDailyMissionOfferSectionView final : public BaseOfferView {
 public:
  // Shows the panels of these goals in their order. A kind without panels is left out.
  void ShowGoals(const DailyGoals& goals);
  engine::Ref<MinimalDailyGoalPanelView> SmallPanel(DailyGoalType type) const;

  bool IsOpened() const { return _isOpened; }
  void FoldInOut();
  engine::Task<> WaitForAnimation(engine::CancellationToken token);

  void Bind(engine::Fields& fields) override;

  engine::Ref<LocalizationTextComponent> localizationTextComponent;
  engine::Ref<engine::Text> timeLeftText;
  engine::Ref<engine::Button> timerHintButton, foldButton, backgroundButton;
  engine::Ref<InteractiveHintView> timerHint;
  engine::Ref<engine::Rect> tutorialOutline, foldCorner;
  engine::Ref<DailyMissionGiftPanelView> gift;

 private:
  engine::Ref<engine::Animator> animator;
  std::vector<engine::Ref<MinimalDailyGoalPanelView>> goals;
  std::vector<engine::Ref<DailyGoalPanelView>> expandedGoals;
  engine::Ref<engine::SceneObject> separator;
  bool _isOpened = false;

  static inline const engine::ComponentClass<LobbyDailyMissionOfferSectionView> registered;
};

}  // namespace game
