#pragma once

#include <tuple>

#include "game/play/Gameplay/Infrastructure/IGameSession.h"

namespace game {

// A letter that was given for the selected one, and what the rules need to act on it. The session
// lives until the chain ends, the level as long as the reactor.
struct LetterMove {
  IGameSession& gameSession;
  PhraseModel& phraseModel;
  PhraseLetterModel& selectedLetter;
  std::shared_ptr<IActionReactor> actionReactor;
  CancellationToken token;
};

// Rules that run after a kind of move. Each step receives the end of the chain so far and returns the new one. What it
// changes in the level it changes at once, so that it is saved with the move.
class ICarriageIndexChangeAction {
 public:
  virtual ~ICarriageIndexChangeAction() = default;
  virtual Task<> ProcessCarriageIndexChangeAsync(Task<> task, PhraseModel& phraseModel, int previousCarriageIndex,
                                                 int nextLetterIndex, std::shared_ptr<IActionReactor> actionReactor,
                                                 CancellationToken token) = 0;
};
class ICorrectMoveAction {
 public:
  virtual ~ICorrectMoveAction() = default;
  virtual Task<> ProcessCorrectMoveAsync(Task<> task, LetterMove move) = 0;
};
class IMistakeAction {
 public:
  virtual ~IMistakeAction() = default;
  virtual Task<> ProcessMistakeAsync(Task<> task, LetterMove move) = 0;
};
class IHintUsedAction {
 public:
  virtual ~IHintUsedAction() = default;
  virtual Task<> ProcessHintUsedAsync(Task<> task, IGameSession& gameSession, PhraseLetterModel& selectedPhraseLetter,
                                      CancellationToken token) = 0;
};

// Holds the rules of each kind, in the order in which they are bound.
class ActionProcessor {
 public:
  ActionProcessor(std::vector<ICarriageIndexChangeAction*> carriageIndexChange,
                  std::vector<ICorrectMoveAction*> correctMove, std::vector<IMistakeAction*> mistake,
                  std::vector<IHintUsedAction*> hintUsed)
      : _rules(std::move(carriageIndexChange), std::move(correctMove), std::move(mistake), std::move(hintUsed)) {}

  // Chains the rules of a kind behind the task, each with `step(task, rule)`. Throws where the token is cancelled.
  template <class Kind, class Step>
  Task<> Process(Task<> task, const CancellationToken& token, Step step) const {
    engine::ThrowIfCancelled(token);
    for (Kind* rule : std::get<std::vector<Kind*>>(_rules)) task = step(std::move(task), *rule);
    return task;
  }

 private:
  std::tuple<std::vector<ICarriageIndexChangeAction*>, std::vector<ICorrectMoveAction*>, std::vector<IMistakeAction*>,
             std::vector<IHintUsedAction*>>
      _rules;
};

}  // namespace game
