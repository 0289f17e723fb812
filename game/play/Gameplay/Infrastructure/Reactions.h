#pragma once

#include "game/play/Gameplay/Infrastructure/IActionReactor.h"

namespace game {

// What a presenter does when something happens in a session, for as long as this lives:
//   _reactions.Add(*session, *this, &GameplayPhrasePresenter::MoveCarriageAsync);
class Reactions {
 public:
  template <class Session, class Presenter, class Action>
  void Add(Session& session, Presenter& presenter, Task<> (Presenter::*reaction)(Action, CancellationToken)) {
    _subscriptions.push_back(
        session.template RegisterActionReaction<Action>([&presenter, reaction](Action action, CancellationToken token) {
          return (presenter.*reaction)(std::move(action), std::move(token));
        }));
  }
  // What is done at once.
  template <class Session, class Presenter, class Action>
  void Add(Session& session, Presenter& presenter, void (Presenter::*reaction)(const Action&)) {
    _subscriptions.push_back(
        session.template RegisterActionReaction<Action>([&presenter, reaction](Action action, CancellationToken) {
          (presenter.*reaction)(action);
          return CompletedTask();
        }));
  }
  void Clear() { _subscriptions.clear(); }

 private:
  std::vector<Subscription> _subscriptions;
};

}  // namespace game
