#include "game/duels/MultiplayerLevelsModule/Feature/MultiplayerConfigLoader.h"

namespace game {

using engine::Json, engine::JsonException;

int OpponentOddsConfig::GetOddsByDifficulty(DifficultyType difficultyType) const {
  switch (difficultyType) {
    case DifficultyType::Easy:
      return easyChanceAction;
    case DifficultyType::Medium:
      return mediumChanceAction;
    case DifficultyType::Hard:
      return hardChanceAction;
  }
  throw std::out_of_range("Unsupported difficulty type: " + std::to_string(static_cast<int>(difficultyType)));
}

template <class T>
void MultiplayerConfigLoader::Load(std::optional<T>& part, Text text) {
  if (part) return;
  const std::string ofDuels = std::string(" data for tournament ") + MultiplayerConstants::TournamentId;
  const content::TournamentsItem* const definition = FindDuelDefinition(_tournaments);
  if (!definition || (definition->*text)().empty()) throw JsonException("Failed to load" + ofDuels);
  try {
    part = Json::Read<std::optional<T>>((definition->*text)(), engine::JsonKeys::AnyCase);
  } catch (const JsonException& exception) {
    throw JsonException("Failed to deserialize" + ofDuels + ": " + exception.what());
  }
}

template <class T>
const std::vector<T>& MultiplayerConfigLoader::LoadList(std::optional<std::vector<T>>& part, Text text) {
  static const std::vector<T> none;
  Load(part, text);
  return part ? *part : none;
}

const MultiplayerGameplaySettings& MultiplayerConfigLoader::LoadOrCreateGameplaySettings() {
  Load(_gameplaySettings, &content::TournamentsItem::DuelConfig);
  if (!_gameplaySettings) throw std::invalid_argument("Gameplay settings is null");
  return *_gameplaySettings;
}

const std::vector<OpponentOddsConfig>& MultiplayerConfigLoader::LoadOrCreateOpponentOdds() {
  return LoadList(_opponentOdds, &content::TournamentsItem::Bots);
}

const std::vector<OpponentConfig>& MultiplayerConfigLoader::LoadOrCreateOpponentConfigs() {
  return LoadList(_opponentConfigs, &content::TournamentsItem::RoomBotConfig);
}

const OpponentOddsConfig* MultiplayerConfigLoader::LoadOrCreateOpponentOdd(const std::string& oddsId) {
  return Find(LoadOrCreateOpponentOdds(), oddsId, &OpponentOddsConfig::gameOdds);
}

const std::vector<PassiveBoosterConfig>& MultiplayerConfigLoader::LoadOrCreatePassiveBoosters() {
  return LoadList(_passiveBoosters, &content::TournamentsItem::BoostersStart);
}

}  // namespace game
