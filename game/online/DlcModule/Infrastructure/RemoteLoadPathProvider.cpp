#include "game/online/DlcModule/Infrastructure/RemoteLoadPathProvider.h"

#include "engine/bundles/BundleCache.h"
#include "engine/data/Log.h"
#include "engine/device/Device.h"

namespace game {
namespace {

std::string storage;
const char* folder = "/dlc-prod/";

}  // namespace

std::string RemoteLoadPathProvider::CdnUrl() { return storage + folder + engine::Device::Info().appId; }

void RemoteLoadPathProvider::SetRemoteLoadPath(Profiles profile) {
  if (profile == Profiles::Dev) folder = "/dlc-dev/";
  if (profile == Profiles::PreProd) folder = "/dlc-preprod/";
  if (profile == Profiles::Prod) folder = "/dlc-prod/";
  engine::BundleCache::SetLoadPath(CdnUrl());
  Log::Info("Remote load path set to: {}", CdnUrl());
}

void RemoteLoadPathProvider::SetStorage(std::string address) {
  storage = std::move(address);
  engine::BundleCache::SetLoadPath(CdnUrl());
}

}  // namespace game
