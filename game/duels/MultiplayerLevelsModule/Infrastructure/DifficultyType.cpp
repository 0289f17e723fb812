#include "game/duels/MultiplayerLevelsModule/Infrastructure/DifficultyType.h"

#include "engine/data/Culture.h"

namespace game {

DifficultyType ToDifficultyType(std::string_view text) {
  const std::string lower = engine::Culture::Get("").ToLower(text);
  if (lower == "easy") return DifficultyType::Easy;
  if (lower == "medium") return DifficultyType::Medium;
  if (lower == "hard") return DifficultyType::Hard;
  throw std::invalid_argument("Invalid difficulty type: " + std::string(text));
}

}  // namespace game
