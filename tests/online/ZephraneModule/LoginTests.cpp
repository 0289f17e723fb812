/*
 * Runs login, session timer, server clock and the repeat of refused calls against the test
 * backend, with time that moves by frames. A login's answer sets the clock and starts the
 * session's countdown; near its end the token is refreshed, and where that is refused a new login
 * follows. The clock asks for the time on its own when it has none, and again when focus or
 * connection returns. Many checks count the requests recorded by the transport, so tests empty
 * that record once their preparations are done.
 */
#include "backend/GrpcWeb.h"
#include "engine/data/Prefs.h"
#include "engine/device/Device.h"
#include "engine/net/ScriptedTransport.h"
#include "game/online/ZephraneModule/Feature/AppConfigProvider.h"
#include "game/online/ZephraneModule/Feature/PermissionDeniedHandler.h"
#include "game/online/ZephraneModule/Feature/RequestInfoProvider.h"
#include "game/online/ZephraneModule/Feature/ServerDateTimeProvider.h"
#include "game/online/ZephraneModule/Feature/ZephraneAuthManager.h"
#include "game/online/ZephraneModule/Feature/ZephraneMigrationChecker.h"
#include "game/online/ZephraneModule/Feature/ZephraneSessionExpirationHandler.h"
#include "game/online/ZephraneModule/Infrastructure/RpcException.h"
#include "tests/online/ZephraneModule/BackendTestBed.h"

namespace game {
namespace {

using engine::Device;
using engine::DeviceInfo;
using testing::ElementsAre;
using wire::auth::v1::AuthenticateRequest;

// Device and backend share one clock, which moves with the frames.
class LoginTest : public BackendTestBed {
 protected:
  LoginTest() {
    // Device and backend start at the same second. A test that wants them apart changes seconds
    // alone.
    engine::Clock::Set(DateTime(std::chrono::seconds(seconds)));
    login->Initialize();
  }
  ~LoginTest() override {
    Loop::Shutdown();  // while the services are there
    Device::Info() = device;
  }

  void PassSeconds(int count) {
    for (; count > 0; --count) {
      // The backend's second rises before the frame runs, so what the frame sends is answered with
      // the new time. Single seconds let timers fire close to when they are due.
      ++seconds;
      Loop::Step(1);
    }
  }
  // How often a method was called, such as "Authenticate".
  long Calls(const std::string& method) const {
    // The slash keeps longer method names with the same ending out of the count.
    return std::count_if(transport->requests.begin(), transport->requests.end(),
                         [&](const engine::HttpRequest& request) { return request.url.ends_with("/" + method); });
  }
  // Logs in and then forgets the requests, so that counts in the test begin at zero.
  void Authenticate() {
    EXPECT_TRUE(Finish(login->AuthenticateAsync()));
    transport->requests.clear();
  }

