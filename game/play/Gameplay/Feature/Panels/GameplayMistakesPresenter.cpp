#include "game/play/Gameplay/Feature/Panels/GameplayMistakesPresenter.h"

namespace game {

void GameplayMistakesPresenter::SetGameSession(std::shared_ptr<IGameSession> gameSession) {
  _view->SetActiveMistakesItems(gameSession->MaxMistakesCount());
  _view->UpdateMistakesCount(gameSession->Level()->mistakesCount);
  _reaction = gameSession->RegisterActionReaction<UpdateMistakesCountAction>(
      [view = _view](UpdateMistakesCountAction action, CancellationToken token) {
        return view ? view->UpdateMistakesCountAsync(action.mistakesCount, std::move(token)) : CompletedTask();
      });
}

}  // namespace game
