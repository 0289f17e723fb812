#pragma once

#include "game/base/GameCommon/Infrastructure/IMultimediaController.h"
#include "game/lobby/Lobby/Infrastructure/ILobbyActionService.h"
#include "game/lobby/Lobby/Infrastructure/LobbyActions.h"
#include "game/lobby/Lobby/Infrastructure/LobbyPresenters.h"
#include "game/player/MainCharacterModule/Infrastructure/ICharacterController.h"

namespace game {

class LobbyCharacterPresenter final : public engine::Object, public ILobbyCharacterPresenter {
 public:
  LobbyCharacterPresenter(ICharacterController& characterController, IMultimediaController& multimediaController,
                          ILobbyActionService& lobbyActionService)
      : _characterController(characterController),
        _multimediaController(multimediaController),
        _lobbyActionService(lobbyActionService) {}

  void Initialize(engine::Ref<engine::SceneObject> container) override;
  void DetachCharacter() override;
  void AttachCharacter(engine::Ref<engine::SceneObject> container) override;
  void Dispose() override;

 private:
  // In the place of the present one.
  void Spawn();
  void RegisterActionReactions();
  // These end at once where there is no figure.
  engine::Task<> MoveTo(engine::Ref<engine::SceneObject> container, CharacterAnimationType animationType,
                        const std::string& sound, engine::CancellationToken token);
  engine::Task<> Play(CharacterAnimationType animationType, engine::CancellationToken token);
  engine::Task<> CelebrateXp(CharacterEarnedXpAction action, engine::CancellationToken token);
  engine::Task<> MournXp(CharacterLostXpAction action, engine::CancellationToken token);

  ICharacterController& _characterController;
  IMultimediaController& _multimediaController;
  ILobbyActionService& _lobbyActionService;

  engine::Ref<engine::SceneObject> _container;  // the anchor of the stone on which it stands
  engine::Ref<BaseCharacterView> _character;
  engine::Subscription _characterChanged;
  engine::Subscription _jumpLanded;
};

}  // namespace game
