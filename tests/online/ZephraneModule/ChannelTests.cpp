/*
 * Sends an echo call through ZephraneClientAPI while a script plays the HTTP side, so that
 * framing, status mapping, repeats and waiting times show without a backend. Result installs a
 * fresh transport, starts the call as a coroutine and turns the loop until it has ended; the
 * transport stays in the fixture so that a test can count its requests. Other tests call the
 * exception handler, the settings and the time tracker directly. Settings, transport and clock
 * belong to the whole process, so the fixture sets the key before it starts the channel and shuts
 * the loop down at the end.
 */
#include <gmock/gmock.h>

#include "engine/core/Loop.h"
#include "engine/data/Files.h"
#include "engine/data/Log.h"
#include "engine/net/ScriptedTransport.h"
#include "game/online/ZephraneModule/Feature/RequestTimeTracker.h"
#include "game/online/ZephraneModule/Feature/RpcExceptionHandler.h"
#include "game/online/ZephraneModule/Feature/ZephraneClientAPI.h"
#include "game/online/ZephraneModule/Feature/ZephraneSettings.h"
#include "game/online/ZephraneModule/Infrastructure/RpcException.h"
#include "google/rpc/status.pb.h"
#include "tests/TestFolder.h"

namespace game {
namespace {

using engine::HttpAnswer;
using engine::HttpError;
using testing::ElementsAre;

// One call over a channel whose other end is a script.
class ChannelTest : public testing::Test {
 protected:
  ChannelTest() {
    ZephraneSettings::StaticSettings().productionKey = "key";
    ZephraneClientAPI::StartChannel();
  }
  ~ChannelTest() override { Loop::Shutdown(); }

  // The call's failure, or its answer.
  Task<> Say(std::string* result) {
    try {
      const auto answer = co_await ZephraneClientAPI::Say({});
      *result = answer.greeting_message();
    } catch (const RpcException& exception) {
      *result = exception.what();
      // Writes the failure's details to the log, where DetailsAreFoundInHeadersToo looks for them.
      // Exceptions of other types are not caught here.
      RpcExceptionHandler::PrintRpcExceptionDetails(std::current_exception(), false);
    }
  }
  // The coroutine writes through a pointer to the local string, so the loop has to run until the
  // call is finished before this function may return.
  std::string Result(engine::ScriptedTransport::Script script) {
    transport = std::make_shared<engine::ScriptedTransport>(std::move(script));
    engine::Http::SetTransport(transport);
    std::string result;
    const Task<> call = Say(&result);
    Loop::RunUntil([&] { return call.IsFinished(); });
    return result;
  }

  // A gRPC-Web frame: a flag byte, four length bytes with the highest first, then the content.
  // Just the lowest length byte is filled, so content must stay below 256 bytes. The 16 bytes of
  // "grpc-status: 0\r\n" give the header 80 00 00 00 10.
  static std::string Frame(char kind, const std::string& content) {
    return std::string{kind, 0, 0, 0, static_cast<char>(content.size())} + content;
  }

