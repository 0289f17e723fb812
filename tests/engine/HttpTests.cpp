/*
 * Sends requests through the network, folder and scripted transports and checks what the caller
 * gets for answers, failures and cancellation. Ask starts a request, lets Keep turn its outcome
 * into a plain HttpAnswer and steps the loop once, since no answer may arrive inside the call. A
 * positive status then comes from the server, a negative one tells the kind of failure, and zero
 * means that the request was cancelled or is still open. The server runs on threads of its own and
 * shares only the release of its slow handler with the test.
 */
#include <gtest/gtest.h>
#include <httplib.h>

#include <thread>

#include "engine/core/Loop.h"
#include "engine/data/Files.h"
#include "engine/net/FolderTransport.h"
#include "engine/net/NetworkTransport.h"
#include "engine/net/ScriptedTransport.h"

namespace engine {
namespace {

// Runs a server on this machine while a test talks to it.
class HttpTest : public testing::Test {
 protected:
  // Routes are set before the server listens, and the constructor returns only once it is running,
  // so the first request can't come too early.
  HttpTest() {
    server.Get("/hello", [](const httplib::Request& request, httplib::Response& response) {
      response.set_header("X-Seen", request.get_header_value("X-Sent"));
      response.set_content("hello " + request.get_param_value("q"), "text/plain");
    });
    server.Post("/echo", [](const httplib::Request& request, httplib::Response& response) {
      response.set_content(request.body, "text/plain");
    });
    server.Get("/broken", [](const httplib::Request&, httplib::Response& response) {
      response.set_header("Content-Encoding", "gzip");
      response.set_content("no gzip data", "text/plain");
    });
    server.Get("/moved", [](const httplib::Request&, httplib::Response& response) { response.set_redirect("/hello"); });
    server.Get("/away", [](const httplib::Request&, httplib::Response& response) {
      response.set_redirect("file:///etc/hostname");
    });
    server.Get("/round", [](const httplib::Request&, httplib::Response& response) { response.set_redirect("/round"); });
    server.Get("/endless", [](const httplib::Request&, httplib::Response& response) {
      // The provider never reports an end, so the body grows by 1 MiB a call until the client
      // hangs up. The piece is static because the calls reuse it.
      response.set_chunked_content_provider("text/plain", [](size_t, httplib::DataSink& sink) {
        static const std::string part(1 << 20, 'x');
        return sink.write(part.data(), part.size());
      });
    });
    // Blocks a server thread until the destructor lets it go, so a request to it can end only by
    // timeout, cancellation or shutdown.
    server.Get("/slow", [this](const httplib::Request&, httplib::Response&) {
      std::unique_lock lock(mutex);
      released.wait(lock, [this] { return isReleased; });
    });
    // Binding comes before listening, because the free port the system picks must be known for the
    // address.
    address = "http://127.0.0.1:" + std::to_string(server.bind_to_any_port("127.0.0.1"));
    listener = std::jthread([this] { server.listen_after_bind(); });
    while (!server.is_running()) std::this_thread::yield();
  }
  // The order matters: open requests end first, then the blocked handlers are released, then the
  // server stops. A handler still waiting would keep the listener from finishing, and its join
  // would hang. The flag is set under the lock, so a handler can't miss it between its check and
  // its wait.
  ~HttpTest() override {
    Loop::Shutdown();
    {
      std::lock_guard lock(mutex);
      isReleased = true;
    }
    released.notify_all();
    server.stop();
  }

  // The answer; a failure is told by its kind as a negative status.
  HttpAnswer Ask(HttpRequest request, CancellationToken token = {}) {
    HttpAnswer answer;
    // The coroutine writes into the local answer, so the single step below has to finish it before
    // this function returns.
    Keep(transport->Send(std::move(request), std::move(token)), answer).Forget();
    EXPECT_EQ(answer.status, 0) << "answered inside the call";
    Loop::Step();
    return answer;
  }
  // Takes the task by value, so that it lives as long as the coroutine does; the target is only a
  // reference and must outlive both.
  static Task<> Keep(Task<HttpAnswer> task, HttpAnswer& to) {
    try {
      to = co_await task;
    } catch (const HttpException& exception) {
      // The extra -1 keeps even an error numbered 0 apart from the status 0 of an unanswered
      // request.
      to.status = -1 - static_cast<int>(exception.error);
      to.body = exception.what();
    } catch (const OperationCanceledException&) {
      to.body = "cancelled";
    }
  }

