#pragma once

#include "game/play/Gameplay/Feature/Session/GameSession.h"

namespace game {

class TutorialGameSession final : public GameSession, public ITutorialGameSession {
 public:
  using GameSession::GameSession;

  void Initialize(std::shared_ptr<LevelModel> level) override;

 protected:
  bool CheckLevelForLoseCondition() const override { return false; }
};

}  // namespace game
