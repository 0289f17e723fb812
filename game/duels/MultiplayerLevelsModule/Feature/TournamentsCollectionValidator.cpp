#include "game/duels/MultiplayerLevelsModule/Feature/TournamentsCollectionValidator.h"

#include <fmt/format.h>

#include "game/duels/MultiplayerLevelsModule/Infrastructure/GameOddsType.h"

namespace game {
namespace {

constexpr int kLeastBoosters = 6;

void Require(bool isRight, const std::string& mistake) {
  if (!isRight) throw std::invalid_argument(mistake);
}

void ValidateOpponents(const std::vector<OpponentConfig>& opponents) {
  Require(!opponents.empty(), "Opponent configs is null or empty");
  const auto isThere = [&opponents](DifficultyType difficulty) {
    return std::ranges::any_of(opponents,
                               [=](const auto& opponent) { return ToDifficultyType(opponent.botType) == difficulty; });
  };
  Require(isThere(DifficultyType::Easy), "Easy bot not found");
  Require(isThere(DifficultyType::Medium), "Medium bot not found");
  Require(isThere(DifficultyType::Hard), "Hard bot not found");
}

}  // namespace

void TournamentsCollectionValidator::ValidateTournamentsCollection() {
  const MultiplayerGameplaySettings& settings = _loader.LoadOrCreateGameplaySettings();
  const std::vector<OpponentOddsConfig>& odds = _loader.LoadOrCreateOpponentOdds();
  const std::vector<OpponentConfig>& opponents = _loader.LoadOrCreateOpponentConfigs();
  const std::vector<PassiveBoosterConfig>& boosters = _loader.LoadOrCreatePassiveBoosters();

  Require(settings.timepPerRound > 0, "Time per round is less than or equal to 0");
  for (const OpponentOddsConfig& move : odds) Require(HasGameOdds(move.gameOdds), "Invalid odds: " + move.gameOdds);
  ValidatePassiveBoosters(boosters);
  ValidateOpponents(opponents);
}

void TournamentsCollectionValidator::ValidatePassiveBoosters(const std::vector<PassiveBoosterConfig>& boosters) {
  Require(!boosters.empty(), "Passive boosters is null or empty");
  std::vector<std::string> ids;
  for (const PassiveBoosterConfig& booster : boosters) ids.push_back(booster.boosterID);
  Require(!_boosters.GetBoosterTypesByIds(ids).empty(), "Passive boosters not found");
  const auto count = std::ranges::count_if(boosters, [](const auto& booster) { return booster.dropChance > 0; });
  Require(count >= kLeastBoosters,
          fmt::format("Not enough boosters! Needed: at least 6 unique types, Available: {} ", count));
}

}  // namespace game
