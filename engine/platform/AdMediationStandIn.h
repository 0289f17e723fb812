#pragma once

#include <set>

#include "engine/platform/IAdMediation.h"
#include "engine/platform/StandIn.h"
#include "engine/scene/SceneObject.h"

namespace engine {

class Container;

// Has an ad for every unit. In a window the player closes it after a few seconds, elsewhere it closes by itself. Behind
// it game time stands still, as on a phone.
// Script("AdMediation.UNIT", {plan}) plans the next ads of a unit, from load to load.
class AdMediationStandIn final : public StandIn, public IAdMediation {
 public:
  struct Plan {
    std::string loadError;     // why it does not load
    std::string displayError;  // why it does not show
    bool isRewarded = true;
    double revenue = 0.01;
    double seconds = 3;
    // What real networks do, too: "silent load" answers no request, "no end" never tells that the ad is over, "two
    // ends" tells it twice, "late reward" rewards after closing, and "throws" refuses to show it.
    std::string fault = {};

    template <class Fields>
    void Describe(Fields& fields) {
      fields("loadError", loadError)("displayError", displayError);
      fields("isRewarded", isRewarded)("revenue", revenue)("seconds", seconds)("fault", fault);
    }
  };

  explicit AdMediationStandIn(Container& container) : StandIn("AdMediation"), _container(container) {}

  void SetVerboseLogging(bool enabled) override { Record("SetVerboseLogging", "enabled", enabled); }
  void SetDoNotSell(bool doNotSell) override { Record("SetDoNotSell", "doNotSell", doNotSell); }
  void SetHasUserConsent(bool hasConsent) override { Record("SetHasUserConsent", "hasConsent", hasConsent); }
  void SetCreativeDebugger(bool enabled) override { Record("SetCreativeDebugger", "enabled", enabled); }
  void SetMuted(bool muted) override { Record("SetMuted", "muted", muted); }
  void SetExtraParameter(const std::string& name, const std::string& value) override {
    Record("SetExtraParameter", "name", name, "value", value);
  }
  void SetExtraParameter(AdFormat format, const std::string& unitId, const std::string& name,
                         const std::string& value) override;
  void SetLocalParameter(AdFormat format, const std::string& unitId, const std::string& name,
                         const std::string& value) override {
    Record("SetLocalParameter", "format", format, "unit", unitId, "name", name, "value", value);
  }

  void SetKey(const std::string&) override { Record("SetKey"); }
  void SetUserId(const std::string& userId) override { Record("SetUserId", "userId", userId); }
  void Initialize(const std::vector<std::string>& unitIds) override;
  bool IsTablet() const override { return Scripted("IsTablet", false); }
  void ShowDebugger() override { Record("ShowDebugger"); }

  void CreateBanner(const std::string& unitId, const std::string& position) override;
  void SetBannerRefresh(const std::string& unitId, bool enabled) override {
    Record("SetBannerRefresh", "unit", unitId, "enabled", enabled);
  }
  void ShowBanner(const std::string& unitId) override;
  void HideBanner(const std::string& unitId) override;

  void Load(AdFormat format, const std::string& unitId) override;
  bool IsReady(AdFormat, const std::string& unitId) const override { return _ready.contains(unitId); }
  void Show(AdFormat format, const std::string& unitId, const std::string& placement) override;

 private:
  Task<> Begin();
  // Shows the banner that is wanted, once it has loaded.
  void FillBanner();
  Task<> Fetch(AdFormat format, std::string unitId);
  Task<> Display(AdFormat format, std::string unitId, std::string placement);
  Task<> Watch(AdFormat format, std::string unitId, Plan plan, Ad ad);
  Ad Describe(AdFormat format, const std::string& unitId, const std::string& placement) const;

  Container& _container;
  std::map<std::string, Plan> _ready;  // by ad unit
  std::string _wantedBanner;           // its ad unit
  Ref<SceneObject> _banner;
  std::set<std::string> _withoutRetries;
};

}  // namespace engine
