#pragma once

#include "game/play/Gameplay/Infrastructure/BoosterButtons.h"
#include "game/play/Gameplay/Infrastructure/GameplayPanels.h"

namespace game {

// The booster buttons of a level.
class GameplayBoostersPanelPresenter final : public IGameplayBoostersPanelPresenter {
 public:
  explicit GameplayBoostersPanelPresenter(std::shared_ptr<BoosterButtons> buttons) : _buttons(std::move(buttons)) {}

  void Initialize(SceneObject& container) override { _buttons->Initialize(container); }
  void SetGameSession(std::shared_ptr<IGameSession> gameSession) override { _buttons->Follow(*gameSession); }
  engine::Vector2 GetBoosterPosition(const std::string& boosterId) override {
    return _buttons->GetBoosterPosition(boosterId);
  }
  Task<std::string> WaitForBoosterUsed(CancellationToken token) override {
    return _buttons->WaitForBoosterUsed(std::move(token));
  }
  void Dispose() override { _buttons->Dispose(); }

 private:
  const std::shared_ptr<BoosterButtons> _buttons;
};

}  // namespace game
