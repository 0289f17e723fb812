#pragma once

#include <functional>
#include <memory>
#include <typeindex>

#include "engine/core/Event.h"
#include "engine/core/Task.h"

namespace game {

// What a presenter does on screen when a record is fired that says what happened; see GameActions.h.
template <class Action>
using ActionReaction = std::function<Task<>(Action, CancellationToken)>;

// Keeps the rules apart from the screen: presenters register reactions to kinds of records, rules fire the records.
// Each session has a reactor of its own.
class IActionReactor {
 public:
  virtual ~IActionReactor() = default;

  // The reaction is taken away when the subscription dies.
  template <class Action>
  Subscription RegisterActionReaction(ActionReaction<Action> reaction) {
    return Register(typeid(Action), [reaction = std::move(reaction)](const void* action, CancellationToken token) {
      return reaction(*static_cast<const Action*>(action), std::move(token));
    });
  }

  // Runs the reactions to this kind of record one after another, in the order of their registration. Fails where there
  // are none, and with the first that fails.
  template <class Action>
  Task<> ExecuteActionReaction(Action action, CancellationToken token) {
    return Execute(typeid(Action), std::make_shared<const Action>(std::move(action)), std::move(token));
  }

  // Keeps an object alive for as long as the reactor or any of its reactions: records point into the level.
  virtual void KeepAlive(std::shared_ptr<const void> object) = 0;

 protected:
  using Reaction = ActionReaction<const void*>;
  virtual Subscription Register(std::type_index type, Reaction reaction) = 0;
  virtual Task<> Execute(std::type_index type, std::shared_ptr<const void> action, CancellationToken token) = 0;
};

}  // namespace game
