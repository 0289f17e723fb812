#pragma once

#include "engine/scene/Rect.h"
#include "game/play/Gameplay/Infrastructure/IGameSession.h"

// The panels of the play screen, as the sessions and tutorials see them. Each wait for the player cancels the panel's
// wait before it and also ends with its token; what the player does while nobody waits is dropped. Positions are those
// of the world.
namespace engine {
class SceneObject;
}

namespace game {

class GameplayKeyboardView;
class GameplayMistakesView;
class GameplayPhrasePartHintView;
class GameplayPhraseView;
class GameplayPictureView;
class GameplaySkipLevelPanelView;
class GameplayTopPanelView;
class IScreenLockController;

// What all panels that follow a session have in common.
class IGameplayPanelPresenter {
 public:
  virtual ~IGameplayPanelPresenter() = default;
  // Takes the panel's reactions from the session before and shows this one.
  virtual void SetGameSession(std::shared_ptr<IGameSession> gameSession) = 0;
  virtual void Dispose() = 0;
};

class IGameplayKeyboardPresenter : public IGameplayPanelPresenter {
 public:
  virtual void Initialize(GameplayKeyboardView& view) = 0;
  // As if its key were tapped.
  virtual void PressLetter(const AlphabetLetterModel& alphabetLetter) = 0;
  virtual Task<char16_t> WaitForKey(CancellationToken token) = 0;
  virtual Task<ArrowDirection> WaitForArrows(CancellationToken token) = 0;
  virtual engine::Vector2 GetLetterPosition(const AlphabetLetterModel& alphabetLetter) = 0;
  virtual void ShowInProgressKeysAsActive() = 0;
  virtual void ShowInProgressKeysInCorrectState() = 0;
  virtual Task<> SetActiveAsync(bool isActive, CancellationToken token) = 0;
  // Whether the keys look closed. Whoever says so keeps the player from tapping them.
  virtual void ShowClosed(bool isClosed) = 0;
};

class IGameplayPhrasePresenter : public IGameplayPanelPresenter {
 public:
  virtual void Initialize(GameplayPhraseView& view, IScreenLockController& screenLockController) = 0;
  // Shows only the picture's part of the phrase.
  virtual void SetPicture(const PictureModel& picture) = 0;
  virtual void SelectLetter(int letterIndex, bool scrollToLetter) = 0;
  virtual bool IsContentOverflowed() const = 0;
  // The index of the next hidden letter that the player taps.
  virtual Task<int> WaitForHiddenLetterSelected(CancellationToken token) = 0;
  virtual Task<> PlayFlipLettersAnimationAsync(std::vector<const PhraseLetterModel*> letters,
                                               CancellationToken token) = 0;
  virtual engine::Vector2 GetLetterPosition(const PhraseLetterModel& letter) = 0;
  virtual Ref<engine::Rect> GetScrollHandleRectTransform() = 0;
  virtual engine::Vector2 GetScrollVerticalBarPosition() = 0;
  virtual Task<> ShowIncorrectLetter(const PhraseLetterModel& letter, const AlphabetLetterModel& enteredLetter,
                                     CancellationToken token) = 0;
  virtual Task<> CompletePhraseAsync(CancellationToken token) = 0;
  virtual Task<> ScrollToLetterIfNeeded(const PhraseLetterModel& letter, CancellationToken token, float seconds) = 0;
  virtual engine::Vector2 GetHintSize(const PhrasePartHintModel& hint) = 0;
  virtual void SelectHint(const PhrasePartHintModel& hint) = 0;
};

// The banner with the hint to the part of the phrase that is selected; the top panel holds it.
class IGameplayPhrasePartHintPresenter : public IGameplayPanelPresenter {
 public:
  virtual void Initialize(GameplayPhrasePartHintView& view) = 0;
  virtual void ShowHint(std::shared_ptr<const PhrasePartHintModel> hint) = 0;
  virtual engine::Vector2 GetHintPosition() = 0;
};

class IGameplayMistakesPresenter : public IGameplayPanelPresenter {
 public:
  virtual void Initialize(GameplayMistakesView& view) = 0;
  virtual engine::Vector2 GetPanelPosition() = 0;
  // A mistake flies from there to its slot and lights it.
  virtual Task<> MoveMistakeFromPositionAsync(engine::Vector2 letterPosition, int mistake, CancellationToken token) = 0;
};

class IGameplayBoostersPanelPresenter : public IGameplayPanelPresenter {
 public:
  virtual void Initialize(SceneObject& container) = 0;
  virtual engine::Vector2 GetBoosterPosition(const std::string& boosterId) = 0;
  // The id of the next booster that the player taps.
  virtual Task<std::string> WaitForBoosterUsed(CancellationToken token) = 0;
};

class IGameplayTopPanelPresenter : public IGameplayPanelPresenter {
 public:
  virtual void Initialize(GameplayTopPanelView& view) = 0;
  virtual engine::Vector2 GetTooltipQuoteButtonPosition() = 0;
  virtual Task<std::string> WaitTooltipQuoteButtonClick(CancellationToken token) = 0;
  virtual void ShowPhraseHint(std::shared_ptr<const PhrasePartHintModel> hint) = 0;
  virtual engine::Vector2 GetPhrasePartHintPosition() = 0;
};

class IGameplayPicturePresenter {
 public:
  virtual ~IGameplayPicturePresenter() = default;
  // The picture stage has a phrase panel of its own.
  virtual const std::shared_ptr<IGameplayPhrasePresenter>& PhrasePresenter() const = 0;
  virtual void Initialize(GameplayPictureView& view, IScreenLockController& screenLockController) = 0;
  virtual void SetGameSession(std::shared_ptr<IGameSession> gameSession) = 0;
  virtual Task<> PlayPictureTransitionAnimationStateAsync(CancellationToken token) = 0;
  virtual Task<> PlayWinAnimationAsync(CancellationToken token) = 0;
  virtual void Restart() = 0;
};

class IGameplaySkipLevelPanelPresenter {
 public:
  virtual ~IGameplaySkipLevelPanelPresenter() = default;
  virtual void Initialize(GameplaySkipLevelPanelView& view) = 0;
  // Ends when the player has confirmed to give the level up.
  virtual Task<bool> WaitSkipButtonClick(CancellationToken token) = 0;
  virtual void Dispose() = 0;
};

class IGameplayCheatListener {
 public:
  virtual ~IGameplayCheatListener() = default;
  virtual Task<std::string> WaitForCheatInput(CancellationToken token) = 0;
  virtual void Dispose() = 0;
};

}  // namespace game
