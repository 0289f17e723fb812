#pragma once

#include "game/base/GameCommon/Infrastructure/ArrowDirection.h"
#include "game/base/Helpers/Infrastructure/AtMost.h"
#include "game/duels/MultiplayerGameplay/Infrastructure/MultiplayerActions.h"
#include "game/duels/MultiplayerLevelsModule/Infrastructure/MultiplayerLevelModel.h"
#include "game/play/Gameplay/Infrastructure/GameActions.h"

namespace game {

class BaseProfileModel;

enum class MultiplayerGameSessionState { Initialization, WaitingForInput, Processing, LevelCompleted };

// The one phrase that both sides of a duel solve. It knows nothing of turns and points. A move changes the level inside
// the call; its task ends at once too, while reactions may still play, except where the move solves the phrase: then it
// ends with the last reaction. Positions are those of the world, and only tell the screen where a side pressed.
class ISynchronizedGameSession {
 public:
  virtual ~ISynchronizedGameSession() = default;
  // By the move that opens the last letter, before that is seen; the points of both sides are final.
  Event<> Solved;

  virtual MultiplayerGameSessionState State() const = 0;
  virtual const std::shared_ptr<MultiplayerLevelModel>& Level() const = 0;
  virtual const std::shared_ptr<IActionReactor>& ActionReactor() const = 0;
  // Selects the first hidden letter.
  virtual void Initialize(std::shared_ptr<MultiplayerLevelModel> level) = 0;

  // Until the subscription dies. Every kind of record that is fired needs a reaction; one that fails, gives up or takes
  // too long counts as shown, so that it can't hold the duel.
  template <class Action>
  Subscription RegisterActionReaction(ActionReaction<Action> reaction) {
    return ActionReactor()->template RegisterActionReaction<Action>(
        [reaction = std::move(reaction)](Action action, CancellationToken token) {
          return Show(reaction, std::move(action), std::move(token));
        });
  }
  // Tells the screen what happened; ends when it has been shown.
  template <class Action>
  Task<> ExecuteActionReaction(Action action, CancellationToken token) {
    return ActionReactor()->ExecuteActionReaction(std::move(action), std::move(token));
  }

  // A letter is typed for the selected one. A character that is no letter of the alphabet is refused.
  virtual Task<> ProcessInputAsync(SessionType side, engine::Vector2 position, char16_t input,
                                   CancellationToken token) = 0;
  // Opens letters with a booster; one from the player's stock is spent. Without any left, nothing is opened.
  virtual Task<> TryUseBoosterAsync(SessionType side, std::string boosterId, bool useFromInventory,
                                    engine::Vector2 position, CancellationToken token) = 0;
  virtual Task<> ProcessCheatAsync(std::string cheatName, std::shared_ptr<BaseProfileModel> player,
                                   std::shared_ptr<BaseProfileModel> opponent, CancellationToken token) = 0;

  // Select another hidden letter. These end when that has been shown.
  virtual Task<> ChangeCarriageIndexAsync(SessionType side, int letterIndex, engine::Vector2 position,
                                          CancellationToken token) = 0;
  virtual Task<> DirectionalMoveCarriageAsync(ArrowDirection direction, CancellationToken token) = 0;

  // Announces a side's round.
  virtual Task<> StartNewRoundAsync(int roundDurationInSeconds, SessionType side, CancellationToken token) = 0;

  // Whether this is the selected letter. Variants with diacritics don't count.
  virtual bool IsCorrectInput(char16_t input) const = 0;
  // Whether the player has any left.
  virtual bool IsBoosterUseAllowed(const std::string& boosterId) const = 0;

 private:
  static constexpr double kLongestReaction = 4;  // seconds

  template <class Action>
  static Task<> Show(ActionReaction<Action> reaction, Action action, CancellationToken token) {
    try {
      Task<> showing = reaction(std::move(action), token);
      if (!showing.IsFinished()) showing = AtMost(kLongestReaction, std::move(showing), token);
      co_await showing;
    } catch (const engine::OperationCanceledException&) {
      engine::ThrowIfCancelled(token);
    } catch (const std::exception& exception) {
      Log::Exception(exception);
    }
  }
};

}  // namespace game
