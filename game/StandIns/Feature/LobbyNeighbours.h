/*
 * Answers both duel interfaces as if the feature were off, so that code which needs them can be
 * resolved and run.
 */
#pragma once

#include "game/duels/MultiplayerCore/Infrastructure/IMultiplayerFeatureStatus.h"
#include "game/duels/MultiplayerCore/Infrastructure/IMultiplayerLevelProgressManager.h"

// What stands around the lobby: no duel.
namespace game::stand_ins {

// CreateLevel gives null, so a caller must ask whether the feature is on or check the pointer.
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
    // One binding for both interfaces, so they share a single object.
    project.Bind<IMultiplayerFeatureStatus, IMultiplayerLevelProgressManager>().To<NoDuels>().AsSingle();
  }
};

}  // namespace game::stand_ins
