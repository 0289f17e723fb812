#include "engine/data/Files.h"
#include "engine/data/Prefs.h"
#include "game/base/Helpers/Feature/DebugModeBase.h"
#include "tests/TestFolder.h"

namespace game {
namespace {

struct Start final : DebugModeBase {
  explicit Start(std::optional<std::string> link, bool isLinkAllowed = true)
      : DebugModeBase("app.test", isLinkAllowed), link(std::move(link)) {}
  std::optional<std::string> DeepLink() const override { return link; }
  const std::optional<std::string> link;
};

class DebugLink : public testing::Test {
 protected:
  DebugLink() {
    engine::Files::SetDataFolder(folder);
    engine::ObscuredPrefs::DeleteAll();
  }
  ~DebugLink() override { engine::ObscuredPrefs::DeleteAll(); }
  const engine::TestFolder folder;
};

TEST_F(DebugLink, IsReadPairByPair) {
  using Arguments = std::map<std::string, std::string>;
  const std::pair<const char*, Arguments> cases[] = {
      {"app.test://debugTools?localtime=true&debug_panel=enabled", {{"localtime", "true"}, {"debug_panel", "enabled"}}},
      {"app.test://debugTools?a=1&a=2&b&c=3=4&d=&=e", {{"a", "1"}, {"d", ""}, {"", "e"}}},
      {"app.test://debugTools", {}},
      {"app.test://other?a=1", {}},
      {"https://app.test://debugTools?a=1", {}}};
  for (const auto& [link, arguments] : cases) EXPECT_EQ(Start(link).GetDebugModeArguments(), arguments) << link;
  EXPECT_EQ(Start("app.test://debugTools?a=1").GetDebugModeArgument("a"), "1");
  EXPECT_EQ(Start(std::nullopt).GetDebugModeArgument("a"), std::nullopt);
}

TEST_F(DebugLink, MakesTheDeviceATestersForGood) {
  EXPECT_FALSE(Start(std::nullopt).SometimeWasStartedFromDebugDeeplink());
  EXPECT_FALSE(Start("app.test://other").SometimeWasStartedFromDebugDeeplink());
  EXPECT_TRUE(Start("app.test://debugTools").SometimeWasStartedFromDebugDeeplink());
  EXPECT_TRUE(Start(std::nullopt).SometimeWasStartedFromDebugDeeplink());
}

TEST_F(DebugLink, IsIgnoredWhereTheBuildForbidsIt) {
  Start start("app.test://debugTools?localtime=true", false);
  EXPECT_TRUE(start.GetDebugModeArguments().empty());
  EXPECT_FALSE(start.SometimeWasStartedFromDebugDeeplink());
}

}  // namespace
}  // namespace game
