#pragma once

#include "game/base/CommandsCommon/Infrastructure/ICommand.h"
#include "game/events/StoryEventModule/Infrastructure/IBaseStoryEventService.h"
#include "game/levels/BoostSystemModule/Infrastructure/IBoosterInventoryManager.h"
#include "game/levels/JourneyCoreModule/Infrastructure/ILevelProgressManager.h"
#include "game/levels/LevelsModule/Infrastructure/IStarLevelService.h"
#include "game/play/Gameplay/Infrastructure/ILetterCollectibleFactory.h"
#include "game/player/ProfileModule/Infrastructure/IProfileItemsRewardsProvider.h"
#include "game/player/ProfileModule/Infrastructure/IProfileService.h"
#include "game/player/UserSettingsModule/Infrastructure/IUserProfileSettings.h"
#include "game/shop/OffersModule/Infrastructure/IOfferManager.h"
#include "game/shop/StoreModule/Infrastructure/IStoreInitializerService.h"

namespace game {

// Base of the steps that only start a service, now that its configuration is there; they wait where that takes time.
template <class Service>
class StartServiceCommand : public ICommand {
 public:
  explicit StartServiceCommand(Service& service) : _service(service) {}
  Task<> ExecuteAsync(CancellationToken token) final {
    if constexpr (requires { _service.Initialize(token); }) {
      return _service.Initialize(std::move(token));
    } else {
      _service.Initialize();
      return CompletedTask();
    }
  }

 private:
  Service& _service;
};

struct InitializeBoosterInventoryManagerCommand final : StartServiceCommand<IBoosterInventoryManager> {
  using StartServiceCommand::StartServiceCommand;
};
struct LevelCollectibleItemsInitializeCommand final : StartServiceCommand<ILetterCollectibleFactory> {
  using StartServiceCommand::StartServiceCommand;
};
struct OffersInitializeCommand final : StartServiceCommand<IOfferManager> {
  using StartServiceCommand::StartServiceCommand;
};
struct StoryEventInitializeCommand final : StartServiceCommand<IStoryEventService> {
  using StartServiceCommand::StartServiceCommand;
};
struct HolidayStoryEventInitializeCommand final : StartServiceCommand<IHolidayStoryEventService> {
  using StartServiceCommand::StartServiceCommand;
};

// What the two steps of the store share.
struct StoreStart {
  bool hasEnded = false;
};

// Starts the store in the background.
class InitializeInAppProductsCommand final : public Object, public ICommand {
 public:
  InitializeInAppProductsCommand(IStoreInitializerService& store, StoreStart& start) : _store(store), _start(start) {}
  Task<> ExecuteAsync(CancellationToken token) override;

 private:
  Task<> Start(CancellationToken token);

  IStoreInitializerService& _store;
  StoreStart& _start;
};

// Waits until the store is there. The game goes on without one that failed to start.
class WaitInitializeInAppProductsCommand final : public ICommand {
 public:
  WaitInitializeInAppProductsCommand(IStoreInitializerService& store, StoreStart& start)
      : _store(store), _start(start) {}
  Task<> ExecuteAsync(CancellationToken token) override;

 private:
  IStoreInitializerService& _store;
  StoreStart& _start;
};

class ProfileItemsInitializeCommand final : public ICommand {
 public:
  ProfileItemsInitializeCommand(IProfileService& profileService, IProfileItemsRewardsProvider& rewardsProvider)
      : _profileService(profileService), _rewardsProvider(rewardsProvider) {}
  Task<> ExecuteAsync(CancellationToken) override;

 private:
  IProfileService& _profileService;
  IProfileItemsRewardsProvider& _rewardsProvider;
};

// A star level that was offered at the last start and not begun is skipped; one that was begun is given up where star
// levels are no longer offered.
class StarLevelsInitializeCommand final : public ICommand {
 public:
  StarLevelsInitializeCommand(ILevelProgressManager& levelProgressManager, IStarLevelService& starLevelService,
                              IUserProfileSettings& userProfileSettings)
      : _levelProgressManager(levelProgressManager),
        _starLevelService(starLevelService),
        _userProfileSettings(userProfileSettings) {}
  Task<> ExecuteAsync(CancellationToken) override;

 private:
  ILevelProgressManager& _levelProgressManager;
  IStarLevelService& _starLevelService;
  IUserProfileSettings& _userProfileSettings;
};

}  // namespace game
