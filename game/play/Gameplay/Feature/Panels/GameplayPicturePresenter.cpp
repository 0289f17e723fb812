#include "game/play/Gameplay/Feature/Panels/GameplayPicturePresenter.h"

namespace game {

void GameplayPicturePresenter::Initialize(GameplayPictureView& view, IScreenLockController& screenLockController) {
  _view = view;
  _phrasePresenter->Initialize(view.GameplayPhraseView(), screenLockController);
  view.Owner().SetActive(false);
}

void GameplayPicturePresenter::SetGameSession(std::shared_ptr<IGameSession> gameSession) {
  const PictureModel& picture = *gameSession->Level()->picture;
  _view->Owner().SetActive(true);
  _view->SetPicture({picture.pictureId, picture.picture});
  _view->PlayPictureAnimationState();
}

}  // namespace game
