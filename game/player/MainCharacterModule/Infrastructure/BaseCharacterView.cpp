#include "game/player/MainCharacterModule/Infrastructure/BaseCharacterView.h"

#include "engine/animation/Tween.h"
#include "engine/scene/Rect.h"
#include "game/base/Helpers/Infrastructure/AnimatorHelpers.h"

namespace game {
namespace {

engine::AnimationId TriggerOf(CharacterAnimationType type) {
  static constexpr const char* triggers[] = {"JumpSuccess", "SkipJump", "IdleJump", "Idle", "ScoresJump", "StaticIdle"};
  return triggers[static_cast<size_t>(type)];
}
engine::AnimationId TriggerOf(CharacterEmotionType type) {
  static constexpr const char* triggers[] = {"Happiness", "Sadness", "Shocked"};
  return triggers[static_cast<size_t>(type)];
}

}  // namespace

void BaseCharacterView::Bind(Fields& fields) {
  fields("animator", animator)("cupAnimator", cupAnimator)("mainPanel", mainPanel)("head", head)("body", body);
  fields("MoveToAnchor", this, &BaseCharacterView::MoveToAnchor);
  fields("TriggerJumpLandedEvent", this, &BaseCharacterView::TriggerJumpLandedEvent);
}

void BaseCharacterView::SetPictures(const Asset<engine::Sprite>& headPicture,
                                    const Asset<engine::Sprite>& bodyPicture) {
  head->SetSprite(headPicture);
  body->SetSprite(bodyPicture);
}

void BaseCharacterView::PlayAnimation(CharacterAnimationType animationType) {
  animator->SetTrigger(TriggerOf(animationType));
}

Task<> BaseCharacterView::PlayAnimationAsync(CharacterAnimationType animationType, CancellationToken token) {
  return Play(TriggerOf(animationType), std::move(token));
}

Task<> BaseCharacterView::PlayEmotion(CharacterEmotionType emotionType, CancellationToken token) {
  return Play(TriggerOf(emotionType), std::move(token));
}

Task<> BaseCharacterView::Play(engine::AnimationId trigger, CancellationToken token) {
  co_await engine::Quiet(AnimatorHelpers::PlayTriggerAwaitEnd(animator, trigger, token));
  engine::ThrowIfCancelled(token);
}

Task<> BaseCharacterView::PlayAnimationAtTargetAsync(CharacterAnimationType animationType, Ref<SceneObject> target,
                                                     CancellationToken token) {
  GetRect().SetAnchoredPosition({});
  SetParent(target, true);
  return PlayAnimationAsync(animationType, std::move(token));
}

void BaseCharacterView::MoveToAnchor(float seconds) {
  engine::Tween::To<engine::Vector2>({GetRect(), &engine::Rect::AnchoredPosition, &engine::Rect::SetAnchoredPosition},
                                     {}, seconds)
      .SetEase(engine::Ease::Linear);
}

void BaseCharacterView::SetParent(Ref<SceneObject> parent, bool worldPositionStays) {
  Owner().SetParent(parent, worldPositionStays);
}

void BaseCharacterView::SetScaleFaded(bool isFaded) {
  const float scale = isFaded ? 0.85f : 1;
  mainPanel->SetLocalScale({scale, scale});
}

}  // namespace game
