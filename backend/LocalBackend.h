#pragma once

#include <atomic>
#include <filesystem>
#include <functional>
#include <memory>
#include <mutex>
#include <optional>
#include <string>

#include "phrasewalk/backend/records.pb.h"

namespace backend {

// What may go wrong with the answer of a call that was carried out. For tests.
enum class Fault { None, LoseAnswer, TruncateAnswer };

// The game's backend on this machine: accounts, states, balances, store and tournaments, over gRPC-Web and TLS on the
// loopback address. What players have is kept in one file each.
class LocalBackend {
 public:
  struct Options {
    std::filesystem::path folder;                      // where certificate and players are kept
    std::filesystem::path contentFile;                 // what the backend is told: a BackendContent as JSON
    std::string apiKey;                                // every call must carry it
    int port = 0;                                      // 0 takes a free one
    std::function<google::protobuf::Timestamp()> now;  // the machine's clock unless set
    // Answers other GET requests, by path and query text: the body, or nothing for "not found".
    std::function<std::optional<std::string>(const std::string& path, const std::string& query)> serveContent;
  };

  // The usual content, configuration included. Players are kept in the folder "backend" of this one.
  static Options UsualOptions(const std::filesystem::path& dataFolder, const std::string& apiKey);
  // The certificate of the backend with these options; there is none before its first start.
  static std::filesystem::path UsualCertificateFile(const std::filesystem::path& dataFolder);

  // Starts to answer; throws where that is not possible.
  explicit LocalBackend(Options options);
  ~LocalBackend();

  int Port() const;
  // Where clients reach it, "localhost" and the port.
  std::string Host() const { return "localhost:" + std::to_string(Port()); }
  std::filesystem::path CertificateFile() const;

  // The platform's store reports a payment; what was bought is credited once.
  bool ConfirmPayment(const std::string& paymentReference);

  // For tests and developers: changes a player as if the backend had done it between two calls.
  void ChangeUser(const std::string& userUid, const std::function<void(phrasewalk::backend::UserRecord&)>& change);
  void EndSessions();
  // Asked for every call that was carried out, by its path.
  void SetFaults(std::function<Fault(const std::string& path)> faults);

 private:
  class Server;
  std::unique_ptr<Server> _server;
};

}  // namespace backend
