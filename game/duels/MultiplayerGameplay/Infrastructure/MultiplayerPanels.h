#pragma once

#include "game/base/GameCommon/Infrastructure/IScreenLockController.h"
#include "game/duels/MultiplayerGameplay/Infrastructure/ISynchronizedGameSession.h"
#include "game/duels/PassiveBoostersModule/Infrastructure/IPassiveBooster.h"
#include "game/play/TutorialModule/Infrastructure/TutorialContainerView.h"

// The panels of the duel's screen, as its rules and lessons see them. Each registers its reactions with the session
// that it is given. Each wait for the player cancels the panel's wait before it and also ends with its token; what the
// player does while nobody waits is dropped. Positions are those of the world. What is simulated looks and sounds as if
// it were tapped.
namespace game {

class GameplayMultiplayerKeyboardView;
class GameplayMultiplayerPhraseView;
class GameplayMultiplayerPopupView;
class GameplayMultiplayerTopPanelView;
class InteractionPointerView;

class IGameplayMultiplayerKeyboardPresenter {
 public:
  virtual ~IGameplayMultiplayerKeyboardPresenter() = default;
  virtual void Initialize(GameplayMultiplayerKeyboardView& view, std::shared_ptr<ISynchronizedGameSession> session) = 0;
  virtual Task<char16_t> WaitForKey(CancellationToken token) = 0;
  virtual Task<ArrowDirection> WaitForArrows(CancellationToken token) = 0;
  // Zero where the letter has no key.
  virtual engine::Vector2 GetLetterPosition(char16_t letter) = 0;
  virtual void SimulateLetterButtonClick(char16_t letter) = 0;
  // Shows at once how far each letter is solved.
  virtual void UpdateKeyboard() = 0;
  virtual void SetInputLocked(bool isLocked) = 0;
  virtual void Dispose() = 0;
};

class IGameplayMultiplayerPhrasePresenter {
 public:
  virtual ~IGameplayMultiplayerPhrasePresenter() = default;
  virtual void Initialize(GameplayMultiplayerPhraseView& view, std::shared_ptr<ISynchronizedGameSession> session) = 0;
  virtual void SelectLetter(int letterIndex) = 0;
  // The index of the next hidden letter that the player taps.
  virtual Task<int> WaitForHiddenLetterSelected(CancellationToken token) = 0;
  virtual Task<> PlayFlipLettersAnimationAsync(CancellationToken token) = 0;
  virtual Task<> ShowIncorrectLetter(const PhraseLetterModel& letter, const AlphabetLetterModel& enteredLetter,
                                     CancellationToken token) = 0;
  virtual Task<> CompletePhraseAsync(CancellationToken token) = 0;
  virtual engine::Vector2 GetLetterCarriagePosition(int letterIndex) = 0;
  virtual void SimulateLetterClick(int letterIndex) = 0;
  virtual void SetInputLocked(bool isLocked) = 0;
  virtual void Dispose() = 0;
};

class IGameplayMultiplayerBoostersPanelPresenter {
 public:
  virtual ~IGameplayMultiplayerBoostersPanelPresenter() = default;
  virtual void Initialize(Ref<SceneObject> container, std::shared_ptr<ISynchronizedGameSession> session) = 0;
  // The id of the next booster that the player taps.
  virtual Task<std::string> WaitForBoosterUsed(CancellationToken token) = 0;
  virtual engine::Vector2 GetBoosterPosition(const std::string& boosterId) = 0;
  virtual void SetBoostersContainerEnabled(bool isEnabled) = 0;
  virtual void SimulateBoosterClick(const std::string& boosterId) = 0;
  virtual void Dispose() = 0;
};

// A booster in the bubble that explains those of a side.
struct HintRowData {
  Ref<SceneObject> boosterTransform;
  std::string description;
  std::string effectDescription;  // empty where it has none
};

class IGameplayMultiplayerTopPanelPresenter {
 public:
  virtual ~IGameplayMultiplayerTopPanelPresenter() = default;
  virtual void Initialize(GameplayMultiplayerTopPanelView& view, std::shared_ptr<ISynchronizedGameSession> session) = 0;
  virtual void SetupSessionBoosters(SessionType side, const PassiveBoosters& boosters) = 0;
  virtual void SetCharacter(SessionType side, const std::string& characterId) = 0;
  virtual void SelectTurnPLayer(SessionType side, int turnNumber) = 0;
  virtual void UpdateRoundTime(SessionType side, float remainingTime) = 0;
  virtual void SetScore(SessionType side, int score) = 0;
  virtual engine::Vector2 GetTimerPosition(SessionType side) = 0;
  virtual engine::Vector2 GetPanelTurnsPosition(SessionType side) = 0;
  virtual void Dispose() = 0;
};

// Shows where the opponent taps.
class IGameplayMultiplayerPointerPresenter {
 public:
  virtual ~IGameplayMultiplayerPointerPresenter() = default;
  virtual void Initialize(InteractionPointerView& view, std::shared_ptr<ISynchronizedGameSession> session) = 0;
  virtual void Dispose() = 0;
};

// Holds the part of the screen in which the lesson shows what it explains.
class IGameplayMultiplayerTutorialPresenter {
 public:
  virtual ~IGameplayMultiplayerTutorialPresenter() = default;
  virtual void Initialize(Ref<game::TutorialContainerView> container) = 0;
  virtual const Ref<game::TutorialContainerView>& TutorialContainerView() const = 0;
  virtual void Dispose() = 0;
};

// The screen of one duel and its phrase.
class IGameplayMultiplayerContext {
 public:
  virtual ~IGameplayMultiplayerContext() = default;
  virtual const std::shared_ptr<ISynchronizedGameSession>& GameSession() const = 0;
  virtual const std::shared_ptr<IGameplayMultiplayerKeyboardPresenter>& KeyboardPresenter() const = 0;
  virtual const std::shared_ptr<IGameplayMultiplayerPhrasePresenter>& PhrasePresenter() const = 0;
  virtual const std::shared_ptr<IGameplayMultiplayerBoostersPanelPresenter>& BoostersPresenter() const = 0;
  virtual const std::shared_ptr<IGameplayMultiplayerTopPanelPresenter>& TopPanelPresenter() const = 0;
  virtual const std::shared_ptr<IScreenLockController>& ScreenLockController() const = 0;
  virtual const std::shared_ptr<IGameplayMultiplayerPointerPresenter>& PointerPresenter() const = 0;
  virtual const std::shared_ptr<IGameplayMultiplayerTutorialPresenter>& TutorialPresenter() const = 0;

  // Gives each panel its part of the screen, in the order above.
  virtual void Initialize(GameplayMultiplayerPopupView& view, std::shared_ptr<ISynchronizedGameSession> session) = 0;
  virtual void Dispose() = 0;
};

}  // namespace game
