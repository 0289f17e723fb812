#include "game/base/Core/Infrastructure/Settings.h"
#include "game/base/Helpers/Infrastructure/WebServers.h"
#include "tests/TestFolder.h"

namespace game {
namespace {

class ShippedSettings : public testing::Test {
 protected:
  ShippedSettings() {
    engine::Files::SetDataFolder(folder + "/data");
    engine::Files::Write(folder + "/settings/Servers.json", R"({"probeAddress": "a", "timeServerAddress": "b"})");
    engine::Assets::AddFolder(folder);
  }
  ~ShippedSettings() override { engine::Assets::RemoveFolder(folder); }
  const engine::TestFolder folder;
  engine::LogCapture lines;
};

TEST_F(ShippedSettings, HoldWithWhatTheDeviceAdds) {
  const std::pair<const char*, const char*> cases[] = {
      {R"({"timeServerAddress": "c"})", "ac"}, {R"({"probeAddress": "c", "timeServerAddress": 7})", "ab"}, {"", "ab"}};
  for (const auto& [own, expected] : cases) {
    engine::Files::Write(folder + "/data/Servers.json", own);
    const auto servers = LoadSettings<WebServers>("Servers");
    EXPECT_EQ(servers.probeAddress + servers.timeServerAddress, expected) << own;
  }
  EXPECT_EQ(lines.Lines().size(), 2u);
  EXPECT_EQ(LoadSettings<WebServers>("Missing").probeAddress, "");
  EXPECT_EQ(lines.Lines().size(), 3u);
}

}  // namespace
}  // namespace game
