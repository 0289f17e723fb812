#pragma once

#include "game/base/CommandsCommon/Infrastructure/IProgressCommand.h"

namespace game {

// Several commands that run as one, in sequence or side by side. Bound under an id; see CompositeCommandBuilder.
class ICompositeCommand : public IProgressCommand {};

}  // namespace game
