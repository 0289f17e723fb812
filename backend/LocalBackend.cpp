/*
 * Runs the backend inside the process, as an HTTPS server on the loopback address with a thread of
 * its own. POST requests go to Answer, which takes a payment report or runs a service method
 * through Run and wraps the result for gRPC-Web; GET requests go to Serve for the time and
 * content. Player records, sessions and services are shared between the server's threads and the
 * public methods of LocalBackend, so both sides take the one mutex before they touch them.
 */
#include "backend/LocalBackend.h"

#include <fmt/chrono.h>
#include <google/protobuf/util/json_util.h>
#include <google/protobuf/util/time_util.h>
#include <httplib.h>

#include <fstream>
#include <sstream>
#include <thread>

#include "Folders.h"
#include "backend/Certificate.h"
#include "backend/ContentHost.h"
#include "backend/GrpcWeb.h"
#include "backend/Services.h"

namespace backend {

using phrasewalk::backend::BackendContent;
using phrasewalk::backend::UserRecord;

namespace {

constexpr char kLoopback[] = "127.0.0.1";
constexpr char kContentType[] = "application/grpc-web+proto";
constexpr char kBearer[] = "Bearer ";
constexpr char kApiKey[] = "x-zephrane-api-key";
constexpr std::string_view kPayments = "/payments/";

// Calls that need no login.
bool IsOpenToAll(const std::string& method) {
  // Compared by the method's short name, whatever its service. For these methods the Call has no
  // user, so they must not ask for one.
  for (const char* open : {"Authenticate", "SessionRefresh", "GetTime", "Ping", "Echo"})
    if (method == open) return true;
  return false;
}

BackendContent ReadContent(const std::filesystem::path& path) {
  std::ifstream file(path);
  std::stringstream text;
  text << file.rdbuf();
  BackendContent content;
  // Fields that the message does not know are errors too, so a misspelt name in the JSON stops the
  // start.
  const auto status = google::protobuf::util::JsonStringToMessage(text.str(), &content);
  if (!file || !status.ok())
    throw std::runtime_error("The local backend cannot read " + path.string() + ": " + std::string(status.message()));
  return content;
}

}  // namespace

// The order of the fields matters: the certificate files must exist before the HTTPS server loads
// them, and the services refer to the shared state, so they are declared after it and destroyed
// before it.
class LocalBackend::Server {
 public:
  explicit Server(Options options)
      : _options(std::move(options)),
        _certificate(LoadOrMakeCertificate(_options.folder)),
        _http(_certificate.certificate.c_str(), _certificate.key.c_str()),
        _shared{ReadContent(_options.contentFile), UserStore(_options.folder / "users"), _options.now, {}, {}} {
    if (!_shared.now) _shared.now = google::protobuf::util::TimeUtil::GetCurrentTime;
    AddAccountServices(_shared, _services);
    AddEconomyServices(_shared, _services);
    AddTournamentService(_shared, _services);

    // Small answers go out at once instead of waiting to be joined with more data.
    _http.set_tcp_nodelay(true);
    _http.Post(".*",
               [this](const httplib::Request& request, httplib::Response& response) { Answer(request, response); });
    _http.Get(".*", [this](const httplib::Request& request, httplib::Response& response) { Serve(request, response); });
    // Port 0 asks for any free port, and bind_to_any_port has then bound it already; only a port
    // that was asked for is bound in the next condition.
    _port = _options.port ? _options.port : _http.bind_to_any_port(kLoopback);
    if (_port <= 0 || (_options.port && !_http.bind_to_port(kLoopback, _options.port)))
      throw std::runtime_error("The local backend cannot listen on port " + std::to_string(_options.port));
    if (_options.serveContent) {  // the game then takes its levels from here, in packs
      // The address can be filled in only now that the port is known. No lock is needed, as the
      // server's thread has not started. An address set in the content file stays.
      google::protobuf::Value& proxy = (*_shared.content.mutable_app_config()->mutable_fields())["configsProxyUrl"];
      if (proxy.string_value().empty()) proxy.set_string_value("localhost:" + std::to_string(_port));
    }
    _thread = std::thread([this] { _http.listen_after_bind(); });
    while (!_http.is_running()) std::this_thread::yield();  // stopping a server before it runs has no effect
  }

  // Stopping makes the listening call return, so the join ends; the fields are destroyed only
  // after that, when no request can use them.
  ~Server() {
    _http.stop();
    _thread.join();
  }

  int Port() const { return _port; }
  const std::filesystem::path& CertificateFile() const { return _certificate.certificate; }

