#pragma once

#include "game/online/ZephraneModule/Infrastructure/IServerNotificationsProcessor.h"
#include "game/online/ZephraneModule/Infrastructure/IZephraneAuthManager.h"
#include "game/player/UserProfile/Infrastructure/IAttributionWrapper.h"

namespace game {

// A login that succeeds when the test says so.
struct ScriptedLogin final : IZephraneAuthManager {
  // Sets the flag before raising the event, so that a listener that asks IsAuthorized already gets
  // true.
  void Succeed() {
    isAuthorized = true;
    OnLoginSuccess.Raise();
  }

  bool IsAuthorized() const override { return isAuthorized; }
  bool IsNewlyCreatedUser() const override { return false; }
  std::string UserId() const override { return "42"; }
  DateTime UserCreationDate() const override { return {}; }
  const LoginBundle& Includes() const override { return bundle; }
  void Initialize() override {}
  // Counts the attempt and completes with false without touching isAuthorized. The real outcome
  // comes later, from Succeed or from an event the test raises.
  Task<bool> AuthenticateAsync() override {
    ++attempts;
    return CompletedTask(false);
  }
  Task<> WaitUntilAnyAuthCompletedOrStartNew() override { return CompletedTask(); }

  // Adds a notification; without content where there is none.
  void Notify(const std::string& id, const std::string& type, bool isPersisted, const char* segment = nullptr) {
    // Appends to the bundle, so the notifications of earlier calls stay in it for the whole test.
    auto& notification = *bundle.add_notifications();
    notification.set_id(id);
    notification.set_notification_type(type);
    notification.set_persisted(isPersisted);
    // mutable_content would create the content by being called, so it is left alone without a
    // segment and the message keeps none.
    if (segment) (*notification.mutable_content()->mutable_fields())["newSegmentName"].set_string_value(segment);
  }

  bool isAuthorized = false;
  int attempts = 0;
  LoginBundle bundle;
};

// What attribution knows of the player, as the test sets it.
struct ScriptedCampaign final : IAttributionWrapper {
  const ConversionData& CachedConversionData() const override { return data; }
  bool IsInitialized() const override { return true; }
  const std::string& CachedMediaSource() const override { return mediaSource; }
  bool IsMediaSourceExists() const override { return !mediaSource.empty(); }
  void Initialize() override {}
  ConversionData data;
  std::string mediaSource;
};

// Keeps the requests to delete notifications.
struct DeletedNotifications final : IServerNotificationsProcessor {
  Task<wire::notification::v1::ListNotificationsResponse> ListNotificationsAsync(
      wire::notification::v1::ListNotificationsRequest, CancellationToken) override {
    return CompletedTask(wire::notification::v1::ListNotificationsResponse());
  }
  Task<wire::notification::v1::DeleteNotificationsResponse> DeleteNotificationsAsync(
      wire::notification::v1::DeleteNotificationsRequest request, CancellationToken) override {
    // One entry for each call, with its ids in order, so a test can tell one request for two ids
    // from two requests.
    requests.emplace_back(request.ids().begin(), request.ids().end());
    return CompletedTask(wire::notification::v1::DeleteNotificationsResponse());
  }
  NotificationDto MapToDto(const wire::notification::v1::Notification& message) const override {
    return {message.id(), {}, message.persisted(), message.notification_type(), message.content()};
  }
  std::vector<std::vector<std::string>> requests;
};

}  // namespace game
