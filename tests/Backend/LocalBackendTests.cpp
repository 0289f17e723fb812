/*
 * Drives a LocalBackend as a client would, over HTTPS on localhost with gRPC-Web frames, and
 * checks sessions, balances, states, invoices and tournaments. The fixture starts a backend and
 * logs in as "phone" before the test body runs. From then on a request goes out through Send with
 * the current key and token, and its trailers stay behind for WasRefusedWith. Tests steer through
 * shared fields: moving seconds moves the backend's clock, and Start puts a new backend over the
 * same folder to show what was saved. The tournament fixture also remembers a participation, which
 * its later calls refer to.
 */
#include <gtest/gtest.h>
#include <httplib.h>

#include "Folders.h"
#include "backend/GrpcWeb.h"
#include "backend/LocalBackend.h"
#include "backend/Rivals.h"
#include "engine/data/Files.h"
#include "google/rpc/error_details.pb.h"
#include "tests/TestFolder.h"
#include "zephrane/protocol/functional/account/v1/profile_service.pb.h"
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

  // The clock reads seconds through this at the moment it is asked, so a test that changes seconds
  // moves a running backend in time. The folder and contentFile are passed when a backend is made,
  // so a new contentFile needs a Start.
  LocalBackend::Options Options() const {
    const auto now = [this] {
      google::protobuf::Timestamp time;
      time.set_seconds(seconds);
      return time;
    };
    return {folder, contentFile, "key", 0, now, {}};
  }
  void Start() {
    // The old backend must be gone before the new one is made, because a second one over the same
    // folder throws. Assigning directly would construct the new one while the old one still lived.
    backend.reset();
    backend = std::make_unique<LocalBackend>(Options());
    Login("phone");
  }

  void Login(const std::string& installation) {
    // A login must not depend on an earlier session, so the old token is dropped first. If the
    // login fails, the token stays empty, as the answer is then an empty message.
    token.clear();
    auth::v1::AuthenticateRequest request;
    request.set_installation_uid(installation);
    request.add_include_fields()->set_field_name("user_balance");
    login = Send<auth::v1::AuthenticateResponse>("auth.v1.AuthV1Service/Authenticate", request);
    token = login.session().access_token();
  }

  httplib::Result Post(const std::string& path, const std::string& body) {
    httplib::Client client("https://localhost:" + std::to_string(backend->Port()));
    client.set_ca_cert_path(backend->CertificateFile().c_str());
    return client.Post(path, {{"x-zephrane-api-key", key}, {"Authorization", "Bearer " + token}}, body,
                       "application/grpc-web+proto");
  }

  // The answer, or an empty one with the trailers kept.
  template <class Answer>
  Answer Send(const std::string& method, const google::protobuf::Message& request) {
    const std::string message = request.SerializeAsString();
    // A gRPC-Web frame is one flag byte, four length bytes and the message. A request ends there,
    // so whatever AnswerBody puts behind the message is cut off: a message of 20 bytes leaves 25.
    const auto result =
        Post("/zephrane.protocol.functional." + method, AnswerBody(message).substr(0, 5 + message.size()));
    Answer answer;
    trailers = result ? result->body : "no connection";
    // A first byte other than 0 means that no message frame comes first, as when a call is
    // refused. The whole body then stays in trailers, where WasRefusedWith looks for the status.
    if (!result || result->body.empty() || result->body[0] != 0) return answer;
    // The length is big-endian. Bytes must be unsigned here, or one of 128 and more would turn
    // negative and spoil the sum: 0, 0, 1, 44 gives 256 + 44 = 300.
    const auto* const bytes = reinterpret_cast<const unsigned char*>(result->body.data());
    const int length = bytes[1] << 24 | bytes[2] << 16 | bytes[3] << 8 | bytes[4];
    EXPECT_TRUE(answer.ParseFromArray(bytes + 5, length));
    trailers = result->body.substr(5 + length);
    return answer;
  }
  bool WasRefusedWith(int code) const {
    // The line end belongs to the search, or code 1 would also be found in "grpc-status: 12".
    return trailers.find("grpc-status: " + std::to_string(code) + "\r\n") != std::string::npos;
  }

  static int64_t AmountOf(const economy::v1::UserBalance& balance, const std::string& item) {
    for (const auto& line : balance.items())
      if (line.item().name() == item) return line.amount();
    // An item without a line gives -1, which keeps "not listed" apart from "listed with an amount
    // of 0". Tests that expect 0 therefore also expect the line to be there.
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
  // Lines made here share item and time, so two with the same transaction, delta, source and
  // reason are exact duplicates. Tests use that to tell a repeated request from a repeated line.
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

  // Members are destroyed in reverse order, so the backend, declared further down, goes before the
  // folder it works in.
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
  std::filesystem::create_directory(folder + "/users/" + user +
                                    ".user.new");  // nothing can be written, as on a full disk
  // The new backend has to find the user in what the first login saved, and has to answer although
  // it cannot write that user's file now.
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
  // An hour is more than a session lasts, while the refresh token must still work. The refresh
  // itself is sent with the expired access token, so that call may not demand a live one.
  seconds += 3600;
  Balance();
  EXPECT_TRUE(WasRefusedWith(7));
  auth::v1::SessionRefreshRequest refresh;
  refresh.set_refresh_token(login.session().refresh_token());
  token =
      Send<auth::v1::SessionRefreshResponse>("auth.v1.AuthV1Service/SessionRefresh", refresh).session().access_token();
  EXPECT_GT(Balance().version(), 0);
  // The token is live again at this point, so this refusal can come from the key alone. Status 7
  // is PERMISSION_DENIED in gRPC.
  key = "wrong";
  Balance();
  EXPECT_TRUE(WasRefusedWith(7));
}

