#pragma once

#include "game/base/CommandsCommon/Infrastructure/ICompositeCommand.h"

namespace game {

class ICompositeCommandFactory {
 public:
  virtual ~ICompositeCommandFactory() = default;
  // The composite command that the project's container binds under this id.
  virtual ICompositeCommand& Create(const std::string& compositeCommandId) = 0;
};

}  // namespace game
