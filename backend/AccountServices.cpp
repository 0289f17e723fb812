/*
 * Answers the backend's calls about accounts: sign-in and sessions, the time, profiles, custom
 * properties, saved states, notifications and the app's configuration. Authenticate finds or
 * creates the user's record and attaches it to the call; the handlers that work on a user reach it
 * through AsCall(controller).User(). Those that alter the record set changesUser, and a request is
 * declined by throwing a Refusal. No handler runs its Closure, so the response is complete as soon
 * as the handler returns.
 */
#include <google/protobuf/util/time_util.h>

#include "backend/Services.h"
#include "zephrane/protocol/functional/account/v1/account_service.pb.h"
#include "zephrane/protocol/functional/account/v1/profile_service.pb.h"
#include "zephrane/protocol/functional/auth/v1/auth_service.pb.h"
#include "zephrane/protocol/functional/configstorage/v1/config_storage_service.pb.h"
#include "zephrane/protocol/functional/demo/v1/demo_service.pb.h"
#include "zephrane/protocol/functional/notification/v1/notification_service.pb.h"
#include "zephrane/protocol/functional/statestorage/v1/state_storage_service.pb.h"
#include "zephrane/protocol/functional/system/v1/system_service.pb.h"

namespace backend {

using google::protobuf::Closure;
using google::protobuf::RpcController;
using phrasewalk::backend::UserRecord;
using namespace zephrane::protocol::functional;  // NOLINT: the services' packages all live there

namespace {

constexpr char kAppConfig[] = "AppConfig";
constexpr int kSessionSeconds = 60 * 60;

// Built anew from the shared content on each call. The version stays 1, so it does not tell a
// client that the content has changed.
configstorage::v1::Config AppConfig(const Shared& shared) {
  configstorage::v1::Config config;
  config.set_key(kAppConfig);
  config.set_version(1);
  *config.mutable_struct_value() = shared.content.app_config();
  return config;
}

// Removes the entries for which the given predicate is true; the parameter called name is that
// predicate. The rest keep their order, and having no match is no error.
template <class Entries, class Name>
void RemoveNamed(Entries& entries, const Name& name) {
  entries.erase(std::remove_if(entries.begin(), entries.end(), name), entries.end());
}

// Sessions are kept in two maps of Shared: an access token leads to the user and the expiry, and a
// refresh token leads to the access token. NewSession adds to both and SessionRefresh removes from
// both, so the maps must change together.
class AuthService final : public auth::v1::AuthV1Service {
 public:
  explicit AuthService(Shared& shared) : _shared(shared) {}

  void Authenticate(RpcController* controller, const auth::v1::AuthenticateRequest* request,
                    auth::v1::AuthenticateResponse* response, Closure*) override {
    // Without this check, all installations that send no id would share a single user.
    if (request->installation_uid().empty())
      throw Refusal(StatusCode::InvalidArgument, "installation_uid is missing", "AUTH_ERROR_REASON_VALIDATION_ERROR");
    Call& call = AsCall(controller);
    call.user = _shared.users.FindByInstallation(request->installation_uid());
    const bool isNew = !call.user;
    // Add returns a reference, so the call points to that record and not to the temporary that is
    // passed in.
    if (isNew) call.user = &_shared.users.Add(NewUser(request->installation_uid()));
    UserRecord& user = call.User();
    *user.mutable_last_authenticated_at() = _shared.now();
    if (request->has_attribution_info()) *user.mutable_attribution_info() = request->attribution_info();
    call.changesUser = isNew;  // the time alone can wait, or nobody gets in while the disk is full

    *response->mutable_session() = NewSession(user);
    // Has to come after the assignment above, which replaces the whole session together with its
    // user.
    response->mutable_session()->mutable_user()->set_is_newly_created(isNew);
    for (const auto& field : request->include_fields())
      Include(field.field_name(), user, *response->mutable_includes());
  }

