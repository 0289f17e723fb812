#include "game/play/Gameplay/Feature/Panels/GameplayPictureView.h"

#include "engine/templates/Template.h"

namespace game {

void GameplayPictureView::Bind(Fields& fields) {
  fields("pictureAnimator", pictureAnimator)("phraseAnimator", phraseAnimator)("pictureImage", pictureImage);
  fields("gameplayPhraseView", gameplayPhraseView);
}

}  // namespace game
