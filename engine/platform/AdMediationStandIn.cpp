#include "engine/platform/AdMediationStandIn.h"

#include "engine/draw/Window.h"
#include "engine/platform/AdView.h"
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
  const Ad ad = Describe(AdFormat::Banner, unitId, {});
  if (IsReady(AdFormat::Banner, unitId)) Of(AdFormat::Banner).RevenuePaid.Raise(unitId, &ad);
}
void AdMediationStandIn::Load(AdFormat format, const std::string& unitId) {
  Record("Load", "format", format, "unit", unitId);
  Fetch(format, unitId).Forget();
}
void AdMediationStandIn::Show(AdFormat format, const std::string& unitId, const std::string& placement) {
  Record("Show", "format", format, "unit", unitId, "placement", placement);
  Display(format, unitId, placement).Forget();
}

Task<> AdMediationStandIn::Begin() {
  co_await NextFrame();
  Initialized.Raise();
}

Task<> AdMediationStandIn::Fetch(AdFormat format, std::string unitId) {
  co_await NextFrame();
  const Plan plan = Scripted(unitId, Plan());
  if (!plan.loadError.empty()) {
    Error error;
    error.code = 204;
    error.message = plan.loadError;
    Of(format).LoadFailed.Raise(unitId, &error);
    co_return;
  }
  _ready[unitId] = plan;
  const Ad ad = Describe(format, unitId, {});
  Of(format).Loaded.Raise(unitId, &ad);
}

Task<> AdMediationStandIn::Display(AdFormat format, std::string unitId, std::string placement) {
  Channel& channel = Of(format);
  const Ad ad = Describe(format, unitId, placement);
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
  channel.RevenuePaid.Raise(unitId, &ad);
  co_await Watch(plan.seconds);
  if (format == AdFormat::Rewarded && plan.isRewarded) channel.RewardReceived.Raise(unitId, &ad);
  channel.Hidden.Raise(unitId, &ad);
}

Task<> AdMediationStandIn::Watch(double seconds) {
  if (!Window::IsOpen()) {
    co_await Delay(seconds, {}, TimeKind::Real);
    co_return;
  }
  const Ref<SceneObject> canvas = Instantiate(_container, Assets::Load<SceneObject>("Engine/Advertisement"));
  co_await Quiet(canvas->GetAllBelow<AdView>().at(0)->Watch(static_cast<int>(std::ceil(seconds))));
}

IAdMediation::Ad AdMediationStandIn::Describe(AdFormat format, const std::string& unitId,
                                              const std::string& placement) const {
  static constexpr const char* formats[] = {"BANNER", "INTER", "REWARDED"};
  const auto ready = _ready.find(unitId);
  Ad ad;
  ad.unitId = unitId;
  ad.format = formats[static_cast<size_t>(format)];
  ad.networkName = "Stand-in";
  ad.placement = placement;
  ad.creativeId = "creative-" + unitId;
  ad.revenuePrecision = "exact";
  ad.revenue = ready == _ready.end() ? 0 : ready->second.revenue;
  ad.waterfall = Waterfall{"Stand-in", "", 1};
  ad.latency = 1;
  return ad;
}

}  // namespace engine
