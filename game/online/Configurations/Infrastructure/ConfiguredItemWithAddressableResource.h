#pragma once

#include <google/protobuf/message.h>

#include <map>

#include "engine/bundles/AssetRef.h"
#include "engine/core/Event.h"
#include "engine/core/Time.h"

namespace game {

// The downloadable assets of a configuration's item, by the names of its fields of the type DlcResourceLink. An asset
// is downloaded when a window first asks for it, and stays loaded until it is unloaded.
class ConfiguredItemWithAddressableResource : public Object {
 public:
  explicit ConfiguredItemWithAddressableResource(const google::protobuf::Message& item);

  // Field, and the window that asks.
  Event<std::string, std::string> OnAddressableLoadingRequested;
  Event<std::string> OnAddressableLoadingStarted;
  // Key of the asset, and how much of it is there: as a fraction, and in bytes of how many.
  Event<std::string, float> OnAddressableLoadingProgressUpdated;
  Event<std::string, int64_t, int64_t> OnAddressableLoadingSizeProgressUpdated;
  Event<std::string, engine::HandleStatus> OnAddressableLoadingEnded;
  // Name of a downloaded file, seconds and bytes.
  Event<std::string, float, float> OnAddressableAssetBundleLoaded;

  // Nothing where it can't be loaded; a field without a link is an error.
  template <class T>
  Task<Asset<T>> LoadAsset(std::string fieldName, std::string requestWindowName) {
    OnAddressableLoadingRequested.Raise(fieldName, requestWindowName);
    engine::AssetRef asset = _assets.at(fieldName);
    const double start = engine::Time::Real();
    if (!asset.IsLoaded()) {
      const auto size = engine::Bundles::DownloadSize(asset);
      const auto locations = engine::Bundles::Locations(asset);
      OnAddressableLoadingStarted.Raise(requestWindowName);
      asset.Release();  // of an earlier try
      const engine::AnyHandle loading = asset.Load<T>();
      co_await ReportProgress(asset.Id(), loading);
      if (asset.IsLoaded())
        ReportBundle(asset.Id(), size, locations, static_cast<float>(engine::Time::Real() - start)).Forget();
    }
    ReportEnd(asset.IsLoaded(), engine::Time::Real() - start);
    co_return asset.Get<T>();
  }
  // Without a name, those of all fields.
  void UnloadResources(const std::string& fieldName = "");

 private:
  Task<> ReportProgress(std::string key, engine::AnyHandle loading);
  Task<> ReportBundle(std::string key, engine::Handle<int64_t> size,
                      engine::Handle<std::vector<engine::BundleLocation>> locations, float loadingTime);
  void ReportEnd(bool isLoaded, double seconds) const;

  const std::string _id;
  std::map<std::string, engine::AssetRef> _assets;
};

}  // namespace game
