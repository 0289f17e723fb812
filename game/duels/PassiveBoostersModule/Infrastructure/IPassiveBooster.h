#pragma once

#include <memory>
#include <string>
#include <vector>

#include "game/duels/PassiveBoostersModule/Infrastructure/PassiveBoosterType.h"
#include "game/levels/LevelsModule/Infrastructure/AlphabetLetterModel.h"

namespace game {

// What one side brings into a duel. The rules never ask for its type, but for boosters with an effect, which are the
// interfaces below. There is one object for each booster of the configuration, and boosters are compared by it.
class IPassiveBooster {
 public:
  virtual ~IPassiveBooster() = default;
  virtual PassiveBoosterType Type() const = 0;
  // In the player's language.
  virtual std::string Name() const = 0;
  virtual std::string Description() const = 0;
  virtual int Target() const = 0;  // its strength
  virtual bool IsOneTimeUse() const = 0;
};
using PassiveBoosters = std::vector<std::shared_ptr<IPassiveBooster>>;

// One whose effect is a number, which stands on its card: "+5".
class IEffectDescribable : public virtual IPassiveBooster {
 public:
  virtual std::string EffectDescription() const = 0;
};

// Multiplies what letters are worth; 1 for a letter that it doesn't touch.
class ILetterMultiplierModifier : public virtual IEffectDescribable {
 public:
  virtual int GetMultiplier(const PhraseLetterModel& letter) const = 0;
};

// Adds to what letters are worth.
class ILetterBonusPointsModifier : public virtual IEffectDescribable {
 public:
  virtual int GetBonusPoints(const PhraseLetterModel& letter) const = 0;
};

// Changes the length of rounds by so many seconds.
class ITimeModifier : public virtual IEffectDescribable {
 public:
  virtual int GetTimeModification() const = 0;
};
// Adds them to its owner's rounds.
class IPlayerTimeModifier : public virtual ITimeModifier {};
// Takes them from the other side's.
class IOpponentTimeModifier : public virtual ITimeModifier {};

// Brings points whenever the other side is wrong.
class IOpponentMistakeBonus : public virtual IEffectDescribable {
 public:
  virtual int GetBonusForOpponentMistake() const = 0;
};

enum class TurnOrderPriority { First = 1, Second = 2 };
// Says who begins.
class ITurnOrderModifier : public virtual IPassiveBooster {
 public:
  virtual TurnOrderPriority GetTurnPriority() const = 0;
};

// Changes the keyboard at the beginning of the duel.
class IKeyboardModifier : public virtual IPassiveBooster {
 public:
  virtual void ModifyKeyboard(AlphabetLetters& alphabetLetters) const = 0;
};

// Lets one hint open several letters.
class IDoubleHintModifier : public virtual IPassiveBooster {
 public:
  virtual int HintMultiplier() const = 0;
};

// Its owner's mistakes cost no points.
class IMistakeProtection : public virtual IPassiveBooster {};

}  // namespace game
