#include "game/duels/MultiplayerCore/Feature/MultiplayerWelcomePopups.h"

#include "game/duels/MultiplayerCore/Infrastructure/IMultiplayerFeatureStatus.h"
#include "game/levels/BoostSystemModule/Infrastructure/BoosterIds.h"
#include "game/player/Coins/Infrastructure/CurrencyIds.h"

namespace game {
namespace {

constexpr double kTimeToWait = 1;  // seconds
constexpr char kGiftSource[] = "multiplayer tutorial welcome gift popup", kGiftReason[] = "multiplayer_tutorial_reward";

}  // namespace

void MultiplayerWelcomeGiftPopupPresenter::Prepare(MultiplayerWelcomeGiftPopupView& view) {
  SimpleTapPopup::Prepare(view);
  const WelcomeGiftPopupOptions gift = Parameter(kWelcomeGiftPopupOptions);
  _currencyManager.TryAdd(CurrencyIds::Xp, gift.xpAmount, kGiftSource, kGiftReason);
  _boosterInventoryManager.GiveBooster(BoosterIds::OpenLetterBooster, gift.boosterOpenLetterAmount, kGiftSource,
                                       kGiftReason);
  _giftActivityAnalytics.SendGiftClaimedEvent(GiftPlacement::Tutorial);
  view.firstAmountText->SetText(std::to_string(gift.boosterOpenLetterAmount));
  view.secondAmountText->SetText(std::to_string(gift.xpAmount));
}

Task<> MultiplayerWelcomeGiftPopupPresenter::Run(CancellationToken token) {
  co_await AnimatorHelpers::WaitForAnyAnimationEndsAsync(PopupView()->animator, token);
  co_await engine::Delay(kTimeToWait, token);
  Close();
}

}  // namespace game
