#pragma once

#include <gtest/gtest.h>

#include "app/Modules.h"
#include "content/AdUnitsSettings.pb.h"
#include "engine/data/Files.h"
#include "engine/data/Log.h"
#include "engine/platform/StandIn.h"
#include "game/base/TimeProviderModule/Infrastructure/IServerDateTimeProvider.h"
#include "game/online/ProjectItems/Infrastructure/CmsCollections.h"
#include "game/outside/ConsentControl/Infrastructure/IConsentService.h"
#include "game/player/UserProfile/Infrastructure/IUserProfile.h"
#include "game/shop/AdvertisementModule/Infrastructure/IAdvertisement.h"
#include "tests/Configure.h"
#include "tests/Player.h"

namespace game {

// All modules as the game installs them, with a data folder and a new player of their own, before the game starts.
class GameModules : public testing::Test {
 protected:
  GameModules() : folder(testing::TempDir() + "modules" + std::to_string(getpid())) {
    engine::Files::SetDataFolder(folder);
    engine::StandIn::Reset();
    engine::Player::Open();
    InstallModules(project, false);
    project.Initialize();
    project.Resolve<IUserProfile>().Initialize();
  }
  ~GameModules() override {
    project.Dispose();
    for (const auto& root : engine::Scenes::Roots()) root->Destroy();
    Loop::Shutdown();
    Log::AllowAll();
    engine::Files::DeleteTree(folder);
  }

  // Until the player has answered what may be done with their data, some services keep still.
  void GiveConsent() {
    const Task<> asking = project.Resolve<IConsentService>().LaunchAsync(false);
    EXPECT_TRUE(Loop::RunUntil([&] { return asking.IsFinished(); }));
  }

  // From now on ads are ready; "AdMediation.rewarded" and "AdMediation.interstitial" script them.
  void StartAds() {
    if (project.Resolve<AdUnitsSettings>()->AndroidRewardedAdIds().empty())
      Configure("AdUnitsSettings",
                R"({"androidRewardedAdIds": ["rewarded"], "androidInterstitialAdIds": ["interstitial"]})");
    project.Resolve<IServerDateTimeProvider>().SetServerTime(engine::Clock::UtcNow());
    project.Resolve<IAdvertisement>().Initialize({}, false);
    Loop::RunFor(0.1);
  }

  // Fills a configuration as a load would, from JSON as writers edit it.
  void Configure(const std::string& name, const std::string& json) { game::Configure(project, name, json); }

  const std::string folder;
  engine::LogCapture lines;
  engine::Container project;
};

}  // namespace game
