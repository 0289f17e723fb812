#pragma once

#include "engine/widgets/Text.h"
#include "game/base/GameCommon/Infrastructure/SimpleTapPopup.h"
#include "game/levels/BoostSystemModule/Infrastructure/IBoosterInventoryManager.h"
#include "game/outside/GeneralAnalyticsModule/Infrastructure/IGiftActivityAnalytics.h"
#include "game/player/Coins/Infrastructure/ICurrencyManager.h"

// How the lobby welcomes players to the duels.
namespace game {

struct MultiplayerWelcomePopupView final : SimpleTapPopupView {
  static inline const ComponentClass<MultiplayerWelcomePopupView> registered;
};

// What a duel is.
class MultiplayerWelcomePopupPresenter final : public SimpleTapPopup<MultiplayerWelcomePopupView> {
 public:
  explicit MultiplayerWelcomePopupPresenter(PopupServices& services)
      : SimpleTapPopup(
            services, {"Popups/MultiplayerDuelsWelcomePopup", AudioSoundParams::PopupOpen, VibrationPattern::Warning}) {
  }
};

struct MultiplayerWelcomeGiftPopupView final : SimpleTapPopupView {
  void Bind(Fields& fields) override {
    SimpleTapPopupView::Bind(fields);
    fields("firstAmountText", firstAmountText)("secondAmountText", secondAmountText);
  }

  Ref<engine::Text> firstAmountText, secondAmountText;
  static inline const ComponentClass<MultiplayerWelcomeGiftPopupView> registered;
};

// Gives some lamps and the first experience, and shows them. It goes by itself after a second.
class MultiplayerWelcomeGiftPopupPresenter final : public SimpleTapPopup<MultiplayerWelcomeGiftPopupView> {
 public:
  MultiplayerWelcomeGiftPopupPresenter(PopupServices& services, ICurrencyManager& currencyManager,
                                       IBoosterInventoryManager& boosterInventoryManager,
                                       IGiftActivityAnalytics& giftActivityAnalytics)
      : SimpleTapPopup(services, {"Popups/MultiplayerWelcomeGiftPopup", AudioSoundParams::TutorialGift,
                                  VibrationPattern::Success}),
        _currencyManager(currencyManager),
        _boosterInventoryManager(boosterInventoryManager),
        _giftActivityAnalytics(giftActivityAnalytics) {}

 protected:
  void Prepare(MultiplayerWelcomeGiftPopupView& view) override;
  Task<> Run(CancellationToken token) override;

 private:
  ICurrencyManager& _currencyManager;
  IBoosterInventoryManager& _boosterInventoryManager;
  IGiftActivityAnalytics& _giftActivityAnalytics;
};

}  // namespace game
