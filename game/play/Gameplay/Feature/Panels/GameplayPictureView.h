#pragma once

#include "engine/widgets/Image.h"
#include "game/base/Helpers/Infrastructure/AnimatorHelpers.h"
#include "game/play/Gameplay/Infrastructure/GameplayPhraseView.h"

namespace game {

// The picture stage: a picture, and below it the part of the phrase that it shows.
class GameplayPictureView final : public Component {
 public:
  game::GameplayPhraseView& GameplayPhraseView() const { return *gameplayPhraseView; }
  void SetPicture(Asset<engine::Sprite> picture) { pictureImage->SetSprite(std::move(picture)); }

  void PlayPictureAnimationState() { phraseAnimator->SetTrigger("PictureIdle"); }
  // These end with their animations.
  Task<> PlayPictureTransitionAnimationStateAsync(CancellationToken token) {
    return AnimatorHelpers::PlayTriggerAwaitEnd(phraseAnimator, "PictureTransition", std::move(token));
  }
  Task<> PlayWinAnimationAsync(CancellationToken token) {
    return AnimatorHelpers::PlayTriggerAwaitEnd(pictureAnimator, "Win", std::move(token));
  }

  void Bind(Fields& fields) override;

 private:
  Ref<engine::Animator> pictureAnimator;
  Ref<engine::Animator> phraseAnimator;
  Ref<engine::Image> pictureImage;
  Ref<game::GameplayPhraseView> gameplayPhraseView;

  static inline const ComponentClass<GameplayPictureView> registered;
};

}  // namespace game
