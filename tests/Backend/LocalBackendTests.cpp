#include <gtest/gtest.h>
#include <httplib.h>

#include "Folders.h"
#include "backend/GrpcWeb.h"
#include "backend/LocalBackend.h"
#include "engine/data/Files.h"
#include "google/rpc/error_details.pb.h"
#include "tests/TestFolder.h"
#include "zephrane/protocol/functional/auth/v1/auth_service.pb.h"
#include "zephrane/protocol/functional/economy/v1/economy_service.pb.h"
#include "zephrane/protocol/functional/economy/v1/in_app_store_service.pb.h"
#include "zephrane/protocol/functional/statestorage/v1/state_storage_service.pb.h"
#include "zephrane/protocol/functional/tournament/v1/tournament_service.pb.h"

namespace backend {
namespace {

using namespace zephrane::protocol::functional;  // NOLINT

constexpr char kHint[] = "booster/openLetter";

// A player without a game: speaks the wire format by hand.
class LocalBackendTest : public testing::Test {
 protected:
  LocalBackendTest() { Start(); }

  LocalBackend::Options Options() const {
    const auto now = [this] {
      google::protobuf::Timestamp time;
      time.set_seconds(seconds);
      return time;
    };
    return {folder, contentFile, "key", 0, now, {}};
  }
  void Start() {
    backend.reset();
    backend = std::make_unique<LocalBackend>(Options());
    Login("phone");
  }

  void Login(const std::string& installation) {
    token.clear();
    auth::v1::AuthenticateRequest request;
    request.set_installation_uid(installation);
    request.add_include_fields()->set_field_name("user_balance");
    login = Send<auth::v1::AuthenticateResponse>("auth.v1.AuthV1Service/Authenticate", request);
    token = login.session().access_token();
  }

  // The answer, or an empty one with the trailers kept.
  template <class Answer>
  Answer Send(const std::string& method, const google::protobuf::Message& request) {
    httplib::Client client("https://localhost:" + std::to_string(backend->Port()));
    client.set_ca_cert_path(backend->CertificateFile().c_str());
    const std::string message = request.SerializeAsString();
    const std::string body = AnswerBody(message).substr(0, 5 + message.size());
    const auto result = client.Post("/zephrane.protocol.functional." + method,
                                    {{"x-zephrane-api-key", key}, {"Authorization", "Bearer " + token}}, body,
                                    "application/grpc-web+proto");
    Answer answer;
    trailers = result ? result->body : "no connection";
    if (!result || result->body.empty() || result->body[0] != 0) return answer;
    const auto* const bytes = reinterpret_cast<const unsigned char*>(result->body.data());
    const int length = bytes[1] << 24 | bytes[2] << 16 | bytes[3] << 8 | bytes[4];
    EXPECT_TRUE(answer.ParseFromArray(bytes + 5, length));
    trailers = result->body.substr(5 + length);
    return answer;
  }
  bool WasRefusedWith(int code) const {
    return trailers.find("grpc-status: " + std::to_string(code) + "\r\n") != std::string::npos;
  }

  static int64_t AmountOf(const economy::v1::UserBalance& balance, const std::string& item) {
    for (const auto& line : balance.items())
      if (line.item().name() == item) return line.amount();
    return -1;
  }
  economy::v1::UserBalance Balance() {
    return Send<economy::v1::GetUserBalanceResponse>("economy.v1.EconomyV1Service/GetUserBalance",
                                                     economy::v1::GetUserBalanceRequest())
        .balance();
  }
  economy::v1::UserBalance Update(const economy::v1::UpdateUserBalanceRequest& request) {
    return Send<economy::v1::UpdateUserBalanceResponse>("economy.v1.EconomyV1Service/UpdateUserBalance", request)
        .balance();
  }
  static void AddLine(economy::v1::UpdateUserBalanceRequest& request, const std::string& transaction, int64_t delta,
                      const std::string& source = "test", const std::string& reason = "test") {
    auto& operation = *request.add_operations();
    operation.mutable_performed_at()->set_seconds(1000);
    operation.set_transaction_id(transaction);
    operation.set_item_name(kHint);
    operation.set_source(source);
    operation.set_reason(reason);
    operation.set_delta_amount(delta);
  }

