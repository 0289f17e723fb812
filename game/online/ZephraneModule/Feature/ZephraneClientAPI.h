#pragma once

#include "game/base/Helpers/Infrastructure/DateTime.h"
#include "game/online/ZephraneModule/Feature/GrpcWebChannel.h"
#include "game/online/ZephraneModule/Infrastructure/Wire.h"
#include "zephrane/protocol/functional/account/v1/account_service.pb.h"
#include "zephrane/protocol/functional/account/v1/profile_service.pb.h"
#include "zephrane/protocol/functional/auth/v1/auth_service.pb.h"
#include "zephrane/protocol/functional/configstorage/v1/config_storage_service.pb.h"
#include "zephrane/protocol/functional/demo/v1/demo_service.pb.h"
#include "zephrane/protocol/functional/economy/v1/economy_service.pb.h"
#include "zephrane/protocol/functional/economy/v1/in_app_store_service.pb.h"
#include "zephrane/protocol/functional/notification/v1/notification_service.pb.h"
#include "zephrane/protocol/functional/statestorage/v1/state_storage_service.pb.h"
#include "zephrane/protocol/functional/system/v1/system_service.pb.h"
#include "zephrane/protocol/functional/tournament/v1/tournament_service.pb.h"

namespace game {

// Calls one method of the backend: `answer = co_await method(request, token)`. It fails with RpcException, or with
// OperationCanceledException when the token is cancelled.
template <auto method>
struct RpcMethod;
template <class Service, class Request, class Answer,
          void (Service::*method)(google::protobuf::RpcController*, const Request*, Answer*,
                                  google::protobuf::Closure*)>
struct RpcMethod<method> {
  Task<Answer> operator()(Request request, CancellationToken token = {}) const;
};

// The one way to the backend: its calls, and the session that they are made in. Main thread only.
class ZephraneClientAPI {
 public:
  // Begins anew, without a login; calls on their way are not disturbed.
  static void StartChannel();

  static const std::string& UserId();  // empty before the first login
  static bool IsNewlyCreatedUser();
  static DateTime UserCreationDate();
  static const std::string& SessionRefreshToken();
  static const std::string& SessionAccessToken();

  // These two also take over the session that they answer with. The login starts the channel if need be.
  static Task<wire::auth::v1::AuthenticateResponse> AuthenticateAsync(wire::auth::v1::AuthenticateRequest request,
                                                                      CancellationToken token = {});
  static Task<wire::auth::v1::SessionRefreshResponse> RefreshSessionAsync(wire::auth::v1::SessionRefreshRequest request,
                                                                          CancellationToken token = {});

  static constexpr RpcMethod<&wire::statestorage::v1::StateStorageV1Service::ListMyStates> ListMyStatesAsync{};
  static constexpr RpcMethod<&wire::statestorage::v1::StateStorageV1Service::SaveMyStates> SaveMyStatesAsync{};
  static constexpr RpcMethod<&wire::statestorage::v1::StateStorageV1Service::GetMyState> GetMyStateAsync{};
  static constexpr RpcMethod<&wire::system::v1::SystemV1Service::GetTime> GetServerTimeAsync{};
  static constexpr RpcMethod<&wire::configstorage::v1::ConfigStorageV1Service::GetActiveConfig> GetAppConfigAsync{};
  static constexpr RpcMethod<&wire::account::v1::AccountV1Service::UpdateMyCustomUserProperties>
      UpdateCustomUserProperty{};
  static constexpr RpcMethod<&wire::account::v1::AccountV1Service::DeleteMyCustomUserProperties>
      DeleteCustomUserProperty{};
  static constexpr RpcMethod<&wire::account::v1::AccountV1Service::ListMyCustomUserProperties>
      ListCustomUserProperties{};
  static constexpr RpcMethod<&wire::account::v1::AccountV1Service::ListMyUserProperties> ListUserProperties{};
  static constexpr RpcMethod<&wire::account::v1::AccountV1Service::UpdateInstallationAttribution>
      UpdateInstallationAttributionInfo{};
  static constexpr RpcMethod<&wire::demo::v1::DemoV1Service::Ping> Ping{};
  static constexpr RpcMethod<&wire::demo::v1::DemoV1Service::Echo> Say{};
  static constexpr RpcMethod<&wire::economy::v1::EconomyV1Service::GetUserBalance> GetUserBalance{};
  static constexpr RpcMethod<&wire::economy::v1::EconomyV1Service::UpdateUserBalance> UpdateUserBalance{};
  static constexpr RpcMethod<&wire::notification::v1::NotificationService::ListNotifications> ListNotifications{};
  static constexpr RpcMethod<&wire::notification::v1::NotificationService::DeleteNotifications> DeleteNotifications{};
  static constexpr RpcMethod<&wire::economy::v1::InAppStoreService::ListValuePropositions> ListValuePropositionsIAP{};
  static constexpr RpcMethod<&wire::economy::v1::InAppStoreService::IssueInvoice> IssueInvoiceIAP{};
  static constexpr RpcMethod<&wire::tournament::v1::TournamentService::JoinTournament> JoinTournamentAsync{};
  static constexpr RpcMethod<&wire::tournament::v1::TournamentService::ListTournaments> ListTournamentsAsync{};
  static constexpr RpcMethod<&wire::tournament::v1::TournamentService::AddTournamentScore> AddTournamentScoreAsync{};
  static constexpr RpcMethod<&wire::tournament::v1::TournamentService::ClaimTournamentReward>
      CollectTournamentRewardAsync{};
  static constexpr RpcMethod<&wire::tournament::v1::TournamentService::GetTournamentState> GetTournamentStateAsync{};
  static constexpr RpcMethod<&wire::account::v1::ProfileService::UpdateMyProfile> UpdateUserProfileAsync{};

  // Throws std::logic_error before the first login.
  static GrpcWebChannel& Channel();

 private:
  static void UpdateSessionData(const wire::auth::v1::Session& session);
  static void UpdateAuthorizationKey(std::pair<std::string, std::string> entry);
};

template <class Service, class Request, class Answer,
          void (Service::*method)(google::protobuf::RpcController*, const Request*, Answer*,
                                  google::protobuf::Closure*)>
Task<Answer> RpcMethod<method>::operator()(Request request, CancellationToken token) const {
  Answer answer;
  RpcCall call(std::move(token));
  typename Service::Stub service(&ZephraneClientAPI::Channel());
  (service.*method)(&call, &request, &answer, nullptr);
  co_await call.answer;
  co_return answer;
}

}  // namespace game
