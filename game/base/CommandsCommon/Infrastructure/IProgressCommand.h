#pragma once

#include "game/base/CommandsCommon/Infrastructure/ICommand.h"

namespace game {

// A command that tells how far it is, from 0 to 1.
class IProgressCommand : public ICommand {
 public:
  Event<float> OnProgressChanged;
  virtual float CurrentProgress() const = 0;
  virtual std::string Name() const = 0;
};

}  // namespace game
