#include "engine/core/Loop.h"
#include "engine/data/Log.h"
#include "game/base/TimeProviderModule/Feature/LocalDateTimeProvider.h"
#include "game/base/TimeProviderModule/Feature/TimeProviderSwitcher.h"

namespace game {
namespace {

using namespace std::chrono_literals;
constexpr DateTime kServerTime{100s};

struct Server final : IServerDateTimeProvider {
  DateTime UtcNow() override { return kServerTime; }
  DateTime LocalNow() override { return kServerTime; }
  Task<DateTime> GetServerDateTime(CancellationToken) override { return CompletedTask(kServerTime); }
  Task<bool> Sync(CancellationToken) override { return CompletedTask(false); }
  void SetServerTime(DateTime) override {}
};

TEST(TimeProvider, IsTheServersUnlessTestersWantTheDevices) {
  engine::LogCapture lines;
  Server server;
  LocalDateTimeProvider device;
  TimeProviderSwitcher time(server, device);
  int switches = 0;
  const auto subscription = time.SwitchTime.Subscribe([&] { ++switches; });

  EXPECT_EQ(time.UtcNow(), kServerTime);
  EXPECT_FALSE(time.IsInitialized());
  EXPECT_TRUE(lines.Has("warning: [TimeProvider] _currentProvider is null. Falling back to server provider."));
  time.Initialize(true);
  engine::Clock::Set(DateTime(500s));
  EXPECT_EQ(time.UtcNow(), DateTime(500s));
  EXPECT_EQ(time.LocalNow(), AsDateTime(engine::Clock::LocalNow()));
  EXPECT_EQ(switches, 0);
  time.SwitchToServer();
  EXPECT_EQ(time.LocalNow(), kServerTime);
  EXPECT_EQ(switches, 1);
  engine::Clock::Set(std::nullopt);
}

}  // namespace
}  // namespace game
