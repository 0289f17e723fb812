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
  static inline const ComponentClass<DailyChallengeWidgetView> registered;

  void ShowLockedState() { animator->SetTrigger("Locked"); }
  void ShowUnlockedState() { animator->SetTrigger("Idle"); }
  void PlayLockTapAnimation() { animator->SetTrigger("LockActivation"); }
  Task<> UnlockAsync(CancellationToken token) { return Play("Unlock", std::move(token)); }
  Task<> ShowAsync(CancellationToken token) { return Play("Show", std::move(token)); }

  engine::Button& PlayButton() const { return *playButton; }
  LocalizationTextComponent& LocalizationComponent() const { return *localizationTextComponent; }
  Ref<SceneObject> NotificationContainer() const { return notificationContainer; }
  // Draws the badge above the lobby while it is enabled.
  engine::DrawLayer& NotificationCanvas() const { return *notificationCanvas; }
  void SetProgress(float share) { progressSlider->SetValue(share); }

  void Bind(Fields& fields) override {
    fields("animator", animator)("playButton", playButton)("notificationContainer", notificationContainer);
    fields("notificationCanvas", notificationCanvas)("localizationTextComponent", localizationTextComponent);
    fields("progressSlider", progressSlider);
  }

 private:
  Task<> Play(engine::AnimationId trigger, CancellationToken token) {
    return AnimatorHelpers::PlayTriggerAwaitEnd(animator, trigger, std::move(token));
  }

  Ref<engine::Animator> animator;
  Ref<engine::Button> playButton;
  Ref<SceneObject> notificationContainer;
  Ref<engine::DrawLayer> notificationCanvas;
  Ref<LocalizationTextComponent> localizationTextComponent;
  Ref<engine::Slider> progressSlider;
};

}  // namespace game
