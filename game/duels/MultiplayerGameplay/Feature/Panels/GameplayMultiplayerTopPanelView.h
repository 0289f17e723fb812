#pragma once

#include "engine/animation/Animator.h"
#include "engine/animation/Tween.h"
#include "engine/widgets/Button.h"
#include "engine/widgets/Image.h"
#include "engine/widgets/Slider.h"
#include "engine/widgets/Text.h"
#include "game/duels/MultiplayerGameplay/Infrastructure/MultiplayerPanels.h"
#include "game/duels/MultiplayerGameplay/Infrastructure/SessionType.h"

// The table of a duel with all that lies on it.
namespace game {

// Who sits on a side, with the turns and the time that are left.
class RoundSParticipantPanelView final : public Component {
 public:
  void SetTurns(int count);
  void StartTimer(float seconds);
  void ShowTime(float seconds);
  void SetTimeIsLow(bool isLow) { lowTimeIndicator->Owner().SetActive(isLow); }

  void Bind(Fields& fields) override;

  Ref<SceneObject> participantContainer;
  Ref<SceneObject> turnsContainer;
  Ref<engine::Slider> timer;

 private:
  float Time() const { return timer->Value(); }
  void SetTime(float seconds);

  std::vector<Ref<engine::Image>> turns;
  Ref<engine::Slider> lowTimeIndicator;  // lies over the timer
  std::optional<engine::Tween> _burning;

  static inline const ComponentClass<RoundSParticipantPanelView> registered;
};

class ScorePanelView final : public Component {
 public:
  void SetScore(int score) { scoreText->SetText(std::to_string(score)); }
  // Ends with the animation.
  Task<> ShowChangeAsync(int score, int change, bool isGain, CancellationToken token);

  void Bind(Fields& fields) override;

 private:
  Ref<engine::Animator> animator;
  Ref<engine::Text> scoreText;
  Ref<engine::Text> scoreDeltaText;

  static inline const ComponentClass<ScorePanelView> registered;
};

class BoosterHintRowView final : public Component {
 public:
  void Show(const HintRowData& data);

  void Bind(Fields& fields) override;

 private:
  Ref<SceneObject> iconContainer;
  Ref<engine::Text> descriptionText;
  Ref<engine::Text> effectText;

  static inline const ComponentClass<BoosterHintRowView> registered;
};

// The boosters that a side has brought, and a bubble that explains them.
class PassiveBoostersPanelView final : public Component {
 public:
  Event<> InfoBtnClicked;
  // The bubble was seen: somebody tapped elsewhere, or some seconds have passed.
  Event<> HintInteracted;

  void AddHintRow(const HintRowData& data);
  void ShowHint();
  void HideHint();

  void Bind(Fields& fields) override;
  void OnEnable() override {
    _clicks = infoButton->Clicked.Subscribe([this] { InfoBtnClicked.Raise(); });
  }
  void OnDisable() override { _clicks = {}; }

  Ref<SceneObject> iconContainer;

 private:
  Task<> WatchForInteraction(CancellationToken token);

  Ref<engine::Button> infoButton;
  Ref<engine::Animator> hintAnimator;
  std::vector<Ref<BoosterHintRowView>> hintRows;
  size_t _usedRows = 0;
  CancellationTokenSource _watch;
  Subscription _clicks;

  static inline const ComponentClass<PassiveBoostersPanelView> registered;
};

class GameplayMultiplayerTopPanelView final : public Component {
 public:
  // Whoever waits has neither pencils nor time.
  void ShowTurnOf(SessionType side) {
    participantsAnimator->SetTrigger(side == SessionType::Player ? "LeftPlayer" : "RightPlayer");
  }

  void Bind(Fields& fields) override;

  Sides<Ref<RoundSParticipantPanelView>> participants;
  Sides<Ref<ScorePanelView>> scores;
  Sides<Ref<PassiveBoostersPanelView>> boosters;

 private:
  Ref<engine::Animator> participantsAnimator;

  static inline const ComponentClass<GameplayMultiplayerTopPanelView> registered;
};

}  // namespace game
