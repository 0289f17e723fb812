#pragma once

#include "engine/core/Container.h"
#include "engine/data/Files.h"
#include "engine/data/Json.h"
#include "engine/data/Log.h"
#include "engine/templates/Assets.h"

namespace game {

// Fills a record from a file. Where that is missing or broken, which is logged, the record stays as it is.
template <engine::Record T>
void FillSettings(T& settings, const std::string& file) {
  try {
    T filled = settings;
    engine::Json::Fill(filled, engine::Files::Read(file).value_or(""));
    settings = std::move(filled);
  } catch (const std::exception& exception) {
    Log::Error("Settings \"{}\": {}", file, exception.what());
  }
}

// A settings record that ships with the game: "settings/<key>.json". "<key>.json" in the data folder may add to it:
// keys that are nobody's business.
template <engine::Record T>
T LoadSettings(const std::string& key) {
  T settings;
  FillSettings(settings, engine::Assets::Find("settings", key, {".json"}));
  const std::string own = engine::Files::DataFolder() + "/" + key + ".json";
  if (engine::Files::Exists(own)) FillSettings(settings, own);
  return settings;
}

// Binds such a record; it is read when somebody first asks for it.
template <engine::Record T>
void BindSettings(engine::Container& container, const std::string& key) {
  container.Bind<T>()
      .ToFactory([key](engine::Container&) { return std::make_shared<T>(LoadSettings<T>(key)); })
      .AsSingle();
}

}  // namespace game
