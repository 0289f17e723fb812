#pragma once

#include "game/duels/MultiplayerGameplay/Infrastructure/IMultiplayerFeatureStatus.h"

// What stands around the lobby: no duel.
namespace game::stand_ins {

struct NoDuels final : IMultiplayerFeatureStatus, IMultiplayerLevelProgressManager {
  bool IsFeatureEnabled() const override { return false; }
  int FeatureLevel() const override { return 0; }
  int AmountOfStartingDuels() const override { return 0; }
};

struct LobbyNeighboursInstaller {
  void InstallBindings(engine::Container& project) const {
    project.Bind<IMultiplayerFeatureStatus, IMultiplayerLevelProgressManager>().To<NoDuels>().AsSingle();
  }
};

}  // namespace game::stand_ins
