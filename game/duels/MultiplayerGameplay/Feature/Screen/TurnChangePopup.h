#pragma once

#include "game/base/GameCommon/Infrastructure/Popup.h"
#include "game/duels/MultiplayerGameplay/Infrastructure/MultiplayerPopupOptions.h"

namespace game {

class TurnChangePopupView final : public PopupView {
 public:
  // Raised in the middle of the opponent's banner.
  Event<> BannerMidpointReached;

  Task<> PlayTurnChangeAnimationAsync(SessionType side);
  // For the animation.
  void OnOpponentTurnBannerMidpointReached() { BannerMidpointReached.Raise(); }

  void Bind(Fields& fields) override;

 private:
  Ref<engine::Animator> bannerAnimator;

  static inline const ComponentClass<TurnChangePopupView> registered;
};

// A pencil that crosses the screen: whose turn it is. The time waits until it has passed.
class TurnChangePopupPresenter final : public Popup<TurnChangePopupView> {
 public:
  explicit TurnChangePopupPresenter(PopupServices& services)
      : Popup(services, {.prefab = "Popups/PlayerTurnTitlePopup",
                         .openSound = AudioSoundParams::MultiplayerTurnChange,
                         .openVibration = VibrationPattern::SoftImpact}) {}

 protected:
  void Prepare(TurnChangePopupView& view) override;
  Task<> PrepareAsync() override;
};

}  // namespace game
