#pragma once

#include "engine/widgets/Text.h"
#include "game/base/GameCommon/Infrastructure/Popup.h"
#include "game/duels/MultiplayerGameplay/Infrastructure/MatchResultState.h"
#include "game/duels/MultiplayerGameplay/Infrastructure/SessionType.h"
#include "game/player/MainCharacterModule/Infrastructure/ICharacterController.h"

// How the end of a duel looks.
namespace game {

// "You won!", "Next time" or "A draw".
class MultiplayerTitlesResultPopupView final : public PopupView {
 public:
  // Both end with the animation.
  Task<> PlayResultAnimationAsync(MatchResultState state, CancellationToken token);
  Task<> HideTitleAsync(CancellationToken token);

  void Bind(Fields& fields) override;

 private:
  Ref<engine::Animator> titleAnimator;

  static inline const ComponentClass<MultiplayerTitlesResultPopupView> registered;
};

// A side on its platform, with the points of the duel, and its experience with the change.
class MatchParticipantPanelView final : public Component {
 public:
  // Raised by the animation when the platform is up.
  Event<> PlatformLifted;

  void SetScores(int level, int total, int modifier);
  void SetResultEffects(MatchResultState state);
  void AttachParticipant(Ref<BaseCharacterView> participant);
  void PlayResultState(MatchResultState state);
  // Counts from the total to what the modifier makes of it.
  void AnimateScoreIncrease(int totalValue, int modifierValue, float seconds);

  // For the animation.
  void OnPlatformLift() { PlatformLifted.Raise(); }

  void Bind(Fields& fields) override;

 private:
  Ref<engine::Animator> animator;
  Ref<engine::Text> levelScore, totalScore, modifierScore;
  std::vector<Ref<SceneObject>> winEffects, loseEffects;
  Ref<SceneObject> participantContainer;
  Ref<BaseCharacterView> _participant;

  static inline const ComponentClass<MatchParticipantPanelView> registered;
};

class GameplayMultiplayerResultPopupView final : public PopupView {
 public:
  // Raised by the animation, in this order.
  Event<> ResultParticipantsAnimationsStarted, PlatformFinalPositionReached, PhraseBoardAppeared, QuoteTextRevealed;

  // The platforms first, then the quote.
  void PlayResultAnimations();

  // For the animation.
  void HandleResultParticipantAnimationEvent() { ResultParticipantsAnimationsStarted.Raise(); }
  void OnPlatformsFinalPositionReached() { PlatformFinalPositionReached.Raise(); }
  void OnPhraseBoardAppeared() { PhraseBoardAppeared.Raise(); }
  void OnQuoteTextRevealed() { QuoteTextRevealed.Raise(); }

  void Bind(Fields& fields) override;

  Ref<engine::Button> backToLobbyBtn;
  Ref<engine::Text> fullQuoteText, copyRightText;
  Ref<SceneObject> winEffect;
  Sides<Ref<MatchParticipantPanelView>> participantPanels;

 private:
  Ref<engine::Animator> resultAnimator;

  static inline const ComponentClass<GameplayMultiplayerResultPopupView> registered;
};

}  // namespace game
