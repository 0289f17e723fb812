#pragma once

#include "engine/core/Container.h"
#include "engine/data/Files.h"
#include "engine/data/Json.h"
#include "engine/data/Log.h"
#include "engine/templates/Assets.h"

namespace game {

// A settings record that ships with the game: "settings/<key>.json". Where it is missing or broken, which is logged,
// the record's own values hold. "<key>.json" in the data folder may add to it: keys that are nobody's business.
template <engine::Record T>
T LoadSettings(const std::string& key) {
  T settings;
  const std::string file = engine::Assets::Find("settings", key, {".json"});
  try {
    engine::Json::Fill(settings, engine::Files::Read(file).value_or(""));
    if (const auto own = engine::Files::Read(engine::Files::DataFolder() + "/" + key + ".json"))
      engine::Json::Fill(settings, *own);
    return settings;
  } catch (const std::exception& exception) {
    engine::Log::Error("Settings \"{}\": {}", key, exception.what());
    return T();
  }
}

// Binds such a record; it is read when somebody first asks for it.
template <engine::Record T>
void BindSettings(engine::Container& container, const std::string& key) {
  container.Bind<T>()
      .ToFactory([key](engine::Container&) { return std::make_shared<T>(LoadSettings<T>(key)); })
      .AsSingle();
}

}  // namespace game
