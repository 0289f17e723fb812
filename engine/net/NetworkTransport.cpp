/*
 * Runs HTTP transfers with libcurl's multi interface on one background thread. Send wraps a
 * request in a Transfer and gives it to the Worker, whose thread starts it, drives it, and ends it
 * on completion, cancellation or shutdown. The callbacks fill the answer on that thread, and
 * Finish posts the result to the main loop. Only the list of added transfers is shared between the
 * threads, under a mutex; the running ones belong to the worker's thread.
 */
#include "engine/net/NetworkTransport.h"

#include <curl/curl.h>

#include <atomic>
#include <cstdlib>
#include <mutex>
#include <thread>

#include "engine/core/Loop.h"

namespace engine {
namespace {

// How soon a cancelled request, or the end of the game, is noticed.
constexpr int kPatienceMilliseconds = 100;
// A server that sends and takes next to nothing for so long is not there, even if it had answered the call.
constexpr long kLongestSilenceSeconds = 10;
constexpr long kSilenceBytesPerSecond = 100;
constexpr long kMostRedirections = 10;

// One request on its way.
class Transfer {
 public:
  Transfer(HttpRequest request, CancellationToken token, CompletionSource<HttpAnswer> result)
      : _request(std::move(request)), _token(std::move(token)), _result(std::move(result)) {}
  ~Transfer() {
    curl_easy_cleanup(_easy);
    curl_slist_free_all(_headers);
  }
  Transfer(const Transfer&) = delete;
  Transfer& operator=(const Transfer&) = delete;

  // Asked on the worker's thread, at least about every 100 milliseconds while something is
  // running.
  bool IsCancelled() const { return _token.stop_requested() || Loop::IsShuttingDown(); }

  CURL* Start(const std::string& certificates) {
    _easy = curl_easy_init();
    Set(CURLOPT_URL, _request.url.c_str());
    Set(CURLOPT_PROTOCOLS_STR, "http,https");
    // Keeps libcurl from using signals for timeouts, which does not go together with threads.
    Set(CURLOPT_NOSIGNAL, 1L);
    Set(CURLOPT_ACCEPT_ENCODING, "gzip");
    // 2.5 seconds become 2500; 0 stays 0, which libcurl takes for no limit.
    Set(CURLOPT_TIMEOUT_MS, std::lround(_request.timeout * 1000));
    Set(CURLOPT_CONNECTTIMEOUT, kLongestSilenceSeconds);
    Set(CURLOPT_LOW_SPEED_LIMIT, kSilenceBytesPerSecond);
    Set(CURLOPT_LOW_SPEED_TIME, kLongestSilenceSeconds);
    Set(CURLOPT_ERRORBUFFER, _error);
    Set(CURLOPT_WRITEFUNCTION, &AddToBody);
    Set(CURLOPT_WRITEDATA, this);
    Set(CURLOPT_HEADERFUNCTION, &AddHeader);
    Set(CURLOPT_HEADERDATA, this);
    if (_request.method == HttpMethod::Post) {
      // With the size given, a body may contain zero bytes. libcurl keeps only the pointer to the
      // data, so the request must live as long as the transfer.
      Set(CURLOPT_POSTFIELDSIZE_LARGE, static_cast<curl_off_t>(_request.body.size()));
      Set(CURLOPT_POSTFIELDS, _request.body.data());
      _headers = curl_slist_append(_headers, "Expect:");  // else a large body waits for a go-ahead
    } else {
      // Only Get and Head follow redirections; a Post gets the 3xx answer itself.
      Set(CURLOPT_FOLLOWLOCATION, 1L);
      Set(CURLOPT_MAXREDIRS, kMostRedirections);
      Set(CURLOPT_NOBODY, _request.method == HttpMethod::Head ? 1L : 0L);
    }
    // libcurl sends a header without a value only when it is written as "Name;". With "Name:" it
    // would leave the header out.
    for (const auto& [name, value] : _request.headers)
      _headers = curl_slist_append(_headers, (value.empty() ? name + ";" : name + ": " + value).c_str());
    Set(CURLOPT_HTTPHEADER, _headers);
    if (!certificates.empty()) {
      // Not copied: the text belongs to the Worker, which outlives its transfers.
      curl_blob blob{const_cast<char*>(certificates.data()), certificates.size(), CURL_BLOB_NOCOPY};
      Set(CURLOPT_CAINFO_BLOB, &blob);
    }
    if (!_request.proxy.empty()) {
      Set(CURLOPT_PROXY, _request.proxy.c_str());
      Set(CURLOPT_NOPROXY, "");
    } else {
      const char* const direct = std::getenv("no_proxy");
      // Setting this option replaces the list from the environment, so that list is appended to
      // the local addresses.
      Set(CURLOPT_NOPROXY, ("localhost,127.0.0.1,::1," + std::string(direct ? direct : "")).c_str());
    }
    return _easy;
  }

