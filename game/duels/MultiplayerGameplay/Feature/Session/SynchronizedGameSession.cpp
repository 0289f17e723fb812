#include "game/duels/MultiplayerGameplay/Feature/Session/SynchronizedGameSession.h"

#include "engine/core/Waits.h"
#include "game/base/Helpers/Infrastructure/Find.h"
#include "game/levels/LevelsModule/Infrastructure/LevelQueries.h"

namespace game {

using engine::WhenAll;

void SynchronizedGameSession::Initialize(std::shared_ptr<MultiplayerLevelModel> level) {
  _level = std::move(level);
  _actionReactor->KeepAlive(_level);
  if (const std::optional<int> first = TryGetNextHiddenLetterIndex(_level->phrase))
    _level->phrase.carriageIndex = *first;
  UpdateState();
}

void SynchronizedGameSession::UpdateState() {
  _state = IsAllLettersCompleted(*_level) ? MultiplayerGameSessionState::LevelCompleted
                                          : MultiplayerGameSessionState::WaitingForInput;
}

Task<> SynchronizedGameSession::DoMove(std::function<Task<>()> move, CancellationToken token) {
  _state = MultiplayerGameSessionState::Processing;
  try {
    Task<> moving = move();
    UpdateState();
    if (_state == MultiplayerGameSessionState::LevelCompleted) {
      Solved.Raise();
      co_await moving;
      co_return;
    }
  } catch (...) {
    UpdateState();  // a broken move must not freeze the duel
    throw;
  }
  // The move goes on by itself, so that nobody has to wait for animations.
  if (GetSelectedPhraseLetter(_level->phrase).state == PhraseLetterState::Hidden) co_return;
  if (const std::optional<int> next = TryGetNextHiddenLetterIndex(_level->phrase)) MoveCarriage(*next, token).Forget();
}

Task<> SynchronizedGameSession::ProcessInputAsync(SessionType side, engine::Vector2 position, char16_t input,
                                                  CancellationToken token) {
  AlphabetLetterModel* const typed = Find(_level->alphabetLetters, input, &AlphabetLetterModel::letter);
  if (!typed) throw std::out_of_range("A character was typed that is not in the alphabet.");
  if (!IsCorrectInput(input)) return ShowMistake(side, position, *typed, token);
  return DoMove([&] { return OpenSelectedLetter(side, position, token); }, token);
}

bool SynchronizedGameSession::IsCorrectInput(char16_t input) const {
  return GetSelectedPhraseLetter(_level->phrase).alphabetLetter->letter == input;
}

Task<> SynchronizedGameSession::OpenSelectedLetter(SessionType side, engine::Vector2 position,
                                                   const CancellationToken& token) {
  PhraseLetterModel& selected = GetSelectedPhraseLetter(_level->phrase);
  selected.state = PhraseLetterState::Opened;
  Task<> pointer = ExecuteActionReaction(KeyboardLetterPointerVisualizationAction{side, position}, token);
  Task<> opened = ExecuteOpenedLetterActions(_actionReactor, selected, token);
  return WhenAll(std::move(pointer), std::move(opened),
                 ExecuteActionReaction(UpdatePhraseLetterIndicatorAction{side}, token));
}

Task<> SynchronizedGameSession::ShowMistake(SessionType side, engine::Vector2 position, AlphabetLetterModel& typed,
                                            const CancellationToken& token) {
  if (typed.phraseLetters.empty()) typed.state = AlphabetLetterState::Completed;
  Task<> pointer = ExecuteActionReaction(KeyboardLetterPointerVisualizationAction{side, position}, token);
  return WhenAll(std::move(pointer), ExecuteIncorrectInputLetterActions(
                                         _actionReactor, true, GetSelectedPhraseLetter(_level->phrase), typed, token));
}

Task<> SynchronizedGameSession::TryUseBoosterAsync(SessionType side, std::string boosterId, bool useFromInventory,
                                                   engine::Vector2 position, CancellationToken token) {
  return DoMove([&] { return UseBooster(side, boosterId, useFromInventory, position, token); }, token);
}

Task<> SynchronizedGameSession::UseBooster(SessionType side, std::string boosterId, bool useFromInventory,
                                           engine::Vector2 position, CancellationToken token) {
  std::vector<Task<>> shown;
  shown.push_back(ExecuteActionReaction(BoosterPointerVisualizationAction{side, position}, token));
  if (useFromInventory) {
    const std::string placement = _gameplayBoosterManager.GetBoosterNameById(boosterId) + " booster duel";
    const bool isUsed = co_await _gameplayBoosterManager.TryUseBoosterAsync(placement, boosterId, token);
    if (!isUsed) co_return;
  }
  shown.push_back(HandlerOf(boosterId).ExecuteAsync(*_level, _actionReactor, token));
  shown.push_back(ExecuteActionReaction(UpdateUsedBoosterAction{boosterId}, token));
  shown.push_back(ExecuteActionReaction(UpdatePhraseLetterIndicatorAction{side}, token));
  co_await WhenAll(std::move(shown));
}

IBoosterHandler& SynchronizedGameSession::HandlerOf(const std::string& boosterId) const {
  for (IBoosterHandler* const handler : _boosterHandlers)
    if (handler->BoosterId() == boosterId) return *handler;
  throw std::out_of_range("Booster with ID '" + boosterId + "' not found.");
}

Task<> SynchronizedGameSession::ProcessCheatAsync(std::string cheatName, std::shared_ptr<BaseProfileModel> player,
                                                  std::shared_ptr<BaseProfileModel> opponent, CancellationToken token) {
  return DoMove(
      [&] { return _cheatProcessor.ProcessCheatAsync(cheatName, _level, player, opponent, _actionReactor, token); },
      token);
}

Task<> SynchronizedGameSession::ChangeCarriageIndexAsync(SessionType side, int letterIndex, engine::Vector2 position,
                                                         CancellationToken token) {
  MoveCarriage(letterIndex, token).Forget();
  return ExecuteActionReaction(PhraseLetterPointerVisualizationAction{side, position}, token);
}

Task<> SynchronizedGameSession::DirectionalMoveCarriageAsync(ArrowDirection direction, CancellationToken token) {
  const auto next = TryGetNextHiddenLetterIndex(_level->phrase, static_cast<int>(direction), false);
  return next ? MoveCarriage(*next, token) : CompletedTask();
}

Task<> SynchronizedGameSession::MoveCarriage(int index, const CancellationToken& token) {
  const int previous = std::exchange(_level->phrase.carriageIndex, index);
  return ExecuteActionReaction(MoveCarriageAction{index, previous}, token);
}

Task<> SynchronizedGameSession::StartNewRoundAsync(int roundDurationInSeconds, SessionType side,
                                                   CancellationToken token) {
  Task<> started =
      ExecuteActionReaction(StartNewRoundAction{side, _level->maxTurnsPerRound, roundDurationInSeconds}, token);
  return WhenAll(std::move(started), ExecuteActionReaction(UpdatePhraseLetterIndicatorAction{side}, token));
}

}  // namespace game
