/*
 * Finds a lobby tutorial by its type, plays it and cleans up after it. PlayTutorial notes the
 * running one in _active, through which SkipCurrentTutorial and Dispose reach it from outside.
 */
#include "game/lobby/Lobby/Feature/Tutorials/LobbyTutorialPresenter.h"

#include "engine/core/Waits.h"

namespace game {

LobbyTutorialPresenter::LobbyTutorialPresenter(std::vector<std::shared_ptr<BaseLobbyTutorial>> tutorials) {
  for (const auto& tutorial : tutorials)
    if (!_tutorials.emplace(tutorial->TutorialType(), tutorial).second)
      throw std::invalid_argument("Two lobby tutorials are " + ToStringValue(tutorial->TutorialType()));
}

void LobbyTutorialPresenter::Initialize(TutorialContainerView& containerView, ILobbyContext& lobbyContext) {
  for (const auto& [type, tutorial] : _tutorials) tutorial->Initialize(containerView, lobbyContext);
}

engine::Task<> LobbyTutorialPresenter::PlayTutorial(TutorialType tutorialType, engine::CancellationToken token) {
  const auto found = _tutorials.find(tutorialType);
  if (found == _tutorials.end()) co_return;
  const std::shared_ptr<BaseLobbyTutorial> tutorial = found->second;
  _active = tutorial;
  const ActionDisposable end([this, tutorial] {  // also one that fails leaves nothing on the screen
    tutorial->Dispose();
    // Cleared only if it still names this tutorial, as another may have been started meanwhile.
    if (_active == tutorial) _active = nullptr;
  });
  co_await engine::Quiet(tutorial->PlayTutorial(token));
  // Lets a cancelled caller see the cancel after the quiet wait. The cleanup runs in that case
  // too.
  engine::ThrowIfCancelled(token);
}

void LobbyTutorialPresenter::SkipCurrentTutorial() {
  if (_active) _active->SkipTutorial();
}

void LobbyTutorialPresenter::Dispose() {
  // Emptied first, so a second call finds nothing to dispose.
  if (const auto active = std::exchange(_active, nullptr)) active->Dispose();
}

}  // namespace game
