#pragma once

#include "game/duels/MultiplayerGameplay/Infrastructure/MultiplayerPanels.h"

namespace game {

class GameplayMultiplayerContext final : public IGameplayMultiplayerContext {
 public:
  GameplayMultiplayerContext(std::shared_ptr<IGameplayMultiplayerKeyboardPresenter> keyboardPresenter,
                             std::shared_ptr<IGameplayMultiplayerPhrasePresenter> phrasePresenter,
                             std::shared_ptr<IGameplayMultiplayerBoostersPanelPresenter> boostersPresenter,
                             std::shared_ptr<IGameplayMultiplayerTopPanelPresenter> topPanelPresenter,
                             std::shared_ptr<IScreenLockController> screenLockController,
                             std::shared_ptr<IGameplayMultiplayerPointerPresenter> pointerPresenter,
                             std::shared_ptr<IGameplayMultiplayerTutorialPresenter> tutorialPresenter)
      : _keyboardPresenter(std::move(keyboardPresenter)),
        _phrasePresenter(std::move(phrasePresenter)),
        _boostersPresenter(std::move(boostersPresenter)),
        _topPanelPresenter(std::move(topPanelPresenter)),
        _screenLockController(std::move(screenLockController)),
        _pointerPresenter(std::move(pointerPresenter)),
        _tutorialPresenter(std::move(tutorialPresenter)) {}

  const std::shared_ptr<ISynchronizedGameSession>& GameSession() const override { return _session; }
  const std::shared_ptr<IGameplayMultiplayerKeyboardPresenter>& KeyboardPresenter() const override {
    return _keyboardPresenter;
  }
  const std::shared_ptr<IGameplayMultiplayerPhrasePresenter>& PhrasePresenter() const override {
    return _phrasePresenter;
  }
  const std::shared_ptr<IGameplayMultiplayerBoostersPanelPresenter>& BoostersPresenter() const override {
    return _boostersPresenter;
  }
  const std::shared_ptr<IGameplayMultiplayerTopPanelPresenter>& TopPanelPresenter() const override {
    return _topPanelPresenter;
  }
  const std::shared_ptr<IScreenLockController>& ScreenLockController() const override { return _screenLockController; }
  const std::shared_ptr<IGameplayMultiplayerPointerPresenter>& PointerPresenter() const override {
    return _pointerPresenter;
  }
  const std::shared_ptr<IGameplayMultiplayerTutorialPresenter>& TutorialPresenter() const override {
    return _tutorialPresenter;
  }

  void Initialize(GameplayMultiplayerPopupView& view, std::shared_ptr<ISynchronizedGameSession> session) override;
  void Dispose() override;

 private:
  std::shared_ptr<ISynchronizedGameSession> _session;
  const std::shared_ptr<IGameplayMultiplayerKeyboardPresenter> _keyboardPresenter;
  const std::shared_ptr<IGameplayMultiplayerPhrasePresenter> _phrasePresenter;
  const std::shared_ptr<IGameplayMultiplayerBoostersPanelPresenter> _boostersPresenter;
  const std::shared_ptr<IGameplayMultiplayerTopPanelPresenter> _topPanelPresenter;
  const std::shared_ptr<IScreenLockController> _screenLockController;
  const std::shared_ptr<IGameplayMultiplayerPointerPresenter> _pointerPresenter;
  const std::shared_ptr<IGameplayMultiplayerTutorialPresenter> _tutorialPresenter;
};

}  // namespace game
