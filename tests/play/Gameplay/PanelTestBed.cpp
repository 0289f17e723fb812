/*
 * Prepares the screen, the shipped texts and the controls that a single panel needs, and clears
 * the scene afterwards. The texts are bound before the localization asks for its provider.
 */
#include "tests/play/Gameplay/PanelTestBed.h"

#include <nlohmann/json.hpp>

#include "engine/data/Files.h"
#include "game/base/ControlsModule/Feature/ControlsService.h"
#include "game/base/Core/Feature/SceneHelper.h"
#include "game/base/Core/Infrastructure/GameObjectFactory.h"
#include "game/base/LocalizationService/Feature/L12.h"

namespace game {
namespace {

// The shipped texts.
struct Texts final : ILocalizationProvider {
  Texts() {
    const std::string file = std::string(kContentFolder) + "/config/LocalizationCollection.json";
    // Rows are kept by their id; a file that can't be read throws here.
    for (const auto& row : nlohmann::json::parse(engine::Files::Read(file).value())) rows[row["id"]] = row;
  }
  std::optional<std::string> GetLocalizationText(const std::string& language, const std::string& id) override {
    // An unknown id or language throws instead of giving an empty text, so a missing translation
    // can't go unnoticed.
    return rows.at(id).at(language);
  }
  std::map<std::string, nlohmann::json> rows;
};

}  // namespace

PanelTestBed::PanelTestBed(float height) {
  engine::Player::Open({1080, height});
  container.Resolve<L12>().Initialize();
  container.Bind<ILocalizationProvider>().To<Texts>().AsSingle();
  container.Resolve<IL12>().SetLocalizationProvider(container.Resolve<ILocalizationProvider>());
  dynamic_cast<ControlsService&>(container.Resolve<IControlsService>()).Initialize();
  container.Bind<ISceneHelper>().To<SceneHelper>().AsSingle();
}

PanelTestBed::~PanelTestBed() {
  // The scenes outlive the bed, so what was shown has to be destroyed for the next test.
  for (const auto& root : engine::Scenes::Roots()) root->Destroy();
}

}  // namespace game
