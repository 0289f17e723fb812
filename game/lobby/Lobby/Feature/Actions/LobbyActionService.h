#pragma once

#include <map>

#include "engine/core/Container.h"
#include "game/lobby/Lobby/Infrastructure/ILobbyActionService.h"

namespace game {

class LobbyActionService final : public Object, public ILobbyActionService {
 public:
  Task<> ExecuteActionReactionAsync(LobbyAction action, CancellationToken token) override {
    engine::ThrowIfCancelled(token);
    const auto found = _actionReactions.find(action.Type());
    if (found == _actionReactions.end())
      throw std::logic_error("No action reaction registered for type " + engine::detail::NameOf(action.Type()));
    const Reaction reaction = found->second;  // the lobby may close meanwhile
    co_await reaction(action, token);
  }
  void ClearActions() override { _actionReactions.clear(); }

 protected:
  void Register(std::type_index type, Reaction reaction) override {
    _actionReactions.insert_or_assign(type, std::move(reaction));
  }

 private:
  std::map<std::type_index, Reaction> _actionReactions;
};

}  // namespace game
