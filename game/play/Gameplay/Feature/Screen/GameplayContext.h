#pragma once

#include "game/play/Gameplay/Infrastructure/IGameplayContext.h"

namespace game {

class GameplayContext : public IGameplayContext {
 public:
  GameplayContext(std::shared_ptr<IGameplayKeyboardPresenter> keyboardPresenter,
                  std::shared_ptr<IGameplayPhrasePresenter> phrasePresenter,
                  std::shared_ptr<IGameplayMistakesPresenter> mistakesPresenter,
                  std::shared_ptr<IGameplayBoostersPanelPresenter> boostersPresenter,
                  std::shared_ptr<IGameplayTopPanelPresenter> topPanelPresenter,
                  std::shared_ptr<IGameplayTutorialPresenter> tutorialPresenter,
                  std::shared_ptr<IScreenLockController> screenLockController,
                  std::shared_ptr<IStoreButtonPresenter> storeButtonPresenter,
                  std::shared_ptr<IGameplaySkipLevelPanelPresenter> gameplaySkipLevelPanelPresenter,
                  std::shared_ptr<IGameplayCheatListener> gameplayCheatListener,
                  std::shared_ptr<IGameplayPicturePresenter> picturePresenter)
      : _keyboardPresenter(std::move(keyboardPresenter)),
        _phrasePresenter(std::move(phrasePresenter)),
        _mistakesPresenter(std::move(mistakesPresenter)),
        _boostersPresenter(std::move(boostersPresenter)),
        _topPanelPresenter(std::move(topPanelPresenter)),
        _tutorialPresenter(std::move(tutorialPresenter)),
        _screenLockController(std::move(screenLockController)),
        _storeButtonPresenter(std::move(storeButtonPresenter)),
        _gameplaySkipLevelPanelPresenter(std::move(gameplaySkipLevelPanelPresenter)),
        _gameplayCheatListener(std::move(gameplayCheatListener)),
        _picturePresenter(std::move(picturePresenter)) {}

  const std::shared_ptr<IGameplayKeyboardPresenter>& KeyboardPresenter() const override { return _keyboardPresenter; }
  const std::shared_ptr<IGameplayPhrasePresenter>& PhrasePresenter() const override { return _phrasePresenter; }
  const std::shared_ptr<IGameplayMistakesPresenter>& MistakesPresenter() const override { return _mistakesPresenter; }
  const std::shared_ptr<IGameplayBoostersPanelPresenter>& BoostersPresenter() const override {
    return _boostersPresenter;
  }
  const std::shared_ptr<IGameplayTopPanelPresenter>& TopPanelPresenter() const override { return _topPanelPresenter; }
  const std::shared_ptr<IGameplayTutorialPresenter>& TutorialPresenter() const override { return _tutorialPresenter; }
  const std::shared_ptr<IScreenLockController>& ScreenLockController() const override { return _screenLockController; }
  const std::shared_ptr<IStoreButtonPresenter>& StoreButtonPresenter() const override { return _storeButtonPresenter; }
  const std::shared_ptr<IGameplaySkipLevelPanelPresenter>& GameplaySkipLevelPanelPresenter() const override {
    return _gameplaySkipLevelPanelPresenter;
  }
  const std::shared_ptr<IGameplayCheatListener>& GameplayCheatListener() const override {
    return _gameplayCheatListener;
  }
  const std::shared_ptr<IGameplayPicturePresenter>& PicturePresenter() const override { return _picturePresenter; }

  void Initialize(GameplayPopupView& popupView) override;
  void Restart() override { _picturePresenter->Restart(); }
  void Dispose() override;

 private:
  const std::shared_ptr<IGameplayKeyboardPresenter> _keyboardPresenter;
  const std::shared_ptr<IGameplayPhrasePresenter> _phrasePresenter;
  const std::shared_ptr<IGameplayMistakesPresenter> _mistakesPresenter;
  const std::shared_ptr<IGameplayBoostersPanelPresenter> _boostersPresenter;
  const std::shared_ptr<IGameplayTopPanelPresenter> _topPanelPresenter;
  const std::shared_ptr<IGameplayTutorialPresenter> _tutorialPresenter;
  const std::shared_ptr<IScreenLockController> _screenLockController;
  const std::shared_ptr<IStoreButtonPresenter> _storeButtonPresenter;
  const std::shared_ptr<IGameplaySkipLevelPanelPresenter> _gameplaySkipLevelPanelPresenter;
  const std::shared_ptr<IGameplayCheatListener> _gameplayCheatListener;
  const std::shared_ptr<IGameplayPicturePresenter> _picturePresenter;
};

}  // namespace game
