/*
 * Writes telemetry events as one JSON object with an "events" list. Each record repeats the user,
 * segment and device next to its event, so it can be read without the others. The JSON writer
 * finds the fields through the Describe methods.
 */
#include "game/outside/CustomDataTrackerModule/Feature/EventDataJsonBuilder.h"

#include "engine/data/Json.h"
#include "engine/device/Device.h"

namespace game {
namespace {

// A platform's number is its index, so 0 gives "Desktop"; a new platform needs an entry here.
constexpr const char* kPlatforms[] = {"Desktop", "Android", "iOS"};  // by their value

// Keeps references instead of copies, so a record must not outlive the arguments of
// CreateEventData.
struct EventRecord {
  const std::string& userId;
  const std::string& segmentId;
  const UserEvent& event;
  const engine::DeviceInfo& device;

  template <class Fields>
  void Describe(Fields& fields) {
    fields("UserId", userId)("EventTime", event.unixEventTime)("EventName", event.eventName);
    fields("AppVersion", device.appVersion)("Platform", kPlatforms[static_cast<int>(device.platform)])(
        "ScreenName", event.screenName);
    fields("UserSegment", segmentId)("BundleId", device.appId)("CustomData", event.customData);
  }
};

struct Batch {
  std::vector<EventRecord> events;

  template <class Fields>
  void Describe(Fields& fields) {
    fields("events", events);
  }
};

}  // namespace

std::string EventDataJsonBuilder::CreateEventData(const std::string& userId, const std::string& segmentId,
                                                  const std::vector<UserEvent>& userEvents) {
  Batch batch;
  for (const UserEvent& event : userEvents) batch.events.push_back({userId, segmentId, event, engine::Device::Info()});
  return engine::Json::Write(batch);
}

}  // namespace game
