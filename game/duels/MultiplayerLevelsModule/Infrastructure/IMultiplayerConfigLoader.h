#pragma once

#include <string>
#include <vector>

#include "game/duels/MultiplayerLevelsModule/Infrastructure/DifficultyType.h"

// The rules of duels, as the remote configuration sets them. The names in quotes are its own, odd spellings included.
namespace game {

struct MultiplayerGameplaySettings {
  int pointsScoreMin = 0;      // for a letter whose number is solved elsewhere
  int pointsScoreMed = 0;      // for one of several that are all hidden
  int pointsScoreMax = 0;      // for one that occurs once
  int timepPerRound = 0;       // seconds
  int mistakeHandling = 0;     // above 0 a mistake costs points
  int xpAdjustmentEnable = 0;  // for other versions, like the next two
  int bonusMoveEnable = 0;
  int isSecondBoosterAdEnabled = 0;
  int victoryXpGainVictoryXpGain = 0;  // experience that is won,
  int defeatXpGain = 0;                // lost,
  int drawXpAdjustment = 0;            // or either
  int focusLostThreshold = 0;          // seconds away from the game that end a duel
  int startingScore = 0;
  int hintConsumesTurn = 0;
  int rerollAvailableAfterDuels = 0;  // 0: never

  template <class Fields>
  void Describe(Fields& fields) {
    fields("PointsScoreMin", pointsScoreMin)("PointsScoreMed", pointsScoreMed)("PointsScoreMax", pointsScoreMax);
    fields("TimepPerRound", timepPerRound)("MistakeHandling", mistakeHandling);
    fields("XPAdjustmentEnable", xpAdjustmentEnable)("BonusMoveEnable", bonusMoveEnable);
    fields("IsSecondBoosterAdEnabled", isSecondBoosterAdEnabled);
    fields("VictoryXpGainVictoryXpGain", victoryXpGainVictoryXpGain)("DefeatXpGain", defeatXpGain);
    fields("DrawXpAdjustment", drawXpAdjustment)("FocusLostThreshold", focusLostThreshold);
    fields("StartingScore", startingScore)("HintConsumesTurn", hintConsumesTurn);
    fields("RerollAvailableAfterDuels", rerollAvailableAfterDuels);
  }
};

// A simulated opponent. Its appearance is weighed against that of the others.
struct OpponentConfig {
  std::string botID;
  std::string botType;  // its difficulty
  int appearanceChanceStandart = 0;
  int appearanceChanceAfterAd = 0;  // where the player has a second booster
  int timeForMoveMin = 0;           // whole seconds of thinking,
  int timeForMoveMax = 0;           // and the first that are too many
  int botExpMaxDiff = 0;

  template <class Fields>
  void Describe(Fields& fields) {
    fields("BotID", botID)("BotType", botType)("AppearanceChanceStandart", appearanceChanceStandart);
    fields("AppearanceChanceAfterAd", appearanceChanceAfterAd)("TimeForMoveMin", timeForMoveMin);
    fields("TimeForMoveMax", timeForMoveMax)("BotExpMaxDiff", botExpMaxDiff);
  }
};

// How often opponents make a kind of move, by their difficulty.
struct OpponentOddsConfig {
  int GetOddsByDifficulty(DifficultyType difficultyType) const;

  std::string gameOdds;  // see GameOddsType
  int easyChanceAction = 0;
  int mediumChanceAction = 0;
  int hardChanceAction = 0;

  template <class Fields>
  void Describe(Fields& fields) {
    fields("GameOdds", gameOdds)("EasyChanceAction", easyChanceAction)("MediumChanceAction", mediumChanceAction);
    fields("HardChanceAction", hardChanceAction);
  }
};

// A booster that players may bring into a duel.
struct PassiveBoosterConfig {
  std::string boosterID;   // see PassiveBoosterType
  int target = 0;          // its strength
  int dropChance = 0;      // its weight when boosters are drawn; 0 keeps it out
  std::string inGameName;  // text ids
  std::string inGameTooltip;

  template <class Fields>
  void Describe(Fields& fields) {
    fields("BoosterID", boosterID)("Target", target)("DropChance", dropChance);
    fields("InGameName", inGameName)("InGameTooltip", inGameTooltip);
  }
};

// Reads each part of the configuration when it is first needed, and keeps it from then on. What is missing or can't be
// read is refused, and read anew the next time.
class IMultiplayerConfigLoader {
 public:
  virtual ~IMultiplayerConfigLoader() = default;
  virtual const MultiplayerGameplaySettings& LoadOrCreateGameplaySettings() = 0;
  virtual const std::vector<OpponentOddsConfig>& LoadOrCreateOpponentOdds() = 0;
  virtual const std::vector<OpponentConfig>& LoadOrCreateOpponentConfigs() = 0;
  // The weights of one kind of move, or null.
  virtual const OpponentOddsConfig* LoadOrCreateOpponentOdd(const std::string& oddsId) = 0;
  virtual const std::vector<PassiveBoosterConfig>& LoadOrCreatePassiveBoosters() = 0;
};

// Checks the whole configuration at a tester's wish, and throws what is wrong first.
class ITournamentsCollectionValidator {
 public:
  virtual ~ITournamentsCollectionValidator() = default;
  virtual void ValidateTournamentsCollection() = 0;
};

}  // namespace game
