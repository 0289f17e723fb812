#pragma once

#include <functional>
#include <memory>
#include <typeindex>

#include "engine/core/Task.h"

namespace game {

// Any of the records of LobbyActions.h.
class LobbyAction {
 public:
  template <class Action>
  requires(!std::is_same_v<Action, LobbyAction>) LobbyAction(Action action)
      : _type(typeid(Action)), _record(std::make_shared<const Action>(std::move(action))) {}

  std::type_index Type() const { return _type; }
  template <class Action>
  const Action& As() const {
    return *static_cast<const Action*>(_record.get());
  }

 private:
  std::type_index _type;
  std::shared_ptr<const void> _record;
};

// Knows what each action does. Reactions are registered anew for each visit to the lobby.
class ILobbyActionService {
 public:
  using Reaction = std::function<Task<>(const LobbyAction&, CancellationToken)>;

  virtual ~ILobbyActionService() = default;

  // Replaces the reaction to this kind of action, if there is one.
  template <class Action>
  void RegisterActionReaction(std::function<Task<>(Action, CancellationToken)> reaction) {
    Register(typeid(Action), [reaction = std::move(reaction)](const LobbyAction& action, CancellationToken token) {
      return reaction(action.As<Action>(), std::move(token));
    });
  }
  // Fails where nobody reacts to the action.
  virtual Task<> ExecuteActionReactionAsync(LobbyAction action, CancellationToken token) = 0;
  virtual void ClearActions() = 0;

 protected:
  virtual void Register(std::type_index type, Reaction reaction) = 0;
};

}  // namespace game