// Not an internal error, which clients take for a lost answer and repeat.
TEST_F(LocalBackendTest, SaysSoWhereItHasNoSuchCall) {
  // Status 12 is UNIMPLEMENTED. The request type is a mere filler for both names, since the
  // refusal has to come before its content matters.
  for (const char* method : {"account.v1.AccountV1Service/ListMyUserProperties", "weather.v1.WeatherService/GetRain"}) {
    Send<statestorage::v1::ListMyStatesResponse>(method, statestorage::v1::ListMyStatesRequest());
    EXPECT_TRUE(WasRefusedWith(12)) << method << ": " << trailers;
  }
}

TEST_F(LocalBackendTest, ABalanceChangeIsAppliedOnceHoweverOftenItIsSent) {
  economy::v1::UpdateUserBalanceRequest request;
  request.set_source_version(Balance().version());
  // Two equal lines in one request are two gifts, so together they bring 10. Only sending the
  // request again must bring nothing.
  AddLine(request, "gift", 5);
  AddLine(request, "gift", 5);
  // The change is carried out but its answer is lost, which leaves the client to send the same
  // request again. That one still names the old version and is refused with 9,
  // FAILED_PRECONDITION, and the balance stays at 10 instead of 20.
  backend->SetFaults([](const std::string&) { return Fault::LoseAnswer; });
  Update(request);
  backend->SetFaults(nullptr);
  Update(request);
  EXPECT_TRUE(WasRefusedWith(9));
  EXPECT_NE(trailers.find("grpc-status-details-bin: "), std::string::npos);
  EXPECT_EQ(AmountOf(Balance(), kHint), 10);

  Start();
  // With the old version the request would be refused as before. With the fresh one its lines are
  // looked at one by one: both gifts are known despite their new time, "spend" takes 3, and the
  // inventory_sync line with its 99 changes nothing, so 10 becomes 7.
  request.set_source_version(Balance().version());
  for (auto& operation : *request.mutable_operations())
    operation.mutable_performed_at()->set_seconds(1000 + 3600);  // the player has flown to another zone
  AddLine(request, "spend", -3);
  AddLine(request, "", 99, "inventory_sync", "final_accurate_value");
  EXPECT_EQ(AmountOf(Update(request), kHint), 7);
  EXPECT_EQ(AmountOf(Balance(), "queen"), 0);
}

TEST_F(LocalBackendTest, StatesAreReplacedByKeyAndSurviveAStart) {
  statestorage::v1::SaveMyStatesRequest request;
  // Both values go out under one key in the same request, so the later one must win within a
  // request as well, and one state is left after the start.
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
  const std::string payment = "/payments/" + invoice.payment_reference();
  // A refused payment must leave no trace: the balance is still 0 after the 403, before the right
  // key is tried.
  key = "made up";
  EXPECT_EQ(Post(payment, "")->status, 403);
  key = "key";
  EXPECT_EQ(AmountOf(Balance(), kHint), 0);
  EXPECT_EQ(Post(payment, "")->status, 200);
  // Confirming a paid invoice again succeeds, so that whoever reports payments may repeat it, yet
  // the balance below shows 5 and not 10.
  EXPECT_TRUE(backend->ConfirmPayment(invoice.payment_reference()));
  EXPECT_FALSE(backend->ConfirmPayment("unknown"));
  // Plants an invoice that holds nothing but a reference and a bundle missing from the content.
  // With no way to tell what was sold, confirming it has to fail and credit nothing.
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
  // The next backend knows no bundles at all. The 5 hints can then come only from what was saved
  // when the invoice was issued.
  contentFile = folder + "/empty.json";
  engine::Files::Write(contentFile, "{}");
  Start();
  EXPECT_TRUE(backend->ConfirmPayment(invoice.payment_reference()));
  EXPECT_EQ(AmountOf(Balance(), kHint), 5);
}