  // Gives the function the shared state under the mutex. The function must not call anything that
  // locks it again, as the mutex is not recursive. The result is returned by value, so no
  // reference to the state slips out that way.
  template <class Function>
  auto WithShared(Function function) {
    std::lock_guard lock(_mutex);
    return function(_shared);
  }
  // The function is later called with the mutex held, so it must not call back into this backend.
  void SetFaults(std::function<Fault(const std::string&)> faults) {
    std::lock_guard lock(_mutex);
    _faults = std::move(faults);
  }

 private:
  // The platform's store reports a payment, again and again until it is answered.
  void TakePayment(const httplib::Request& request, httplib::Response& response) {
    if (request.get_header_value(kApiKey) != _options.apiKey)
      response.status = 403;
    else if (!CreditPayment(_shared, request.path.substr(kPayments.size())))
      response.status = 404;
    // The fault comes after the crediting: the payment counts although its report seems to fail.
    // The next report of it then finds the invoice paid and succeeds without adding anything.
    if (_faults && _faults(request.path) != Fault::None) response.status = 503;
  }

  void Answer(const httplib::Request& request, httplib::Response& response) {
    // Held until the answer is ready, so calls run one after another and each sees the finished
    // changes of the one before.
    std::lock_guard lock(_mutex);
    if (request.path.starts_with(kPayments)) return TakePayment(request, response);
    std::string body;
    // Refusal is itself a std::exception, so it must be caught first, or its code and reason would
    // turn into Internal. Refused calls still get an ordinary HTTP answer, with the error in the
    // body.
    try {
      body = AnswerBody(Run(request));
    } catch (const Refusal& refusal) {
      body = RefusalBody(refusal);
    } catch (const std::exception& exception) {
      body = RefusalBody({StatusCode::Internal, exception.what()});
    }
    // Asked only after the call has run: its changes stay, and the client merely misses the
    // answer, as when a connection breaks.
    const Fault fault = _faults ? _faults(request.path) : Fault::None;
    if (fault == Fault::LoseAnswer)
      response.status = 503;
    else
      response.set_content(fault == Fault::TruncateAnswer ? body.substr(0, body.size() / 2) : body, kContentType);
  }

  // Checks the project key, finds the method, then the caller, and only then decodes the message.
  // The method must come before the caller, because its name decides whether a login is needed.
  std::string Run(const httplib::Request& request) {
    if (request.get_header_value(kApiKey) != _options.apiKey)
      throw Refusal(StatusCode::PermissionDenied, "The project key is missing or wrong");
    const auto [service, method] = FindMethod(request.path);
    Call call;
    if (!IsOpenToAll(method->name())) call.user = &Caller(request);

    // The service's own prototypes give messages of the types that the method expects.
    const std::unique_ptr<google::protobuf::Message> message(service->GetRequestPrototype(method).New());
    const std::unique_ptr<google::protobuf::Message> answer(service->GetResponsePrototype(method).New());
    const std::string_view bytes = ReadFrame(request.body);
    if (!message->ParseFromArray(bytes.data(), static_cast<int>(bytes.size())))
      throw Refusal(StatusCode::InvalidArgument, "The request is no " + message->GetTypeName());
    // A copy to return to if the service throws halfway through its changes or the record cannot
    // be saved.
    const UserRecord before = call.user ? *call.user : UserRecord();
    try {
      // No closure is passed: a service must have filled in the answer when it returns. The record
      // is saved before that answer leaves, so a client is not told of a change that failed to be
      // stored.
      service->CallMethod(method, &call, message.get(), answer.get(), nullptr);
      if (call.changesUser) _shared.users.Save(call.User());
    } catch (...) {
      if (call.user && before.has_user()) *call.user = before;  // a refused call has changed nothing
      throw;
    }
    return answer->SerializeAsString();
  }

  std::pair<google::protobuf::Service*, const google::protobuf::MethodDescriptor*> FindMethod(const std::string& path) {
    for (const auto& service : _services) {
      // The closing slash keeps a service from matching another whose name merely begins with its
      // own. For "/a.Store/Get" the start is "/a.Store/", and "Get" is looked up.
      const std::string start = "/" + service->GetDescriptor()->full_name() + "/";
      if (path.rfind(start, 0) != 0) continue;
      if (const auto* method = service->GetDescriptor()->FindMethodByName(path.substr(start.size())))
        return {service.get(), method};
    }
    throw Refusal(StatusCode::Unimplemented, "There is no " + path);
  }

