#pragma once

#include <vector>

#include "engine/scene/Rect.h"
#include "game/duels/MultiplayerGameplay/Infrastructure/SessionType.h"
#include "game/duels/PassiveBoostersModule/Infrastructure/PassiveBoosterType.h"

// The records of what happened in a duel, beside those of every level in GameActions.h. Positions are those of the
// world.
namespace game {

// A side pressed something there.
struct BoosterPointerVisualizationAction {
  SessionType sessionType;
  engine::Vector2 position;
};
struct KeyboardLetterPointerVisualizationAction {
  SessionType sessionType;
  engine::Vector2 position;
};
struct PhraseLetterPointerVisualizationAction {
  SessionType sessionType;
  engine::Vector2 position;
};

// A side's round begins, with so many turns.
struct StartNewRoundAction {
  SessionType sessionType;
  int turnNumber;
  int roundDurationInSeconds;
};
struct ChangeSessionTurnAction {
  SessionType sessionType;
  int remainingTurns;
};

// A side was right, or got something for the other's mistake. The total includes what was added.
struct CorrectParticipantInputAction {
  SessionType sessionType;
  int totalScore;
  int addedScore;
};
// A side was wrong, which may have cost it nothing.
struct IncorrectParticipantInputAction {
  SessionType sessionType;
  int totalScore;
  int penaltyScore;
};
// A side's score was set by a tester.
struct UpdateParticipantScoreAction {
  SessionType sessionType;
  int totalScore;
};

enum class ScoreIndicatorType { LetterPoints, BonusPoints, Multiplayer };  // the last one is a multiplier
enum class ScoreChangeType { Increase, Decrease };
struct ScoreIndicatorData {
  ScoreIndicatorType type;
  int amount;
  ScoreChangeType changeType;
};
// Points pop up over a letter, one label after another.
struct ShowScoreIndicatorsAction {
  int index;  // of the letter in the phrase
  std::vector<ScoreIndicatorData> indicators;
};

// Letters may be worth something else now; see GetIndicatorType.
struct UpdatePhraseLetterIndicatorAction {
  SessionType sessionType;
};

// A side's passive booster took effect.
struct UsePassiveBoosterAction {
  PassiveBoosterType boosterType;
  SessionType sessionType;
};

}  // namespace game
