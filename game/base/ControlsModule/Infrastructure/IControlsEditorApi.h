#pragma once

#include "game/base/ControlsModule/Infrastructure/IControlsService.h"

namespace game {

class ControlsContext;

// Lets inspection tools look into the controls service.
class IControlsEditorApi {
 public:
  virtual ~IControlsEditorApi() = default;
  virtual const ControlsContext& ActiveContext() const = 0;
  virtual std::vector<const ControlsContext*> Contexts() const = 0;
};

}  // namespace game
