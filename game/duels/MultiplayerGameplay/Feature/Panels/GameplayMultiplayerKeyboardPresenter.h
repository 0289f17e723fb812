#pragma once

#include "game/duels/MultiplayerGameplay/Feature/Panels/MultiplayerPanelViews.h"
#include "game/duels/MultiplayerGameplay/Infrastructure/MultiplayerGameplaySettingModel.h"
#include "game/duels/MultiplayerGameplay/Infrastructure/MultiplayerPanels.h"
#include "game/play/Gameplay/Infrastructure/KeyboardKeys.h"

namespace game {

// The keyboard of a duel, on which the opponent types, too.
class GameplayMultiplayerKeyboardPresenter final : public IGameplayMultiplayerKeyboardPresenter {
 public:
  GameplayMultiplayerKeyboardPresenter(std::shared_ptr<KeyboardKeys> keys, MultiplayerGameplaySettingModel& settings)
      : _keys(std::move(keys)), _settings(settings) {}

  void Initialize(GameplayMultiplayerKeyboardView& view, std::shared_ptr<ISynchronizedGameSession> session) override;
  Task<char16_t> WaitForKey(CancellationToken token) override { return _keys->WaitForKey(std::move(token)); }
  Task<ArrowDirection> WaitForArrows(CancellationToken token) override {
    return _keys->WaitForArrows(std::move(token));
  }
  engine::Vector2 GetLetterPosition(char16_t letter) override;
  void SimulateLetterButtonClick(char16_t letter) override;
  void UpdateKeyboard() override;
  void SetInputLocked(bool isLocked) override { _view->SetInputLocked(isLocked); }
  void Dispose() override { _keys->Dispose(); }

 private:
  // Null where the letter has none.
  KeyboardLetterView* KeyOf(char16_t letter) const;

  const std::shared_ptr<KeyboardKeys> _keys;
  MultiplayerGameplaySettingModel& _settings;
  Ref<GameplayMultiplayerKeyboardView> _view;
  std::shared_ptr<ISynchronizedGameSession> _session;
};

}  // namespace game
