#pragma once

#include <any>
#include <typeindex>

#include "game/play/Gameplay/Infrastructure/GameModel.h"

namespace game {

class GameplayPopupView;
class IGameplayContext;

// Plays one session on the screen: binds the panels to it and runs its input loop.
class IGameSessionPresenter {
 public:
  virtual ~IGameSessionPresenter() = default;

  virtual void Initialize(GameplayPopupView& gameplayPopupView, LevelType levelType,
                          std::shared_ptr<IGameSession> gameSession, std::shared_ptr<IGameplayContext> context) = 0;
  // Whether there is something left to play.
  virtual bool CanExecute() const = 0;
  virtual Task<> OnBeforeExecuteAsync(CancellationToken token) = 0;
  virtual Task<GameSessionResult> ExecuteAsync(CancellationToken token) = 0;
  virtual Task<> PlayCompleteAnimationAsync(CancellationToken token) = 0;
  // Hands over to the next session of the level.
  virtual Task<> OnAfterNextSessionInitializedAsync(std::shared_ptr<GameSessionModel> nextGameSessionModel,
                                                    CancellationToken token) = 0;
  virtual void Dispose() = 0;

  // The panel presenter that this session uses for the type; valid from OnBeforeExecuteAsync on.
  template <class T>
  std::shared_ptr<T> GetPresenter() const {
    return std::any_cast<std::shared_ptr<T>>(FindPresenter(typeid(std::shared_ptr<T>)));
  }

 protected:
  // A std::shared_ptr of the presenter as the asked type; throws where there is none.
  virtual const std::any& FindPresenter(std::type_index pointerType) const = 0;
};

}  // namespace game
