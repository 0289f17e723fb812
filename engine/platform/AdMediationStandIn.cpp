/*
 * Imitates an ad network: calls are recorded, and coroutines raise the events a real one would
 * send. Fetch turns the script of a unit into a plan and stores it in _ready, which is what
 * IsReady looks at. Show hands over to Display, which takes the plan out again, reports the
 * display, lets Watch run the ad and then reports the end. Banners stay in _ready, and FillBanner
 * shows the wanted one.
 */
#include "engine/platform/AdMediationStandIn.h"

#include "engine/draw/Window.h"
#include "engine/platform/AdView.h"
#include "engine/platform/StoppedTime.h"
#include "engine/templates/Template.h"

namespace engine {

void AdMediationStandIn::Initialize(const std::vector<std::string>& unitIds) {
  Record("Initialize", "units", unitIds);
  Begin().Forget();
}
void AdMediationStandIn::CreateBanner(const std::string& unitId, const std::string& position) {
  Record("CreateBanner", "unit", unitId, "position", position);
  Fetch(AdFormat::Banner, unitId).Forget();
}
void AdMediationStandIn::ShowBanner(const std::string& unitId) {
  Record("ShowBanner", "unit", unitId);
  _wantedBanner = unitId;
  FillBanner();
}
// Called by ShowBanner and after each successful load, so the banner appears whichever of the two
// comes last. A banner that is already there is kept, and its revenue is not reported again.
void AdMediationStandIn::FillBanner() {
  if (_banner || !_ready.contains(_wantedBanner)) return;
  _banner = Instantiate(_container, Assets::Load<SceneObject>("Engine/Banner"));
  const Ad ad = Describe(AdFormat::Banner, _wantedBanner, {});
  Of(AdFormat::Banner).RevenuePaid.Raise(_wantedBanner, &ad);
}
void AdMediationStandIn::HideBanner(const std::string& unitId) {
  Record("HideBanner", "unit", unitId);
  // Forgets the wanted unit, so that a load still on its way does not bring the banner back.
  _wantedBanner.clear();
  if (_banner) _banner->Destroy();
}
void AdMediationStandIn::Load(AdFormat format, const std::string& unitId) {
  Record("Load", "format", format, "unit", unitId);
  Fetch(format, unitId).Forget();
}
void AdMediationStandIn::SetExtraParameter(AdFormat format, const std::string& unitId, const std::string& name,
                                           const std::string& value) {
  Record("SetExtraParameter", "format", format, "unit", unitId, "name", name, "value", value);
  // Takes effect at the next failure, even for a fetch that is already running.
  if (name == "disable_auto_retries" && value == "true") _withoutRetries.insert(unitId);
}
void AdMediationStandIn::Show(AdFormat format, const std::string& unitId, const std::string& placement) {
  Record("Show", "format", format, "unit", unitId, "placement", placement);
  // This fault strikes inside the call itself, not as an event. The ad is used up by it, so the
  // unit has to load again.
  const auto ready = _ready.find(unitId);
  if (ready != _ready.end() && ready->second.fault == "throws") {
    _ready.erase(ready);
    throw std::runtime_error("The ad network has thrown");
  }
  Display(format, unitId, placement).Forget();
}

Task<> AdMediationStandIn::Begin() {
  co_await NextFrame();
  Initialized.Raise();
}

// A unit that has failed is asked again by itself, unless the game does that.
Task<> AdMediationStandIn::Fetch(AdFormat format, std::string unitId) {
  // Waits 2, 4, 8, 16, 32 and then 64 seconds between attempts. The script is read anew for each
  // attempt, so a later plan can succeed.
  for (double pause = 2;; pause = std::min(pause * 2, 64.0)) {
    co_await NextFrame();
    const Plan plan = Scripted(unitId, Plan());
    if (plan.fault == "silent load") co_return;
    if (plan.loadError.empty()) {
      // Stored before the event, so that a handler finds the ad ready and Describe finds its
      // revenue.
      _ready[unitId] = plan;
      const Ad ad = Describe(format, unitId, {});
      Of(format).Loaded.Raise(unitId, &ad);
      FillBanner();
      co_return;
    }
    Error error;
    error.code = 204;
    error.message = plan.loadError;
    error.waterfall = Waterfall{"Stand-in", "", 1};
    Of(format).LoadFailed.Raise(unitId, &error);
    // Looked up after the event, so a handler of LoadFailed can still turn the retries off.
    if (_withoutRetries.contains(unitId)) co_return;
    co_await Delay(pause);
    // Another Load may have succeeded during the pause; going on would report a second ad.
    if (_ready.contains(unitId)) co_return;
  }
}

Task<> AdMediationStandIn::Display(AdFormat format, std::string unitId, std::string placement) {
  Channel& channel = Of(format);
  // Must come before the extract, as Describe reads the revenue from _ready and would find 0
  // afterwards.
  const Ad ad = Describe(format, unitId, placement);
  // One load serves one display: a second Show without a new load ends in DisplayFailed.
  const auto ready = _ready.extract(unitId);
  const Plan plan = ready ? ready.mapped() : Plan{{}, "The ad is not ready"};
  co_await NextFrame();
  if (!plan.displayError.empty()) {
    Error error;
    error.code = -1;
    error.message = plan.displayError;
    channel.DisplayFailed.Raise(unitId, &error, &ad);
    co_return;
  }
  channel.Displayed.Raise(unitId, &ad);
  channel.CreativeIdFound.Raise(unitId, ad.creativeId);
  // Revenue is reported when the ad appears, before anyone has watched it to the end.
  channel.RevenuePaid.Raise(unitId, &ad);
  co_await Watch(format, unitId, plan, ad);
  // Only the end is withheld: a reward that was earned in Watch has already been reported.
  if (plan.fault == "no end") co_return;
  channel.Hidden.Raise(unitId, &ad);
  if (plan.fault == "two ends") channel.Hidden.Raise(unitId, &ad);
  if (plan.fault == "late reward") channel.RewardReceived.Raise(unitId, &ad);
}

// The reward is earned when the countdown ends, whenever the player then closes the ad.
Task<> AdMediationStandIn::Watch(AdFormat format, std::string unitId, Plan plan, Ad ad) {
  // Lives until the coroutine ends, so game time stands still until the ad is closed. The waits
  // for the ad therefore count real time; in game time they would not end.
  const StoppedTime stoppedTime;
  Ref<AdView> view;
  if (Window::IsOpen()) {
    const Ref<SceneObject> canvas = Instantiate(_container, Assets::Load<SceneObject>("Engine/Advertisement"));
    view = canvas->GetAllBelow<AdView>().at(0);
    // Rounded up to whole seconds: 2.5 shows a countdown from 3.
    co_await Quiet(view->CountDown(static_cast<int>(std::ceil(plan.seconds))));
  } else {
    co_await Delay(plan.seconds, {}, TimeKind::Real);
  }
  if (format == AdFormat::Rewarded && plan.isRewarded && plan.fault != "late reward")
    Of(format).RewardReceived.Raise(unitId, &ad);
  // Without a window there is no view, and the ad is over as soon as its time is.
  if (view) co_await Quiet(view->Closed());
}

IAdMediation::Ad AdMediationStandIn::Describe(AdFormat format, const std::string& unitId,
                                              const std::string& placement) const {
  // Picked by the number of the format, so the order must match that of AdFormat.
  static constexpr const char* formats[] = {"BANNER", "INTER", "REWARDED"};
  const auto ready = _ready.find(unitId);
  Ad ad;
  ad.unitId = unitId;
  ad.format = formats[static_cast<size_t>(format)];
  ad.networkName = "Stand-in";
  ad.placement = placement;
  ad.creativeId = "creative-" + unitId;
  ad.revenuePrecision = "exact";
  // 0 for a unit that has no ad ready.
  ad.revenue = ready == _ready.end() ? 0 : ready->second.revenue;
  ad.waterfall = Waterfall{"Stand-in", "", 1};
  ad.latency = 1;
  return ad;
}

}  // namespace engine
