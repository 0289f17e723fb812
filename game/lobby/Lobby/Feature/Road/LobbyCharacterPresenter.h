#pragma once

#include "game/base/GameCommon/Infrastructure/IMultimediaController.h"
#include "game/lobby/Lobby/Infrastructure/ILobbyActionService.h"
#include "game/lobby/Lobby/Infrastructure/LobbyActions.h"
#include "game/lobby/Lobby/Infrastructure/LobbyPresenters.h"
#include "game/player/MainCharacterModule/Infrastructure/ICharacterController.h"

namespace game {

class LobbyCharacterPresenter final : public Object, public ILobbyCharacterPresenter {
 public:
  LobbyCharacterPresenter(ICharacterController& characterController, IMultimediaController& multimediaController,
                          ILobbyActionService& lobbyActionService)
      : _characterController(characterController),
        _multimediaController(multimediaController),
        _lobbyActionService(lobbyActionService) {}

  void Initialize(Ref<SceneObject> container) override;
  void DetachCharacter() override;
  void AttachCharacter(Ref<SceneObject> container) override;
  void Dispose() override;

 private:
  // In the place of the present one.
  void Spawn();
  void RegisterActionReactions();
  // These end at once where there is no figure.
  Task<> MoveTo(Ref<SceneObject> container, CharacterAnimationType animationType, const std::string& sound,
                CancellationToken token);
  Task<> Play(CharacterAnimationType animationType, CancellationToken token);
  Task<> CelebrateXp(CharacterEarnedXpAction action, CancellationToken token);
  Task<> MournXp(CharacterLostXpAction action, CancellationToken token);

  ICharacterController& _characterController;
  IMultimediaController& _multimediaController;
  ILobbyActionService& _lobbyActionService;

  Ref<SceneObject> _container;  // the anchor of the stone on which it stands
  Ref<BaseCharacterView> _character;
  Subscription _characterChanged;
  Subscription _jumpLanded;
};

}  // namespace game
