/*
 * Connects the tutorials of the lobby to the shared TutorialRunner, which keeps them by type and
 * knows the active one. PlayTutorial adds the lobby's own part by taking the lobby from the
 * navigation first.
 */
#pragma once

#include "game/lobby/Lobby/Feature/Tutorials/BaseLobbyTutorial.h"
#include "game/play/TutorialModule/Infrastructure/TutorialRunner.h"

namespace game {

class LobbyTutorialPresenter final : public TutorialRunner<BaseLobbyTutorial>, public ILobbyTutorialPresenter {
 public:
  LobbyTutorialPresenter(INavigation& navigation, std::vector<std::shared_ptr<BaseLobbyTutorial>> tutorials)
      : TutorialRunner(tutorials), _navigation(navigation) {}

  void Initialize(TutorialContainerView& containerView, ILobbyContext& lobbyContext) override {
    for (const auto& [type, tutorial] : All()) tutorial->Initialize(containerView, lobbyContext);
  }
  Task<> PlayTutorial(TutorialType tutorialType, CancellationToken token) override {
    const auto found = All().find(tutorialType);
    // An unknown type ends quietly, before the lobby is taken.
    if (found == All().end()) co_return;
    // Not used again, but it must stay a named local: it lives until Play has ended or thrown.
    const auto lobby = _navigation.TakeLobby();
    co_await Play(found->second, std::move(token));
  }
  void SkipCurrentTutorial() override {
    if (Active()) Active()->SkipTutorial();
  }
  void Dispose() override { DisposeActive(); }

 private:
  INavigation& _navigation;
};

}  // namespace game
