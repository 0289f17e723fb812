/*
 * Declares the presenter of the lobby's main play button, which turns level progress into a button
 * and a tap into PlayButtonClicked. Initialize must run before the position getters are called,
 * because they read from the button it creates.
 */
#pragma once

#include "game/base/GameCommon/Infrastructure/IMultimediaController.h"
#include "game/duels/MultiplayerCore/Infrastructure/IMultiplayerFeatureStatus.h"
#include "game/levels/JourneyCoreModule/Infrastructure/ILevelProgressManager.h"
#include "game/lobby/Lobby/Feature/Buttons/PlayButtonsViewFactory.h"
#include "game/lobby/Lobby/Infrastructure/LobbyPresenters.h"

namespace game {

// Made for one visit: the pressed state is not taken back, so a new visit needs a new instance.
class LobbyPlayButtonPresenter final : public ILobbyPlayButtonPresenter {
 public:
  LobbyPlayButtonPresenter(ILevelProgressManager& levelProgressManager, PlayButtonsViewFactory& playButtonsViewFactory,
                           IL12& l12, IMultimediaController& multimediaController,
                           IMultiplayerFeatureStatus& multiplayerFeatureStatus)
      : _levelProgressManager(levelProgressManager),
        _playButtonsViewFactory(playButtonsViewFactory),
        _l12(l12),
        _multimediaController(multimediaController),
        _multiplayerFeatureStatus(multiplayerFeatureStatus) {}

  // Lets others see whether the player has already chosen to play.
  PlayButtonState State() const override { return _state; }
  void Initialize(Ref<SceneObject> container, const std::vector<JourneyLevelModel>& levelModels) override;
  engine::Vector2 GetButtonPosition() const override { return _button->CenterPosition(); }
  engine::Vector2 GetButtonRightPosition() const override { return _button->RightPosition(); }
  // Ends the tap subscription, whose handler captures this; the button itself is left alone.
  void Dispose() override { _clicked.Unsubscribe(); }

 private:
  // Gives Basic for an empty list, so that there is still a button to create, though a hidden one.
  GameModeType ChooseGameMode(const std::vector<JourneyLevelModel>& levelModels);
  std::string Caption();
  void ShowModeLabel(GameModeType gameMode);
  void ProcessClick();

  ILevelProgressManager& _levelProgressManager;
  PlayButtonsViewFactory& _playButtonsViewFactory;
  IL12& _l12;
  IMultimediaController& _multimediaController;
  IMultiplayerFeatureStatus& _multiplayerFeatureStatus;

  // Moves from Enabled to Pressed with the first tap and stays there.
  PlayButtonState _state = PlayButtonState::Enabled;
  Ref<BasePlayLevelButton> _button;
  Subscription _clicked;
};

}  // namespace game