  void SessionRefresh(RpcController*, const auth::v1::SessionRefreshRequest* request,
                      auth::v1::SessionRefreshResponse* response, Closure*) override {
    // Goes from the refresh token to the access token and from there to the session. An unknown
    // refresh token is turned into accessTokens.end(), so a miss at either step ends in the same
    // refusal. The expiry is not compared, so a session past its hour can be renewed while its
    // entry exists.
    const auto refresh = _shared.refreshTokens.find(request->refresh_token());
    const auto session = refresh == _shared.refreshTokens.end() ? _shared.accessTokens.end()
                                                                : _shared.accessTokens.find(refresh->second);
    if (session == _shared.accessTokens.end())
      throw Refusal(StatusCode::PermissionDenied, "Unknown session", "AUTH_ERROR_REASON_SESSION_NOT_FOUND");
    // Looked up before the erase, which destroys the entry that holds the user's uid.
    const UserRecord& user = *_shared.users.Find(session->second.userUid);
    // The old pair goes before the new one is made, so a refresh token works only once.
    _shared.accessTokens.erase(session);
    _shared.refreshTokens.erase(refresh);
    *response->mutable_session() = NewSession(user);
  }

 private:
  UserRecord NewUser(const std::string& installationUid) const {
    UserRecord user;
    user.set_installation_uid(installationUid);
    user.mutable_user()->set_user_uid(NewUid());
    // Keeps the low 31 bits, so the seed lies between 0 and 2147483647 and is never negative: a
    // hash of 0x80000005 gives 5. std::hash promises equal results only within one run of the
    // program, so the stored seed is the one to use, not a new calculation.
    user.mutable_user()->set_seed(static_cast<int32_t>(std::hash<std::string>()(installationUid) & 0x7FFFFFFF));
    *user.mutable_user()->mutable_created_at() = _shared.now();
    user.set_balance_version(1);
    // Items without a positive starting amount are skipped here.
    for (const auto& item : _shared.content.items())
      if (item.starting_amount() > 0) AddAmount(user, item.item().name(), item.starting_amount());
    return user;
  }

  // Makes the tokens and enters them in both maps, so a session returned from here can be used at
  // once.
  auth::v1::Session NewSession(const UserRecord& user) {
    auth::v1::Session session;
    session.set_session_uid(NewUid());
    session.set_access_token(NewUid());
    session.set_refresh_token(NewUid());
    session.set_installation_uid(user.installation_uid());
    *session.mutable_user() = user.user();
    // Counts in whole seconds: a session made at second 1,000 expires at 4,600. The client and the
    // map get the same number.
    const int64_t expiresAt = _shared.now().seconds() + kSessionSeconds;
    session.mutable_expired_at()->set_seconds(expiresAt);
    _shared.accessTokens[session.access_token()] = {user.user().user_uid(), expiresAt};
    _shared.refreshTokens[session.refresh_token()] = session.access_token();
    return session;
  }

  // Adds the one part that the field names. An unknown name adds nothing and is no error, and a
  // repeated name just writes the same part again.
  void Include(const std::string& field, const UserRecord& user, auth::v1::Includes& includes) const {
    if (field == "my_states") *includes.mutable_my_states() = user.states();
    if (field == "my_custom_user_properties") *includes.mutable_my_custom_user_properties() = user.properties();
    if (field == "app_config") *includes.mutable_app_config() = AppConfig(_shared);
    if (field == "current_time") *includes.mutable_current_time() = _shared.now();
    if (field == "notifications") *includes.mutable_notifications() = user.notifications();
    if (field == "user_balance") *includes.mutable_user_balance() = BalanceOf(_shared, user);
    // Calling the mutable accessor is enough to mark this part as present, though it stays empty.
    if (field == "in_app_purchase_config") includes.mutable_in_app_purchase_config();
    // Authenticate has already set this time, so the client sees the present sign-in and not the
    // one before.
    if (field == "my_system_user_properties")
      *includes.mutable_my_system_user_properties()->mutable_last_authenticated_at() = user.last_authenticated_at();
  }

  Shared& _shared;
};

// Reads the same clock that dates new users and sessions, and needs no user for it.
class SystemService final : public system::v1::SystemV1Service {
 public:
  explicit SystemService(Shared& shared) : _shared(shared) {}
  void GetTime(RpcController*, const system::v1::GetTimeRequest*, system::v1::GetTimeResponse* response,
               Closure*) override {
    *response->mutable_time() = _shared.now();
  }

