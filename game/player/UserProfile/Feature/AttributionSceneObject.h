#pragma once

#include "engine/platform/IAttribution.h"
#include "engine/scene/SceneObject.h"

namespace game {

// How the game shows itself to the attribution service. The developer key never ships with it.
struct AttributionSettings {
  std::string devKey;
  std::string appID;
  std::string templateId;  // of invite links
  bool isDebug = false;
  bool getConversionData = true;

  template <class Fields>
  void Describe(Fields& fields) {
    fields("devKey", devKey)("appID", appID)("templateId", templateId);
    fields("isDebug", isDebug)("getConversionData", getConversionData);
  }
};

// Runs the attribution service, and keeps what it told last. There is one in the game, which outlives the scenes.
class AttributionSceneObject final : public Component {
 public:
  using Texts = engine::IAttribution::Texts;
  using Values = std::map<std::string, std::optional<std::string>>;  // some come without a value

  static Ref<AttributionSceneObject> Instance();

  Event<const Values&> OnConversionDataSuccess;
  Event<const std::string&> OnInviteLinkGenerated;
  Event<const std::string&> OnInviteLinkGeneratedFailure;
  Event<const std::string&> OnOpenStoreLinkGenerated;
  Event<const engine::ServiceValues&> OnDeepLinkReceived;
  Event<const Texts&> OnAppAttributionDataReceived;

  // Empty until the first data.
  const Texts& AppAttributionData() const { return _appAttributionData; }

  void InitSDK();
  void GenerateInviteLink(const Texts& parameters) { _attribution->GenerateInviteLink(parameters); }

  void Inject(engine::Container& container) override;
  void OnCreate() override;

 private:
  void Listen(Event<const std::string&>& event, std::function<void(const std::string&)> handler);
  void ReceiveConversionData(const std::string& json);
  void ReceiveDeepLink(const engine::IAttribution::DeepLink& link);

  AttributionSettings _settings;
  engine::IAttribution* _attribution = nullptr;
  std::vector<Subscription> _subscriptions;
  Texts _appAttributionData;
};

}  // namespace game
