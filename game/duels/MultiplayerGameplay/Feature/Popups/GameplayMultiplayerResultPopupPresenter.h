#pragma once

#include "game/base/SceneTransitionModule/Infrastructure/ISceneTransitionService.h"
#include "game/duels/MultiplayerGameplay/Feature/Popups/MultiplayerResultViews.h"
#include "game/duels/MultiplayerGameplay/Feature/Tutorials/MultiplayerGameplayResultTypeTutorialPresenter.h"
#include "game/duels/MultiplayerGameplay/Infrastructure/MultiplayerPopupOptions.h"
#include "game/play/Gameplay/Infrastructure/IGameplayBoosterManager.h"

namespace game {

// The end of a duel: both sides, what it has changed, and the quote with all that the phrase left out.
class GameplayMultiplayerResultPopupPresenter : public Popup<GameplayMultiplayerResultPopupView> {
 public:
  GameplayMultiplayerResultPopupPresenter(PopupServices& services, ICharacterFactory& characterFactory,
                                          ISceneTransitionService& sceneTransitionService)
      : Popup(services, {.prefab = "Popups/GameplayMultiplayerResultPopup",
                         .openSound = "",
                         .openVibration = VibrationPattern::None}),
        _characterFactory(characterFactory),
        _sceneTransitionService(sceneTransitionService) {}

 protected:
  void Prepare(GameplayMultiplayerResultPopupView& view) override;
  // What the button does, once at a time.
  virtual Task<> BackToLobby(CancellationToken token);

 private:
  void ShowParticipant(SessionType side);
  void ListenToAnimations(GameplayMultiplayerResultPopupView& view);
  void ShowResults();
  Task<> OnBackToLobbyBtnClicked();

  ICharacterFactory& _characterFactory;
  ISceneTransitionService& _sceneTransitionService;
  MultiplayerResultGamePopupOptions _options;
  bool _isOnWay = false;
};

// The same after the lesson's duel: the way back leads past a gift.
class GameplayMultiplayerTutorialResultPopupPresenter final : public GameplayMultiplayerResultPopupPresenter {
 public:
  GameplayMultiplayerTutorialResultPopupPresenter(
      PopupServices& services, ICharacterFactory& characterFactory, ISceneTransitionService& sceneTransitionService,
      std::shared_ptr<IMultiplayerGameplayResultTypeTutorialPresenter> tutorial,
      IGameplayBoosterManager& boosterManager)
      : GameplayMultiplayerResultPopupPresenter(services, characterFactory, sceneTransitionService),
        _tutorial(std::move(tutorial)),
        _boosterManager(boosterManager) {}

 protected:
  Task<> Run(CancellationToken token) override { return _tutorial->PlayTutorial(std::move(token)); }
  Task<> BackToLobby(CancellationToken token) override;

 private:
  Task<> NavigateToTutorialGiftPopupAsync(CancellationToken token);

  const std::shared_ptr<IMultiplayerGameplayResultTypeTutorialPresenter> _tutorial;
  IGameplayBoosterManager& _boosterManager;
};

}  // namespace game
