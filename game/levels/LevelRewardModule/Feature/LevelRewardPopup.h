#pragma once

#include "engine/widgets/Text.h"
#include "game/base/GameCommon/Infrastructure/Popup.h"
#include "game/base/NavigationModule/Infrastructure/NavigationParams.h"

namespace game {

struct LevelRewardPopupView final : PopupView {
  void Bind(Fields& fields) override {
    PopupView::Bind(fields);
    fields("amountText", amountText)("OnStartShowingGift", this, &LevelRewardPopupView::OnStartShowingGift);
  }
  void OnStartShowingGift() { StartShowingGift.Raise(); }

  Ref<engine::Text> amountText;
  Event<> StartShowingGift;
  static inline const ComponentClass<LevelRewardPopupView> registered;
};

// Shows what a level has brought, and goes by itself.
class LevelRewardPopupPresenter final : public Popup<LevelRewardPopupView> {
 public:
  explicit LevelRewardPopupPresenter(PopupServices& services) : Popup(services, {"Popups/LevelRewardPopup"}) {}

 protected:
  void Prepare(LevelRewardPopupView& view) override {
    view.amountText->SetText(std::to_string(Parameter(NavigationParams::PriceAmount)));
    UntilClose(view.StartShowingGift.Subscribe(
        [this] { Services().feedback.Play(AudioSoundParams::TutorialGift, VibrationPattern::Success); }));
  }
  Task<> Run(CancellationToken token) override {
    co_await engine::Delay(kSeconds, token);
    Close();
  }

 private:
  static constexpr double kSeconds = 1.7;
};

}  // namespace game
