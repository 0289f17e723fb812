/*
 * Runs the online clients, from state storage to tournaments, against the local backend of
 * BackendTestBed, and checks both what they return and what the backend has kept. A test hands a
 * client's task to Finish, which turns the loop until the task ends, or to FailureOf, which gives
 * the message of the expected exception. Denied permissions arrive at the shared guard, whose list
 * holds what should follow a new login. One test replaces the backend with scripted refusals, and
 * the last needs no backend, just a preferences provider of its own.
 */
#include "backend/GrpcWeb.h"
#include "engine/device/Device.h"
#include "engine/net/ScriptedTransport.h"
#include "game/online/ZephraneModule/Feature/AndroidSharedPrefsWrapper.h"
#include "game/online/ZephraneModule/Feature/ServerNotificationsProcessor.h"
#include "game/online/ZephraneModule/Feature/ZephraneInAppStore.h"
#include "game/online/ZephraneModule/Feature/ZephraneStateStorage.h"
#include "game/online/ZephraneModule/Feature/ZephraneTournamentService.h"
#include "game/online/ZephraneModule/Feature/ZephraneUserProperties.h"
#include "game/online/ZephraneModule/Infrastructure/RpcException.h"
#include "tests/online/ZephraneModule/BackendTestBed.h"

namespace game {
namespace {

using testing::ElementsAre;
using testing::HasSubstr;

class ClientsTest : public BackendTestBed {
 protected:
  // What the task throws, as its message.
  template <class Exception, class T>
  std::string FailureOf(Task<T> task) {
    // Only the named exception type is turned into its message; another one passes through and
    // fails the test. A task that succeeds gives "nothing", which is what the EXPECT_NE checks
    // compare with.
    try {
      Finish(std::move(task));
      return "nothing";
    } catch (const Exception& exception) {
      return exception.what();
    }
  }
};

TEST_F(ClientsTest, StatesAreSavedListedAndReadOneByOne) {
  const auto storage = std::make_shared<ZephraneStateStorage>(guard);
  // Saving reports its outcome twice, through the returned bool and through one of two callbacks.
  // These counters show that the callbacks agree with the result.
  int saved = 0, failed = 0;
  const auto save = [&](std::map<std::string, std::string> states) {
    return Finish(storage->SaveMyStatesAsync(
        std::move(states), {}, [&] { ++saved; }, [&](auto) { ++failed; }));
  };
  EXPECT_TRUE(save({{"b", "2"}, {"a", "1"}}));
  // Saving no states counts as a success too, which makes it the second call of the success
  // callback.
  EXPECT_TRUE(save({}));
  const auto states = Finish(storage->ListMyStatesAsync({})).states();
  ASSERT_EQ(states.size(), 2);
  EXPECT_EQ(states[0].key(), "a");
  EXPECT_EQ(states[0].state_version(), 1);
  EXPECT_EQ(states[0].app_version(), engine::Device::Info().appVersion);
  EXPECT_EQ(Finish(storage->GetMyStateAsync("b", {})).state().string_value(), "2");

  // With the session ended the backend denies the next call. Saving turns that into false and the
  // failure callback, whereas listing lets the RpcException through; both tell the guard.
  backend->EndSessions();
  EXPECT_FALSE(save({{"a", "3"}}));
  EXPECT_EQ(std::pair(saved, failed), std::pair(2, 1));
  ASSERT_EQ(guard.repeat.size(), 1u);  // for the login; the profile saves again by itself
  // The guard was given an empty function, so nothing may be called here after a login.
  EXPECT_FALSE(guard.repeat[0]);
  EXPECT_THAT(FailureOf<RpcException>(storage->ListMyStatesAsync({})), HasSubstr("PermissionDenied"));
  EXPECT_EQ(guard.repeat.size(), 2u);
}

TEST_F(ClientsTest, APurchaseBeginsWithAnInvoice) {
  const auto store = std::make_shared<ZephraneInAppStore>(guard);
  wire::economy::v1::ListValuePropositionsRequest list;
  list.set_variation_name("spring");
  list.set_in_app_store_platform(wire::economy::v1::IN_APP_STORE_PLATFORM_GOOGLE_PLAY_STORE);
  const auto places = Finish(store->ListValuePropositionsIAP(list, {})).value_propositions();
  // Stops the test here, because the invoice below takes its bundle from the first place.
  ASSERT_FALSE(places.empty());
  EXPECT_EQ(LastSent<wire::economy::v1::ListValuePropositionsRequest>("ListValuePropositions").variation_name(),
            "spring");

  wire::economy::v1::IssueInvoiceRequest request;
  request.set_bundle_uid(places[0].bundles(0).bundle_uid());
  // The reference of the invoice must be one the backend itself knows, so its own confirmation is
  // the check. An invented bundle gets no invoice but a NotFound.
  EXPECT_TRUE(backend->ConfirmPayment(Finish(store->IssueInvoiceIAP(request, {})).payment_reference()));
  request.set_bundle_uid("unknown");
  EXPECT_THAT(FailureOf<RpcException>(store->IssueInvoiceIAP(request, {})), HasSubstr("NotFound"));
}

TEST_F(ClientsTest, NotificationsComeUntilTheyAreDeleted) {
  // Puts the notification straight into the player's record, as the test has no client call that
  // would create one.
  backend->ChangeUser(ZephraneClientAPI::UserId(), [](phrasewalk::backend::UserRecord& user) {
    auto& notification = *user.add_notifications();
    notification.set_id("n1");
    notification.mutable_created_at()->set_seconds(1'700'000'000);
    notification.set_persisted(true);
    notification.set_notification_type("clearUserProfileCache");
    (*notification.mutable_content()->mutable_fields())["why"].set_string_value("moved");
  });
  ServerNotificationsProcessor processor;
  const auto received = Finish(processor.ListNotificationsAsync({}, {})).notifications();
  ASSERT_EQ(received.size(), 1);
  const NotificationDto notification = processor.MapToDto(received[0]);
  EXPECT_EQ(notification.notificationId, "n1");
  // The wire carries seconds since the epoch, and the mapping must keep them exactly.
  EXPECT_EQ(notification.createdAt, DateTime(std::chrono::seconds(1'700'000'000)));
  EXPECT_TRUE(notification.isPersisted);
  EXPECT_EQ(notification.notificationType, "clearUserProfileCache");
  EXPECT_EQ(notification.content.fields().at("why").string_value(), "moved");

  wire::notification::v1::DeleteNotificationsRequest request;
  request.add_ids("n1");
  // An unknown id among those to delete must not make the call fail or keep "n1" from being
  // deleted.
  request.add_ids("unknown");
  Finish(processor.DeleteNotificationsAsync(request, {}));
  EXPECT_EQ(Finish(processor.ListNotificationsAsync({}, {})).notifications_size(), 0);
  // Now the transport points to an address where nobody answers, so the same deletion ends as
  // Unavailable.
  StopBackend();
  EXPECT_THAT(FailureOf<RpcException>(processor.DeleteNotificationsAsync(request, {})), HasSubstr("Unavailable"));
}

TEST_F(ClientsTest, PropertiesAreKeptAndTheOriginIsSentInSilence) {
  const auto properties = std::make_shared<ZephraneUserProperties>(guard);
  wire::account::v1::UserProperty property;
  property.set_name("favourite");
  property.set_string_value("walker");
  Finish(properties->UpdateCustomUserPropertiesAsync({property}, {}));
  const auto kept = Finish(properties->ListCustomUserPropertiesAsync({})).properties();
  ASSERT_EQ(kept.size(), 1);
  EXPECT_EQ(kept[0].string_value(), "walker");
  Finish(properties->DeleteCustomUserPropertiesAsync({"favourite"}, {}));
  EXPECT_EQ(Finish(properties->ListCustomUserPropertiesAsync({})).properties_size(), 0);

  wire::account::v1::AttributionInfo origin;
  origin.set_campaign("spring");
  backend->EndSessions();
  // The session has ended, yet Finish does not throw: the failure goes to the guard together with
  // an action that sends the origin again.
  Finish(properties->UpdateInstallationAttributionInfoAsync(origin, {}));
  ASSERT_EQ(guard.repeat.size(), 1u);
  Login();
  // The stored action is run by hand after the new login. It returns no task to wait for, so the
  // loop is stepped before the backend's record is read.
  guard.repeat[0]();
  Loop::Step();
  backend->ChangeUser(ZephraneClientAPI::UserId(), [](phrasewalk::backend::UserRecord& user) {
    EXPECT_EQ(user.attribution_info().campaign(), "spring");
  });
}

TEST_F(ClientsTest, ATournamentIsJoinedPlayedAndClaimedOnce) {
  const auto tournaments = std::make_shared<ZephraneTournamentService>(guard);
  const auto open = Finish(tournaments->ListTournamentsAsync("usual", {})).user_tournaments(0).tournament();
  // The 7 is the level, which is checked below in the request that was sent.
  JoinTournamentParams params{open.key(), "usual", {}, 7, 100, 0};
  const auto joined = Finish(tournaments->JoinTournamentAsync(params, {}));
  EXPECT_EQ(joined.leaderboard_windows_size(), 2);
  EXPECT_EQ(joined.leaderboard_windows(1).participants_size(), 3);
  EXPECT_EQ(FailureOf<UserAlreadyParticipatingException>(tournaments->JoinTournamentAsync(params, {})),
            "User already participating");
  // LastSent finds the latest request, which is the second, refused join. It was noted before it
  // went out and carries the same parameters as the first.
  const auto request = LastSent<wire::tournament::v1::JoinTournamentRequest>("JoinTournament");
  EXPECT_TRUE(request.window_requests(0).has_central_position());
  EXPECT_EQ(request.level(), 7);

  const std::string id = joined.participation_uid();
  wire::tournament::v1::TournamentScores score;
  score.set_add_score(100);
  score.mutable_added_at()->set_seconds(seconds);
  // The next score request reaches the backend twice, as it might over a bad network. The score
  // must still be 100 and not 200, both in the answer and when the state is read afterwards.
  transport->repeated = "AddTournamentScore";
  EXPECT_EQ(Finish(tournaments->AddTournamentScoreAsync({score}, id, 1, 100, {})).me().score(), 100);
  EXPECT_EQ(Finish(tournaments->GetTournamentStateAsync(1, 100, id, {})).me().score(), 100);
  // A claim before the end is refused with a plain RpcException, not with one of the tournament
  // exceptions.
  EXPECT_THAT(FailureOf<RpcException>(tournaments->CollectTournamentRewardAsync(id, {})), HasSubstr("Not over yet"));

  // The backend's clock reads this field, so the tournament ends at once, without waiting. The
  // login is then made anew at the later time.
  seconds = joined.user_tournament().end_time().seconds();
  Login();
  // The answer gets lost, so the prize is asked for again; it is credited once.
  const auto balance = [this] { return Finish(ZephraneClientAPI::GetUserBalance({})).balance().version(); };
  // The version of the balance grows with a credit, so comparing it before and after shows how
  // often the prize was paid.
  const int64_t before = balance();
  // The counter lives in the closure and goes up only for claims: the first claim has its answer
  // cut short, later ones and other methods pass unharmed.
  backend->SetFaults([calls = 0](const std::string& path) mutable {
    return path.ends_with("ClaimTournamentReward") && calls++ == 0 ? backend::Fault::TruncateAnswer
                                                                   : backend::Fault::None;
  });
  EXPECT_NE(FailureOf<ConnectionLostException>(tournaments->CollectTournamentRewardAsync(id, {})), "nothing");
  const auto prize = Finish(tournaments->CollectTournamentRewardAsync(id, {}));
  EXPECT_EQ(prize.score(), 100);
  EXPECT_GT(prize.reward().rewards_size(), 0);
  // Two claims were made, but the version went up by one: the second claim brought the prize again
  // without a second credit.
  EXPECT_EQ(balance(), before + 1);
  EXPECT_EQ(FailureOf<TournamentFatalException>(tournaments->GetTournamentStateAsync(1, 100, "unknown", {})),
            "[Tournament fatal exception]: ParticipationNotFound");
  EXPECT_TRUE(Finish(tournaments->UpdateUserProfile("Ann", "walker", {})));
  // A name the backend does not accept is reported as false, not as an exception.
  EXPECT_FALSE(Finish(tournaments->UpdateUserProfile("a name that is too long", "walker", {})));

  // A session that was ended brings a new login; who called tries again.
  backend->EndSessions();
  // Forgets earlier requests for a login, so that the count below is that of the listing alone.
  guard.repeat.clear();
  EXPECT_THAT(FailureOf<RpcException>(tournaments->ListTournamentsAsync("usual", {})), HasSubstr("PermissionDenied"));
  ASSERT_EQ(guard.repeat.size(), 1u);
  EXPECT_FALSE(guard.repeat[0]);
}

TEST_F(ClientsTest, TournamentsTellALostConnectionFromARefusal) {
  using backend::StatusCode;
  const auto tournaments = std::make_shared<ZephraneTournamentService>(guard);
  // Replaces the transport of the test bed with one that gives the same refusal to whatever is
  // sent. The HTTP status stays 200, as the refusal is in the body.
  const auto answer = [](int code, const char* reason) {
    const backend::Refusal refusal(static_cast<StatusCode>(code), "no",
                                   std::string("TOURNAMENT_ERROR_REASON_") + reason);
    engine::Http::SetTransport(
        std::make_shared<engine::ScriptedTransport>([body = backend::RefusalBody(refusal)](const auto&) {
          return engine::HttpAnswer{200, {}, body};
        }));
  };
  // Cancelled, Aborted, Internal and Unavailable. These count as a lost connection even though the
  // refusal carries a tournament reason, so the code is decisive here and not the reason.
  for (const int code : {1, 10, 13, 14}) {
    answer(code, "USER_NOT_FOUND");
    EXPECT_NE(FailureOf<ConnectionLostException>(tournaments->ListTournamentsAsync("", {})), "nothing") << code;
    EXPECT_NE(FailureOf<ConnectionLostException>(tournaments->UpdateUserProfile("", "", {})), "nothing") << code;
  }
  // With FailedPrecondition the reason decides. Its prefix is dropped and the rest changes its
  // spelling: REWARD_ALREADY_CLAIMED becomes RewardAlreadyClaimed.
  answer(9, "REWARD_ALREADY_CLAIMED");
  EXPECT_EQ(FailureOf<TournamentFatalException>(tournaments->CollectTournamentRewardAsync("", {})),
            "[Tournament fatal exception]: RewardAlreadyClaimed");
  answer(4, "ALREADY_PARTICIPATING");  // which listing does not expect
  // Code 4 is neither a lost connection nor, with this reason, a tournament failure, so the
  // original RpcException comes through.
  EXPECT_THAT(FailureOf<RpcException>(tournaments->ListTournamentsAsync("", {})), HasSubstr("DeadlineExceeded"));

  // Two scores, to show that the message lists what was sent, one line for each in the order
  // given.
  std::vector<wire::tournament::v1::TournamentScores> scores(2);
  scores[0].set_add_score(10);
  scores[1].set_add_score(5);
  answer(9, "SCORES_NOT_ACCEPTED");
  EXPECT_EQ(
      FailureOf<TournamentScoreNotAcceptedException>(tournaments->AddTournamentScoreAsync(scores, "id", 0, 9, {})),
      "Scores not accepted: \nScore: 10\nScore: 5");
}

TEST(AndroidSharedPrefs, AreThereOnAndroidOnly) {
  struct Provider final : ISharedPrefsProvider {
    std::string Call(const std::string& method, const std::vector<std::string>& arguments) override {
      // Deletion fails on purpose, to show that the wrapper catches what the provider throws.
      if (method == "clearPref") throw std::runtime_error("no such key");
      // The arguments are the key and then the value. One value is kept whatever the key, which is
      // enough for a test with a single key.
      if (method == "write") kept = arguments[1];
      return method == "read" ? kept : "";
    }
    std::string kept;
  };
  AndroidSharedPrefsWrapper::CreateProvider = [] { return std::make_unique<Provider>(); };
  engine::LogCapture log;
  AndroidSharedPrefsWrapper prefs;
  // Off Android a write reports false and a read gives an empty text, although a provider could be
  // created.
  EXPECT_FALSE(prefs.WriteKey("a", "1"));
  EXPECT_EQ(prefs.ReadKey("a"), "");

  engine::Device::Info().platform = engine::Platform::Android;
  // The same wrapper works as soon as the platform changes, so the platform must be looked at in
  // the calls and not remembered from the construction.
  EXPECT_TRUE(prefs.WriteKey("a", "1"));
  EXPECT_EQ(prefs.ReadKey("a"), "1");
  // The exception becomes false and a single line in the log.
  EXPECT_FALSE(prefs.DeleteKey("a"));
  EXPECT_THAT(log.Lines(), ElementsAre("error: Error deleting key: no such key"));
  // Platform and factory are shared by the whole process, so both are put back for the tests that
  // follow.
  engine::Device::Info().platform = engine::Platform::Desktop;
  AndroidSharedPrefsWrapper::CreateProvider = nullptr;
}

}  // namespace
}  // namespace game
