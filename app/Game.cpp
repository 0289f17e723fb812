#include "app/Game.h"

#include "Folders.h"
#include "app/BackendRoute.h"
#include "app/Modules.h"
#include "backend/ContentHost.h"
#include "engine/core/Loop.h"
#include "engine/data/Files.h"
#include "engine/data/Guid.h"
#include "engine/device/Device.h"
#include "engine/platform/StandIn.h"
#include "engine/scene/SceneTree.h"
#include "game/Configurations/Infrastructure/ConfigsSettings.h"
#include "game/DlcModule/Infrastructure/RemoteLoadPathProvider.h"
#include "game/ZephraneModule/Feature/ZephraneSettings.h"

namespace game {
namespace {

constexpr char kAppId[] = "com.phrasewalk.game";
constexpr char kAppVersion[] = "1.0.0";

std::unique_ptr<backend::LocalBackend> StartBackend() {
  backend::LocalBackend::Options options;
  options.folder = engine::Files::DataFolder() + "/backend";
  options.contentFile = std::filesystem::path(kContentFolder) / "backend/backend.json";
  options.apiKey = engine::Guid::New();  // each run has a key of its own, and none ships
  ZephraneSharedSettings& settings = ZephraneSettings::StaticSettings();
  settings.developmentKey = settings.productionKey = options.apiKey;
  const auto content =
      std::make_shared<backend::ContentHost>(std::filesystem::path(kGeneratedContentFolder) / "configs");
  options.serveContent = [content](const std::string& path, const std::string& query) {
    return content->Answer(path, query);
  };
  return std::make_unique<backend::LocalBackend>(std::move(options));
}

}  // namespace

// Once the object is complete, a failure ends it like any other game.
Game::Game(const Options& options) : Game() {
  if (!options.dataFolder.empty()) engine::Files::SetDataFolder(options.dataFolder);
  engine::DeviceInfo& device = engine::Device::Info();
  device.appId = kAppId;
  device.appVersion = kAppVersion;
  device.launchAddress = options.launchAddress;

  FindBackend(options.backendAddress);
  engine::StandIn::UseFolder(engine::Files::DataFolder());
  InstallModules(_project);
  auto& configs = _project.Resolve<ConfigsSettings>();
  configs.packageId = kAppId;
  configs.appVersion = kAppVersion;
  _project.Initialize();
}

Game::~Game() {
  engine::SceneTree::Quit();
  _project.Dispose();
  engine::Loop::Shutdown();
}

void Game::FindBackend(std::string address) {
  std::string certificates;
  if (address.empty()) {
    _backend = StartBackend();
    address = _backend->Host();
    certificates = engine::Files::Read(_backend->CertificateFile()).value_or("");
  }
  RemoteLoadPathProvider::SetStorage("https://localhost");
  engine::Http::SetTransport(std::make_shared<BackendRoute>(std::move(address), std::move(certificates)));
}

}  // namespace game
