/*
 * Times a whole round trip through the encrypted file handler, with encryption and file access
 * together, in a temporary folder that is deleted afterwards.
 */
#include <benchmark/benchmark.h>

#include <filesystem>

#include "engine/data/Files.h"
#include "game/base/AntiFraudModule/Feature/EncryptedFilesHandler.h"

namespace game {
namespace {

struct User final : IUserIdProvider {
  std::string UserId() const override { return ""; }
};

// A record of 10 kB, written and read back.
void EncryptedRecord(benchmark::State& state) {
  const std::string folder = std::filesystem::temp_directory_path() / "phrasewalk-bench";
  engine::Files::SetDataFolder(folder);
  User user;
  EncryptedFilesHandler handler(user);
  const std::string record(10'000, 'x');
  for (auto _ : state) {
    handler.WriteEncryptedFile("record", folder + "/record", record, PasswordType::DeviceIdBased);
    // Reads what the line before has written, so both must name the same record, path and password
    // type; the result is kept from being optimised away.
    benchmark::DoNotOptimize(handler.ReadEncryptedFile("record", folder + "/record", PasswordType::DeviceIdBased));
  }
  engine::Files::DeleteTree(folder);
}
BENCHMARK(EncryptedRecord)->Unit(benchmark::kMillisecond);

}  // namespace
}  // namespace game
