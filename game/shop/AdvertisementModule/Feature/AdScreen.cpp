#include "game/shop/AdvertisementModule/Feature/AdScreen.h"

#include "game/base/Helpers/Infrastructure/Find.h"

namespace game {

AdScreen::AdScreen(engine::IAdMediation& mediation) : _mediation(mediation) {
  Follow(AdUnitType::Interstitial);
  Follow(AdUnitType::Rewarded);
}

void AdScreen::Follow(AdUnitType type) {
  using Id = Channel::Id;
  engine::IAdMediation::Channel& network = _mediation.Of(ToFormat(type));
  _subscriptions.push_back(network.Displayed.Subscribe([this](Id id, auto&&...) {
    if (Shown* const shown = Find(_shown, id)) shown->isDisplayed = true;
  }));
  _subscriptions.push_back(network.RewardReceived.Subscribe([this, type](Id id, auto&&...) {
    if (_shown.contains(id)) Of(type).RewardReceived.Raise(id);
  }));
  _subscriptions.push_back(network.Hidden.Subscribe([this, type](Id id, auto&&...) {
    // A late report of the ad unit's last ad does not end this one.
    const Shown* const shown = Find(_shown, id);
    if (shown && shown->isDisplayed && End(id)) Of(type).Hidden.Raise(id);
  }));
  _subscriptions.push_back(network.DisplayFailed.Subscribe([this, type](Id id, const SdkError* error, auto&&...) {
    if (End(id)) Of(type).DisplayFailed.Raise(id, error ? *error : SdkError());
  }));
}

void AdScreen::Show(AdUnitType type, const std::string& adUnitId, const std::string& placement) {
  const int number = ++_lastNumber;
  _shown[adUnitId] = {number, false};
  try {
    _mediation.Show(ToFormat(type), adUnitId, placement);
  } catch (...) {
    End(adUnitId);
    throw;
  }
  Await(type, adUnitId, number).Forget();
}

Task<> AdScreen::Await(AdUnitType type, std::string adUnitId, int number) {
  int secondsToAppear = kSecondsToAppear, secondsToEnd = kSecondsToEnd;
  while (secondsToAppear > 0 && secondsToEnd > 0) {
    co_await engine::Delay(1, _disposed.get_token(), engine::TimeKind::Real);
    const Shown* const shown = Find(_shown, adUnitId);
    if (!shown || shown->number != number) co_return;
    if (engine::Time::Scale() == 0) continue;  // behind an ad the game stands still, and nobody waits for it
    --(shown->isDisplayed ? secondsToEnd : secondsToAppear);
  }
  End(adUnitId);
  if (secondsToEnd == 0) {
    Of(type).Hidden.Raise(adUnitId);
  } else {
    SdkError error;
    error.message = "The ad did not appear";
    Of(type).DisplayFailed.Raise(adUnitId, error);
  }
}

}  // namespace game