// Players of tournaments. Each call is that of whoever logged in last.
class TournamentRooms : public LocalBackendTest {
 protected:
  template <class Answer>
  Answer Ask(const std::string& method, const google::protobuf::Message& request) {
    return Send<Answer>("tournament.v1.TournamentService/" + method, request);
  }
  tournament::v1::ListTournamentsResponse List() {
    return Ask<tournament::v1::ListTournamentsResponse>("ListTournaments", tournament::v1::ListTournamentsRequest());
  }
  tournament::v1::JoinTournamentResponse Join(const std::string& installation, int64_t score = 1) {
    Login(installation);
    tournament::v1::JoinTournamentRequest request;
    const auto list = List();
    // The last tournament in the list is the one to join; those that ended earlier stand before it
    // while their reward waits.
    request.set_tournament_key(list.user_tournaments(list.user_tournaments_size() - 1).tournament().key());
    request.add_window_requests();
    request.add_scores()->set_add_score(score);
    request.mutable_scores(0)->mutable_added_at()->set_seconds(seconds);
    auto answer = Ask<tournament::v1::JoinTournamentResponse>("JoinTournament", request);
    // A refused join gives an empty answer and so empties participation. A test that goes on with
    // the earlier entry must put its uid back.
    participation = answer.participation_uid();
    return answer;
  }
  // The time of earning is separate from the clock, so a test can send points late or date them at
  // the very end.
  tournament::v1::AddTournamentScoreResponse Win(int64_t score, int64_t when) {
    tournament::v1::AddTournamentScoreRequest request;
    request.set_participation_uid(participation);
    request.add_window_requests();
    request.add_scores()->set_add_score(score);
    request.mutable_scores(0)->mutable_added_at()->set_seconds(when);
    return Ask<tournament::v1::AddTournamentScoreResponse>("AddTournamentScore", request);
  }
  tournament::v1::GetTournamentStateResponse State() {
    tournament::v1::GetTournamentStateRequest request;
    request.set_participation_uid(participation);
    request.add_window_requests();
    return Ask<tournament::v1::GetTournamentStateResponse>("GetTournamentState", request);
  }
  tournament::v1::ClaimTournamentRewardResponse Claim() {
    tournament::v1::ClaimTournamentRewardRequest request;
    request.set_participation_uid(participation);
    return Ask<tournament::v1::ClaimTournamentRewardResponse>("ClaimTournamentReward", request);
  }
  // The names of the room with their scores; those of rivals and players differ.
  static std::map<std::string, int64_t> ScoresOf(const tournament::v1::LeaderboardWindow& room) {
    std::map<std::string, int64_t> scores;
    // The second part of emplace's result is false for a name already present, so two participants
    // with one name fail here rather than merge silently. A room is expected to be full, with 50
    // places.
    for (const auto& one : room.participants()) EXPECT_TRUE(scores.emplace(one.name(), one.score()).second);
    EXPECT_EQ(scores.size(), 50u);
    return scores;
  }
  void Rename(const std::string& name) {
    account::v1::UpdateMyProfileRequest request;
    request.mutable_profile()->set_name(name);
    Send<account::v1::UpdateMyProfileResponse>("account.v1.ProfileService/UpdateMyProfile", request);
  }

  std::string participation;
};

TEST_F(TournamentRooms, ATournamentIsJoinedPlayedAndClaimed) {
  const auto joined = Join("phone");
  Start();  // here and below: each step outlasts the backend
  Join("phone");
  EXPECT_TRUE(WasRefusedWith(9));
  participation = joined.participation_uid();

  // The tournament still runs, so there is no reward to claim yet.
  seconds += 1000;
  Claim();
  EXPECT_TRUE(WasRefusedWith(9));

  // The clock jumps to the exact end. That is past the life of the session, hence the new login.
  seconds = joined.user_tournament().end_time().seconds();
  Login("phone");
  EXPECT_EQ(Win(1000, seconds - 10).me().position(), 1) << "earned in time, sent late";
  Start();
  // Points earned at the end itself come too late, while those from ten seconds before it counted.
  // The claim therefore shows 1 from joining and 1000 from the late message, 1001 in all.
  Win(1000, seconds);
  EXPECT_TRUE(WasRefusedWith(9));
  EXPECT_EQ(List().user_tournaments(0).status(), tournament::v1::USER_TOURNAMENT_STATUS_REWARD_PENDING);
  EXPECT_EQ(Claim().score(), 1001);
  Start();
  EXPECT_EQ(AmountOf(Balance(), "laurel1"), 1);
  EXPECT_EQ(List().user_tournaments(1).status(), tournament::v1::USER_TOURNAMENT_STATUS_NOT_PARTICIPATING);
}

