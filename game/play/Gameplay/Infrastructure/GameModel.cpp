#include "game/play/Gameplay/Infrastructure/GameModel.h"

#include "game/play/Gameplay/Infrastructure/GameSessionModel.h"

namespace game {

const LevelModel& GameModel::Level() const { return *gameSessions.at(0)->session->Level(); }

}  // namespace game
