#pragma once

#include "engine/animation/Animator.h"
#include "engine/templates/Template.h"
#include "engine/widgets/Image.h"

namespace game {

enum class CharacterAnimationType { JumpSuccess, SkipJump, JumpIdle, Idle, JumpWithEarnedScore, StaticIdle };
enum class CharacterEmotionType { Happiness, Sadness, Shocked };

// A character that stands on its parent's anchor. One template and one animation serve all; who it is comes with the
// pictures of its head and its body.
class BaseCharacterView : public Component {
 public:
  // Raised by the animations, whenever the feet touch the ground.
  Event<> JumpLanded;

  void SetPictures(const Asset<engine::Sprite>& head, const Asset<engine::Sprite>& body);

  void PlayAnimation(CharacterAnimationType animationType);
  // End with the animation, also where the character goes before; cancelled with the token.
  Task<> PlayAnimationAsync(CharacterAnimationType animationType, CancellationToken token);
  Task<> PlayEmotion(CharacterEmotionType emotionType, CancellationToken token);
  // The same on the way to another anchor, where it then stands.
  Task<> PlayAnimationAtTargetAsync(CharacterAnimationType animationType, Ref<SceneObject> target,
                                    CancellationToken token);
  // The cup shows that points of duels were won or lost.
  void PlayCupAnimation(bool isEarned) { cupAnimator->SetTrigger(isEarned ? "ScoresEarned" : "ScoresLost"); }

  void SetParent(Ref<SceneObject> parent, bool worldPositionStays);
  void SetScaleFaded(bool isFaded);

  // For the animations. The first is their way to the anchor, which takes so many seconds.
  void MoveToAnchor(float seconds);
  void TriggerJumpLandedEvent() { JumpLanded.Raise(); }

  void Bind(Fields& fields) override;

 private:
  Task<> Play(engine::AnimationId trigger, CancellationToken token);

  Ref<engine::Animator> animator;
  Ref<engine::Animator> cupAnimator;
  Ref<engine::Rect> mainPanel;
  Ref<engine::Image> head;
  Ref<engine::Image> body;
};

class MainCharacterView final : public BaseCharacterView {
 public:
  static inline const ComponentClass<MainCharacterView> registered;
};

}  // namespace game
