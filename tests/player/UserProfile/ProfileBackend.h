#pragma once

#include "engine/core/CompletionSource.h"
#include "game/base/Helpers/Infrastructure/IDebugMode.h"
#include "game/online/ZephraneModule/Infrastructure/IServerNotificationsProcessor.h"
#include "game/online/ZephraneModule/Infrastructure/IZephraneAuthManager.h"
#include "game/online/ZephraneModule/Infrastructure/IZephraneStateStorage.h"
#include "game/player/UserProfile/Infrastructure/IUserIdProvider.h"

namespace game {

// A backend that keeps the player's states, and hands them out at the next login.
struct ProfileBackend final : IZephraneAuthManager, IZephraneStateStorage, IServerNotificationsProcessor {
  using States = std::map<std::string, std::string>;

  bool IsAuthorized() const override { return true; }
  bool IsNewlyCreatedUser() const override { return isNew; }
  std::string UserId() const override { return "user"; }
  DateTime UserCreationDate() const override { return {}; }
  const LoginBundle& Includes() const override { return bundle; }
  void Initialize() override {}
  Task<bool> AuthenticateAsync() override { return CompletedTask(true); }
  Task<> WaitUntilAnyAuthCompletedOrStartNew() override { return CompletedTask(); }

  Task<wire::statestorage::v1::ListMyStatesResponse> ListMyStatesAsync(CancellationToken) override {
    throw std::logic_error("not asked for");
  }
  Task<wire::statestorage::v1::GetMyStateResponse> GetMyStateAsync(std::string, CancellationToken) override {
    throw std::logic_error("not asked for");
  }
  Task<bool> SaveMyStatesAsync(States states, CancellationToken, std::function<void()>,
                               std::function<void(std::exception_ptr)>) override {
    uploads.push_back(states);
    if (isBroken) throw std::runtime_error("broken");
    if (pending) return pending->Wait();
    for (auto& [key, text] : states) AddState(key, text);
    return CompletedTask(true);
  }

  Task<wire::notification::v1::ListNotificationsResponse> ListNotificationsAsync(
      wire::notification::v1::ListNotificationsRequest, CancellationToken) override {
    throw std::logic_error("not asked for");
  }
  Task<wire::notification::v1::DeleteNotificationsResponse> DeleteNotificationsAsync(
      wire::notification::v1::DeleteNotificationsRequest request, CancellationToken) override {
    deletions.emplace_back(request.ids().begin(), request.ids().end());
    return CompletedTask(wire::notification::v1::DeleteNotificationsResponse());
  }
  NotificationDto MapToDto(const wire::notification::v1::Notification& notification) const override {
    return {notification.id(), {}, notification.persisted(), notification.notification_type(), {}};
  }

  void AddState(const std::string& key, const std::string& text) {
    auto& state = *bundle.add_my_states();
    state.set_key(key);
    state.set_string_value(text);
  }

  bool isNew = false;
  LoginBundle bundle;
  std::vector<States> uploads;
  std::vector<std::vector<std::string>> deletions;
  std::optional<engine::CompletionSource<bool>> pending;  // decides what becomes of the uploads
  bool isBroken = false;
};

// A device that may be a tester's.
struct ProfileDevice final : IDebugMode, IUserIdProvider {
  std::map<std::string, std::string> GetDebugModeArguments() override { return {}; }
  bool SometimeWasStartedFromDebugDeeplink() override { return isTester; }
  void RememberUserAsTester() override { isTester = true; }
  std::optional<std::string> GetDebugModeArgument(const std::string&) override { return std::nullopt; }
  std::string UserId() const override { return ""; }
  bool isTester = false;
};

}  // namespace game
