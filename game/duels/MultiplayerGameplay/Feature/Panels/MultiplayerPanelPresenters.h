#pragma once

#include "game/duels/MultiplayerGameplay/Feature/Panels/MultiplayerPanelViews.h"
#include "game/duels/MultiplayerGameplay/Infrastructure/MultiplayerPanels.h"
#include "game/play/Gameplay/Infrastructure/BoosterButtons.h"
#include "game/play/Gameplay/Infrastructure/Reactions.h"

// The small panels of a duel.
namespace game {

// The lamp, which rests in the opponent's turn.
class GameplayMultiplayerBoostersPanelPresenter final : public Object,
                                                        public IGameplayMultiplayerBoostersPanelPresenter {
 public:
  explicit GameplayMultiplayerBoostersPanelPresenter(std::shared_ptr<BoosterButtons> buttons)
      : _buttons(std::move(buttons)) {}

  void Initialize(Ref<SceneObject> container, std::shared_ptr<ISynchronizedGameSession> session) override;
  Task<std::string> WaitForBoosterUsed(CancellationToken token) override {
    return _buttons->WaitForBoosterUsed(std::move(token));
  }
  engine::Vector2 GetBoosterPosition(const std::string& boosterId) override {
    return _buttons->GetBoosterPosition(boosterId);
  }
  void SetBoostersContainerEnabled(bool isEnabled) override { _container->SetActive(isEnabled); }
  void SimulateBoosterClick(const std::string& boosterId) override { _buttons->ShowActivation(boosterId); }
  void Dispose() override { _buttons->Dispose(); }

 private:
  void StartRound(const StartNewRoundAction& action) {
    _buttons->SetBlocked(action.sessionType != SessionType::Player);
  }

  const std::shared_ptr<BoosterButtons> _buttons;
  Ref<SceneObject> _container;
  Reactions _reactions;
};

class GameplayMultiplayerPointerPresenter final : public Object, public IGameplayMultiplayerPointerPresenter {
 public:
  void Initialize(InteractionPointerView& view, std::shared_ptr<ISynchronizedGameSession> session) override;
  void Dispose() override {}

 private:
  // The player's own taps need none.
  template <class Action>
  Task<> Point(Action action, CancellationToken token);

  Ref<InteractionPointerView> _view;
  Reactions _reactions;
};

class GameplayMultiplayerTutorialPresenter final : public IGameplayMultiplayerTutorialPresenter {
 public:
  void Initialize(Ref<game::TutorialContainerView> container) override { _container = container; }
  const Ref<game::TutorialContainerView>& TutorialContainerView() const override { return _container; }
  void Dispose() override {}

 private:
  Ref<game::TutorialContainerView> _container;
};

}  // namespace game
