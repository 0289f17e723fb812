#pragma once

#include "engine/core/Waits.h"
#include "engine/data/Log.h"
#include "game/CommandsCommon/Infrastructure/ICommand.h"
#include "game/ZephraneModule/Infrastructure/IZephraneAuthManager.h"

// Steps of the start-up that are still to come: each logs its name and ends. Whoever writes the real one deletes its
// line here and includes his header in InitializeCommandInstaller.cpp, where the order of all steps stands.
namespace game {

#define STAND_IN_COMMAND(Name)                                        \
  struct Name final : ICommand {                                      \
    engine::Task<> ExecuteAsync(engine::CancellationToken) override { \
      engine::Log::Info("[StandIns] " #Name " is still to come");     \
      return engine::CompletedTask();                                 \
    }                                                                 \
  };

// Backend, inventory and profile
STAND_IN_COMMAND(InitializeInventoryCommand)
STAND_IN_COMMAND(UpdateAttributionInfoCommand)
STAND_IN_COMMAND(ServerNotificationCommand)
STAND_IN_COMMAND(UserProfileCommand)
STAND_IN_COMMAND(InitializePlaytimeTrackingCommand)
STAND_IN_COMMAND(UploadUserDataCommand)
STAND_IN_COMMAND(CheckValidVersionCommand)
STAND_IN_COMMAND(WaitInventoryInitializedCommand)
STAND_IN_COMMAND(InitializeBoosterInventoryManagerCommand)
STAND_IN_COMMAND(ProfileItemsInitializeCommand)
STAND_IN_COMMAND(TimeInitializeCommand)

// Segment, configuration, levels, store and events
STAND_IN_COMMAND(CheckAndUpdateSegmentCommand)
STAND_IN_COMMAND(SetSegmentCommand)
STAND_IN_COMMAND(StartupLevelsCommand)
STAND_IN_COMMAND(InitializeInAppProductsCommand)
STAND_IN_COMMAND(WaitInitializeInAppProductsCommand)
STAND_IN_COMMAND(StoryEventInitializeCommand)
STAND_IN_COMMAND(HolidayStoryEventInitializeCommand)
STAND_IN_COMMAND(LevelCollectibleItemsInitializeCommand)
STAND_IN_COMMAND(OffersInitializeCommand)
STAND_IN_COMMAND(StarLevelsInitializeCommand)

#undef STAND_IN_COMMAND

// Logs in, without a word to the player where that takes long.
class ZephraneInitializeCommand final : public engine::Object, public ICommand {
 public:
  explicit ZephraneInitializeCommand(IZephraneAuthManager& authManager) : _authManager(authManager) {}
  engine::Task<> ExecuteAsync(engine::CancellationToken token) override {
    _authManager.Initialize();
    _authManager.AuthenticateAsync().Forget();
    co_await engine::Until([this] { return _authManager.IsAuthorized(); }, std::move(token));
  }

 private:
  IZephraneAuthManager& _authManager;
};

}  // namespace game
