#pragma once

#include "game/base/GameCommon/Infrastructure/ArrowDirection.h"
#include "game/play/Gameplay/Infrastructure/GameActions.h"
#include "game/play/Gameplay/Infrastructure/GameSessionState.h"

namespace game {

// One stage of a level, played by the rules. A move is made only while the session waits for input; it changes the
// level at once and saves it. Its task ends at once too, while reactions may still play, except where the move ends the
// stage: then it ends with the last reaction.
class IGameSession {
 public:
  virtual ~IGameSession() = default;

  virtual GameSessionState State() const = 0;
  virtual const std::shared_ptr<LevelModel>& Level() const = 0;
  virtual int MaxMistakesCount() const = 0;
  virtual const std::shared_ptr<IActionReactor>& ActionReactor() const = 0;

  virtual void Initialize(std::shared_ptr<LevelModel> level) = 0;

  // Until the subscription dies.
  template <class Action>
  Subscription RegisterActionReaction(ActionReaction<Action> reaction) {
    return ActionReactor()->template RegisterActionReaction<Action>(std::move(reaction));
  }

  // The next hidden letter from the selected one on, itself included; or in a direction, itself only with `selfCheck`.
  virtual std::optional<int> TryGetNextHiddenLetterIndex() const = 0;
  virtual std::optional<int> TryGetNextHiddenLetterIndex(int direction, bool selfCheck) const = 0;

  // Moves.
  virtual Task<> ReviveAsync(CancellationToken token) = 0;
  virtual Task<> ProcessInputAsync(char16_t input, CancellationToken token) = 0;
  virtual Task<> ChangeCarriageIndexAsync(int letterIndex, CancellationToken token) = 0;
  virtual Task<> UseBoosterAsync(std::string boosterId, CancellationToken token) = 0;
  virtual Task<> ProcessCheatAsync(std::string cheatName, CancellationToken token) = 0;

  // Not moves: nothing is saved, the state stays.
  virtual Task<> DirectionalMoveCarriageAsync(ArrowDirection direction, CancellationToken token) = 0;
  virtual Task<> ProcessOpenTooltipQuoteAsync(bool isUserTriggered, CancellationToken token) = 0;

  // Finds the state anew from the level.
  virtual void UpdateState() = 0;
};

// A session that can't be lost.
class ITutorialGameSession : public virtual IGameSession {};

// Given to the first lesson, where the ordinary play screen gets its whole game.
inline constexpr RouteParameter<std::shared_ptr<ITutorialGameSession>> kTutorialSessionParameter{"GameSession"};

}  // namespace game
