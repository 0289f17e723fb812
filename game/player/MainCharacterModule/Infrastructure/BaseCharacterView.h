#pragma once

#include "engine/animation/Animator.h"
#include "engine/templates/Template.h"
#include "engine/widgets/Image.h"

namespace game {

enum class CharacterAnimationType { JumpSuccess, SkipJump, JumpIdle, Idle, JumpWithEarnedScore, StaticIdle };
enum class CharacterEmotionType { Happiness, Sadness, Shocked };

// A character that stands on its parent's anchor. One template and one animation serve all; who it is comes with the
// pictures of its head and its body.
class BaseCharacterView : public engine::Component {
 public:
  // Raised by the animations, whenever the feet touch the ground.
  engine::Event<> JumpLanded;

  void SetPictures(const engine::Asset<engine::Sprite>& head, const engine::Asset<engine::Sprite>& body);

  void PlayAnimation(CharacterAnimationType animationType);
  // End with the animation, also where the character goes before; cancelled with the token.
  engine::Task<> PlayAnimationAsync(CharacterAnimationType animationType, engine::CancellationToken token);
  engine::Task<> PlayEmotion(CharacterEmotionType emotionType, engine::CancellationToken token);
  // The same on the way to another anchor, where it then stands.
  engine::Task<> PlayAnimationAtTargetAsync(CharacterAnimationType animationType,
                                            engine::Ref<engine::SceneObject> target, engine::CancellationToken token);
  // The cup shows that points of duels were won or lost.
  void PlayCupAnimation(bool isEarned) { cupAnimator->SetTrigger(isEarned ? "ScoresEarned" : "ScoresLost"); }

  void SetParent(engine::Ref<engine::SceneObject> parent, bool worldPositionStays);
  void SetScaleFaded(bool isFaded);

  // For the animations. The first is their way to the anchor, which takes so many seconds.
  void MoveToAnchor(float seconds);
  void TriggerJumpLandedEvent() { JumpLanded.Raise(); }

  void Bind(engine::Fields& fields) override;

 private:
  engine::Task<> Play(engine::AnimationId trigger, engine::CancellationToken token);

  engine::Ref<engine::Animator> animator;
  engine::Ref<engine::Animator> cupAnimator;
  engine::Ref<engine::Rect> mainPanel;
  engine::Ref<engine::Image> head;
  engine::Ref<engine::Image> body;
};

class MainCharacterView final : public BaseCharacterView {
 public:
  static inline const engine::ComponentClass<MainCharacterView> registered;
};

}  // namespace game
