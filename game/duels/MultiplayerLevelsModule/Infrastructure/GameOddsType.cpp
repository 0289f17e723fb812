#include "game/duels/MultiplayerLevelsModule/Infrastructure/GameOddsType.h"

#include "engine/templates/EnumNames.h"

namespace game {

bool HasGameOdds(std::string_view name) {
  const std::optional<GameOddsType> type = engine::ValueNamed<GameOddsType>(name);
  return type && type != GameOddsType::MoveCarriageByArrowKeys;
}

std::string ToGameOddsString(GameOddsType type) {
  const std::string name(engine::NameOf(type));
  if (!HasGameOdds(name)) throw std::invalid_argument("Unknown GameOddsType: " + name);
  return name;
}

GameOddsType ToGameOddsType(std::string_view name) {
  if (!HasGameOdds(name)) throw std::invalid_argument("Unknown GameOdds string: " + std::string(name));
  return *engine::ValueNamed<GameOddsType>(name);
}

}  // namespace game
