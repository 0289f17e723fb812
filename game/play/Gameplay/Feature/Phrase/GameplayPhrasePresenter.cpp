#include "game/play/Gameplay/Feature/Phrase/GameplayPhrasePresenter.h"

#include <fmt/format.h>

#include "engine/core/Waits.h"
#include "engine/data/Culture.h"
#include "engine/scene/Layout.h"
#include "game/base/GameCommon/Infrastructure/AudioSoundParams.h"
#include "game/base/GameCommon/Infrastructure/ListExtensions.h"
#include "game/base/Helpers/Infrastructure/Find.h"
#include "game/levels/LevelsModule/Infrastructure/LevelQueries.h"
#include "game/play/Gameplay/Feature/Phrase/CountdownView.h"
#include "game/play/Gameplay/Feature/Phrase/GameplayPhrasePartHintPresenter.h"
#include "game/play/Gameplay/Feature/Phrase/LockerView.h"
#include "game/play/Gameplay/Feature/Phrase/ScratchView.h"

namespace game {

namespace {

constexpr float kScrollSeconds = 0.3f;
constexpr double kSecondsBetweenFlips = 0.05;

char16_t Capital(const AlphabetLetterModel& alphabetLetter, char16_t letter) {
  return alphabetLetter.cultureInfo->ToUpper(letter);
}

template <class View>
Ref<View> BlockerOn(const LetterPhraseBlockView& cell) {
  return dynamic_cast<View*>(cell.BlockerView().Get());
}

// Also while its blocker is about to go, when the letter itself is free already.
bool IsBlocked(const PhraseLetterModel& letter, const LetterPhraseBlockView& cell) {
  return letter.state == PhraseLetterState::Blocked || cell.LooksBlocked();
}

Task<> OpenSideAsync(LockerView& locker, LockerSideState side, CancellationToken token) {
  if (side == LockerSideState::Left) return locker.CompleteLeftSideAsync(std::move(token));
  if (side == LockerSideState::Right) return locker.CompleteRightSideAsync(std::move(token));
  throw std::out_of_range("A locker has no such side");
}

}  // namespace

// Keeps the player from tapping for as long as it lives. A screen that is gone has nothing left to unblock.
class GameplayPhrasePresenter::InputBlock {
 public:
  InputBlock(const GameplayPhrasePresenter& presenter, bool isNeeded) {
    if (!isNeeded) return;
    _view = presenter._view;
    _screenLockController = presenter._screenLockController;
    _screenLockController->RequestBlockInput();
  }
  InputBlock(const InputBlock&) = delete;
  ~InputBlock() {
    if (_view) _screenLockController->RequestUnblockInput();
  }

