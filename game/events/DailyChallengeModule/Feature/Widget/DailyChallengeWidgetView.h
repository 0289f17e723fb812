#pragma once

#include "engine/scene/Canvas.h"
#include "engine/widgets/Button.h"
#include "engine/widgets/Slider.h"
#include "game/base/GameCommon/Infrastructure/LocalizationTextComponent.h"
#include "game/base/Helpers/Infrastructure/AnimatorHelpers.h"
#include "game/shop/OffersModule/Infrastructure/IOfferPresenter.h"

namespace game {

// A calendar leaf with the days of the month that are won.
class DailyChallengeWidgetView final : public BaseOfferView {
 public:
  static inline const engine::ComponentClass<DailyChallengeWidgetView> registered;

  void ShowLockedState() { animator->SetTrigger("Locked"); }
  void ShowUnlockedState() { animator->SetTrigger("Idle"); }
  void PlayLockTapAnimation() { animator->SetTrigger("LockActivation"); }
  engine::Task<> UnlockAsync(engine::CancellationToken token) { return Play("Unlock", std::move(token)); }
  engine::Task<> ShowAsync(engine::CancellationToken token) { return Play("Show", std::move(token)); }

  engine::Button& PlayButton() const { return *playButton; }
  LocalizationTextComponent& LocalizationComponent() const { return *localizationTextComponent; }
  engine::Ref<engine::SceneObject> NotificationContainer() const { return notificationContainer; }
  // Draws the badge above the lobby while it is enabled.
  engine::DrawLayer& NotificationCanvas() const { return *notificationCanvas; }
  void SetProgress(float share) { progressSlider->SetValue(share); }

  void Bind(engine::Fields& fields) override {
    fields("animator", animator)("playButton", playButton)("notificationContainer", notificationContainer);
    fields("notificationCanvas", notificationCanvas)("localizationTextComponent", localizationTextComponent);
    fields("progressSlider", progressSlider);
  }

 private:
  engine::Task<> Play(engine::AnimationId trigger, engine::CancellationToken token) {
    return AnimatorHelpers::PlayTriggerAwaitEnd(animator, trigger, std::move(token));
  }

  engine::Ref<engine::Animator> animator;
  engine::Ref<engine::Button> playButton;
  engine::Ref<engine::SceneObject> notificationContainer;
  engine::Ref<engine::DrawLayer> notificationCanvas;
  engine::Ref<LocalizationTextComponent> localizationTextComponent;
  engine::Ref<engine::Slider> progressSlider;
};

}  // namespace game
