#pragma once

#include "game/base/GameCommon/Infrastructure/Popup.h"
#include "game/base/NavigationModule/Infrastructure/NavigationParams.h"

namespace game {

// Shows how much the player got. Its animation says when the gift comes into view.
struct GiftOfferRewardPopupView final : PopupView {
  Event<> StartShowingGift;

  void SetAmount(int amount) { amountText->SetText(std::to_string(amount)); }
  void SetDescription(std::string description) {
    descriptionText->Owner().SetActive(true);
    descriptionText->SetText(std::move(description));
  }
  void OnStartShowingGift() { StartShowingGift.Raise(); }

  void Bind(Fields& fields) override {
    PopupView::Bind(fields);
    fields("amountText", amountText)("descriptionText", descriptionText);
    fields("OnStartShowingGift", this, &GiftOfferRewardPopupView::OnStartShowingGift);
  }

  Ref<engine::Text> amountText, descriptionText;
  static inline const ComponentClass<GiftOfferRewardPopupView> registered;
};

// Goes by itself when everything has been seen.
class GiftOfferRewardPopupPresenter final : public Popup<GiftOfferRewardPopupView> {
 public:
  explicit GiftOfferRewardPopupPresenter(PopupServices& services)
      : Popup(services, {"Popups/GiftOfferRewardPopup", ""}) {}

 protected:
  void Prepare(GiftOfferRewardPopupView& view) override {
    UntilClose(view.StartShowingGift.Subscribe(
        [this] { Services().feedback.Play(AudioSoundParams::GiftPopupOpen, VibrationPattern::Success); }));
    view.SetAmount(Parameter(NavigationParams::PriceAmount));
    const std::string description = Parameter(NavigationParams::Description);
    if (!description.empty()) view.SetDescription(description);
  }
  Task<> AfterInit() override {
    co_await Popup::AfterInit();
    Close();
  }
};

}  // namespace game
