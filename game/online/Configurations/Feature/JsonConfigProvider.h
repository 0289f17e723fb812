#pragma once

#include "engine/data/Files.h"
#include "game/online/Configurations/Feature/IConfigProvider.h"
#include "game/online/Configurations/Feature/JsonConfigsLoader.h"

namespace game {

class JsonConfigProvider final : public IConfigProvider {
 public:
  explicit JsonConfigProvider(JsonConfigsLoader& loader) : _loader(loader) {}

  int Priority() const override { return 1; }
  BaseConfigsLoader& Loader() override { return _loader; }
  std::string PersistentDataConfigsFolder() const override { return engine::Files::DataFolder() + "/Configs"; }
  ConfigurationContentType ContentType() const override { return ConfigurationContentType::Json; }

 private:
  JsonConfigsLoader& _loader;
};

}  // namespace game