  UserRecord& Caller(const httplib::Request& request) {
    const std::string header = request.get_header_value("Authorization");
    // The array's size counts its closing zero, so one is taken off: "Bearer " is 7 characters
    // long.
    const std::string token = header.rfind(kBearer, 0) == 0 ? header.substr(std::size(kBearer) - 1) : "";
    const auto session = _shared.accessTokens.find(token);
    // A session is over from the very second in which it expires.
    if (session == _shared.accessTokens.end() || session->second.expiresAt <= _shared.now().seconds())
      throw Refusal(StatusCode::PermissionDenied, "The session is missing, unknown or over");
    return *_shared.users.Find(session->second.userUid);
  }

  // The bare address answers with the time alone, for those who ask for the network or the clock.
  void Serve(const httplib::Request& request, httplib::Response& response) {
    // The lock covers only the reading of the clock. Content is served without it, so a large file
    // holds up no calls, but serveContent may run on several threads at once.
    const std::time_t now = WithShared([](Shared& shared) { return shared.now().seconds(); });
    // Comes from the shared clock, so a clock given in the options shows here as well.
    response.set_header("Date", fmt::format("{:%a, %d %b %Y %H:%M:%S} GMT", fmt::gmtime(now)));
    if (request.path == "/") return;
    const std::optional<std::string> body =
        _options.serveContent ? _options.serveContent(request.path, request.get_param_value("q")) : std::nullopt;
    if (body)
      response.set_content(*body, "application/octet-stream");
    else
      response.status = 404;
  }

  const Options _options;
  const CertificateFiles _certificate;
  httplib::SSLServer _http;
  std::mutex _mutex;  // one call at a time
  Shared _shared;
  Services _services;
  std::function<Fault(const std::string&)> _faults;
  int _port;
  std::thread _thread;
};

namespace {

std::filesystem::path UsualFolder(const std::filesystem::path& dataFolder) { return dataFolder / "backend"; }

}  // namespace

// Port and clock keep their defaults. The content files are read here, before any server exists.
LocalBackend::Options LocalBackend::UsualOptions(const std::filesystem::path& dataFolder, const std::string& apiKey) {
  Options options;
  options.folder = UsualFolder(dataFolder);
  options.contentFile = std::filesystem::path(kContentFolder) / "backend/backend.json";
  options.apiKey = apiKey;
  // Options can be copied, and so can the function in them; the shared pointer lets all copies use
  // one host rather than load the files again.
  const auto content = std::make_shared<ContentHost>(kGeneratedContentFolder);
  options.serveContent = [content](const std::string& path, const std::string& query) {
    return content->Answer(path, query);
  };
  return options;
}

// Only works out the path and makes no files. It shares UsualFolder with UsualOptions, so it names
// the certificate that a server with those options uses.
std::filesystem::path LocalBackend::UsualCertificateFile(const std::filesystem::path& dataFolder) {
  return CertificateFiles(UsualFolder(dataFolder)).certificate;
}

// Returns once the server is running; a certificate, content file or port that fails throws from
// here.
LocalBackend::LocalBackend(Options options) : _server(std::make_unique<Server>(std::move(options))) {}
LocalBackend::~LocalBackend() = default;

int LocalBackend::Port() const { return _server->Port(); }
std::filesystem::path LocalBackend::CertificateFile() const { return _server->CertificateFile(); }

// Does what a payment report over HTTP does, but without the project key and without faults.
bool LocalBackend::ConfirmPayment(const std::string& paymentReference) {
  return _server->WithShared([&](Shared& shared) { return CreditPayment(shared, paymentReference); });
}

// The change runs under the mutex, so it must not call this backend's other locking methods. The
// record is saved as soon as it returns.
void LocalBackend::ChangeUser(const std::string& userUid, const std::function<void(UserRecord&)>& change) {
  _server->WithShared([&](Shared& shared) {
    UserRecord* const user = shared.users.Find(userUid);
    if (!user) throw std::runtime_error("The local backend knows no user " + userUid);
    change(*user);
    shared.users.Save(*user);
  });
}

// Calls with an old access token are refused by Caller from now on; the players' records stay as
// they are.
void LocalBackend::EndSessions() {
  _server->WithShared([](Shared& shared) {
    shared.accessTokens.clear();
    shared.refreshTokens.clear();
  });
}

// An empty function turns faults off, since it is tested before each use.
void LocalBackend::SetFaults(std::function<Fault(const std::string& path)> faults) {
  _server->SetFaults(std::move(faults));
}

}  // namespace backend
