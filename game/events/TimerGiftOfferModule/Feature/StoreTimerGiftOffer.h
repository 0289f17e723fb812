#pragma once

#include "engine/animation/Animator.h"
#include "engine/templates/Template.h"
#include "engine/widgets/Button.h"
#include "game/base/GameCommon/Infrastructure/IMultimediaController.h"
#include "game/base/GameCommon/Infrastructure/LocalizationTextComponent.h"
#include "game/events/TimerGiftOfferModule/Infrastructure/ITimerGiftOfferService.h"
#include "game/shop/OffersModule/Infrastructure/BaseOfferPresenter.h"
#include "game/shop/OffersModule/Infrastructure/FlyingGiftView.h"

namespace game {

struct StoreTimerGiftOfferView final : BaseOfferView {
  void Bind(Fields& fields) override {
    fields("animator", animator)("flyingGift", flyingGift)("timerText", timerText)("collectButton", collectButton);
    fields("localizationTextComponent", localizationTextComponent);
  }

  Ref<engine::Animator> animator;
  Ref<FlyingGiftView> flyingGift;
  Ref<engine::Text> timerText;
  Ref<engine::Button> collectButton;
  Ref<LocalizationTextComponent> localizationTextComponent;
  static inline const ComponentClass<StoreTimerGiftOfferView> registered;
};

// The free gift as the first row of the store.
class StoreTimerGiftOfferPresenter final : public BaseOfferPresenter<StoreTimerGiftOfferView, ITimerGiftOfferService> {
 public:
  StoreTimerGiftOfferPresenter(IL12& l12, IMultimediaController& multimediaController)
      : _l12(l12), _multimediaController(multimediaController) {}

 protected:
  void Initialize() override;

 private:
  void OnStateChanged(OfferState state);
  Task<> Collect(CancellationToken token);

  IL12& _l12;
  IMultimediaController& _multimediaController;
};

}  // namespace game
