#pragma once

#include "game/base/ControlsModule/Infrastructure/IControlsService.h"
#include "game/play/Gameplay/Infrastructure/IGameSessionPresenter.h"

namespace game {

// A session with its presenter, and the controls mode that holds while it is played, if any.
class GameSessionModel {
 public:
  GameSessionModel(IControlsService& controlsService, std::shared_ptr<IGameSessionPresenter> presenter,
                   std::shared_ptr<IGameSession> session, const ControlsMode* controlsMode)
      : presenter(std::move(presenter)),
        session(std::move(session)),
        _controlsService(controlsService),
        _controlsMode(controlsMode) {}

  void EnableMode() {
    if (_controlsMode) _controlsModeHandle = _controlsService.EnableMode(*_controlsMode);
  }
  void DisableMode() { _controlsModeHandle.reset(); }

  std::shared_ptr<IGameSessionPresenter> presenter;
  const std::shared_ptr<IGameSession> session;

 private:
  IControlsService& _controlsService;
  const ControlsMode* _controlsMode;
  ControlsHandle _controlsModeHandle;
};

}  // namespace game
