#pragma once

#include "game/duels/MultiplayerCore/Infrastructure/IMultiplayerFeatureStatus.h"
#include "game/duels/MultiplayerCore/Infrastructure/IMultiplayerLevelProgressManager.h"
#include "game/events/StoryEventModule/Infrastructure/IStoryEventOfferService.h"

// What stands around the lobby: no event and no duel.
namespace game::stand_ins {

template <class Service>
struct NoEventOffer final : Service {
  Task<bool> TryStartStoryEventIfReady(bool, StoryEventType, CancellationToken) override {
    return CompletedTask(false);
  }
  Task<bool> TryEndStoryEventIfFinished(StoryEventType, CancellationToken) override { return CompletedTask(false); }
};

struct NoHolidayOffer final : IHolidayEventOfferService, IHolidayStoryEventLobbyItemsService {
  int64_t LastOfferShownDate() const override { return 0; }
  int64_t OfferDisplayCooldown() const override { return 0; }
  Task<> TryOpenOffer(OpenOfferReason, CancellationToken) override { return CompletedTask(); }
  Task<> SpawnFlyingItemAsync(Ref<SceneObject>, Ref<SceneObject>, LevelType, CancellationToken) override {
    return CompletedTask();
  }
};

struct NoDuels final : IMultiplayerFeatureStatus, IMultiplayerLevelProgressManager {
  bool IsFeatureEnabled() const override { return false; }
  bool IsFeatureActiveForLevel() const override { return false; }
  int FeatureLevel() const override { return 0; }
  int AmountOfStartingDuels() const override { return 0; }
  int AmountOfCompletedDuels() const override { return 0; }
  std::shared_ptr<MultiplayerLevelModel> CreateLevel(bool) override { return nullptr; }
  void CompleteLevel(const std::string&, int) override {}
};

struct LobbyNeighboursInstaller {
  void InstallBindings(engine::Container& project) const {
    project.Bind<IStoryEventOfferService>().To<NoEventOffer<IStoryEventOfferService>>().AsSingle();
    project.Bind<IHolidayStoryEventOfferService>().To<NoEventOffer<IHolidayStoryEventOfferService>>().AsSingle();
    project.Bind<IHolidayEventOfferService, IHolidayStoryEventLobbyItemsService>().To<NoHolidayOffer>().AsSingle();
    project.Bind<IMultiplayerFeatureStatus, IMultiplayerLevelProgressManager>().To<NoDuels>().AsSingle();
  }
};

}  // namespace game::stand_ins
