/*
 * Takes the place of downloaded resources in tests, as provider and group in one object: GetGroup
 * returns the object itself for any name. What a test puts into assets counts as preloaded, while
 * refreshing, preloading and cleaning finish at once and change nothing.
 */
#pragma once

#include "game/online/RemoteResourcesModule/Infrastructure/IRemoteResourcesGroup.h"

namespace game {

// A downloaded group with the assets that a test puts into it; it answers to every name.
struct PreloadedGroup final : IRemoteResourcesGroup, IRemoteResourcesGroupProvider {
  const std::string& GroupName() const override { return name; }
  ReactiveProperty<RemoteResourcesGroupState>& State() override { return state; }
  Task<> RefreshStateAsync(CancellationToken) override { return CompletedTask(); }
  Task<> PreloadAsync(CancellationToken) override { return CompletedTask(); }
  bool IsAssetPreloaded(const std::string& asset) const override { return assets.contains(asset); }
  Ref<SceneObject> InstantiatePreloadedGameObject(const std::string&, Ref<SceneObject>) override { return nullptr; }
  void CleanPreloadedContent() override {}
  Task<> CleanCacheAsync(CancellationToken) override { return CompletedTask(); }
  void Dispose() override {}
  // Gives an empty value even for an asset that is in the map; only Preloaded looks there.
  Task<std::any> Preload(std::string, AssetKind, CancellationToken) override { return CompletedTask(std::any()); }
  // An unknown asset gives an empty std::any, and a std::any_cast to a value type throws on that.
  std::any Preloaded(const std::string& asset) const override {
    const auto found = assets.find(asset);
    return found == assets.end() ? std::any() : found->second;
  }
  bool HasGroup(const std::string&) override { return true; }
  IRemoteResourcesGroup& GetGroup(const std::string&) override { return *this; }

  std::string name = "Spring";
  std::map<std::string, std::any> assets;
  // No method here changes the state, so a test that needs another one sets it itself.
  ReactiveProperty<RemoteResourcesGroupState> state;
};

}  // namespace game
