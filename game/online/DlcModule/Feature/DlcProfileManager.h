#pragma once

#include "engine/core/Container.h"
#include "game/base/Helpers/Infrastructure/IDebugMode.h"
#include "game/online/DlcModule/Infrastructure/RemoteLoadPathProvider.h"

namespace game {

// Lets testers choose the kind of downloadable content.
class DlcProfileManager final : public engine::IInitializable {
 public:
  explicit DlcProfileManager(IDebugMode& debugMode) : _debugMode(debugMode) {}

  void Initialize() override {
    std::optional<std::string> name = _debugMode.GetDebugModeArgument("assetBundles");
    if (!name) name = _debugMode.GetDebugModeArgument("addressables");
    const Profiles profile = name == "dev" ? Profiles::Dev : name == "preprod" ? Profiles::PreProd : Profiles::Prod;
    RemoteLoadPathProvider::SetRemoteLoadPath(profile);
  }

 private:
  IDebugMode& _debugMode;
};

}  // namespace game
