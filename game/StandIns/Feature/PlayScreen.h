#pragma once

#include "game/play/Gameplay/Infrastructure/GameplayPanels.h"
#include "game/play/Gameplay/Infrastructure/IGameplayTutorialPresenter.h"
#include "game/play/Gameplay/Infrastructure/PlayerInput.h"
#include "game/shop/StoreModule/Infrastructure/IDeferredPurchasesService.h"

// Parts of the play screen that show nothing. Where a session waits for them it waits for ever: what ended would win
// against the player's own input.
namespace game::stand_ins {

class BoostersPanel final : public IGameplayBoostersPanelPresenter {
 public:
  void Initialize(engine::SceneObject&) override {}
  void SetGameSession(std::shared_ptr<IGameSession>) override {}
  engine::Vector2 GetBoosterPosition(const std::string&) override { return {}; }
  engine::Task<std::string> WaitForBoosterUsed(engine::CancellationToken token) override {
    return _used.Wait(std::move(token));
  }
  void Dispose() override { _used.Cancel(); }

 private:
  PlayerInput<std::string> _used;
};

class CheatListener final : public IGameplayCheatListener {
 public:
  engine::Task<std::string> WaitForCheatInput(engine::CancellationToken token) override {
    return _cheat.Wait(std::move(token));
  }
  void Dispose() override { _cheat.Cancel(); }

 private:
  PlayerInput<std::string> _cheat;
};

struct TutorialPresenter final : IGameplayTutorialPresenter {
  void Initialize(TutorialContainerView&, IGameplayContext&) override {}
  void SetGameSession(std::shared_ptr<IGameSession>) override {}
  engine::Task<> PlayTutorial(TutorialType, engine::CancellationToken) override { return engine::CompletedTask(); }
  void Dispose() override {}
};

struct DeferredPurchases final : IDeferredPurchasesService {
  void RequestBlockShowPurchaseResult() override {}
  void RequestUnblockShowPurchaseResult() override {}
};

}  // namespace game::stand_ins
