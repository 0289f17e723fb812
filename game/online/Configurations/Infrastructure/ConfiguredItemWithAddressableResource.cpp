/*
 * Finds the resource links in a configured item and reports on the loading of their assets. The
 * constructor walks the message by reflection and stores one asset reference per link under its
 * field name, which UnloadResources later uses to release them. ReportProgress and ReportBundle
 * are coroutines that follow a load and raise events for listeners, while ReportEnd just logs the
 * outcome.
 */
#include "game/online/Configurations/Infrastructure/ConfiguredItemWithAddressableResource.h"

#include "content/DlcResourceLink.pb.h"
#include "engine/core/Waits.h"
#include "engine/data/Log.h"

namespace game {

namespace {

std::string IdOf(const google::protobuf::Message& item) {
  const auto* const field = item.GetDescriptor()->FindFieldByName("id");
  return field ? item.GetReflection()->GetString(item, field) : "";
}

// "https://host/files/boat.v2.svg" is the bundle "boat".
std::string BundleId(const std::string& path) {
  // Without a slash, rfind gives npos and adding 1 wraps to 0, so the whole path counts as the
  // file name.
  const std::string file = path.substr(path.rfind('/') + 1);
  return file.substr(0, file.find('.'));
}

}  // namespace

ConfiguredItemWithAddressableResource::ConfiguredItemWithAddressableResource(const google::protobuf::Message& item)
    : _id(IdOf(item)) {
  const google::protobuf::Reflection& reflection = *item.GetReflection();
  for (int i = 0; i < item.GetDescriptor()->field_count(); ++i) {
    const auto* const field = item.GetDescriptor()->field(i);
    // For a field that is no message, message_type is null and the comparison skips it. The type
    // check is also what permits the cast below.
    if (field->is_repeated() || field->message_type() != content::DlcResourceLink::descriptor()) continue;
    if (!reflection.HasField(item, field)) continue;
    const auto& link = static_cast<const content::DlcResourceLink&>(reflection.GetMessage(item, field));
    _assets.emplace(field->name(), engine::AssetRef(link.Key()));
  }
}

void ConfiguredItemWithAddressableResource::UnloadResources(const std::string& fieldName) {
  // An empty name releases every asset. The references stay in the map.
  for (auto& [name, asset] : _assets)
    if (fieldName.empty() || name == fieldName) asset.Release();
}

// The key and the handle are taken by value because the coroutine outlives the call's arguments.
// The item itself must live until it ends, as its events are raised here.
Task<> ConfiguredItemWithAddressableResource::ReportProgress(std::string key, engine::AnyHandle loading) {
  double reported = 0;
  while (loading.Status() == engine::HandleStatus::None) {
    const double done = loading.BytesTotal() ? static_cast<double>(loading.BytesDone()) / loading.BytesTotal() : 0;
    // Reports only growth of more than a tenth over the last report: after 50 percent, the next
    // comes above 55. An unknown total counts as 0 and reports nothing.
    if (reported * 1.1 < done) {
      reported = done;
      OnAddressableLoadingProgressUpdated.Raise(key, static_cast<float>(done));
      OnAddressableLoadingSizeProgressUpdated.Raise(key, loading.BytesDone(), loading.BytesTotal());
      Log::Info("[Addressables] Asset {} loading progress: {:.0f} ...", key, done * 100);
    }
    co_await engine::NextFrame();
  }
  OnAddressableLoadingEnded.Raise(key, loading.Status());
  // Sends the final byte counts, which the step above may have held back.
  OnAddressableLoadingSizeProgressUpdated.Raise(key, loading.BytesDone(), loading.BytesTotal());
}

Task<> ConfiguredItemWithAddressableResource::ReportBundle(
    std::string key, engine::Handle<int64_t> size, engine::Handle<std::vector<engine::BundleLocation>> locations,
    float loadingTime) {
  co_await size.Wait();
  co_await locations.Wait();
  // A size of 0 means that nothing had to be downloaded, so the bundle is logged as cached and no
  // event is raised.
  const int64_t bytes = size.Result();
  std::string loadPath;
  // Takes the first dependency of the first location that has one; the path stays empty if none
  // does.
  for (const engine::BundleLocation& location : locations.Result())
    if (loadPath.empty() && !location.dependencies.empty()) loadPath = location.dependencies.front();
  Log::Info("[Addressables] Asset {} info:\n bundle size => {:.2f} mb,\n status => {},\n loadPath => {}", key,
            static_cast<double>(bytes) * 1e-6, bytes > 0 ? "REMOTE" : "CACHED", loadPath);
  if (bytes > 0) OnAddressableAssetBundleLoaded.Raise(BundleId(loadPath), loadingTime, static_cast<float>(bytes));
}

void ConfiguredItemWithAddressableResource::ReportEnd(bool isLoaded, double seconds) const {
  if (isLoaded)
    Log::Info("[Addressables] Resource with ID {} loaded in {} seconds", _id, seconds);
  else
    Log::Warning("[Addressables] Asset not found in {}", _id);
}

}  // namespace game
