#include "game/online/ZephraneModule/Feature/ZephraneSettings.h"

#include "engine/core/Loop.h"
#include "engine/data/Files.h"
#include "engine/data/Json.h"
#include "engine/data/Log.h"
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
  const std::string path = engine::Files::DataFolder() + "/" + kSettingsName + ".json";
  try {
    ZephraneSharedSettings own = settings;
    if (const auto text = engine::Files::Read(path)) engine::Json::Fill(own, *text);
    return own;
  } catch (const std::exception&) {  // its message may quote a key
    Log::Error("[Zephrane] {} is damaged; the settings that ship with the game are used", path);
    return settings;
  }
}

}  // namespace

ZephraneSharedSettings& ZephraneSettings::StaticSettings() {
  static std::optional<ZephraneSharedSettings> settings = [] {
    Loop::OnShutdown([] { settings.reset(); });
    return std::optional<ZephraneSharedSettings>();
  }();
  if (!settings) settings = Load();
  return *settings;
}

}  // namespace game
