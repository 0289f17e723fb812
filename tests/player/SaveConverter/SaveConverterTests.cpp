#include "engine/device/Device.h"
#include "game/player/SaveConverter/Infrastructure/ISaveConverterExecutor.h"
#include "game/player/UserProfile/Infrastructure/IUserProfile.h"
#include "game/player/UserProfile/Infrastructure/SaveConvertersData.h"
#include "game/start/SplashModule/Feature/PlayerProfileConverter118.h"
#include "tests/GameModules.h"

namespace game {
namespace {

std::string converted;

struct Converter final : ISaveConverter {
  explicit Converter(std::string version, bool fails = false) : version(std::move(version)), fails(fails) {}
  game::Version Version() const override { return Version::Parse(version); }
  void Convert() override {
    if (fails) throw std::runtime_error("broken save");
    converted += version + " ";
  }
  const std::string version;
  const bool fails;
};

class SaveConverterTest : public GameModules {
 protected:
  ~SaveConverterTest() override { engine::Device::Info().appVersion = "1.0.0"; }

  // Runs the set as this version of the game; tells which version is remembered then.
  std::string Execute(const SaveConverters& set, const std::string& appVersion) {
    engine::Device::Info().appVersion = appVersion;
    converted.clear();
    project.Resolve<ISaveConverterExecutor>().Execute(set, "set");
    return userProfile.Get<SaveConvertersData>().versionsData.at(0).version;
  }
  IUserProfile& userProfile = project.Resolve<IUserProfile>();
};

TEST_F(SaveConverterTest, RunsWhatLiesBetweenTheStoredVersionAndTheGames) {
  const SaveConverters set{std::make_shared<Converter>("1.20"), std::make_shared<Converter>("1.18"),
                           std::make_shared<Converter>("2.0")};
  const struct {
    const char* stored;
    const char* app;
    const char* converted;
  } cases[] = {
      {"", "1.20.0", "1.18 1.20 "}, {"1.18.0", "1.19.0", ""}, {"1.17.5", "1.18.0", "1.18 "},
      {"1.20.0", "1.20.0", ""},     {"2.1", "1.18.0", ""},    {"1.18", "1.20", "1.20 "},
  };
  for (const auto& [stored, app, expected] : cases) {
    userProfile.Set(SaveConvertersData{stored[0] ? std::vector{SaveConverterVersionData{"set", stored}}
                                                 : std::vector<SaveConverterVersionData>()});
    EXPECT_EQ(Execute(set, app), app);
    EXPECT_EQ(converted, expected) << stored << " to " << app;
  }
}

TEST_F(SaveConverterTest, AFailedConversionIsTriedAgainAtTheNextStart) {
  userProfile.Set(SaveConvertersData{{{"set", "1.0"}}});
  EXPECT_THROW(Execute({std::make_shared<Converter>("1.1", true)}, "1.2"), std::runtime_error);
  EXPECT_EQ(Execute({std::make_shared<Converter>("1.1")}, "1.2"), "1.2");
  EXPECT_EQ(converted, "1.1 ");
  for (const char* text : {"", "1", "1.", ".1", "1.x", "1.-2", "1.2.3.4.5", "1.2 "})
    EXPECT_THROW(Version::Parse(text), std::invalid_argument) << text;
}

class ProfileConverterTest : public GameModules {};

TEST_F(ProfileConverterTest, MarksEarnedItemsAsReceived) {
  Configure("RewardSourceCollection", R"([
      {"id": "earned", "group": "Profile", "isActive": true, "sourceType": "journey", "metadata": "{\"unlockLevel\": 1}"},
      {"id": "far", "group": "Profile", "isActive": true, "sourceType": "journey", "metadata": "{\"unlockLevel\": 2}"}])");
  project.Create<PlayerProfileConverter118>()->Convert();
  const IProfileItemsProvider& items = project.Resolve<IProfileItemsProvider>();
  EXPECT_TRUE(items.GetItemById("earned")->IsItemReceived());
  EXPECT_FALSE(items.GetItemById("far")->IsItemReceived());
  EXPECT_EQ(project.Resolve<IUserProfile>().Get<CharacterInfo>().itemsData.size(), 1u);
}

}  // namespace
}  // namespace game
