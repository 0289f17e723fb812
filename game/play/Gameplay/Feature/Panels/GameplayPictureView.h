#pragma once

#include "engine/animation/Animator.h"
#include "engine/widgets/Image.h"
#include "game/play/Gameplay/Infrastructure/GameplayPhraseView.h"

namespace game {

// The picture stage: a picture, and below it the part of the phrase that it shows.
class GameplayPictureView final : public engine::Component {
 public:
  game::GameplayPhraseView& GameplayPhraseView() const { return *gameplayPhraseView; }
  void SetPicture(engine::Asset<engine::Sprite> picture) { pictureImage->SetSprite(std::move(picture)); }

  void PlayPictureAnimationState() { phraseAnimator->SetTrigger("PictureIdle"); }
  // These end with their animations.
  engine::Task<> PlayPictureTransitionAnimationStateAsync(engine::CancellationToken token) {
    return PlayAsync(phraseAnimator, "PictureTransition", std::move(token));
  }
  engine::Task<> PlayWinAnimationAsync(engine::CancellationToken token) {
    return PlayAsync(pictureAnimator, "Win", std::move(token));
  }

  void Bind(engine::Fields& fields) override;

 private:
  engine::Task<> PlayAsync(engine::Ref<engine::Animator> animator, engine::AnimationId trigger,
                           engine::CancellationToken token);

  engine::Ref<engine::Animator> pictureAnimator;
  engine::Ref<engine::Animator> phraseAnimator;
  engine::Ref<engine::Image> pictureImage;
  engine::Ref<game::GameplayPhraseView> gameplayPhraseView;

  static inline const engine::ComponentClass<GameplayPictureView> registered;
};

}  // namespace game
