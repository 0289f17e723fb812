#pragma once

#include <set>

#include "game/duels/MultiplayerLevelsModule/Infrastructure/DifficultyType.h"
#include "game/duels/PassiveBoostersModule/Infrastructure/IPassiveBooster.h"

namespace game {

// What a side did in a duel.
struct ParticipantStatistics {
  void AddMistakeIndex(int letterIndex) {
    ++mistakesDone;
    mistakeIndexes.push_back(letterIndex);
  }

  int hintUsed = 0;
  int symbolsEnter = 0;
  int mistakesDone = 0;
  int phraseLetterTapCount = 0;
  std::vector<int> mistakeIndexes;  // the letters of the phrase, in the order of the mistakes
  double levelActiveTimeSeconds = 0;
  int leftArrowsTapCount = 0;
  int rightArrowsTapCount = 0;
};

// One who takes part in a duel, with score, experience and boosters.
class BaseProfileModel {
 public:
  BaseProfileModel(std::string id, int startingScore, int currentXp, std::string characterId, PassiveBoosters boosters)
      : id(std::move(id)),
        characterId(std::move(characterId)),
        currentXp(currentXp),
        passiveBoosters(std::move(boosters)),
        _levelScore(startingScore) {}
  virtual ~BaseProfileModel() = default;

  int LevelScore() const { return _levelScore; }
  void AddScore(int score) { _levelScore += score; }
  // Takes no more than there is, and tells how much that was.
  int DeductScore(int score);

  // False once a booster for one use was used.
  bool CanUseBooster(PassiveBoosterType type) const;
  void MarkBoosterAsUsed(PassiveBoosterType type);
  // The first booster with this effect, or null: TryGetBoosterForUse<IMistakeProtection>(). It counts as used.
  template <class Effect>
  const Effect* TryGetBoosterForUse() {
    return First(BoostersForUse<Effect>(1));
  }
  // All of them.
  template <class Effect>
  std::vector<const Effect*> TryGetBoostersForUse() {
    return BoostersForUse<Effect>(passiveBoosters.size());
  }

  const std::string id;
  const std::string characterId;
  const int currentXp;    // before the duel
  int matchResultXp = 0;  // what the duel changes about it, known at the end
  const PassiveBoosters passiveBoosters;
  ParticipantStatistics stats;

 private:
  template <class Effect>
  static const Effect* First(const std::vector<const Effect*>& boosters) {
    return boosters.empty() ? nullptr : boosters.front();
  }
  template <class Effect>
  std::vector<const Effect*> BoostersForUse(size_t most) {
    std::vector<const Effect*> found;
    for (const auto& booster : passiveBoosters) {
      const auto* const effect = dynamic_cast<const Effect*>(booster.get());
      if (found.size() == most || !effect || !CanUseBooster(booster->Type())) continue;
      MarkBoosterAsUsed(booster->Type());
      found.push_back(effect);
    }
    return found;
  }

  int _levelScore;
  std::set<PassiveBoosterType> _usedBoosters;
};

class PlayerProfileModel final : public BaseProfileModel {
 public:
  using BaseProfileModel::BaseProfileModel;
};

// The simulated opponent, with how it plays.
class OpponentProfileModel final : public BaseProfileModel {
 public:
  using BaseProfileModel::BaseProfileModel;

  DifficultyType difficultyType = DifficultyType::Easy;
  int timeForMoveMin = 0;  // whole seconds of thinking,
  int timeForMoveMax = 0;  // and the first that are too many
  int expMaxDiff = 0;
};

}  // namespace game