  CURL* Easy() const { return _easy; }

  // Hands the result to whoever waits for it, on the main thread.
  void Finish(CURLcode code) {
    std::exception_ptr failure;
    // This code comes from the worker's loop, which passes it for cancelled transfers; no progress
    // callback is set that could cause it.
    if (code == CURLE_ABORTED_BY_CALLBACK) {
      failure = std::make_exception_ptr(OperationCanceledException());
    } else if (code == CURLE_WRITE_ERROR) {  // AddToBody refused
      failure = std::make_exception_ptr(HttpException(HttpError::DataProcessing, "The answer is too large"));
    } else if (code != CURLE_OK) {
      const HttpError error = code == CURLE_BAD_CONTENT_ENCODING ? HttpError::DataProcessing
                              : code == CURLE_OPERATION_TIMEDOUT ? HttpError::Timeout
                                                                 : HttpError::Connection;
      failure = std::make_exception_ptr(HttpException(error, *_error ? _error : curl_easy_strerror(code)));
    }
    // An error status is no failure here: a 404 with a complete body arrives as a normal answer.
    long status = 0;
    curl_easy_getinfo(_easy, CURLINFO_RESPONSE_CODE, &status);
    _answer.status = static_cast<int>(status);
    // Moves the result and the answer out, so Finish may run only once for a transfer.
    Loop::Post([result = std::move(_result), answer = std::move(_answer), failure]() mutable {
      failure ? result.SetFailure(failure) : result.SetResult(std::move(answer));
    });
  }

 private:
  template <class T>
  void Set(CURLoption option, T value) {
    curl_easy_setopt(_easy, option, value);
  }
  static size_t AddToBody(const char* data, size_t, size_t length, void* self) {
    std::string& body = static_cast<Transfer*>(self)->_answer.body;
    // Counts unpacked bytes, as libcurl undoes gzip before this call. Returning less than was
    // given makes it stop with CURLE_WRITE_ERROR.
    if (body.size() + length > HttpAnswer::kLargestBody) return 0;
    body.append(data, length);
    return length;
  }
  static size_t AddHeader(const char* data, size_t, size_t length, void* self) {
    HttpHeaders& headers = static_cast<Transfer*>(self)->_answer.headers;
    const std::string_view line(data, length);
    const size_t colon = line.find(':');
    // Tested before the colon, because the text of a status line may contain one.
    if (line.substr(0, 5) == "HTTP/") {
      headers.clear();  // those before belong to a redirection
    } else if (colon != line.npos) {
      // Trims the value. In "Content-Type: text/html\r\n" the colon is at 12, first is 14 and end
      // is 23, which leaves "text/html". For "X-A:\r\n" both are 4, and the value is empty.
      const size_t first = std::min(line.find_first_not_of(" \t", colon + 1), length);
      const size_t end = line.find_last_not_of(" \t\r\n") + 1;
      headers.emplace_back(line.substr(0, colon), first < end ? line.substr(first, end - first) : "");
    }
    return length;
  }