  // Copied before a test changes the global record. The destructor puts it back, or the next test
  // would run on this one's device.
  const DeviceInfo device = Device::Info();
  ScriptedDebugMode debugLink;
  Connection connection;
  IApplicationEventsProvider events;
  const std::shared_ptr<ServerDateTimeProvider> clock = std::make_shared<ServerDateTimeProvider>(events);
  const std::shared_ptr<ZephraneSessionExpirationHandler> session =
      std::make_shared<ZephraneSessionExpirationHandler>(*clock, connection);
  const std::shared_ptr<ZephraneAuthManager> login = std::make_shared<ZephraneAuthManager>(debugLink, *session, *clock);
};

TEST_F(LoginTest, BringsUserAndBundleAndSetsTheClock) {
  // Puts the backend 30 seconds ahead of the device, a difference that the clock must take over
  // from the login's answer.
  seconds += 30;
  EXPECT_TRUE(Finish(login->AuthenticateAsync()));
  EXPECT_TRUE(login->IsAuthorized());
  EXPECT_TRUE(login->IsNewlyCreatedUser());
  EXPECT_EQ(login->UserCreationDate(), DateTime(std::chrono::seconds(seconds)));
  EXPECT_GT(login->Includes().user_balance().items_size(), 0);
  EXPECT_NEAR((clock->UtcNow() - engine::Clock::UtcNow()).count() / 1e6, 30, 1);
  EXPECT_TRUE(log.Has("info: [Zephrane] Login success!\nUserId: " + login->UserId()));

  const auto request = LastSent<AuthenticateRequest>("Authenticate");
  EXPECT_EQ(request.installation_uid(), engine::Prefs::GetText("InstallID"));
  EXPECT_EQ(request.installation_uid().size(), 36u);
  EXPECT_TRUE(request.device_info().has_desktop());
  EXPECT_FALSE(request.has_attribution_info());
  EXPECT_TRUE(request.restore_inquiry().has_skip_restore());
  std::vector<std::string> parts;
  for (const auto& field : request.include_fields()) parts.push_back(field.field_name());
  EXPECT_THAT(parts, ElementsAre("my_states", "my_custom_user_properties", "my_system_user_properties", "app_config",
                                 "current_time", "notifications", "user_balance", "in_app_purchase_config"));

  const std::string user = login->UserId();
  EXPECT_TRUE(Finish(login->AuthenticateAsync()));
  EXPECT_EQ(login->UserId(), user);
  EXPECT_FALSE(login->IsNewlyCreatedUser());
  // The token takes the second place, behind the project key. A repeated login has to replace it;
  // adding another would make three entries.
  ASSERT_EQ(ZephraneClientAPI::Channel().metadata.size(), 2u);
  EXPECT_EQ(ZephraneClientAPI::Channel().metadata[1].second, "Bearer " + ZephraneClientAPI::SessionAccessToken());
}

TEST_F(LoginTest, ASuccessStaysOneWhereAListenerFails) {
  int failures = 0;
  const auto failed = login->OnLoginFailed.Subscribe([&](const auto&) { ++failures; });
  const auto broken = login->OnLoginSuccess.Subscribe([] { throw std::runtime_error("broken"); });
  Authenticate();
  // Longer than the longest delay before a repeat, 5 seconds, so a login repeated because of the
  // exception would be counted.
  PassSeconds(10);
  EXPECT_EQ(failures, 0);
  EXPECT_EQ(Calls("Authenticate"), 0);
}

TEST_F(LoginTest, AskedForTwiceRunsOnce) {
  transport->requests.clear();
  // Holds the first login open. The second call returns false without sending anything, and the
  // wait below joins the login under way, which keeps the count at 1.
  const Task<bool> first = login->AuthenticateAsync();
  EXPECT_FALSE(Finish(login->AuthenticateAsync()));
  EXPECT_FALSE(first.IsFinished());
  Finish(login->WaitUntilAnyAuthCompletedOrStartNew());
  EXPECT_TRUE(first.IsFinished());
  EXPECT_EQ(Calls("Authenticate"), 1);
}

TEST_F(LoginTest, IsRepeatedAfterGrowingDelaysOverAFreshChannel) {
  std::vector<double> times;
  std::vector<size_t> headers;
  const auto refusal = std::make_shared<engine::ScriptedTransport>([&](const engine::HttpRequest& request) {
    times.push_back(engine::Time::Real());
    headers.push_back(request.headers.size());
    return engine::HttpAnswer{403};
  });
  engine::Http::SetTransport(refusal);
  int failures = 0;
  const auto failed = login->OnLoginFailed.Subscribe([&](const auto&) { ++failures; });
  // True although each request is answered with 403: the result says that this call made an
  // attempt, not that it succeeded. It is false where another login is running.
  EXPECT_TRUE(Finish(login->AuthenticateAsync()));
  EXPECT_EQ(failures, 1);
  EXPECT_TRUE(Loop::RunUntil([&] { return times.size() == 8; }));
  // The upper limit doubles from 0.2 up to 5 seconds, and the actual delay lies between half of it
  // and the whole. The third may take 0.4 to 0.8 seconds; the extra 0.1 allows for the length of
  // frames.
  const double longest[] = {0.2, 0.4, 0.8, 1.6, 3.2, 5, 5};
  for (size_t i = 0; i < std::size(longest); ++i) {
    EXPECT_GE(times[i + 1] - times[i], longest[i] / 2 - 0.001) << i;
    EXPECT_LE(times[i + 1] - times[i], longest[i] + 0.1) << i;
  }
  EXPECT_THAT(headers, ElementsAre(3, 3, 3, 2, 2, 2, 2, 2));  // with the old session until the channel is new
  EXPECT_TRUE(log.Has("seconds.Exception: PermissionDenied => PermissionDenied: Bad gRPC response."));

  // A success begins the delays anew.
  UseTransport(backend->Host(), engine::Files::Read(backend->CertificateFile()).value());
  // The request is recorded before its answer has been handled, so the countdown is awaited too;
  // it shows that the session has begun.
  EXPECT_TRUE(
      Loop::RunUntil([&] { return Calls("Authenticate") > 0 && session->GetSessionExpirationCountDown() != ""; }));
  engine::Http::SetTransport(refusal);
  times.clear();
  Finish(login->AuthenticateAsync());
  EXPECT_TRUE(Loop::RunUntil([&] { return times.size() == 2; }));
  // The first delay is at most 0.2 again. Had the delays gone on from 5, at least 2.5 seconds
  // would pass.
  EXPECT_LE(times[1] - times[0], 0.3);
}

TEST_F(LoginTest, GoesOnWithoutAProjectKeyUntilThereIsOne) {
  // Breaks both ways in: the present channel has a wrong key, and a new one can't be built without
  // the setting. A refusal and an exception must both count as failures and lead to a further
  // attempt.
  ZephraneClientAPI::Channel().metadata[0].second = "wrong";
  ZephraneSettings::StaticSettings().productionKey.clear();
  int failures = 0;
  bool isLoggedIn = false;
  const auto failed = login->OnLoginFailed.Subscribe([&](const auto&) { ++failures; });
  const auto success = login->OnLoginSuccess.Subscribe([&] { isLoggedIn = true; });
  login->AuthenticateAsync().Forget();
  EXPECT_TRUE(Loop::RunUntil([&] { return failures == 5; }));
  EXPECT_TRUE(log.Has("Exception: [Zephrane] Production env is not set!"));
  ZephraneSettings::StaticSettings().productionKey = "key";
  EXPECT_TRUE(Loop::RunUntil([&] { return isLoggedIn; }));
}

TEST_F(LoginTest, SurvivesABadNetwork) {
  int calls = 0;
  backend->SetFaults([&](const std::string&) {
    const backend::Fault faults[] = {backend::Fault::LoseAnswer, backend::Fault::TruncateAnswer, backend::Fault::None};
    // Any request moves the counter on, and from the third on there is no fault. Three calls in
    // the end mean one request per attempt and none after the success.
    return faults[std::min(calls++, 2)];
  });
  bool isLoggedIn = false;
  const auto success = login->OnLoginSuccess.Subscribe([&] { isLoggedIn = true; });
  login->AuthenticateAsync().Forget();
  EXPECT_TRUE(Loop::RunUntil([&] { return isLoggedIn; }));
  EXPECT_EQ(calls, 3);
}

TEST_F(LoginTest, SessionIsRefreshedAMinuteBeforeItsEnd) {
  Authenticate();
  const std::string first = ZephraneClientAPI::SessionAccessToken();
  // The session lasts 3600 seconds. After 3539 there are 61 left, one more than the minute at
  // which the refresh is due; the five seconds that follow leave time for the answer.
  PassSeconds(3539);
  EXPECT_EQ(Calls("SessionRefresh"), 0);
  EXPECT_EQ(session->GetSessionExpirationCountDown(), "00:01:01");
  PassSeconds(5);
  EXPECT_EQ(Calls("SessionRefresh"), 1);
  EXPECT_NE(ZephraneClientAPI::SessionAccessToken(), first);
  EXPECT_EQ(ZephraneClientAPI::Channel().metadata.size(), 2u);

  // Where the backend has forgotten the session, a new login follows.
  backend->EndSessions();
  // Within this hour the next refresh comes due and is refused, which leads to the one login. The
  // balance query then needs a valid session to get an answer.
  PassSeconds(3600);
  EXPECT_EQ(Calls("SessionRefresh"), 2);
  EXPECT_EQ(Calls("Authenticate"), 1);
  EXPECT_GT(Finish(ZephraneClientAPI::GetUserBalance({})).balance().version(), 0);
}

TEST_F(LoginTest, SessionTimerGoesOnWhenTheClockCannotBeCorrected) {
  Authenticate();
  backend->SetFaults([](const std::string& path) {
    return path.ends_with("GetTime") ? backend::Fault::TruncateAnswer : backend::Fault::None;
  });
  // With a refresh every 3540 seconds, three fall into 10800: at about 3540, 7080 and 10620. A
  // failed correction of the clock must not stop the timer.
  PassSeconds(3 * 3600);
  EXPECT_EQ(Calls("SessionRefresh"), 3);
  EXPECT_TRUE(log.Has("error: Failed to sync server time: RpcException -> Internal"));
}

TEST_F(LoginTest, ReconnectionLogsInOnlyWhereTheSessionIsOver) {
  Authenticate();
  connection.InternetStateChanged.Raise(false);
  connection.InternetStateChanged.Raise(true);
  PassSeconds(2);
  EXPECT_EQ(Calls("GetTime"), 1);
  EXPECT_EQ(Calls("Authenticate"), 0);

  engine::Time::SetScale(0);  // the timer stands still while the session ends
  // One second more than the session lasts. Since the timer stands still, only the returning
  // connection can bring about the login.
  PassSeconds(3601);
  connection.InternetStateChanged.Raise(true);
  PassSeconds(2);
  EXPECT_EQ(Calls("Authenticate"), 1);
}

TEST_F(LoginTest, ARefusedCallIsRepeatedOnceAfterANewLogin) {
  const auto guard = std::make_shared<PermissionDeniedHandler>(*login);
  AppConfigProvider appConfig(*guard);
  Authenticate();
  EXPECT_TRUE(Finish(appConfig.GetAppConfig({})).config().has_struct_value());
  backend->EndSessions();
  auto first = appConfig.GetAppConfig({});
  auto second = appConfig.GetAppConfig({});
  // The callers still get the exception; the repeats after the login are made by the guard.
  EXPECT_THROW(Finish(std::move(first)), RpcException);
  EXPECT_THROW(Finish(std::move(second)), RpcException);
  PassSeconds(5);
  EXPECT_EQ(Calls("Authenticate"), 1);
  // One answered call, two refused and two repeated make five, and both refusals share a single
  // login.
  EXPECT_EQ(Calls("GetActiveConfig"), 5);

  // Refused again, it is left at that.
  ZephraneClientAPI::Channel().metadata[0].second = "wrong";
  transport->requests.clear();
  EXPECT_THROW(Finish(appConfig.GetAppConfig({})), RpcException);
  PassSeconds(5);
  EXPECT_EQ(Calls("GetActiveConfig"), 2);
  // A status other than a refusal must not keep the callback for later. The last second gives it
  // time to run, should it have been kept.
  guard->PermissionDeniedCheck(std::make_exception_ptr(RpcException(StatusCode::Unavailable, "")),
                               [] { ADD_FAILURE() << "no login helps here"; });
  PassSeconds(1);
}

TEST_F(LoginTest, PhonesTellMoreAndHonourTheTestersLink) {
  Device::Info().platform = engine::Platform::Android;
  Device::Info().launchAddress = "https://phrasewalk.test/invitation";
  RequestInfoProvider::Android().deviceId = [] { return "a1"; };
  // An exception here must cost only this one field: it stays empty, and the login goes on.
  RequestInfoProvider::Android().advertiserId = []() -> std::string { throw std::runtime_error("not allowed"); };
  debugLink.arguments = {{"zephraneEnv", "Dev"},
                         {"isUseProxy", "TRUE"},
                         {"proxyHost", "10.0.0.2"},
                         {"proxyPort", "8888"},
                         {"skipRestore", "true"}};
  // The constructor has already initialized the login, before these arguments existed, so they are
  // read only by this second call. An unknown environment falls back to development, seen below as
  // is_sandbox, and "TRUE" counts in capitals too.
  login->Initialize();
  EXPECT_TRUE(log.Has("error: Deeplink launch => invalid key: Dev for zephraneEnv. Using development environment"));
  EXPECT_TRUE(ZephraneSettings::StaticSettings().IsUseProxy());
  EXPECT_EQ(ZephraneSettings::StaticSettings().ProxyAddress(), "http://10.0.0.2:8888");

  Finish(login->AuthenticateAsync());
  const auto request = LastSent<AuthenticateRequest>("Authenticate");
  EXPECT_TRUE(request.is_sandbox());
  EXPECT_TRUE(request.restore_inquiry().skip_restore());
  EXPECT_TRUE(request.device_info().has_mobile());
  EXPECT_EQ(request.app_platform_info().android().android_id(), "a1");
  EXPECT_EQ(request.app_platform_info().android().gaid(), "");
  EXPECT_EQ(request.attribution_info().referrer_source(), "https://phrasewalk.test/invitation");
  EXPECT_EQ(request.distribution_method(), wire::account::v1::DISTRIBUTION_METHOD_DIRECT);
  EXPECT_TRUE(log.Has("error: Exception while fetching advertising ID: not allowed"));
}

TEST_F(LoginTest, ClockFollowsThePlayerThroughTheZonesWithinHalfADay) {
  const struct {
    const char* zone;
    // The sign in a zone's text is reversed: "<+02>-2" lies two hours ahead. The offset is held
    // within 12 hours either way, so the zone at +14 gives 12.
    int hours;
  } cases[] = {{"UTC", 0}, {"<+02>-2", 2}, {"<+14>-14", 12}, {"<-12>12", -12}};
  clock->SetServerTime(engine::Clock::UtcNow() + std::chrono::seconds(30));
  for (const auto& one : cases) {
    // No tzset follows, so the clock has to take up the new zone by itself. UtcNow must stay the
    // same in all of them.
    setenv("TZ", one.zone, 1);
    EXPECT_EQ(clock->UtcNow(), engine::Clock::UtcNow() + std::chrono::seconds(30)) << one.zone;
    const TimeSpan local = clock->LocalNow() - clock->UtcNow();
    EXPECT_NEAR(std::chrono::duration_cast<std::chrono::seconds>(local).count(), one.hours * 3600, 30) << one.zone;
  }
  unsetenv("TZ");
  tzset();
}

TEST_F(LoginTest, ClockAsksUntilItKnowsAndWhenTheGameComesBack) {
  transport->requests.clear();
  events.OnApplicationFocus.Raise(true);
  EXPECT_EQ(Calls("GetTime"), 0);
  // The first question finds no time and starts a request, which Sync and LocalNow join: one
  // request for the three. The explicit Sync after it makes the second, and once the time is known
  // LocalNow asks no more.
  clock->UtcNow();
  const Task<bool> joined = clock->Sync({});
  clock->LocalNow();
  PassSeconds(2);
  EXPECT_TRUE(joined.IsFinished());
  EXPECT_TRUE(Finish(clock->Sync({})));
  EXPECT_EQ(Calls("GetTime"), 2);
  clock->LocalNow();
  PassSeconds(1);
  EXPECT_EQ(Calls("GetTime"), 2);
  events.OnApplicationFocus.Raise(true);
  EXPECT_EQ(Calls("GetTime"), 3);
}

TEST_F(LoginTest, AnAnswerWithoutTheTimeLeavesTheClockAlone) {
  clock->SetServerTime(engine::Clock::UtcNow());
  engine::Http::SetTransport(std::make_shared<engine::ScriptedTransport>([](const auto&) {
    return engine::HttpAnswer{200, {}, backend::AnswerBody("")};
  }));
  // An answer without the time must count as a failure and leave the former time in place. Taken
  // for a value, the absent field would mean 1970.
  EXPECT_FALSE(Finish(clock->Sync({})));
  EXPECT_EQ(clock->UtcNow(), engine::Clock::UtcNow());
}

TEST_F(LoginTest, AnAnswerFromBeforeAPauseDoesNotSetTheClockBack) {
  // Atomic because the backend sets it on another thread, while the test waits without running
  // frames and so keeps the answer unread.
  std::atomic<bool> isAnswered = false;
  backend->SetFaults([&](const std::string&) {
    isAnswered = true;
    return backend::Fault::None;
  });
  const auto isClockRightAfterAPause = [&](Task<bool> call) {
    while (!isAnswered) std::this_thread::yield();
    // Half an hour passes between the request and the reading of its answer. Taken as it is, the
    // time in it would set the clock back by 1800 seconds, far beyond the minute allowed below.
    seconds += 1800;
    engine::Clock::Set(DateTime(std::chrono::seconds(seconds)));
    EXPECT_TRUE(Finish(std::move(call)));
    // The answer that corrects the clock may need a second attempt, and seconds pass meanwhile.
    const bool isRight = Loop::RunUntil(
        [&] { return std::chrono::abs(clock->UtcNow() - engine::Clock::UtcNow()) < std::chrono::minutes(1); });
    isAnswered = false;
    return isRight;
  };
  EXPECT_TRUE(isClockRightAfterAPause(login->AuthenticateAsync()));
  EXPECT_TRUE(isClockRightAfterAPause(clock->Sync({})));
}

TEST_F(LoginTest, BundleTellsWhoMovedHere) {
  Player player;
  ZephraneMigrationChecker migration(player);
  EXPECT_FALSE(migration.IsUserMigrated() || migration.IsUserServerIDMigrated() || migration.IsForceUseZephrane());
  // The same key comes twice, and the second entry, without the flag, must not undo the first.
  for (const char* text : {R"({"isUserMigrated":true})", "{}"}) {
    auto& state = *player.includes.add_my_states();
    state.set_key("UserMigrationDto");
    state.set_string_value(text);
  }
  player.includes.add_my_custom_user_properties()->set_name("UserId");
  auto& force = (*player.includes.mutable_app_config()->mutable_struct_value()->mutable_fields())["forceUseZephrane"];
  // Text that says "true" isn't enough; the flag counts only as a real boolean. The reference
  // stays on the entry in the map, so set_bool_value later replaces the text in place.
  force.set_string_value("true");
  EXPECT_TRUE(migration.IsUserMigrated());
  EXPECT_TRUE(migration.IsUserServerIDMigrated());
  EXPECT_FALSE(migration.IsForceUseZephrane());
  force.set_bool_value(true);
  EXPECT_TRUE(migration.IsForceUseZephrane());
}

}  // namespace
}  // namespace game
