#pragma once

#include "game/base/LocalizationService/Infrastructure/IL12.h"
#include "game/duels/MultiplayerLevelsModule/Infrastructure/IMultiplayerConfigLoader.h"
#include "game/duels/PassiveBoostersModule/Infrastructure/IPassiveBooster.h"

// What the effects of boosters do. The strength of each comes from the configuration.
namespace game {

// What all boosters are made of.
struct BoosterOrigin {
  PassiveBoosterType type;
  const PassiveBoosterConfig& config;
  IL12& l12;
};

class BasePassiveBooster : public virtual IPassiveBooster {
 public:
  explicit BasePassiveBooster(const BoosterOrigin& origin)
      : _type(origin.type),
        _target(origin.config.target),
        _name(origin.config.inGameName),
        _tooltip(origin.config.inGameTooltip),
        _l12(origin.l12) {}

  PassiveBoosterType Type() const override { return _type; }
  std::string Name() const override { return TextOf(_name); }
  std::string Description() const override { return TextOf(_tooltip); }
  int Target() const override { return _target; }
  bool IsOneTimeUse() const override { return false; }

 private:
  // With the strength in the place of "{0}", if there is one.
  std::string TextOf(const std::string& textId) const;

  const PassiveBoosterType _type;
  const int _target;
  const std::string _name, _tooltip;
  IL12& _l12;
};

// The letters that a booster touches.
using LetterFilter = bool (*)(const PhraseLetterModel& letter);

class LetterMultiplier final : public BasePassiveBooster, public ILetterMultiplierModifier {
 public:
  LetterMultiplier(const BoosterOrigin& origin, LetterFilter touches) : BasePassiveBooster(origin), _touches(touches) {}
  std::string EffectDescription() const override { return "x" + std::to_string(Target()); }
  int GetMultiplier(const PhraseLetterModel& letter) const override { return _touches(letter) ? Target() : 1; }

 private:
  const LetterFilter _touches;
};

class LetterBonus final : public BasePassiveBooster, public ILetterBonusPointsModifier {
 public:
  LetterBonus(const BoosterOrigin& origin, LetterFilter touches) : BasePassiveBooster(origin), _touches(touches) {}
  std::string EffectDescription() const override { return "+" + std::to_string(Target()); }
  int GetBonusPoints(const PhraseLetterModel& letter) const override { return _touches(letter) ? Target() : 0; }

 private:
  const LetterFilter _touches;
};

class PlayerTime final : public BasePassiveBooster, public IPlayerTimeModifier {
 public:
  using BasePassiveBooster::BasePassiveBooster;
  std::string EffectDescription() const override { return "+" + std::to_string(Target()); }
  int GetTimeModification() const override { return Target(); }
};

class OpponentTime final : public BasePassiveBooster, public IOpponentTimeModifier {
 public:
  using BasePassiveBooster::BasePassiveBooster;
  std::string EffectDescription() const override { return "-" + std::to_string(Target()); }
  int GetTimeModification() const override { return Target(); }
};

class OpponentMistakeBonus final : public BasePassiveBooster, public IOpponentMistakeBonus {
 public:
  using BasePassiveBooster::BasePassiveBooster;
  std::string EffectDescription() const override { return "+" + std::to_string(Target()); }
  int GetBonusForOpponentMistake() const override { return Target(); }
};

class TurnOrder final : public BasePassiveBooster, public ITurnOrderModifier {
 public:
  TurnOrder(const BoosterOrigin& origin, TurnOrderPriority priority)
      : BasePassiveBooster(origin), _priority(priority) {}
  TurnOrderPriority GetTurnPriority() const override { return _priority; }

 private:
  const TurnOrderPriority _priority;
};

// Leaves only the keys that the phrase needs.
class RequiredLetters final : public BasePassiveBooster, public IKeyboardModifier {
 public:
  using BasePassiveBooster::BasePassiveBooster;
  void ModifyKeyboard(AlphabetLetters& alphabetLetters) const override {
    for (AlphabetLetterModel& letter : alphabetLetters)
      if (letter.phraseLetters.empty()) letter.state = AlphabetLetterState::Completed;
  }
};

class FreeMistakes final : public BasePassiveBooster, public IMistakeProtection {
 public:
  using BasePassiveBooster::BasePassiveBooster;
};

class DoubleHint final : public BasePassiveBooster, public IDoubleHintModifier {
 public:
  using BasePassiveBooster::BasePassiveBooster;
  int HintMultiplier() const override { return 2; }
};

}  // namespace game
