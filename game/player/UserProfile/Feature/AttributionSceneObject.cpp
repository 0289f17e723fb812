#include "game/player/UserProfile/Feature/AttributionSceneObject.h"

#include <fmt/format.h>

#include <nlohmann/json.hpp>

#include "engine/core/Container.h"
#include "game/base/Core/Infrastructure/Settings.h"

namespace game {

namespace {

Ref<AttributionSceneObject> instance;

// Nothing where the text is no JSON object.
std::optional<AttributionSceneObject::Values> ParseValues(const std::string& json) {
  const auto table = nlohmann::json::parse(json, nullptr, false);
  if (!table.is_object()) return std::nullopt;
  AttributionSceneObject::Values values;
  for (const auto& [key, value] : table.items()) {
    std::optional<std::string>& text = values[key];
    if (value.is_string())
      text = value.get<std::string>();
    else if (!value.is_null())
      text = value.dump();
  }
  return values;
}

std::string ToText(const engine::ServiceValue& value) {
  return std::visit([](const auto& held) { return fmt::format("{}", held); }, value);
}

}  // namespace

Ref<AttributionSceneObject> AttributionSceneObject::Instance() { return instance; }

void AttributionSceneObject::Inject(engine::Container& container) {
  _attribution = &container.Resolve<engine::IAttribution>();
}

void AttributionSceneObject::OnCreate() {
  if (instance) return Owner().Destroy();
  instance = *this;
  Owner().Keep();
  _settings = LoadSettings<AttributionSettings>("AttributionSceneObject");
}

void AttributionSceneObject::Listen(Event<const std::string&>& event, std::function<void(const std::string&)> handler) {
  _subscriptions.push_back(event.Subscribe(std::move(handler)));
}

void AttributionSceneObject::InitSDK() {
  engine::IAttribution& service = *_attribution;
  const auto logAs = [&service](const char* tag) {
    return [&service, tag](const std::string& text) { service.Log(tag, text); };
  };
  _subscriptions.clear();
  Listen(service.ConversionDataReceived, [this](const std::string& json) { ReceiveConversionData(json); });
  Listen(service.ConversionDataFailed, logAs("didReceiveConversionDataWithError"));
  Listen(service.AppOpenAttributionReceived, logAs("onAppOpenAttribution"));
  Listen(service.AppOpenAttributionFailed, logAs("onAppOpenAttributionFailure"));
  Listen(service.InviteLinkGenerated, [this](const std::string& link) {
    OnInviteLinkGenerated.Raise(link);
    Log::Info("Invite link generated: {}", link);
  });
  Listen(service.InviteLinkFailed, [this](const std::string& error) {
    OnInviteLinkGeneratedFailure.Raise(error);
    Log::Info("Invite link generation failed: {}", error);
  });
  Listen(service.StoreLinkGenerated, [this](const std::string& link) {
    OnOpenStoreLinkGenerated.Raise(link);
    Log::Info("Open store link generated: {}", link);
  });

  service.SetDebugMode(_settings.isDebug);
  service.Configure(_settings.devKey, _settings.appID, _settings.getConversionData);
  _subscriptions.push_back(service.DeepLinkReceived.Subscribe(
      [this](const engine::IAttribution::DeepLink& link) { ReceiveDeepLink(link); }));
  service.SetInviteTemplate(_settings.templateId);
  service.ObservePurchases(_settings.isDebug);
  service.Start();
}

void AttributionSceneObject::ReceiveConversionData(const std::string& json) {
  _attribution->Log("didReceiveConversionData", json);
  const std::optional<Values> values = ParseValues(json);
  if (!values) return;
  _appAttributionData.clear();
  for (const auto& [key, value] : *values)
    if (value) _appAttributionData[key] = *value;
  OnAppAttributionDataReceived.Raise(_appAttributionData);
  OnConversionDataSuccess.Raise(*values);
}

void AttributionSceneObject::ReceiveDeepLink(const engine::IAttribution::DeepLink& link) {
  Log::Info("Deep link received");
  for (const auto& [key, value] : link.values) Log::Info("Deep link key: {} value: {}", key, ToText(value));
  switch (link.status) {
    case engine::IAttribution::LinkStatus::Found:
      _attribution->Log("OnDeepLink", link.isDeferred ? "This is a deferred deep link" : "This is a direct deep link");
      if (!link.values.empty()) OnDeepLinkReceived.Raise(link.values);
      break;
    case engine::IAttribution::LinkStatus::NotFound:
      _attribution->Log("OnDeepLink", "Deep link not found");
      break;
    default:
      _attribution->Log("OnDeepLink", "Deep link error");
  }
}

}  // namespace game
