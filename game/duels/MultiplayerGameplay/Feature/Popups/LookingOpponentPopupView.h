#pragma once

#include "engine/widgets/Text.h"
#include "game/base/GameCommon/Infrastructure/Popup.h"
#include "game/duels/MultiplayerGameplay/Infrastructure/SessionType.h"

namespace game {

// Who sits down on a side, with experience and boosters.
struct ParticipantSearchPanelView final : Component {
  void Bind(Fields& fields) override {
    fields("participantContainer", participantContainer)("boosterContainer", boosterContainer);
    fields("xpAmountText", xpAmountText);
  }

  Ref<SceneObject> participantContainer, boosterContainer;
  Ref<engine::Text> xpAmountText;
  static inline const ComponentClass<ParticipantSearchPanelView> registered;
};

// The topics roll over a chalkboard, and the last one stays.
class LevelCategoryPanelView final : public Component {
 public:
  Event<> ResultHighlighted;

  void SetCategories(const std::vector<std::string>& categories);
  Task<> PlayRouletteAsync(CancellationToken token) {
    return AnimatorHelpers::PlayTriggerAwaitEnd(categoriesAnimator, "Start", std::move(token));
  }
  // For the animation.
  void HighlightRouletteResult() { ResultHighlighted.Raise(); }

  void Bind(Fields& fields) override;

 private:
  Ref<engine::Animator> categoriesAnimator;
  std::vector<Ref<engine::Text>> categoriesText;
  Ref<engine::Text> nextText;  // what would come after the last one
  Ref<engine::Text> resultText;

  static inline const ComponentClass<LevelCategoryPanelView> registered;
};

class LookingOpponentPopupView final : public PopupView {
 public:
  // The opponent has reached the chair.
  Event<> OpponentLanding;

  Task<> PlayAsync(engine::AnimationId trigger, CancellationToken token) {
    return AnimatorHelpers::PlayTriggerAwaitEnd(mainAnimator, trigger, std::move(token));
  }
  // For the animation.
  void OnOpponentLanding() { OpponentLanding.Raise(); }

  void Bind(Fields& fields) override;

  Sides<Ref<ParticipantSearchPanelView>> participantSearchPanels;
  Ref<LevelCategoryPanelView> levelCategoryPanelView;
  Ref<SceneObject> titleInfoPanel;  // in the lesson

 private:
  Ref<engine::Animator> mainAnimator;

  static inline const ComponentClass<LookingOpponentPopupView> registered;
};

}  // namespace game
