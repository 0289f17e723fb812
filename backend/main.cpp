// The game's backend by itself, for games that are started often, or while it goes on:
//
//   phrasewalk-backend DATA_FOLDER PORT
//   phrasewalk --data DATA_FOLDER --backend localhost:PORT
//
// It has the players that games with this folder otherwise keep by themselves.
// Others may play here too, and meet in tournaments: their data folders need a copy of this one's
// ZephraneSharedSettings.json and backend/certificate.pem. A game with such a folder that is once started without
// --backend makes a certificate of its own over the copy, and needs the copy again.
#include <signal.h>
#include <sys/stat.h>

#include <cstdio>
#include <fstream>
#include <nlohmann/json.hpp>

#include "backend/LocalBackend.h"
#include "backend/UserStore.h"

namespace {

// The project key stands in the game's own settings of the folder. Without them a new one is made.
std::string ReadOrMakeKey(const std::filesystem::path& dataFolder) {
  constexpr char kField[] = "productionKey";
  const std::filesystem::path path = dataFolder / "ZephraneSharedSettings.json";
  if (std::ifstream file(path); file) {
    const auto settings = nlohmann::json::parse(file, nullptr, false);
    if (settings.is_object() && settings.contains(kField)) return settings[kField];
    throw std::runtime_error(path.string() + " is damaged, or has no " + kField);
  }
  std::filesystem::create_directories(dataFolder);
  const std::string key = backend::NewUid();
  backend::WriteFile(path, nlohmann::json{{kField, key}, {"developmentKey", key}}.dump() + "\n");
  return key;
}

}  // namespace

int main(int argc, char** argv) {
  const int port = argc == 3 ? std::atoi(argv[2]) : 0;
  if (port <= 0) {
    std::fputs("phrasewalk-backend DATA_FOLDER PORT\n", stderr);
    return 2;
  }
  umask(077);  // what it writes is the owner's business
  sigset_t end;
  sigemptyset(&end);
  sigaddset(&end, SIGINT);
  sigaddset(&end, SIGTERM);
  sigprocmask(SIG_BLOCK, &end, nullptr);  // its threads leave them to this one
  try {
    backend::LocalBackend::Options options = backend::LocalBackend::UsualOptions(argv[1], ReadOrMakeKey(argv[1]));
    options.port = port;
    const backend::LocalBackend backend(std::move(options));
    std::printf("Play with: phrasewalk --data %s --backend %s\n", argv[1], backend.Host().c_str());
    std::fflush(stdout);
    int signal = 0;
    sigwait(&end, &signal);
    return 0;
  } catch (const std::exception& exception) {
    std::fprintf(stderr, "%s\n", exception.what());
    return 1;
  }
}