  engine::LogCapture log;
  std::shared_ptr<engine::ScriptedTransport> transport;
};

TEST_F(ChannelTest, OnlyAnUnavailableBackendIsAskedAgain) {
  wire::demo::v1::EchoResponse answer;
  answer.set_greeting_message("Hello");
  const std::string message = Frame(0, answer.SerializeAsString());
  // A complete answer is a message frame followed by a trailer frame, which the flag 0x80 marks.
  // The cases below leave out one or the other, or cut the message after its five header bytes and
  // three bytes of content.
  const std::string whole = message + Frame('\x80', "grpc-status: 0\r\n");
  const struct {
    HttpAnswer answer;
    std::string result;
    // One request means the failure was final; 5 stands for the first try and four repeats.
    size_t requests = 1;
  } cases[] = {
      {{200, {}, whole}, "Hello"},
      {{503}, "Unavailable: Bad gRPC response. HTTP status code: 503", 5},
      {{200, {}, Frame('\x80', "grpc-status: 14\r\ngrpc-message: at 100%25\r\n")}, "Unavailable: at 100%", 5},
      {{403}, "PermissionDenied: Bad gRPC response. HTTP status code: 403"},
      {{200, {{"Grpc-Status", "7"}, {"Grpc-Message", "no"}}, ""}, "PermissionDenied: no"},
      {{200, {}, whole.substr(0, 8)}, "Internal: The answer ends too early"},
      {{200, {}, message}, "Internal: The answer has no status"},
      {{200, {}, Frame('\x80', "grpc-status: 0\r\n")},
       "Internal: The answer is no zephrane.protocol.functional.demo.v1.EchoResponse"},
  };
  for (const auto& one : cases) {
    EXPECT_EQ(Result([&](const auto&) { return one.answer; }), one.result);
    EXPECT_EQ(transport->requests.size(), one.requests) << one.result;
  }

  const double start = engine::Time::Real();
  const auto fail = [](const auto&) -> HttpAnswer { throw engine::HttpException(HttpError::Connection, "no route"); };
  EXPECT_EQ(Result(fail), "Unavailable: no route");
  EXPECT_EQ(transport->requests.size(), 5u);
  // Four waits lie between five requests, each half as long again as the one before: 8.125 seconds
  // in all.
  EXPECT_NEAR(engine::Time::Real() - start, 1 + 1.5 + 2.25 + 3.375, 0.2);

  // A timeout ends in the same status as a lost connection, so it is the number of requests that
  // tells the two apart.
  const auto keepSilent = [](const auto&) -> HttpAnswer { throw engine::HttpException(HttpError::Timeout, "silence"); };
  EXPECT_EQ(Result(keepSilent), "Unavailable: silence");
  EXPECT_EQ(transport->requests.size(), 1u);  // the player has waited long enough
}

TEST_F(ChannelTest, ARefusalsDetailsAreReadInTheirOrder) {
  google::rpc::ErrorInfo info;
  info.set_reason("TOO_LATE");
  google::rpc::RetryInfo retry;
  retry.mutable_retry_delay()->set_seconds(3);
  google::rpc::Status status;
  status.add_details()->PackFrom(info);
  status.add_details()->PackFrom(retry);
  const auto failWith = [](RpcException::Trailers trailers) {
    return std::make_exception_ptr(RpcException(StatusCode::Aborted, "no", std::move(trailers)));
  };
  // The trailer holds the serialized bytes themselves here, not base64 as in an HTTP header. An
  // unrelated trailer stands first, to show that the details are looked up by name.
  const auto failure = failWith({{"other", "x"}, {"grpc-status-details-bin", status.SerializeAsString()}});
  const auto infos = RpcExceptionHandler::GetErrorInfo(failure, true);
  ASSERT_TRUE(infos);
  // Both details are logged, but only the ErrorInfo is returned; the RetryInfo is of another type.
  ASSERT_EQ(infos->size(), 1u);
  EXPECT_EQ(infos->at(0).reason(), "TOO_LATE");
  EXPECT_THAT(log.Lines(), ElementsAre("error: [Zephrane] Exception: Aborted: no",
                                       R"(error: [RpcExceptionDetail]: {"reason":"TOO_LATE"})",
                                       R"(error: [RpcExceptionDetail]: {"retryDelay":"3s"})"));
  // Without a details trailer, or with an exception that is no RpcException, the result is empty
  // and nothing is thrown.
  EXPECT_FALSE(RpcExceptionHandler::GetErrorInfo(failWith({}), false));
  EXPECT_FALSE(RpcExceptionHandler::GetErrorInfo(std::make_exception_ptr(std::runtime_error("else")), false));
}

TEST_F(ChannelTest, DetailsAreFoundInHeadersToo) {
  // A Status with one ErrorInfo.
  const char details[] = "GjYKKHR5cGUuZ29vZ2xlYXBpcy5jb20vZ29vZ2xlLnJwYy5FcnJvckluZm8SCgoIVE9PX0xBVEU=";
  // The body is empty, so status and details can come from the headers alone. Metadata whose name
  // ends in "-bin" travels as base64 and has to be decoded before the Status can be parsed.
  EXPECT_EQ(Result([&](const auto&) {
              return HttpAnswer{200, {{"Grpc-Status", "9"}, {"Grpc-Status-Details-Bin", details}}, ""};
            }),
            "FailedPrecondition: ");
  EXPECT_TRUE(log.Has(R"(error: [RpcExceptionDetail]: {"reason":"TOO_LATE"})"));
}

TEST_F(ChannelTest, TheKeyOfTheEnvironmentIsRequired) {
  ZephraneSharedSettings settings;
  // 24 is 8 + 16: two flags are set, and two field names come out.
  settings.includeFieldKeys = static_cast<IncludeFieldOptions>(24);
  EXPECT_THAT(settings.GetSelectedIncludeFieldKeys(), ElementsAre("app_config", "current_time"));
  // The proxy flag has no effect until the environment is switched to Development below. The key
  // follows the environment as well: the production key does not stand in for the absent
  // development key, and ProjectKey throws.
  settings.isUseProxy = true;
  EXPECT_FALSE(settings.IsUseProxy());
  settings.productionKey = "key";
  EXPECT_EQ(settings.ProjectKey(), "key");
  settings.SetCurrentEnvironment(ZephraneEnvironment::Development);
  EXPECT_TRUE(settings.IsUseProxy());
  EXPECT_THROW(settings.ProjectKey(), std::runtime_error);
}

TEST_F(ChannelTest, DamagedSettingsOfTheDataFolderCountForNothing) {
  Loop::Shutdown();  // forgets the settings
  const std::string before = engine::Files::DataFolder();
  const engine::TestFolder folder;
  // The folder must be in place before StaticSettings is next called, since that call reads the
  // file.
  engine::Files::SetDataFolder(folder);
  // The text breaks off inside the key. The proxy flag before the break is well formed, yet it
  // must not be taken over either: damaged settings leave the defaults.
  engine::Files::Write(folder + "/ZephraneSharedSettings.json", R"({"isUseProxy": true, "productionKey": "secret)");
  EXPECT_EQ(ZephraneSettings::StaticSettings().productionKey, "");
  EXPECT_FALSE(ZephraneSettings::StaticSettings().isUseProxy);
  EXPECT_TRUE(log.Has("ZephraneSharedSettings.json is damaged"));
  // The log names the file but must not repeat its content, which may hold a key.
  EXPECT_FALSE(log.Has("secret"));
  // The data folder is shared by the whole process and must not go on pointing at this test's own
  // one.
  engine::Files::SetDataFolder(before);
}

TEST_F(ChannelTest, TimesAreToldToTheHundredth) {
  // Sets the clock explicitly, so that the test and the tracker measure from the same moment.
  engine::Clock::Set(engine::Clock::UtcNow());
  const auto timeOf = [](int milliseconds) {
    return RequestTimeTracker::CalculateRequestTimeSeconds(engine::Clock::UtcNow() -
                                                           std::chrono::milliseconds(milliseconds));
  };
  // Halves go to the even neighbour: 12.5 hundredths become 12, and 13.5 become 14.
  EXPECT_FLOAT_EQ(timeOf(125), 0.12f);
  EXPECT_FLOAT_EQ(timeOf(135), 0.14f);
  // No start was noted for "Lobby", so the tracker logs that and answers 0.
  EXPECT_EQ(RequestTimeTracker::CalculateTimeFromAppEntryPoint("Lobby"), 0);
  EXPECT_TRUE(log.Has("Request: Lobby will return 0."));
}

}  // namespace
}  // namespace game
