#include "game/play/Gameplay/Feature/Cheats/GameplayCheats.h"

#include "engine/core/Waits.h"
#include "game/levels/LevelsModule/Infrastructure/LevelQueries.h"
#include "game/play/Gameplay/Infrastructure/ActionReactions.h"

namespace game {
namespace {

constexpr double kSecondsToWatch = 2;

}  // namespace

Task<> GameplayCheatProcessor::ProcessCheat(std::string cheatName, std::shared_ptr<LevelModel> level,
                                            IGameSession& gameSession, CancellationToken token) {
  for (ICheatTypeProcessor* const processor : _processors)
    if (processor->CheatName() == cheatName) return processor->Process(std::move(level), gameSession, std::move(token));
  throw std::invalid_argument("Cheat processor with name " + cheatName + " not found");
}

Task<> GameplayWinCheatProcessor::Process(std::shared_ptr<LevelModel> level, IGameSession& gameSession,
                                          CancellationToken token) {
  std::vector<Task<>> reactions;
  for (AlphabetLetterModel& letter : level->alphabetLetters) {
    if (letter.state == AlphabetLetterState::Completed || letter.phraseLetters.empty()) continue;
    CompleteAlphabetLetter(letter);
    reactions.push_back(ExecuteCompleteAlphabetLetterActions(gameSession.ActionReactor(), letter,
                                                             *letter.phraseLetters.front(), token));
  }
  co_await engine::WhenAll(std::move(reactions));
  co_await engine::Delay(kSecondsToWatch, token);
}

// Each letter goes into its own cell.
Task<> GameplayWinPictureCheatProcessor::Process(std::shared_ptr<LevelModel> level, IGameSession& gameSession,
                                                 CancellationToken token) {
  if (!level->HasPicture()) co_return;
  std::vector<Task<>> moves;
  for (const PhraseLetterModel* const letter : level->picture->letters) {
    if (letter->state != PhraseLetterState::Hidden) continue;
    moves.push_back(gameSession.ChangeCarriageIndexAsync(letter->index, token));
    moves.push_back(gameSession.ProcessInputAsync(letter->alphabetLetter->letter, token));
  }
  co_await engine::WhenAll(std::move(moves));
  co_await engine::Delay(kSecondsToWatch, token);
}

Task<> GameplayLoseCheatProcessor::Process(std::shared_ptr<LevelModel> level, IGameSession& gameSession,
                                           CancellationToken token) {
  level->mistakesCount = gameSession.MaxMistakesCount();
  return gameSession.ActionReactor()->ExecuteActionReaction(UpdateMistakesCountAction{level->mistakesCount},
                                                            std::move(token));
}

}  // namespace game
