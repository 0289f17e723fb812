#pragma once

#include "game/play/Gameplay/Feature/Panels/GameplayMistakesView.h"
#include "game/play/Gameplay/Infrastructure/GameplayPanels.h"

namespace game {

// Keeps the mistakes panel in step with the session.
class GameplayMistakesPresenter final : public Object, public IGameplayMistakesPresenter {
 public:
  void Initialize(GameplayMistakesView& view) override { _view = view; }
  void SetGameSession(std::shared_ptr<IGameSession> gameSession) override;
  engine::Vector2 GetPanelPosition() override { return _view->GetRect().WorldPosition(); }
  Task<> MoveMistakeFromPositionAsync(engine::Vector2 letterPosition, int mistake, CancellationToken token) override {
    return _view->MoveMistakeFromPositionAsync(letterPosition, mistake, std::move(token));
  }
  void Dispose() override {}

 private:
  Ref<GameplayMistakesView> _view;
  Subscription _reaction;
};

}  // namespace game
