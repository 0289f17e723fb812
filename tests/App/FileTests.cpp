#include <fstream>

#include "game/levels/JourneyCoreModule/Infrastructure/ILevelProgressManager.h"
#include "game/levels/LevelsModule/Feature/Pictures/PictureSpriteProvider.h"
#include "game/levels/LevelsModule/Infrastructure/LevelProgressData.h"
#include "game/player/UserProfile/Infrastructure/ConfigsCacheData.h"
#include "game/player/UserProfile/Infrastructure/JourneyData.h"
#include "game/player/UserProfile/Infrastructure/SettingsData.h"
#include "tests/App/Play.h"

namespace game {
namespace {

// A player comes back to files that are damaged, can't be written, or come from another version of the game.
class DataFiles : public Play {
 protected:
  std::filesystem::path PathOf(const std::string& file) const { return DataFolder() + "/" + file; }
  // Keeps a file from being written, as a full disk does.
  void Block(const std::string& file) { std::filesystem::create_directories(PathOf(file + "~")); }
  int CompletedLevels() { return Service<ILevelProgressManager>().CompletedLevels(); }
  static void WaitForUpload() { Loop::RunFor(65); }
};

TEST_F(DataFiles, ThatAreDamagedCostOnlyThemselves) {
  constexpr char kPicture[] = "bundles/content/pictures/PictureOnLevel/moon/moon.svg";
  const auto cut = [](const auto& file) { std::filesystem::resize_file(file, std::filesystem::file_size(file) / 2); };
  const auto lose = [](const auto& file) { std::filesystem::remove(file); };
  const auto flipBit = [](const auto& file) {
    std::fstream bytes(file);
    const int first = bytes.get();
    bytes.seekp(0).put(static_cast<char>(first ^ 1));
  };
  const struct {
    const char* file;
    std::function<void(const std::filesystem::path&)> damage;
  } cases[] = {
      {"preferences.json", cut},
      {"preferences.json", lose},
      {"installation.key", cut},
      {"installation.key", lose},
      {"installation.key", flipBit},
      {"userProfile/JourneyData.actk", cut},
      {"userProfile/JourneyData.actk", lose},
      {kPicture, cut},
      {kPicture, lose},
  };

  StartInLobby();
  WinLevels(10);
  StartInLobby();
  WaitForUpload();
  const std::string account = Service<IUserProfile>().UserId();
  int lamps = Lamps();
  bool isMusicOn = true;
  for (const auto& [file, damage] : cases) {
    SCOPED_TRACE(file);
    // The backend never hears of these.
    SeveralItem lamp;
    lamp.itemId = BoosterIds::OpenLetterBooster;
    lamp.amount = 1;
    ASSERT_TRUE(Service<IInventoryProvider>().CurrentInventory()->MakeInventoryTransaction({lamp}));
    ++lamps;
    isMusicOn = !isMusicOn;
    Service<IUserProfile>().Change<SettingsData>([&](auto& settings) { settings.isMusicOn = isMusicOn; });
    Service<IUserProfile>().Change<JourneyData>([](auto&) {});  // its file is there again
    End();
    ASSERT_TRUE(std::filesystem::exists(PathOf(file)));
    damage(PathOf(file));
    StartInLobby();
    EXPECT_EQ(Service<IUserProfile>().UserId(), account);
    EXPECT_EQ(CompletedLevels(), 10);
    EXPECT_EQ(Lamps(), lamps);
    EXPECT_EQ(Service<IUserProfile>().Get<SettingsData>().isMusicOn, isMusicOn);
    const auto picture = [this] { return Service<PictureSpriteProvider>().Provide("moon"); };
    ASSERT_TRUE(Loop::RunUntil([&] { return picture() != nullptr; }, 10));
    EXPECT_GT(picture()->Size().x, 0);
  }
}

TEST_F(DataFiles, ThatCannotBeWrittenTakeNothingBack) {
  StartInLobby();
  WinLevels(12);
  for (int visit = 0; visit < 2; ++visit) {
    EnterLobbyAfterWin();
    Loop::RunFor(5);
  }
  const std::string card = "StoryEventWidgetView";
  ASSERT_TRUE(Reach(card));
  WaitForUpload();
  Block("userProfile/JourneyData.actk");
  Block("bundles/manifest.json");
  WinLevels(3);
  WaitForUpload();
  for (int start = 0; start < 2; ++start) {
    StartInLobby();
    EXPECT_EQ(CompletedLevels(), 15);
    EXPECT_TRUE(Reach(card, 10));
    WaitForUpload();
  }
}

TEST_F(DataFiles, OfANewerVersionDoNotLockTheGame) {
  causedErrors = {"The saved level is damaged: its language has no alphabet"};
  StartInLobby();
  WinLevels(3);
  EnterLevel();
  IUserProfile& profile = Service<IUserProfile>();
  profile.Change<SettingsData>([](auto& settings) { settings.language = "eo"; });
  profile.Change<LevelProgressData>([](auto& level) { level.languageCode = "eo"; });
  profile.Change<ConfigsCacheData>([](auto& cache) {
    cache.rangeRecords.push_back({"GlobalJourneyLevelsCollection", "eo", {0, 100}});
    cache.rangeRecords.push_back({"NightLevelsCollection", "en", {0, 100}});
  });
  StartInLobby();
  EXPECT_EQ(CompletedLevels(), 3);
  EnterLevel();
  Solve();
}

TEST_F(DataFiles, MayNameWhatIsNoText) {
  StartInLobby({1080, 1920}, {"com.phrasewalk.game://invite?from=\xAE", "", ""});
  EXPECT_EQ(Errors(), Lines());
}

}  // namespace
}  // namespace game