  httplib::Server server;
  std::mutex mutex;
  std::condition_variable released;
  bool isReleased = false;
  std::string address;
  // Declared after the server, the mutex and the flag, so it is joined before any of them is
  // destroyed.
  std::jthread listener;
  std::shared_ptr<IHttpTransport> transport = std::make_shared<NetworkTransport>();
};

TEST_F(HttpTest, AnswersArriveInTheNextFrame) {
  // An unescaped "+" in a query would arrive as a space.
  const HttpAnswer hello = Ask({.url = address + "/hello?q=" + Http::Escape("a+b ї"), .headers = {{"X-Sent", "yes"}}});
  EXPECT_EQ(hello.status, 200);
  EXPECT_EQ(hello.body, "hello a+b ї");
  // The empty view still points at the letters of "more"; reading past its length would show them.
  EXPECT_EQ(Http::Escape(std::string_view("more").substr(0, 0)), "");
  EXPECT_EQ(hello.Header("x-seen"), "yes");

  // Three million bytes can't come in one piece, so sending and receiving have to put the parts
  // together.
  const std::string large(3'000'000, 'x');
  const HttpHeaders binary = {{"Content-Type", "application/octet-stream"}};
  EXPECT_TRUE(Ask({.url = address + "/echo", .method = HttpMethod::Post, .headers = binary, .body = large}).body ==
              large);
  const HttpAnswer head = Ask({.url = address + "/hello", .method = HttpMethod::Head});
  EXPECT_EQ(head.status, 200);
  EXPECT_EQ(head.body, "");
  EXPECT_EQ(Ask({.url = address + "/moved"}).body, "hello ");

  // A 404 is an answer like any other; it becomes an exception only through Http::Require.
  const HttpAnswer missing = Ask({.url = address + "/none"});
  EXPECT_EQ(missing.status, 404);
  EXPECT_THROW(Http::Require(missing), HttpException);
}

TEST_F(HttpTest, FailuresAreToldApart) {
  constexpr int kConnection = -1 - static_cast<int>(HttpError::Connection);
  constexpr int kTimeout = -1 - static_cast<int>(HttpError::Timeout);
  constexpr int kDataProcessing = -1 - static_cast<int>(HttpError::DataProcessing);
  EXPECT_EQ(Ask({.url = address + "/broken"}).status, kDataProcessing);
  EXPECT_EQ(Ask({.url = address + "/slow", .timeout = 0.05}).status, kTimeout);
  EXPECT_EQ(Ask({.url = "http://127.0.0.1:1/"}).status, kConnection);
  EXPECT_EQ(Ask({.url = address + "/round"}).status, kConnection);
  // A body without end is given up on once it is too large, not after a timeout.
  EXPECT_EQ(Ask({.url = address + "/endless"}).status, kDataProcessing);
  // A local file is refused both when asked for directly and when a web address redirects to it.
  for (const std::string& local : {std::string("file:///etc/hostname"), address + "/away"})
    EXPECT_EQ(Ask({.url = local}).status, kConnection) << local;
  // A line break in a value would start a second header. This exception isn't one that Keep turns
  // into an answer, so it leaves Ask.
  EXPECT_THROW(Ask({.url = address, .headers = {{"X", "1\r\nY: 2"}}}), std::invalid_argument);
}

TEST_F(HttpTest, ACancelledRequestEndsAtOnceAndAPendingOneAtShutdown) {
  CancellationTokenSource source;
  HttpAnswer cancelled, pending;
  Keep(transport->Send({.url = address + "/slow"}, source.get_token()), cancelled).Forget();
  Keep(transport->Send({.url = address + "/slow"}, {}), pending).Forget();
  // No loop step follows: stopping the source finishes the waiting coroutine within this call,
  // while the other request stays open until the shutdown.
  source.request_stop();
  EXPECT_EQ(cancelled.body, "cancelled");
  Loop::Shutdown();
  EXPECT_EQ(pending.body, "cancelled");
}

TEST_F(HttpTest, AFolderAnswersWithItsFilesAlone) {
  const std::string folder = testing::TempDir() + "/served";
  Files::Write(folder + "/configs/a b.gz", "content");
  // Lies right beside the served folder, so a path that climbs out by one level would find it. The
  // paths below try this plainly and with the dots or slashes escaped as %2e and %2f.
  Files::Write(testing::TempDir() + "/secret", "secret");
  transport = std::make_shared<FolderTransport>(folder);
  EXPECT_EQ(Ask({.url = "https://any.host/configs/a%20b.gz?q=1"}).body, "content");
  for (const char* const path : {"/none", "/configs", "/../secret", "/%2e%2e/secret", "/configs/..%2f..%2fsecret"})
    EXPECT_EQ(Ask({.url = "https://any.host" + std::string(path)}).status, 404) << path;
}

TEST_F(HttpTest, AScriptAnswersInGameTime) {
  const auto scripted = std::make_shared<ScriptedTransport>([](const HttpRequest& request) {
    if (request.url == "offline") throw HttpException(HttpError::Connection, "offline");
    return HttpAnswer{.status = 200, .body = request.body + "!"};
  });
  Http::SetTransport(scripted);
  // The delay counts in the loop's time: nothing at 1.9 seconds, both outcomes at 2.1, the
  // exception included.
  scripted->seconds = 2;
  HttpAnswer answer, failure;
  Keep(Http::Send({.url = "a", .body = "b"}), answer).Forget();
  Keep(Http::Send({.url = "offline"}), failure).Forget();
  Loop::RunFor(1.9);
  EXPECT_EQ(answer.status, 0);
  Loop::RunFor(0.2);
  EXPECT_EQ(answer.body, "b!");
  EXPECT_EQ(failure.body, "offline");
  EXPECT_EQ(scripted->requests.at(1).url, "offline");
}

}  // namespace
}  // namespace engine
