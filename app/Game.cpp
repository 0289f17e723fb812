#include "app/Game.h"

#include <google/protobuf/util/time_util.h>

#include "app/BackendRoute.h"
#include "app/Modules.h"
#include "app/PaymentReport.h"
#include "engine/core/Loop.h"
#include "engine/data/Files.h"
#include "engine/data/Guid.h"
#include "engine/data/Unicode.h"
#include "engine/device/Device.h"
#include "engine/platform/PurchasesStandIn.h"
#include "engine/scene/SceneTree.h"
#include "game/base/LocalizationService/Infrastructure/IL12.h"
#include "game/online/Configurations/Infrastructure/ConfigsSettings.h"
#include "game/online/DlcModule/Infrastructure/RemoteLoadPathProvider.h"
#include "game/online/ZephraneModule/Feature/ZephraneSettings.h"
#include "game/shop/InAppPurchaseModule/Infrastructure/IInAppProductStorage.h"
#include "game/shop/StoreModule/Infrastructure/IStoreService.h"

namespace game {
namespace {

constexpr char kAppId[] = "com.phrasewalk.game";
constexpr char kAppVersion[] = "1.18.0";

std::unique_ptr<backend::LocalBackend> StartBackend() {
  const std::string key = engine::Guid::New();  // each run has a key of its own, and none ships
  ZephraneSharedSettings& settings = ZephraneSettings::StaticSettings();
  // Both keys get the same value, so it does not matter which of the two a request uses.
  settings.developmentKey = settings.productionKey = key;
  backend::LocalBackend::Options options = backend::LocalBackend::UsualOptions(engine::Files::DataFolder(), key);
  options.now = [] {  // also where that is not the machine's
    // The clock's count is taken as microseconds: 1,500,000 becomes 1.5 seconds after the epoch.
    return google::protobuf::util::TimeUtil::MicrosecondsToTimestamp(
        engine::Clock::UtcNow().time_since_epoch().count());
  };
  return std::make_unique<backend::LocalBackend>(std::move(options));
}

// As the game's own store calls it.
std::string NameOfProduct(engine::Container& project, const std::string& productId) {
  // The product id stands in for the name when the product or its store item is unknown, or when
  // the label cannot be formatted.
  const auto product = project.Resolve<IInAppProductStorage>().TryGetByProductId(productId);
  const auto item = product ? project.Resolve<IStoreService>().GetStoreItem(product->bundleKey) : nullptr;
  if (!item) return productId;
  return project.Resolve<IL12>().Format(item->LabelText, {std::to_string(item->LabelParam)}).value_or(productId);
}

}  // namespace

// Once the object is complete, a failure ends it like any other game.
Game::Game(const Options& options) : Game() {
  if (!options.dataFolder.empty()) engine::Files::SetDataFolder(options.dataFolder);
  engine::DeviceInfo& device = engine::Device::Info();
  device.appId = kAppId;
  device.appVersion = kAppVersion;
  device.launchAddress = engine::ToUtf8(engine::ToUtf16(options.launchAddress));  // a link may hold any bytes

  FindBackend(options.backendAddress);
  engine::StandIn::UseFolder(engine::Files::DataFolder());
  InstallModules(_project);
  auto& configs = _project.Resolve<ConfigsSettings>();
  configs.packageId = kAppId;
  configs.appVersion = kAppVersion;
  auto& purchases = _project.Resolve<engine::PurchasesStandIn>();
  // The callback shares ownership of the report, because Send is a coroutine that runs on the
  // report.
  purchases.ReportPaymentsBy(
      [report = std::make_shared<PaymentReport>()](std::string payment) { return report->Send(std::move(payment)); });
  purchases.NameProductsBy([this](const std::string& productId) { return NameOfProduct(_project, productId); });
  _project.Initialize();
}

// The members go after this body, in reverse order of declaration, so the backend outlives the
// container.
Game::~Game() {
  engine::SceneTree::Quit();
  _project.Dispose();
  Loop::Shutdown();
}

void Game::FindBackend(std::string address) {
  if (address.empty()) {
    _backend = StartBackend();
    address = _backend->Host();
  }
  // This folder's own backend is trusted, also where it runs by itself.
  const auto certificate = backend::LocalBackend::UsualCertificateFile(engine::Files::DataFolder());
  // When the file yields nothing, the start goes on with no extra certificates.
  std::string certificates = engine::Files::Read(certificate).value_or("");
  RemoteLoadPathProvider::SetStorage("https://localhost");
  engine::Http::SetTransport(std::make_shared<BackendRoute>(std::move(address), std::move(certificates)));
}

}  // namespace game
