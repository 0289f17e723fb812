#pragma once

#include "engine/bundles/Bundles.h"
#include "engine/core/Container.h"

namespace game {

// Writes every error of downloadable content to the log.
class BundlesExceptionsHandler final : public engine::IInitializable {
 public:
  void Initialize() override {
    engine::Bundles::OnError([](const engine::BundleError& error) { Log::Error("{}", error.message); });
  }
};

}  // namespace game