 private:
  Shared& _shared;
};

class DemoService final : public demo::v1::DemoV1Service {
 public:
  explicit DemoService(Shared& shared) : _shared(shared) {}
  void Ping(RpcController*, const demo::v1::PingRequest*, demo::v1::PingResponse* response, Closure*) override {
    *response->mutable_timestamp() = _shared.now();
    response->set_pong("pong");
  }
  // The name "Ann" gives "Hello, Ann"; an empty name leaves just "Hello, ".
  void Echo(RpcController*, const demo::v1::EchoRequest* request, demo::v1::EchoResponse* response, Closure*) override {
    response->set_greeting_message("Hello, " + request->name());
  }

 private:
  Shared& _shared;
};

// Holds no state of its own: each handler works on the record of the call's user, and those that
// write get it through Change.
class AccountService final : public account::v1::AccountV1Service {
 public:
  void UpdateInstallationAttribution(RpcController* controller,
                                     const account::v1::UpdateInstallationAttributionRequest* request,
                                     account::v1::UpdateInstallationAttributionResponse*, Closure*) override {
    *Change(controller).mutable_attribution_info() = request->attribution_info();
  }
  void UpdateMyCustomUserProperties(RpcController* controller,
                                    const account::v1::UpdateMyCustomUserPropertiesRequest* request,
                                    account::v1::UpdateMyCustomUserPropertiesResponse*, Closure*) override {
    UserRecord& user = Change(controller);
    // Each property replaces the one of the same name and goes to the end: writing a to [a, b]
    // gives [b, a]. Properties that the request does not name stay, and if it names one twice, the
    // later value wins.
    for (const account::v1::UserProperty& property : request->properties()) {
      RemoveNamed(*user.mutable_properties(), [&](const auto& old) { return old.name() == property.name(); });
      *user.add_properties() = property;
    }
  }
  void ListMyCustomUserProperties(RpcController* controller, const account::v1::ListMyCustomUserPropertiesRequest*,
                                  account::v1::ListMyCustomUserPropertiesResponse* response, Closure*) override {
    *response->mutable_properties() = AsCall(controller).User().properties();
  }
  void DeleteMyCustomUserProperties(RpcController* controller,
                                    const account::v1::DeleteMyCustomUserPropertiesRequest* request,
                                    account::v1::DeleteMyCustomUserPropertiesResponse*, Closure*) override {
    // Names that do not exist are passed over, but the record counts as changed even then.
    UserRecord& user = Change(controller);
    for (const std::string& name : request->names())
      RemoveNamed(*user.mutable_properties(), [&](const auto& property) { return property.name() == name; });
  }

 private:
  // Ties the mark to the access, so a handler that writes through this cannot forget to set
  // changesUser.
  static UserRecord& Change(RpcController* controller) {
    AsCall(controller).changesUser = true;
    return AsCall(controller).User();
  }
};

class ProfileService final : public account::v1::ProfileService {
 public:
  void UpdateMyProfile(RpcController* controller, const account::v1::UpdateMyProfileRequest* request,
                       account::v1::UpdateMyProfileResponse* response, Closure*) override {
    const account::v1::Profile& profile = request->profile();
    // A name needs 1 to 11 characters. The avatar is checked only if the request has one, and then
    // an empty one is refused as well.
    const bool isNameFit = Fits(profile.name(), 11);
    if (!isNameFit || (profile.has_avatar() && !Fits(profile.avatar(), 255)))
      throw Refusal(StatusCode::InvalidArgument, "The name or the avatar is too short or too long",
                    "ACCOUNT_ERROR_REASON_VALIDATION_ERROR");
    // Reached only after the checks, so a refused request leaves the record as it was. The profile
    // is replaced as a whole: a request without an avatar drops the stored one.
    Call& call = AsCall(controller);
    *call.User().mutable_profile() = profile;
    call.changesUser = true;
    *response->mutable_profile() = profile;
  }

