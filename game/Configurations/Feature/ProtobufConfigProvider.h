/*
 * Presents the protobuf loader as one source of configurations, handing out the loader it was
 * built with and reporting protobuf as the content type. Loader and debug mode are held by
 * reference, so both must outlive the provider.
 */
#pragma once

#include "game/Configurations/Feature/IConfigProvider.h"
#include "game/Configurations/Feature/ProtobufConfigsLoader.h"
#include "game/Helpers/Infrastructure/IDebugMode.h"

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
