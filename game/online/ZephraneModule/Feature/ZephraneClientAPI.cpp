#include "game/online/ZephraneModule/Feature/ZephraneClientAPI.h"

#include "engine/core/Loop.h"
#include "game/base/Helpers/Infrastructure/AddOrReplace.h"
#include "game/online/ZephraneModule/Feature/RequestInfoProvider.h"
#include "game/online/ZephraneModule/Feature/ZephraneSettings.h"

namespace game {
namespace {

struct State {
  std::unique_ptr<GrpcWebChannel> channel;
  std::string sessionRefreshToken;
  std::string sessionAccessToken;
  std::string userId;
  bool isNewlyCreatedUser = false;
  DateTime userCreationDate;
};

// Lasts as long as the run of the game.
State& Get() {
  static State state = [] {
    Loop::OnShutdown([] { Get() = {}; });
    return State();
  }();
  return state;
}

constexpr RpcMethod<&wire::auth::v1::AuthV1Service::Authenticate> kAuthenticate;
constexpr RpcMethod<&wire::auth::v1::AuthV1Service::SessionRefresh> kSessionRefresh;

}  // namespace

const std::string& ZephraneClientAPI::UserId() { return Get().userId; }
bool ZephraneClientAPI::IsNewlyCreatedUser() { return Get().isNewlyCreatedUser; }
DateTime ZephraneClientAPI::UserCreationDate() { return Get().userCreationDate; }
const std::string& ZephraneClientAPI::SessionRefreshToken() { return Get().sessionRefreshToken; }
const std::string& ZephraneClientAPI::SessionAccessToken() { return Get().sessionAccessToken; }

void ZephraneClientAPI::StartChannel() {
  const ZephraneSharedSettings& settings = ZephraneSettings::StaticSettings();
  const bool isPhone = engine::Device::Info().platform != engine::Platform::Desktop;
  const bool usesProxy = isPhone && settings.IsUseProxy() && !settings.proxyHost.empty() && !settings.proxyPort.empty();
  auto channel =
      std::make_unique<GrpcWebChannel>(ZephraneSettings::HostAddress, usesProxy ? settings.ProxyAddress() : "");
  channel->metadata = {{ZephraneSettings::ZephraneApiKey, settings.ProjectKey()}};
  Get().channel = std::move(channel);
}

GrpcWebChannel& ZephraneClientAPI::Channel() {
  if (!Get().channel) throw std::logic_error("The backend can't be called before the first login");
  return *Get().channel;
}

void ZephraneClientAPI::UpdateSessionData(const wire::auth::v1::Session& session) {
  Get().sessionRefreshToken = session.refresh_token();
  Get().sessionAccessToken = session.access_token();
  UpdateAuthorizationKey({ZephraneSettings::AuthorizationKey, "Bearer " + session.access_token()});
}

void ZephraneClientAPI::UpdateAuthorizationKey(std::pair<std::string, std::string> entry) {
  AddOrReplace(Channel().metadata, std::move(entry), &engine::HttpHeaders::value_type::first);
}

Task<wire::auth::v1::AuthenticateResponse> ZephraneClientAPI::AuthenticateAsync(
    wire::auth::v1::AuthenticateRequest request, CancellationToken token) {
  if (!Get().channel) StartChannel();
  auto response = co_await kAuthenticate(std::move(request), std::move(token));
  const wire::auth::v1::Session& session = response.session();
  State& state = Get();
  state.userId = session.user().user_uid();
  state.isNewlyCreatedUser = session.user().is_newly_created();
  if (session.user().has_created_at())
    state.userCreationDate =
        RequestInfoProvider::GetDateTimeFromUnixTimeStamp(session.user().created_at().seconds(), false);
  UpdateSessionData(session);
  co_return response;
}

Task<wire::auth::v1::SessionRefreshResponse> ZephraneClientAPI::RefreshSessionAsync(
    wire::auth::v1::SessionRefreshRequest request, CancellationToken token) {
  auto response = co_await kSessionRefresh(std::move(request), std::move(token));
  UpdateSessionData(response.session());
  co_return response;
}

}  // namespace game