 private:
  // Counts characters, not bytes.
  static bool Fits(const std::string& text, int longest) {
    // In UTF-8 the bytes that continue a character look like 10xxxxxx, which the mask turns into
    // 0x80; only the others are counted. "né" with a single é takes three bytes, 6E C3 A9, and
    // counts as 2. A separate combining accent counts as a character of its own.
    const auto length = std::count_if(text.begin(), text.end(), [](char c) { return (c & 0xC0) != 0x80; });
    return length >= 1 && length <= longest;
  }
};

class StateStorageService final : public statestorage::v1::StateStorageV1Service {
 public:
  void ListMyStates(RpcController* controller, const statestorage::v1::ListMyStatesRequest*,
                    statestorage::v1::ListMyStatesResponse* response, Closure*) override {
    *response->mutable_states() = AsCall(controller).User().states();
  }
  void GetMyState(RpcController* controller, const statestorage::v1::GetMyStateRequest* request,
                  statestorage::v1::GetMyStateResponse* response, Closure*) override {
    // SaveMyStates leaves one state for each key it writes, so the loop need not stop at the first
    // match.
    for (const statestorage::v1::State& state : AsCall(controller).User().states())
      if (state.key() == request->key()) *response->mutable_state() = state;
    // The response itself tells whether a state was found, as the loop sets it only on a match.
    if (!response->has_state()) throw Refusal(StatusCode::NotFound, "No state is named " + request->key());
  }
  void SaveMyStates(RpcController* controller, const statestorage::v1::SaveMyStatesRequest* request,
                    statestorage::v1::SaveMyStatesResponse*, Closure*) override {
    Call& call = AsCall(controller);
    auto& states = *call.User().mutable_states();
    // A state takes the place of the stored one with the same key, without a comparison of the
    // two; states under other keys stay. If a key comes twice in one request, the later state
    // wins.
    for (const statestorage::v1::State& state : request->states()) {
      RemoveNamed(states, [&](const auto& old) { return old.key() == state.key(); });
      *states.Add() = state;
    }
    call.changesUser = true;
  }
};

class NotificationService final : public notification::v1::NotificationService {
 public:
  void ListNotifications(RpcController* controller, const notification::v1::ListNotificationsRequest*,
                         notification::v1::ListNotificationsResponse* response, Closure*) override {
    *response->mutable_notifications() = AsCall(controller).User().notifications();
  }
  void DeleteNotifications(RpcController* controller, const notification::v1::DeleteNotificationsRequest* request,
                           notification::v1::DeleteNotificationsResponse*, Closure*) override {
    Call& call = AsCall(controller);
    const auto& ids = request->ids();
    // One pass removes all the listed notifications, and ids that match none are ignored.
    RemoveNamed(*call.User().mutable_notifications(),
                [&](const auto& notice) { return std::find(ids.begin(), ids.end(), notice.id()) != ids.end(); });
    call.changesUser = true;
  }
};

class ConfigStorageService final : public configstorage::v1::ConfigStorageV1Service {
 public:
  explicit ConfigStorageService(Shared& shared) : _shared(shared) {}
  void GetActiveConfig(RpcController*, const configstorage::v1::GetActiveConfigRequest* request,
                       configstorage::v1::GetActiveConfigResponse* response, Closure*) override {
    // The key must match exactly, including case. The answer comes from the same function as the
    // "app_config" part of a sign-in, so the two agree.
    if (request->key() != kAppConfig)
      throw Refusal(StatusCode::NotFound, "No configuration is named " + request->key());
    *response->mutable_config() = AppConfig(_shared);
  }

 private:
  Shared& _shared;
};

}  // namespace

// Four of the eight services keep a reference to shared, so it has to outlive the list. The other
// four need nothing beyond the call they are given.
void AddAccountServices(Shared& shared, Services& to) {
  to.push_back(std::make_unique<AuthService>(shared));
  to.push_back(std::make_unique<SystemService>(shared));
  to.push_back(std::make_unique<DemoService>(shared));
  to.push_back(std::make_unique<AccountService>());
  to.push_back(std::make_unique<ProfileService>());
  to.push_back(std::make_unique<StateStorageService>());
  to.push_back(std::make_unique<NotificationService>());
  to.push_back(std::make_unique<ConfigStorageService>(shared));
}

}  // namespace backend
