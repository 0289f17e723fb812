#pragma once

#include "game/base/Helpers/Infrastructure/IDebugMode.h"
#include "game/online/Configurations/Feature/IConfigProvider.h"
#include "game/online/Configurations/Feature/ProtobufConfigsLoader.h"

namespace game {

class ProtobufConfigProvider final : public IConfigProvider {
 public:
  ProtobufConfigProvider(ProtobufConfigsLoader& loader, IDebugMode& debugMode)
      : _loader(loader), _debugMode(debugMode) {}

  // Testers may change it.
  int Priority() const override;
  BaseConfigsLoader& Loader() override { return _loader; }
  std::string PersistentDataConfigsFolder() const override;
  ConfigurationContentType ContentType() const override { return ConfigurationContentType::Protobuf; }

 private:
  ProtobufConfigsLoader& _loader;
  IDebugMode& _debugMode;
};

}  // namespace game
