#pragma once

#include <gmock/gmock.h>

#include <filesystem>

#include "Folders.h"
#include "app/BackendRoute.h"
#include "backend/GrpcWeb.h"
#include "backend/LocalBackend.h"
#include "engine/data/Files.h"
#include "engine/data/Log.h"
#include "game/base/GameCommon/Infrastructure/IInternetConnectionChecker.h"
#include "game/online/ZephraneModule/Feature/ZephraneClientAPI.h"
#include "game/online/ZephraneModule/Feature/ZephraneSettings.h"
#include "game/online/ZephraneModule/Infrastructure/IPermissionDeniedHandler.h"
#include "game/online/ZephraneModule/Infrastructure/IZephraneAuthManager.h"
#include "tests/TestFolder.h"
#include "tests/base/Helpers/ScriptedDebugMode.h"

namespace game {

// An internet that is there, whatever the test raises.
struct Connection final : IInternetConnectionChecker {
  bool WasLastConnectionSuccessful() const override { return true; }
  Task<bool> CheckInternetConnectionAsync(CancellationToken) override { return CompletedTask(true); }
  Task<bool> CheckConnectionWithinSomePeriodAsync(CancellationToken, int, int) override { return CompletedTask(true); }
};

// Notes who asked for a new login, and what should follow it.
struct LoginGuard final : IPermissionDeniedHandler {
  bool PermissionDeniedCheck(std::exception_ptr, std::function<void()> action) override {
    repeat.push_back(std::move(action));
    return false;
  }
  std::vector<std::function<void()>> repeat;
};

// The real client against the real backend: both are there, and a player is logged in.
class BackendTestBed : public testing::Test {
 protected:
  BackendTestBed() {
    engine::Files::SetDataFolder(folder);
    StartBackend();
    Login();
  }
  ~BackendTestBed() override {
    StopBackend();
    Loop::Shutdown();
  }

  // From here on nobody answers.
  void StopBackend() {
    UseTransport("localhost:1", "");  // the old one closes its connections
    backend.reset();
  }

  // Another start of the same backend has the same players, at another address.
  void StartBackend() {
    StopBackend();
    backend::LocalBackend::Options options;
    options.folder = folder + "/backend";
    options.contentFile = std::string(kContentFolder) + "/backend/backend.json";
    options.apiKey = "key";
    options.now = [this] {
      google::protobuf::Timestamp time;
      time.set_seconds(seconds);
      return time;
    };
    backend = std::make_unique<backend::LocalBackend>(std::move(options));
    UseTransport(backend->Host(), engine::Files::Read(backend->CertificateFile()).value_or(""));
    ZephraneSettings::StaticSettings().developmentKey = ZephraneSettings::StaticSettings().productionKey = "key";
  }

  void Login() {
    wire::auth::v1::AuthenticateRequest request;
    request.set_installation_uid("phone");
    for (const std::string& part : ZephraneSettings::StaticSettings().GetSelectedIncludeFieldKeys())
      request.add_include_fields()->set_field_name(part);
    ZephraneClientAPI::StartChannel();
    player.includes = Finish(ZephraneClientAPI::AuthenticateAsync(request)).includes();
  }

  // Runs frames until the task ends; its failure is the caller's.
  template <class T>
  T Finish(Task<T> task) {
    std::exception_ptr failure;
    std::optional<engine::detail::Valued<T>> result;
    engine::detail::Watch<T>(
        std::move(task), [&](auto value) { result.emplace(std::move(value)); },
        [&](std::exception_ptr thrown) { return failure = thrown, true; })
        .Forget();
    Loop::RunUntil([&] { return result || failure; });
    if (failure) std::rethrow_exception(failure);
    if constexpr (!std::is_void_v<T>) return std::move(result.value());
  }

  // What the latest call of a method asked for, such as "UpdateUserBalance".
  template <class Request>
  Request LastSent(const std::string& method) const {
    Request request;
    for (const engine::HttpRequest& sent : transport->requests)
      if (sent.url.ends_with("/" + method)) request.ParseFromString(sent.body.substr(5));
    return request;
  }

  // The way to the backend, with all that went over it.
  struct Transport final : engine::IHttpTransport {
    Transport(const std::string& address, const std::string& certificates)
        : route(std::make_shared<BackendRoute>(address, certificates)) {}
    Task<engine::HttpAnswer> Send(engine::HttpRequest request, CancellationToken token) override {
      requests.push_back(request);
      if (!refused.empty() && request.url.ends_with(refused))
        return CompletedTask(
            engine::HttpAnswer{200, {}, backend::RefusalBody({backend::StatusCode::InvalidArgument, "refused"})});
      if (!repeated.empty() && request.url.ends_with(repeated)) {
        repeated.clear();
        route->Send(request, token).Forget();
      }
      return route->Send(std::move(request), std::move(token));
    }
    const std::shared_ptr<BackendRoute> route;
    std::string repeated;  // the method whose next call arrives twice
    std::string refused;   // the method of which no call gets through
    std::vector<engine::HttpRequest> requests;
  };
  void UseTransport(const std::string& address, const std::string& certificates) {
    transport = std::make_shared<Transport>(address, certificates);
    engine::Http::SetTransport(transport);
  }

  struct Player final : IZephraneAuthManager {
    bool IsAuthorized() const override { return true; }
    bool IsNewlyCreatedUser() const override { return false; }
    std::string UserId() const override { return ZephraneClientAPI::UserId(); }
    DateTime UserCreationDate() const override { return {}; }
    const LoginBundle& Includes() const override { return includes; }
    void Initialize() override {}
    Task<bool> AuthenticateAsync() override { return CompletedTask(true); }
    Task<> WaitUntilAnyAuthCompletedOrStartNew() override { return CompletedTask(); }
    LoginBundle includes;
  };

  const engine::TestFolder folder;
  int64_t seconds = 1'800'000'000;
  engine::LogCapture log;
  std::unique_ptr<backend::LocalBackend> backend;
  std::shared_ptr<Transport> transport;
  Player player;
  LoginGuard guard;
};

}  // namespace game
