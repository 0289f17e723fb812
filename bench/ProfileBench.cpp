/*
 * Times the user profile on encrypted files: reading it at a start, and saving a level in
 * progress. The Profile class fills a temporary folder once, with a few large records set through
 * a UserProfile and with filler files that bring the number up to the wanted one. Each benchmark
 * owns such a player; one makes a UserProfile over the same files again and again, the other sets
 * the same level on each pass.
 */
#include <benchmark/benchmark.h>

#include <filesystem>

#include "engine/core/Loop.h"
#include "engine/data/Files.h"
#include "game/base/AntiFraudModule/Feature/EncryptedFilesHandler.h"
#include "game/levels/LevelsModule/Infrastructure/LevelProgressData.h"
#include "game/player/UserProfile/Feature/UserProfile.h"
#include "game/player/UserProfile/Infrastructure/CharacterInfo.h"
#include "game/player/UserProfile/Infrastructure/JourneyData.h"
#include "game/player/UserProfile/Infrastructure/StoreGeneralData.h"
#include "tests/player/UserProfile/ProfileBackend.h"

namespace game {
namespace {

using engine::Files;

constexpr int kRecords = 33;

// A player of many months, in the middle of a long level.
class Profile {
 public:
  Profile() {
    Start();
    profile->Set(Level());
    JourneyData journey;
    for (const char* const language : {"de", "en", "es", "fr", "en-gb", "it", "pt", "tr", "uk"}) {
      JourneyProgress progress;
      // Nine languages with 100 levels each make 900 entries in this one record.
      for (int level = 0; level < 100; ++level)
        progress.AddOrReplaceStarLevelProgress({level, "star-" + std::to_string(level), "Completed"});
      journey.journeyProgressByLanguages.push_back({language, progress});
    }
    profile->Set(journey);
    profile->Set(StoreGeneralData{std::vector(50, PurchaseDetails{std::string(36, 'a'), "bundle", std::string(36, 'b'),
                                                                  "product", std::string(500, 'c'), "store"}),
                                  true, "segment"});
    CharacterInfo character;
    for (int item = 0; item < 60; ++item)
      character.itemsData.push_back(std::make_shared<ProfileItemData>("avatar/" + std::to_string(item)));
    profile->Set(character);
    // The rest of the records, as large as a usual one.
    for (int i = Files::List(folder + "/userProfile").size(); i < kRecords; ++i) {
      // Numbering goes on from the files already there: if 4 were found, Record4 to Record32 are
      // added, which makes 33.
      const std::string name = "Record" + std::to_string(i);
      files.WriteEncryptedFile(name, folder + "/userProfile/" + name, std::string(1000, '1'), {});
    }
  }
  ~Profile() {
    Loop::Shutdown();
    Files::DeleteTree(folder);
  }

  void Start() {
    // Replaces the object but leaves the files, so a later call starts from what is stored in the
    // folder.
    profile = std::make_shared<UserProfile>(backend, backend, backend, files, device);
    profile->Initialize();
  }
  static LevelProgressData Level() {
    LevelProgressData level;
    level.levelNumber = 7;
    level.alphabetLetters.assign(33, {65, {192, 193}, "Active", CipherData{12, "Numbers"}});
    level.phrase.emplace();
    level.phrase->letters.assign(150, {66, "Hidden"});
    level.phrase->lines.resize(8);
    for (PhraseLineData& line : level.phrase->lines) {
      line.blocks.assign(20, {"Letter", u"A"});
      line.letterBlocks.resize(20);
    }
    return level;
  }

  // Members are initialised in the order they are declared, so the data folder is set before the
  // ones below are made; files takes device and must stay after it.
  const std::string folder = [] {
    std::string path = std::filesystem::temp_directory_path() / "phrasewalk-profile-bench";
    Files::SetDataFolder(path);
    return path;
  }();
  ProfileBackend backend;
  ProfileDevice device;
  EncryptedFilesHandler files{device};
  std::shared_ptr<UserProfile> profile;
};

void ProfileIsReadAtStart(benchmark::State& state) {
  Profile player;
  for (auto _ : state) {
    player.Start();
    state.PauseTiming();
    Loop::Shutdown();
    state.ResumeTiming();
  }
}
BENCHMARK(ProfileIsReadAtStart)->Unit(benchmark::kMillisecond);

// What every move in a level does.
void LevelInProgressIsSaved(benchmark::State& state) {
  Profile player;
  // The level is put together anew on each pass, so making the data is part of the measured time.
  for (auto _ : state) player.profile->Set(Profile::Level());
}
BENCHMARK(LevelInProgressIsSaved)->Unit(benchmark::kMillisecond);

}  // namespace
}  // namespace game