TEST_F(TournamentRooms, PlayersMeetForSixHours) {
  const auto first = Join("phone", 5);
  Rename("Ada");
  seconds += 5 * 3600;
  const auto second = Join("tablet", 5);
  Rename("Ada");
  EXPECT_EQ(second.user_tournament().end_time().seconds(), first.user_tournament().end_time().seconds());
  // The tablet is looking, and keeps its own name. The phone's player, who has the same one,
  // appears as "Ada 2".
  const auto room = ScoresOf(State().leaderboard_windows(0));
  EXPECT_EQ(room.at("Ada"), 5);
  EXPECT_EQ(room.at("Ada 2"), 5);
  EXPECT_EQ(State().me().name(), "Ada");
  const int place = State().me().position();
  // Join left the tablet's entry here, so the phone's is restored before its player looks. Both
  // have 5 points and both must see themselves at the same place.
  participation = first.participation_uid();
  Login("phone");
  EXPECT_EQ(State().me().position(), place) << "whoever looks stands first of equals";

  // Seven hours after the first player joined, the room takes nobody new.
  seconds += 2 * 3600;
  Join("watch");
  EXPECT_FALSE(ScoresOf(State().leaderboard_windows(0)).contains("Ada 2")) << "it has a room of its own";
}

TEST_F(TournamentRooms, NobodyFallsBack) {
  Join("phone");
  auto before = ScoresOf(State().leaderboard_windows(0));
  // The clock stands at 1, 8, 38, 18, 21 and 71 hours after joining. The step back by 20 hours
  // must not lower a score either, and a name that vanished would make at() throw.
  for (const int hours : {1, 7, 30, -20, 3, 50}) {
    seconds += hours * 3600;
    Start();  // a new start changes nothing either
    const auto now = ScoresOf(State().leaderboard_windows(0));
    for (const auto& [name, score] : before) EXPECT_LE(score, now.at(name)) << name << " after " << hours;
    before = now;
  }
}

TEST_F(TournamentRooms, TheRaceIsOpen) {
  google::protobuf::Struct metadata = List().user_tournaments(0).tournament().metadata();
  const StreakWorth worth(metadata);
  constexpr int kRooms = 300;
  // Three days of a player who loses every eighth streak; the place among the rivals.
  const auto place = [&](const std::string& room, double hours, int wins) {
    int64_t score = 0;
    // The streak runs from 1 to 8 and starts again: win 7 is worth a streak of 8, win 8 a streak
    // of 1.
    for (int win = 0; win < wins; ++win) score += worth(win % 8 + 1);
    int better = 0;
    // Only rivals with strictly more points stand before the player, so a tie goes to the player.
    // With 49 rivals the place lies between 1 and 50.
    for (int seat = 0; seat < 49; ++seat) better += Rival(room, seat).Score(hours, worth) > score;
    return better + 1;
  };
  // Each row bounds the share of rooms from both sides, so a race that is too easy fails as well
  // as one that is too hard. Ten levels a day are 30 wins in 72 hours, and must reach places 1 to
  // 10 in 180 to 291 of the 300 rooms.
  const struct {
    const char* player;
    double hours;
    int wins;
    int from, to;        // places
    double least, most;  // part of the rooms
  } rows[] = {
      {"a newcomer enters in the middle", 0, 1, 10, 35, 0.95, 1},
      {"ten levels a day", 72, 30, 1, 10, 0.6, 0.97},
      {"fifteen levels a day", 72, 45, 1, 3, 0.4, 0.9},
      {"three levels a day", 72, 9, 11, 35, 0.9, 1},
  };
  for (const auto& row : rows) {
    int hits = 0;
    for (int room = 0; room < kRooms; ++room) {
      const int reached = place("room " + std::to_string(room), row.hours, row.wins);
      hits += reached >= row.from && reached <= row.to;
    }
    EXPECT_GE(hits, row.least * kRooms) << row.player;
    EXPECT_LE(hits, row.most * kRooms) << row.player;
  }
}

}  // namespace
}  // namespace backend
