#include "game/player/UserProfile/Infrastructure/GenericData.h"
#include "game/player/UserProfile/Infrastructure/IUserProfile.h"
#include "game/player/UserProfile/Infrastructure/SettingsData.h"
#include "tests/App/WholeGame.h"

namespace game {
namespace {

// A player whose device lost its files.
TEST_F(WholeGame, GetsTheRecordsBackFromTheBackend) {
  Start();
  ASSERT_TRUE(ReachState(GameState::Lobby));
  SettingsData settings = Service<IUserProfile>().Get<SettingsData>();
  settings.isMusicOn = false;
  Service<IUserProfile>().Set(settings);
  const Task<> upload = Service<IUserProfile>().UploadCachedDataAsync(0);
  ASSERT_TRUE(Loop::RunUntil([&] { return upload.IsFinished(); }));

  End();
  engine::Files::DeleteTree(DataFolder() + "/userProfile");
  Start();
  ASSERT_TRUE(ReachState(GameState::Lobby));
  EXPECT_FALSE(Service<IUserProfile>().Get<SettingsData>().isMusicOn);
  EXPECT_EQ(Service<IUserProfile>().Get<GenericData>().generalAnalyticData.totalLaunches, 2);
  EXPECT_EQ(Errors(), Lines());
}

}  // namespace
}  // namespace game
