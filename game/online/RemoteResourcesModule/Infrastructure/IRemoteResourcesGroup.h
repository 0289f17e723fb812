#pragma once

#include <any>

#include "engine/templates/Asset.h"
#include "game/base/Core/Infrastructure/ReactiveProperty.h"

namespace game {

enum class RemoteResourcesGroupState { NotLoaded = 0, Loading = 1, Loaded = 2 };

// A group of assets that is downloaded, such as the pictures and the music of an event.
class IRemoteResourcesGroup {
 public:
  virtual ~IRemoteResourcesGroup() = default;
  virtual const ReactiveProperty<RemoteResourcesGroupState>& State() const = 0;

  // Nothing where the asset is of another kind or, which is an error in the log, not preloaded.
  template <class T>
  engine::Asset<T> GetPreloadedAsset(const std::string& resourceName) const {
    const std::any asset = Preloaded(resourceName);
    const auto* const typed = std::any_cast<engine::Asset<T>>(&asset);
    return typed ? *typed : engine::Asset<T>();
  }

 protected:
  // An engine::Asset of some kind; templates are kept as scene objects.
  virtual std::any Preloaded(const std::string& resourceName) const = 0;
};

class IRemoteResourcesGroupProvider {
 public:
  virtual ~IRemoteResourcesGroupProvider() = default;
  // A group that nobody configured is empty.
  virtual IRemoteResourcesGroup& GetGroup(const std::string& groupName) = 0;
};

}  // namespace game
