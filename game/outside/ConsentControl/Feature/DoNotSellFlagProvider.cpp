/*
 * Works out the do not sell flag from the region, the device's setting and the player's stored
 * choice. The profile keeps two values: the player's own choice, and the flag last in force, which
 * reveals a change since the previous session. The region must be known before Initialize, or the
 * flag becomes false as it does outside the USA.
 */
#include "game/outside/ConsentControl/Feature/DoNotSellFlagProvider.h"

#include "engine/data/Log.h"
#include "game/player/UserProfile/Infrastructure/AdvertisementSettingsData.h"

namespace game {

void DoNotSellFlagProvider::Initialize() {
  if (!_consentService.IsUsaRegion()) {
    _doNotSellFlag = false;
    return;
  }
  _doNotSellFlag = FindActualFlag();
  // Needs the flag set above, as it reads the optional without a check.
  TrackChange();
  _analytics.TrackDoNotSellState(*_doNotSellFlag);
}

void DoNotSellFlagProvider::UpdateDoNotSellFlag(bool doNotSellFlag, bool forceUpdate) {
  if (!forceUpdate && !CanModify()) {
    Log::Warning("DoNotSellFlagProvider: Cannot modify Do Not Sell flag in the current context.");
    return;
  }
  const bool before = _doNotSellFlag.value_or(false);
  _doNotSellFlag = doNotSellFlag;
  // A flag that the device forces is not stored as the player's choice. With tracking limited and
  // the flag true, userDoNotSell becomes false while lastDoNotSell becomes true.
  KeepUserFlag(IsPersonalized() && doNotSellFlag);
  KeepLastFlag(doNotSellFlag);
  // Raised after the profile is up to date, and even if the flag has the same value as before.
  // Initialize does not raise it.
  OnDoNotSellChanged.Raise(doNotSellFlag);
  _analytics.SendDoNotSellChangedEvent(doNotSellFlag, before);
  _analytics.TrackDoNotSellState(doNotSellFlag);
}

void DoNotSellFlagProvider::CheckAndUpdateDoNotSellFlagIfNeeded() {
  if (!_consentService.IsUsaRegion()) return;
  const bool actual = FindActualFlag();
  // A flag not yet set differs from both true and false, so it is updated too. The update is
  // forced because CanModify refuses while the device limits tracking.
  if (_doNotSellFlag != actual) UpdateDoNotSellFlag(actual, true);
}

bool DoNotSellFlagProvider::IsPersonalized() {
  try {
    return !_platform.IsAdTrackingLimited();
  } catch (const std::exception& exception) {
    Log::Error("[AndroidAdvertisingTrackingService] Error checking IsLimitAdTrackingEnabled: {}", exception.what());
    _crashlyticsManager.SendException(exception);
    // A setting that can't be read counts as limited, so in the USA the data is not sold.
    return false;
  }
}

bool DoNotSellFlagProvider::FindActualFlag() {
  if (IsPersonalized()) return _userProfile.Get<AdvertisementSettingsData>().userDoNotSell;
  KeepUserFlag(false);
  return true;
}

void DoNotSellFlagProvider::TrackChange() {
  const bool flag = *_doNotSellFlag;
  // Copied before KeepLastFlag overwrites the stored flag, or there would be nothing to compare
  // with.
  const AdvertisementSettingsData before = _userProfile.Get<AdvertisementSettingsData>();
  KeepLastFlag(flag);
  if (!before.isFirstDoNotSellFlagUpdate && before.lastDoNotSell != flag)
    _analytics.SendDoNotSellChangedEvent(flag, before.lastDoNotSell);
}

void DoNotSellFlagProvider::KeepUserFlag(bool flag) {
  AdvertisementSettingsData data = _userProfile.Get<AdvertisementSettingsData>();
  // std::exchange gives back the old value, so the profile is written only on a change.
  if (std::exchange(data.userDoNotSell, flag) != flag) _userProfile.Set(data);
}

void DoNotSellFlagProvider::KeepLastFlag(bool flag) {
  AdvertisementSettingsData data = _userProfile.Get<AdvertisementSettingsData>();
  // The first update is saved even if the flag equals the stored one, so that the next session can
  // compare.
  const bool isFirst = std::exchange(data.isFirstDoNotSellFlagUpdate, false);
  if (std::exchange(data.lastDoNotSell, flag) != flag || isFirst) _userProfile.Set(data);
}

}  // namespace game