 private:
  Ref<GameplayPhraseView> _view;
  IScreenLockController* _screenLockController = nullptr;
};

GameplayPhrasePresenter::GameplayPhrasePresenter(IPhraseBlockFactory<TextPhraseBlockView>& textFactory,
                                                 IPhraseBlockFactory<LetterPhraseBlockView>& letterFactory,
                                                 IMultimediaController& multimediaController,
                                                 ICopyCipherHighlightBehavior& copyCipherHighlightBehavior,
                                                 PhrasePartHintFactory& phrasePartHintFactory,
                                                 ITutorialManager& tutorialManager,
                                                 ILetterCollectibleFactory& letterCollectibleFactory,
                                                 std::vector<ILevelCollectiblesService*> levelCollectiblesServices)
    : _textFactory(textFactory),
      _letterFactory(letterFactory),
      _multimediaController(multimediaController),
      _copyCipherHighlightBehavior(copyCipherHighlightBehavior),
      _phrasePartHintFactory(phrasePartHintFactory),
      _tutorialManager(tutorialManager),
      _letterCollectibleFactory(letterCollectibleFactory),
      _levelCollectiblesServices(std::move(levelCollectiblesServices)) {}

void GameplayPhrasePresenter::Initialize(GameplayPhraseView& view, IScreenLockController& screenLockController) {
  _view = view;
  _screenLockController = &screenLockController;
}

void GameplayPhrasePresenter::Dispose() {
  _clicks.clear();
  for (auto& [block, counter] : std::exchange(_runningCounters, {})) counter.request_stop();
}

const GameplayPhrasePresenter::Cell& GameplayPhrasePresenter::CellOf(const PhraseLetterModel& letter) const {
  const auto& letters = Phrase().letters;
  if (letter.index < static_cast<int>(_cells.size()) && &letters[letter.index] == &letter) return _cells[letter.index];
  throw std::invalid_argument(fmt::format("Letter {} not found in the phrase", ToString(letter)));
}

const Ref<PhrasePartHintView>& GameplayPhrasePresenter::FrameOf(const PhrasePartHintModel& hint) const {
  if (const auto* const frame = Find(_frames, &hint)) return *frame;
  throw std::invalid_argument(fmt::format("Hint {} not found in the phrase", ToString(hint)));
}

void GameplayPhrasePresenter::SetGameSession(std::shared_ptr<IGameSession> gameSession) {
  _reactions.clear();
  _session = std::move(gameSession);
  React(&GameplayPhrasePresenter::CompleteLettersAsync);
  React(&GameplayPhrasePresenter::OpenCorrectLetterAsync);
  React(&GameplayPhrasePresenter::MoveCarriageAsync);
  React(&GameplayPhrasePresenter::UnlockLockerSideAsync);
  React(&GameplayPhrasePresenter::CompleteSingleLockerAsync);
  React(&GameplayPhrasePresenter::CompleteDoubleLockerAsync);
  React(&GameplayPhrasePresenter::DeselectPhrasePartHintAsync);
  React(&GameplayPhrasePresenter::SelectPhrasePartHintAsync);
  React(&GameplayPhrasePresenter::HidePhrasePartHintAsync);
  React(&GameplayPhrasePresenter::CompleteCountdownAsync);
  React(&GameplayPhrasePresenter::UpdateCountdownCounterAsync);
  React(&GameplayPhrasePresenter::CompleteScratchAsync);
  BuildPhrase();
}

template <class Action>
void GameplayPhrasePresenter::React(Task<> (GameplayPhrasePresenter::*reaction)(Action, CancellationToken)) {
  _reactions.push_back(
      _session->RegisterActionReaction<Action>([this, reaction](Action action, CancellationToken token) {
        return (this->*reaction)(std::move(action), std::move(token));
      }));
}

void GameplayPhrasePresenter::BuildPhrase() {
  _clicks.clear();
  for (const Block& block : std::exchange(_blocks, {}))
    if (block.view) block.view->Destroy();
  _cells.clear();
  _frames.clear();
  _shownAsSelected = nullptr;
  _view->BeginPhrase(static_cast<int>(Phrase().lines.size()));

  int lineIndex = 0;
  for (const PhraseLineModel& line : Phrase().lines) {
    for (const auto& block : line.blocks) {
      Ref<BasePhraseBlockView> view;
      if (block->type == PhraseBlockType::Text)
        view = _textFactory.Create(*block, line);
      else
        view = CreateLetter(*block, line, lineIndex);
      _blocks.push_back({view, lineIndex});
      _view->AddPhraseBlock(*view, lineIndex);
    }
    ++lineIndex;
  }
  PlaceCollectibles(_session->Level()->levelType);
  FramePartHints();
}

GameplayPhrasePresenter::Cell GameplayPhrasePresenter::CreateLetter(const PhraseBlockModel& block,
                                                                    const PhraseLineModel& line, int lineIndex) {
  const Cell cell = _letterFactory.Create(block, line);
  cell->lineIndex = lineIndex;
  const PhraseLetterModel& letter = *line.specificPhraseBlocksModel.FindLetter(block);
  _cells.resize(Phrase().letters.size());
  _cells[letter.index] = cell;
  _clicks.push_back(cell->LetterButtonClicked.Subscribe([this, &letter](auto&) { OnLetterClicked(letter); }));
  return cell;
}

void GameplayPhrasePresenter::PlaceCollectibles(LevelType levelType) {
  const auto canShow = [](const ILevelCollectiblesService* service) { return service->CanShowCollectibles(); };
  const auto service = std::find_if(_levelCollectiblesServices.begin(), _levelCollectiblesServices.end(), canShow);
  if (service == _levelCollectiblesServices.end()) return;
  std::vector<const PhraseLetterModel*> letters;
  for (const PhraseLetterModel& letter : Phrase().letters)
    if (!letter.IsOpenedOrCompleted()) letters.push_back(&letter);
  Shuffle(letters);
  letters.resize(std::min<size_t>(letters.size(), std::max(0, (*service)->ItemsOnLevel(levelType))));
  for (const PhraseLetterModel* const letter : letters)
    if (const auto item = _letterCollectibleFactory.Create(levelType)) CellOf(*letter)->SetCollectibleItemView(item);
}

void GameplayPhrasePresenter::FramePartHints() {
  if (Phrase().hints.empty()) return;
  engine::Layout::Now();
  for (const auto& hint : Phrase().hints)
    _frames[hint.get()] =
        _phrasePartHintFactory.Create(*CellOf(*hint->letters.front()), *CellOf(*hint->letters.back()));
  if (const auto hint = FindFirstHint(*_session, _tutorialManager)) SelectHint(*hint);
}

void GameplayPhrasePresenter::SetPicture(const PictureModel& picture) {
  const int first = picture.letters.front()->blockIndex, last = picture.letters.back()->blockIndex;
  std::vector<bool> isShown(_view->PhraseLines().size());
  for (int i = 0; i < static_cast<int>(_blocks.size()); ++i) {
    const bool isInPicture = i >= first && i <= last;
    _blocks[i].view->Owner().SetActive(isInPicture);
    if (isInPicture) isShown[_blocks[i].lineIndex] = true;
  }
  for (const Block& block : _blocks) _view->PhraseLines()[block.lineIndex]->Owner().SetActive(isShown[block.lineIndex]);
}

void GameplayPhrasePresenter::OnLetterClicked(const PhraseLetterModel& letter) {
  if (letter.state != PhraseLetterState::Hidden) return;
  _multimediaController.PlaySound(AudioSoundParams::LetterBlockClick);
  _multimediaController.PlayHapticFeedback(VibrationPattern::Selection);
  _hiddenLetter.Complete(letter.index);
}

void GameplayPhrasePresenter::SelectLetter(int letterIndex, bool scrollToLetter) {
  const PhraseLetterModel& letter = Phrase().letters.at(letterIndex);
  if (_shownAsSelected && _shownAsSelected != &letter) DeselectAsync(*_shownAsSelected, {}).Forget();
  _shownAsSelected = &letter;
  CellOf(letter)->Select();
  HighlightSameCode(letter, true);
  if (scrollToLetter) ScrollToLetterIfNeeded(letter, {}, kScrollSeconds).Forget();
}

bool GameplayPhrasePresenter::IsHighlighted(const PhraseLetterModel& letter, const PhraseLetterModel& selected) const {
  return letter.alphabetLetter == selected.alphabetLetter && &letter != &selected &&
         letter.alphabetLetter->IsCiphered() && _copyCipherHighlightBehavior.IsActive(_session->Level()->levelNumber);
}

void GameplayPhrasePresenter::HighlightSameCode(const PhraseLetterModel& selected, bool isOn) {
  for (const PhraseLetterModel* const letter : selected.alphabetLetter->phraseLetters) {
    const Cell& cell = CellOf(*letter);
    if (!IsHighlighted(*letter, selected) || IsBlocked(*letter, *cell)) continue;
    if (isOn)
      cell->SetHighlightLetterState(letter->state);
    else
      cell->SetIdleLetterState(letter->state);
  }
}

Task<> GameplayPhrasePresenter::ScrollToLetterIfNeeded(const PhraseLetterModel& letter, CancellationToken token,
                                                       float seconds) {
  return _view->ScrollToLineIndexIfNeeded(CellOf(letter)->lineIndex, seconds, std::move(token));
}

engine::Vector2 GameplayPhrasePresenter::GetLetterPosition(const PhraseLetterModel& letter) {
  return CellOf(letter)->GetRect().WorldPosition();
}

Task<> GameplayPhrasePresenter::PlayFlipLettersAnimationAsync(std::vector<const PhraseLetterModel*> letters,
                                                              CancellationToken token) {
  std::map<int, std::vector<const PhraseLetterModel*>> lines;
  for (const PhraseLetterModel* const letter : letters) lines[letter->lineIndex].push_back(letter);
  std::vector<Task<>> flips;
  for (auto& [index, line] : lines) flips.push_back(FlipLineAsync(std::move(line), token));
  co_await engine::WhenAll(std::move(flips));

  Task<> settling = CompletedTask();
  for (const PhraseLetterModel* const letter : letters) settling = CellOf(*letter)->GetDownAsync(token);
  co_await settling;
}

Task<> GameplayPhrasePresenter::FlipLineAsync(std::vector<const PhraseLetterModel*> letters, CancellationToken token) {
  std::vector<Task<>> flips;
  for (const PhraseLetterModel* const letter : letters) {
    flips.push_back(CellOf(*letter)->FlipAsync(letter->index, token));
    co_await engine::Delay(kSecondsBetweenFlips, token);
  }
  co_await engine::WhenAll(std::move(flips));
}

Task<> GameplayPhrasePresenter::ShowIncorrectLetter(const PhraseLetterModel& letter,
                                                    const AlphabetLetterModel& enteredLetter, CancellationToken token) {
  const Cell cell = CellOf(letter);
  cell->SetLetter(Capital(enteredLetter, enteredLetter.letter));
  ScrollToLetterIfNeeded(letter, token, kScrollSeconds).Forget();
  co_await cell->OpenAsync(token);
  co_await cell->ShowMistakeAsync(token);
  if (_session->State() != GameSessionState::LevelFailed) cell->SelectAsync(token).Forget();
}

// A wrong letter may stand there, unseen.
const GameplayPhrasePresenter::Cell& GameplayPhrasePresenter::ShowOwnLetter(const PhraseLetterModel& letter) {
  const Cell& cell = CellOf(letter);
  cell->SetLetter(Capital(*letter.alphabetLetter, letter.letter));
  return cell;
}

Task<> GameplayPhrasePresenter::CompletePhraseAsync(CancellationToken token) {
  std::vector<Task<>> completing;
  for (const PhraseLetterModel& letter : Phrase().letters)
    if (letter.state != PhraseLetterState::Completed)
      completing.push_back(ShowOwnLetter(letter)->CompleteLetterStateAsync(token));
  co_await engine::WhenAll(std::move(completing));
}

Task<> GameplayPhrasePresenter::OpenCorrectLetterAsync(OpenCorrectPhraseLetterAction action, CancellationToken token) {
  return ShowOwnLetter(*action.letter)->OpenAsync(std::move(token));
}

Task<> GameplayPhrasePresenter::CompleteLettersAsync(CompletePhraseLetterAction action, CancellationToken token) {
  Task<> opening = OpenCorrectLetterAsync(OpenCorrectPhraseLetterAction{action.lastOpenedPhraseLetter}, token);
  co_await opening;
  _multimediaController.PlaySound(AudioSoundParams::ValidationCorrect);
  _multimediaController.PlayHapticFeedback(VibrationPattern::SoftImpact);
  std::vector<Task<>> completing;
  for (const PhraseLetterModel* const letter : action.phraseLetters)
    completing.push_back(ShowOwnLetter(*letter)->CompleteLetterStateAsync(token));
  co_await engine::WhenAll(std::move(completing));
}

Task<> GameplayPhrasePresenter::DeselectAsync(const PhraseLetterModel& letter, CancellationToken token) {
  HighlightSameCode(letter, false);
  return letter.state == PhraseLetterState::Hidden ? CellOf(letter)->DeselectAsync(std::move(token)) : CompletedTask();
}

Task<> GameplayPhrasePresenter::MoveCarriageAsync(MoveCarriageAction action, CancellationToken token) {
  std::vector<Task<>> moving;
  if (action.fromIndex >= 0) moving.push_back(DeselectAsync(Phrase().letters.at(action.fromIndex), token));
  const PhraseLetterModel& next = Phrase().letters.at(action.toIndex);
  _shownAsSelected = &next;
  moving.push_back(CellOf(next)->SelectAsync(token));
  HighlightSameCode(next, true);
  moving.push_back(ScrollToLetterIfNeeded(next, token, kScrollSeconds));
  return engine::WhenAll(std::move(moving));
}

Task<> GameplayPhrasePresenter::DeselectPhrasePartHintAsync(DeselectPhrasePartHintLettersAction action,
                                                            CancellationToken) {
  FrameOf(*action.hint)->SetSelected(false);
  return CompletedTask();
}

// The hint before it is not always deselected first.
Task<> GameplayPhrasePresenter::SelectPhrasePartHintAsync(SelectPhrasePartHintLettersAction action, CancellationToken) {
  for (const auto& [hint, frame] : _frames) frame->SetSelected(hint == action.hint.get());
  return CompletedTask();
}

Task<> GameplayPhrasePresenter::HidePhrasePartHintAsync(HidePhrasePartHintLettersAction action,
                                                        CancellationToken token) {
  _multimediaController.PlaySound(AudioSoundParams::DailyChallengeGameplayRemoveHintFrame);
  _multimediaController.PlayHapticFeedback(VibrationPattern::SoftImpact);
  return FrameOf(*action.hint)->PlayHideAnimationAsync(std::move(token));
}

void GameplayPhrasePresenter::Unblock(const Cell& cell, const PhraseLetterModel& letter, bool isSelectedNext,
                                      const CancellationToken& token) {
  if (letter.state != PhraseLetterState::Hidden) return;
  const PhraseLetterModel& selected = GetSelectedPhraseLetter(Phrase());
  if (IsHighlighted(letter, selected))
    cell->SetHighlightLetterState(letter.state);
  else if (&letter != &selected || isSelectedNext)
    cell->UnblockAsync(token).Forget();
}

Task<> GameplayPhrasePresenter::UnlockLockerSideAsync(UnlockLockerSideAction action, CancellationToken token) {
  _multimediaController.PlaySound(AudioSoundParams::HalfLockerUnlock);
  return OpenSideAsync(*BlockerOn<LockerView>(*CellOf(*action.letter)), action.side, std::move(token));
}

Task<> GameplayPhrasePresenter::CompleteSingleLockerAsync(CompleteSingleLockerAction action, CancellationToken token) {
  const InputBlock inputBlock(*this, action.blockInput);
  const Cell cell = CellOf(*action.letter);
  const auto locker = BlockerOn<LockerView>(*cell);
  _multimediaController.PlaySound(AudioSoundParams::FullLockerUnlock);
  Task<> opening = locker->CompleteSingleLockerAsync(token);
  co_await locker->WaitCompletionEventAsync(token);
  Unblock(cell, *action.letter, action.blockInput, token);
  co_await opening;
  cell->DestroyBlocker();
}

Task<> GameplayPhrasePresenter::CompleteDoubleLockerAsync(CompleteDoubleLockerAction action, CancellationToken token) {
  const InputBlock inputBlock(*this, action.blockInput);
  const Cell cell = CellOf(*action.letter);
  const auto locker = BlockerOn<LockerView>(*cell);
  _multimediaController.PlaySound(AudioSoundParams::FullLockerUnlock);
  co_await OpenSideAsync(*locker, action.side, token);
  Task<> opening = locker->CompleteDoubleLockerAsync(token);
  co_await locker->WaitCompletionEventAsync(token);
  Unblock(cell, *action.letter, action.blockInput, token);
  co_await opening;
  cell->DestroyBlocker();
}

Task<> GameplayPhrasePresenter::UpdateCountdownCounterAsync(UpdateCountdownCounterAction action,
                                                            CancellationToken token) {
  const InputBlock inputBlock(*this, action.blockInput);
  const auto countdown = BlockerOn<CountdownView>(*CellOf(*action.letter));
  if (action.playSound) _multimediaController.PlaySound(AudioSoundParams::CountdownFlip);

  CancellationTokenSource counter;
  std::exchange(_runningCounters[action.block], counter).request_stop();
  const engine::LinkedTokenSource linked(token, counter.get_token());
  Task<> transition = countdown->PlayTransitionAsync(action.previousValue, action.newValue, linked.Token());
  co_await engine::Quiet(std::move(transition));
  if (!countdown) throw engine::OperationCanceledException();  // the screen is gone
  if (!token.stop_requested()) countdown->SetIdle();
}

Task<> GameplayPhrasePresenter::CompleteCountdownAsync(CompleteCountdownAction action, CancellationToken token) {
  const InputBlock inputBlock(*this, action.blockInput);
  const Cell cell = CellOf(*action.letter);
  if (action.playSound) _multimediaController.PlaySound(AudioSoundParams::CountdownComplete);
  co_await BlockerOn<CountdownView>(*cell)->PlayCompleteAsync(token);
  cell->DestroyBlocker();
  Unblock(cell, *action.letter, action.blockInput, token);
}

Task<> GameplayPhrasePresenter::CompleteScratchAsync(CompleteScratchAction action, CancellationToken token) {
  const Cell cell = CellOf(*action.letter);
  if (action.playSound) _multimediaController.PlaySound(AudioSoundParams::ScratchComplete);
  co_await BlockerOn<ScratchView>(*cell)->PlayCompleteAsync(token);
  cell->DestroyBlocker();
}

}  // namespace game
