#pragma once

#include "game/player/SaveConverter/Infrastructure/ISaveConverter.h"

namespace game {

class ISaveConverterExecutor {
 public:
  virtual ~ISaveConverterExecutor() = default;
  // Runs those converters of a set that lie between the version of the stored data and that of the game. `source` is
  // the set's id, under which the version is remembered.
  virtual void Execute(const SaveConverters& saveConverters, const std::string& source) = 0;
};

}  // namespace game
