#pragma once

#include "game/play/Gameplay/Infrastructure/GameplayPanels.h"
#include "game/play/Gameplay/Infrastructure/GameplaySettingModel.h"
#include "game/play/Gameplay/Infrastructure/KeyboardKeys.h"

namespace game {

// The keyboard of a level, which comes, goes and closes with its stages and lessons.
class GameplayKeyboardPresenter final : public IGameplayKeyboardPresenter {
 public:
  GameplayKeyboardPresenter(std::shared_ptr<KeyboardKeys> keys, GameplaySettingModel& gameplaySettingModel)
      : _keys(std::move(keys)), _gameplaySettingModel(gameplaySettingModel) {}

  void Initialize(GameplayKeyboardView& view) override { _view = view; }
  void SetGameSession(std::shared_ptr<IGameSession> gameSession) override;
  void PressLetter(const AlphabetLetterModel& alphabetLetter) override;
  Task<char16_t> WaitForKey(CancellationToken token) override { return _keys->WaitForKey(std::move(token)); }
  Task<ArrowDirection> WaitForArrows(CancellationToken token) override {
    return _keys->WaitForArrows(std::move(token));
  }
  engine::Vector2 GetLetterPosition(const AlphabetLetterModel& alphabetLetter) override;
  void ShowInProgressKeysAsActive() override { ShowInProgressKeysAs(AlphabetLetterState::Active); }
  void ShowInProgressKeysInCorrectState() override { ShowInProgressKeysAs(AlphabetLetterState::InProgress); }
  Task<> SetActiveAsync(bool isActive, CancellationToken token) override {
    return _view->SetActiveAsync(isActive, std::move(token));
  }
  void ShowClosed(bool isClosed) override {
    if (_view) _view->ShowClosed(isClosed);  // it may have gone by then
  }
  void Dispose() override { _keys->Dispose(); }

 private:
  void ShowInProgressKeysAs(AlphabetLetterState state);

  const std::shared_ptr<KeyboardKeys> _keys;
  GameplaySettingModel& _gameplaySettingModel;
  Ref<GameplayKeyboardView> _view;
  std::shared_ptr<IGameSession> _gameSession;
};

}  // namespace game
