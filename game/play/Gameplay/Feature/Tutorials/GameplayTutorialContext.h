#pragma once

#include "game/play/Gameplay/Feature/Panels/GameplayTopPanelPresenter.h"
#include "game/play/Gameplay/Feature/Screen/GameplayContext.h"

namespace game {

// The first level has a pause of its own.
class GameplayTutorialTopPanelPresenter final : public GameplayTopPanelPresenter {
 public:
  using GameplayTopPanelPresenter::GameplayTopPanelPresenter;

 protected:
  void OpenSettings() override {
    GameplayTopPanelPresenter::OpenSettings(NavigationRoutes::GameplayTutorialSettingsPopup);
  }
};

// The panels of the first level: only phrase, keyboard and pause. The others are null.
class GameplayTutorialContext final : public GameplayContext {
 public:
  GameplayTutorialContext(std::shared_ptr<IGameplayKeyboardPresenter> keyboardPresenter,
                          std::shared_ptr<IGameplayPhrasePresenter> phrasePresenter,
                          std::shared_ptr<GameplayTutorialTopPanelPresenter> topPanelPresenter,
                          std::shared_ptr<IGameplayTutorialPresenter> tutorialPresenter,
                          std::shared_ptr<IScreenLockController> screenLockController)
      : GameplayContext(std::move(keyboardPresenter), std::move(phrasePresenter), nullptr, nullptr,
                        std::move(topPanelPresenter), std::move(tutorialPresenter), std::move(screenLockController),
                        nullptr, nullptr, nullptr, nullptr) {}

  const std::shared_ptr<IGameSession>& GameSession() const { return _gameSession; }
  void SetGameSession(std::shared_ptr<IGameSession> gameSession);

  void Initialize(GameplayPopupView& popupView) override;
  void Restart() override {}
  void Dispose() override;

 private:
  std::shared_ptr<IGameSession> _gameSession;
};

}  // namespace game
