#pragma once

#include <map>

#include "engine/core/Event.h"
#include "engine/platform/StandIn.h"

namespace engine {

// Knows which advertisement brought a player, and hears what the player brought in return.
class IAttribution {
 public:
  enum class LinkStatus { Found, NotFound, Error };
  struct DeepLink {
    LinkStatus status = LinkStatus::NotFound;
    bool isDeferred = false;  // opened before the game was installed
    ServiceValues values;
  };
  using Texts = std::map<std::string, std::string>;

  virtual ~IAttribution() = default;
  virtual void SetDebugMode(bool debug) = 0;
  // With `wantsConversionData` the answers below are raised.
  virtual void Configure(const std::string& developerKey, const std::string& appId, bool wantsConversionData) = 0;
  virtual void SetInviteTemplate(const std::string& templateId) = 0;
  // Lets the service see purchases by itself.
  virtual void ObservePurchases(bool isSandbox) = 0;
  virtual void Start() = 0;

  // Where the player came from, a JSON object; it may come again.
  Event<const std::string&> ConversionDataReceived;
  Event<const std::string&> ConversionDataFailed;
  Event<const DeepLink&> DeepLinkReceived;
  Event<const std::string&> InviteLinkGenerated;
  Event<const std::string&> InviteLinkFailed;
  Event<const std::string&> StoreLinkGenerated;
  // What the game was opened by, a JSON object.
  Event<const std::string&> AppOpenAttributionReceived;
  Event<const std::string&> AppOpenAttributionFailed;

  virtual void GenerateInviteLink(const Texts& parameters) = 0;
  // The service's own id of this installation.
  virtual std::string InstallationId() const = 0;
  // A line in the service's own log.
  virtual void Log(const std::string& tag, const std::string& line) = 0;

  virtual void SetUserId(const std::string& userId) = 0;
  virtual void SendEvent(const std::string& name, const Texts& parameters) = 0;
  virtual void SendAdRevenue(const std::string& network, const std::string& mediation, const std::string& currency,
                             double revenue, const Texts& parameters) = 0;
};

}  // namespace engine
