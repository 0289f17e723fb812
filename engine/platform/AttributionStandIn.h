/*
 * Imitates an attribution service that records calls and reports its findings through events.
 * Start sets off Convert if conversion data was asked for, and GenerateInviteLink sets off Invite.
 * Neither call waits, so a handler should be attached before them.
 */
#pragma once

#include "engine/platform/IAttribution.h"

namespace engine {

// Every player came by themselves, unless it is told otherwise: Script("Attribution.ConversionData", {table}).
class AttributionStandIn final : public StandIn, public IAttribution {
 public:
  AttributionStandIn() : StandIn("Attribution") {}

  void SetDebugMode(bool debug) override { Record("SetDebugMode", "debug", debug); }
  // Must come before Start, which looks at the flag kept here. The first argument is left out of
  // the record.
  void Configure(const std::string&, const std::string& appId, bool wantsConversionData) override {
    Record("Configure", "appId", appId, "wantsConversionData", wantsConversionData);
    _wantsConversionData = wantsConversionData;
  }
  void SetInviteTemplate(const std::string& templateId) override { Record("SetInviteTemplate", "id", templateId); }
  void ObservePurchases(bool isSandbox) override { Record("ObservePurchases", "isSandbox", isSandbox); }
  void Start() override {
    Record("Start");
    // Each further Start asks again and raises the event again.
    if (_wantsConversionData) Convert().Forget();
  }

  // Invite takes its own copy of the parameters, as it can outlive this call and the caller's
  // table.
  void GenerateInviteLink(const Texts& parameters) override { Invite(parameters).Forget(); }
  std::string InstallationId() const override;
  void Log(const std::string& tag, const std::string& line) override { Record("Log", "tag", tag, "line", line); }

  void SetUserId(const std::string& userId) override { Record("SetUserId", "userId", userId); }
  void SendEvent(const std::string& name, const Texts& parameters) override {
    Record("SendEvent", "name", name, "parameters", parameters);
  }
  void SendAdRevenue(const std::string& network, const std::string& mediation, const std::string& currency,
                     double revenue, const Texts& parameters) override {
    Record("SendAdRevenue", "network", network, "mediation", mediation, "currency", currency, "revenue", revenue,
           "parameters", parameters);
  }

 private:
  Task<> Convert();
  Task<> Invite(Texts parameters);

  // Without Configure, Start only records itself.
  bool _wantsConversionData = false;
};

}  // namespace engine