  const HttpRequest _request;
  const CancellationToken _token;
  CompletionSource<HttpAnswer> _result;
  HttpAnswer _answer;
  CURL* _easy = nullptr;
  curl_slist* _headers = nullptr;
  char _error[CURL_ERROR_SIZE] = {};
};

}  // namespace

class NetworkTransport::Worker {
 public:
  explicit Worker(std::string certificates) : _certificates(std::move(certificates)) {}
  // The stop must be requested before the wakeup, or the thread could go back to sleep. The multi
  // handle is freed only after the join, as the thread uses it to the end.
  ~Worker() {
    _thread.request_stop();
    curl_multi_wakeup(_multi);
    _thread.join();
    curl_multi_cleanup(_multi);
  }

  void Add(std::unique_ptr<Transfer> transfer) {
    // Before the transfer is shared, so that the EndJob of a quick transfer cannot come first.
    Loop::BeginJob();
    {
      std::lock_guard lock(_mutex);
      _added.push_back(std::move(transfer));
    }
    curl_multi_wakeup(_multi);
  }

 private:
  void Run(std::stop_token stop) {
    while (!stop.stop_requested()) {
      StartAdded();
      int running = 0;
      curl_multi_perform(_multi, &running);
      // Finished transfers are ended before cancelled ones are looked for, so an answer that is
      // already complete still counts.
      for (int left; const CURLMsg* const message = curl_multi_info_read(_multi, &left);)
        if (message->msg == CURLMSG_DONE) End(message->easy_handle, message->data.result);
      // Backwards, because End erases from the list.
      for (size_t i = _running.size(); i-- > 0;)
        if (_running[i]->IsCancelled()) End(_running[i]->Easy(), CURLE_ABORTED_BY_CALLBACK);
      // Nothing reports a cancellation to this thread, so it looks every 100 milliseconds while
      // transfers run. When idle it sleeps up to an hour, until Add or the destructor wakes it.
      curl_multi_poll(_multi, nullptr, 0, _running.empty() ? 3'600'000 : kPatienceMilliseconds, nullptr);
    }
    // Takes in what was added last, so that those transfers are cancelled too; otherwise their
    // callers would wait on and their jobs would stay open.
    StartAdded();
    while (!_running.empty()) End(_running.back()->Easy(), CURLE_ABORTED_BY_CALLBACK);
  }

  void StartAdded() {
    std::vector<std::unique_ptr<Transfer>> added;
    {
      // Held only for the swap, so Add never waits for libcurl.
      std::lock_guard lock(_mutex);
      added.swap(_added);
    }
    for (std::unique_ptr<Transfer>& transfer : added) {
      curl_multi_add_handle(_multi, transfer->Start(_certificates));
      _running.push_back(std::move(transfer));
    }
  }

  void End(CURL* easy, CURLcode code) {
    const auto ended = std::find_if(_running.begin(), _running.end(), [&](auto& one) { return one->Easy() == easy; });
    // The handle must leave the multi handle before erasing the transfer cleans it up. Finish
    // needs it in between for the status, and EndJob follows once the result has been posted.
    curl_multi_remove_handle(_multi, easy);
    (*ended)->Finish(code);
    _running.erase(ended);
    Loop::EndJob();
  }

  const std::string _certificates;
  CURLM* const _multi = curl_multi_init();
  std::vector<std::unique_ptr<Transfer>> _running;  // of the thread alone
  std::mutex _mutex;
  std::vector<std::unique_ptr<Transfer>> _added;
  // Declared last, so that the thread starts when the other members exist.
  std::jthread _thread{[this](std::stop_token stop) { Run(stop); }};
};

NetworkTransport::NetworkTransport(std::string certificates)
    : _worker(std::make_unique<Worker>(std::move(certificates))) {}
NetworkTransport::~NetworkTransport() = default;

// No coroutine, so a bad header throws at the call and not through the task. A line break inside a
// value would end that header and start another. The token goes both to the transfer, which stops
// the work, and to the waiting task.
Task<HttpAnswer> NetworkTransport::Send(HttpRequest request, CancellationToken token) {
  for (const auto& [name, value] : request.headers)
    if ((name + value).find_first_of("\r\n") != std::string::npos)
      throw std::invalid_argument("A header must not hold a line break: " + name);
  const CompletionSource<HttpAnswer> result;
  _worker->Add(std::make_unique<Transfer>(std::move(request), token, result));
  return result.Wait(std::move(token));
}

}  // namespace engine
