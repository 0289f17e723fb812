#pragma once

#include "game/lobby/Lobby/Feature/Tutorials/BaseLobbyTutorial.h"

namespace game {

class LobbyTutorialPresenter final : public engine::Object, public ILobbyTutorialPresenter {
 public:
  explicit LobbyTutorialPresenter(std::vector<std::shared_ptr<BaseLobbyTutorial>> tutorials);

  void Initialize(TutorialContainerView& containerView, ILobbyContext& lobbyContext) override;
  engine::Task<> PlayTutorial(TutorialType tutorialType, engine::CancellationToken token) override;
  void SkipCurrentTutorial() override;
  void Dispose() override;

 private:
  std::map<TutorialType, std::shared_ptr<BaseLobbyTutorial>> _tutorials;
  std::shared_ptr<BaseLobbyTutorial> _active;
};

}  // namespace game