  const engine::TestFolder folder;
  std::string contentFile = std::string(kContentFolder) + "/backend/backend.json";
  int64_t seconds = 1'800'000'000;
  std::unique_ptr<LocalBackend> backend;
  auth::v1::AuthenticateResponse login;
  std::string key = "key", token, trailers;
};

TEST_F(LocalBackendTest, AnInstallationKeepsItsUserAcrossStarts) {
  EXPECT_TRUE(login.session().user().is_newly_created());
  EXPECT_GT(login.session().expired_at().seconds(), seconds + 60);
  EXPECT_TRUE(login.includes().has_user_balance());
  EXPECT_FALSE(login.includes().has_current_time());
  const std::string user = login.session().user().user_uid();
  Start();
  EXPECT_EQ(login.session().user().user_uid(), user);
  EXPECT_FALSE(login.session().user().is_newly_created());
}

// Each would overwrite what the other has saved.
TEST_F(LocalBackendTest, TwoDoNotKeepTheSamePlayers) { EXPECT_THROW(LocalBackend{Options()}, std::runtime_error); }

TEST_F(LocalBackendTest, OnlyAKeyAndALiveSessionOpenTheDoor) {
  EXPECT_GT(Balance().version(), 0);
  token = "made up";
  Balance();
  EXPECT_TRUE(WasRefusedWith(7));
  token = login.session().access_token();
  seconds += 3600;
  Balance();
  EXPECT_TRUE(WasRefusedWith(7));
  auth::v1::SessionRefreshRequest refresh;
  refresh.set_refresh_token(login.session().refresh_token());
  token =
      Send<auth::v1::SessionRefreshResponse>("auth.v1.AuthV1Service/SessionRefresh", refresh).session().access_token();
  EXPECT_GT(Balance().version(), 0);
  key = "wrong";
  Balance();
  EXPECT_TRUE(WasRefusedWith(7));
}

// Not an internal error, which clients take for a lost answer and repeat.
TEST_F(LocalBackendTest, SaysSoWhereItHasNoSuchCall) {
  for (const char* method : {"account.v1.AccountV1Service/ListMyUserProperties", "weather.v1.WeatherService/GetRain"}) {
    Send<statestorage::v1::ListMyStatesResponse>(method, statestorage::v1::ListMyStatesRequest());
    EXPECT_TRUE(WasRefusedWith(12)) << method << ": " << trailers;
  }
}

TEST_F(LocalBackendTest, ABalanceChangeIsAppliedOnceHoweverOftenItIsSent) {
  economy::v1::UpdateUserBalanceRequest request;
  request.set_source_version(Balance().version());
  AddLine(request, "gift", 5);
  AddLine(request, "gift", 5);
  backend->SetFaults([](const std::string&) { return Fault::LoseAnswer; });
  Update(request);
  backend->SetFaults(nullptr);
  Update(request);
  EXPECT_TRUE(WasRefusedWith(9));
  EXPECT_NE(trailers.find("grpc-status-details-bin: "), std::string::npos);
  EXPECT_EQ(AmountOf(Balance(), kHint), 10);

  Start();
  request.set_source_version(Balance().version());
  AddLine(request, "spend", -3);
  AddLine(request, "", 99, "inventory_sync", "final_accurate_value");
  EXPECT_EQ(AmountOf(Update(request), kHint), 7);
  EXPECT_EQ(AmountOf(Balance(), "queen"), 0);
}

TEST_F(LocalBackendTest, StatesAreReplacedByKeyAndSurviveAStart) {
  statestorage::v1::SaveMyStatesRequest request;
  for (const char* value : {"old", "new"}) {
    statestorage::v1::State& state = *request.add_states();
    state.set_key("journey");
    state.set_string_value(value);
  }
  Send<statestorage::v1::SaveMyStatesResponse>("statestorage.v1.StateStorageV1Service/SaveMyStates", request);
  Start();
  const auto states = Send<statestorage::v1::ListMyStatesResponse>("statestorage.v1.StateStorageV1Service/ListMyStates",
                                                                   statestorage::v1::ListMyStatesRequest());
  ASSERT_EQ(states.states_size(), 1);
  EXPECT_EQ(states.states(0).string_value(), "new");
}

TEST_F(LocalBackendTest, APaidInvoiceIsCreditedOnce) {
  economy::v1::IssueInvoiceRequest request;
  request.set_bundle_uid("bundle-hints5");
  const auto invoice = Send<economy::v1::IssueInvoiceResponse>("economy.v1.InAppStoreService/IssueInvoice", request);
  EXPECT_EQ(AmountOf(Balance(), kHint), 0);
  EXPECT_TRUE(backend->ConfirmPayment(invoice.payment_reference()));
  EXPECT_TRUE(backend->ConfirmPayment(invoice.payment_reference()));
  EXPECT_FALSE(backend->ConfirmPayment("unknown"));
  backend->ChangeUser(login.session().user().user_uid(), [](phrasewalk::backend::UserRecord& user) {
    auto& invoice = *user.add_invoices();
    invoice.set_payment_reference("old");
    invoice.set_bundle_uid("no longer sold");
  });
  EXPECT_FALSE(backend->ConfirmPayment("old"));
  EXPECT_EQ(AmountOf(Balance(), kHint), 5);
  request.set_bundle_uid("unknown");
  Send<economy::v1::IssueInvoiceResponse>("economy.v1.InAppStoreService/IssueInvoice", request);
  EXPECT_TRUE(WasRefusedWith(5));
}

TEST_F(LocalBackendTest, ALatePaymentBringsWhatWasSoldWhateverIsSoldToday) {
  economy::v1::IssueInvoiceRequest request;
  request.set_bundle_uid("bundle-hints5");
  const auto invoice = Send<economy::v1::IssueInvoiceResponse>("economy.v1.InAppStoreService/IssueInvoice", request);
  contentFile = folder + "/empty.json";
  engine::Files::Write(contentFile, "{}");
  Start();
  EXPECT_TRUE(backend->ConfirmPayment(invoice.payment_reference()));
  EXPECT_EQ(AmountOf(Balance(), kHint), 5);
}

TEST_F(LocalBackendTest, ATournamentIsJoinedPlayedAndClaimed) {
  const std::string service = "tournament.v1.TournamentService/";
  const auto list = [&] {
    return Send<tournament::v1::ListTournamentsResponse>(service + "ListTournaments",
                                                         tournament::v1::ListTournamentsRequest());
  };
  tournament::v1::JoinTournamentRequest join;
  join.set_tournament_key(list().user_tournaments(0).tournament().key());
  join.add_window_requests();
  const auto joined = Send<tournament::v1::JoinTournamentResponse>(service + "JoinTournament", join);
  EXPECT_EQ(joined.leaderboard_windows(0).participants_size(), 50);
  EXPECT_EQ(joined.me().position(), 1);
  Send<tournament::v1::JoinTournamentResponse>(service + "JoinTournament", join);
  EXPECT_TRUE(WasRefusedWith(9));

  seconds += 1000;
  tournament::v1::AddTournamentScoreRequest score;
  score.set_participation_uid(joined.participation_uid());
  score.add_scores()->set_add_score(1000);
  score.mutable_scores(0)->mutable_added_at()->set_seconds(seconds);
  tournament::v1::ClaimTournamentRewardRequest claim;
  claim.set_participation_uid(joined.participation_uid());
  Send<tournament::v1::ClaimTournamentRewardResponse>(service + "ClaimTournamentReward", claim);
  EXPECT_TRUE(WasRefusedWith(9));

  seconds = joined.user_tournament().end_time().seconds();
  Login("phone");
  // Earned in time, sent late.
  const auto added = Send<tournament::v1::AddTournamentScoreResponse>(service + "AddTournamentScore", score);
  EXPECT_EQ(added.me().position(), 1);
  EXPECT_EQ(list().user_tournaments(0).status(), tournament::v1::USER_TOURNAMENT_STATUS_REWARD_PENDING);
  const auto claimed = Send<tournament::v1::ClaimTournamentRewardResponse>(service + "ClaimTournamentReward", claim);
  EXPECT_EQ(claimed.score(), 1000);
  EXPECT_EQ(AmountOf(Balance(), "laurel1"), 1);
  EXPECT_EQ(list().user_tournaments(1).status(), tournament::v1::USER_TOURNAMENT_STATUS_NOT_PARTICIPATING);
}

}  // namespace
}  // namespace backend
