#pragma once

#include "game/play/Gameplay/Feature/Panels/GameplayPictureView.h"
#include "game/play/Gameplay/Infrastructure/GameplayPanels.h"

namespace game {

// Shows the picture of a level while its part of the phrase is solved.
class GameplayPicturePresenter final : public Object, public IGameplayPicturePresenter {
 public:
  explicit GameplayPicturePresenter(std::shared_ptr<IGameplayPhrasePresenter> phrasePresenter)
      : _phrasePresenter(std::move(phrasePresenter)) {}

  const std::shared_ptr<IGameplayPhrasePresenter>& PhrasePresenter() const override { return _phrasePresenter; }
  void Initialize(GameplayPictureView& view, IScreenLockController& screenLockController) override;
  void SetGameSession(std::shared_ptr<IGameSession> gameSession) override;
  Task<> PlayPictureTransitionAnimationStateAsync(CancellationToken token) override {
    return _view->PlayPictureTransitionAnimationStateAsync(std::move(token));
  }
  Task<> PlayWinAnimationAsync(CancellationToken token) override {
    return _view->PlayWinAnimationAsync(std::move(token));
  }
  void Restart() override { _view->Owner().SetActive(false); }

 private:
  const std::shared_ptr<IGameplayPhrasePresenter> _phrasePresenter;
  Ref<GameplayPictureView> _view;
};

}  // namespace game
