#include "game/online/ZephraneModule/Feature/ZephraneSettings.h"

#include "engine/core/Loop.h"
#include "engine/data/Files.h"
#include "engine/data/Json.h"
#include "engine/templates/Assets.h"

namespace game {
namespace {

constexpr char kSettingsName[] = "ZephraneSharedSettings";

ZephraneSharedSettings Load() {
  ZephraneSharedSettings settings;
  const auto shipped = engine::Files::Read(engine::Assets::Find("settings", kSettingsName, {".json"}));
  if (!shipped)
    throw std::runtime_error(
        "[Zephrane] No ZephraneSharedSettings found in Resources folder! Please create one using the menu item: "
        "Zephrane/ZephraneSettings/Create settings.");
  engine::Json::Fill(settings, *shipped);
  if (const auto own = engine::Files::Read(engine::Files::DataFolder() + "/" + kSettingsName + ".json"))
    engine::Json::Fill(settings, *own);
  return settings;
}

}  // namespace

ZephraneSharedSettings& ZephraneSettings::StaticSettings() {
  static std::optional<ZephraneSharedSettings> settings = [] {
    engine::Loop::OnShutdown([] { settings.reset(); });
    return std::optional<ZephraneSharedSettings>();
  }();
  if (!settings) settings = Load();
  return *settings;
}

}  // namespace game
