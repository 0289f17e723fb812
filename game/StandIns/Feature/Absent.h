#pragma once

#include "content/GameplaySettings.pb.h"
#include "engine/platform/StandIn.h"
#include "game/online/ProjectItems/Infrastructure/CmsCollections.h"
#include "game/outside/DebugPanel/Infrastructure/IDebugCheatNotifier.h"

// Features that are not there: nothing happens where they are asked for.
namespace game::stand_ins {

struct CheatNotifier final : IDebugCheatNotifier {
  void NotifyCheat(const std::string& cheatName) override { OnPropertyChanged.Raise(cheatName); }
};

}  // namespace game::stand_ins
