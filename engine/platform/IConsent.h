#pragma once

#include <optional>
#include <string>
#include <vector>

#include "engine/core/Task.h"

namespace engine {

// Asks players for their consent to the use of their data, and keeps what they said.
class IConsent {
 public:
  // What a player said about one user of data.
  struct Given {
    std::string dataProcessor, templateId, version, type, history;
    bool status = false;
    bool isEssential = false;

    template <class Fields>
    void Describe(Fields& fields) {
      fields("dataProcessor", dataProcessor)("templateId", templateId)("version", version)("type", type);
      fields("history", history)("status", status)("isEssential", isEssential);
    }
  };
  struct Status {
    std::string error;  // why the service could not start; then the rest is empty
    bool shouldCollect = false;
    std::vector<Given> consents;
    std::string countryCode, regionCode;  // where the player is

    template <class Fields>
    void Describe(Fields& fields) {
      fields("error", error)("shouldCollect", shouldCollect)("consents", consents);
      fields("countryCode", countryCode)("regionCode", regionCode);
    }
  };
  struct Response {
    bool hasAnswered = true;  // false when the player left without a choice
    std::vector<Given> consents;

    template <class Fields>
    void Describe(Fields& fields) {
      fields("hasAnswered", hasAnswered)("consents", consents);
    }
  };

  virtual ~IConsent() = default;
  virtual void SetDebugMode(bool debug) = 0;
  virtual bool IsDebugMode() const = 0;
  virtual Task<Status> Initialize() = 0;
  virtual bool IsInitialized() const = 0;
  virtual Task<Response> ShowFirstLayer() = 0;
  // The consents as advertisers read them; nothing where there are none.
  virtual Task<std::optional<std::string>> RequestTcfString() = 0;
  // Whether the player forbade the device to let advertisers follow. May throw.
  virtual bool IsAdTrackingLimited() = 0;
};

}  // namespace engine
