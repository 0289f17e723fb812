#pragma once

#include "game/base/GameCommon/Infrastructure/IMultimediaController.h"
#include "game/levels/LevelsModule/Infrastructure/IAlphabetService.h"
#include "game/play/Gameplay/Infrastructure/GameplayKeyboardView.h"
#include "game/play/Gameplay/Infrastructure/GameplayPanels.h"
#include "game/play/Gameplay/Infrastructure/GameplaySettingModel.h"
#include "game/play/Gameplay/Infrastructure/PlayerInput.h"

namespace game {

// Keeps the keys in step with the letters of the session, and turns taps into what its players type.
class GameplayKeyboardPresenter final : public Object, public IGameplayKeyboardPresenter {
 public:
  GameplayKeyboardPresenter(IAlphabetService& alphabetService, IMultimediaController& multimediaController,
                            GameplaySettingModel& gameplaySettingModel)
      : _alphabetService(alphabetService),
        _multimediaController(multimediaController),
        _gameplaySettingModel(gameplaySettingModel) {}

  void Initialize(GameplayKeyboardView& view) override { _view = view; }
  void SetGameSession(std::shared_ptr<IGameSession> gameSession) override;
  void PressLetter(const AlphabetLetterModel& alphabetLetter) override;
  Task<char16_t> WaitForKey(CancellationToken token) override { return _key.Wait(std::move(token)); }
  Task<ArrowDirection> WaitForArrows(CancellationToken token) override { return _arrow.Wait(std::move(token)); }
  engine::Vector2 GetLetterPosition(const AlphabetLetterModel& alphabetLetter) override;
  void ShowInProgressKeysAsActive() override { ShowInProgressKeysAs(AlphabetLetterState::Active); }
  void ShowInProgressKeysInCorrectState() override { ShowInProgressKeysAs(AlphabetLetterState::InProgress); }
  Task<> SetActiveAsync(bool isActive, CancellationToken token) override {
    return _view->SetActiveAsync(isActive, std::move(token));
  }
  void ShowClosed(bool isClosed) override {
    if (_view) _view->ShowClosed(isClosed);  // it may have gone by then
  }
  void Dispose() override;

 private:
  struct Key {
    Ref<KeyboardLetterView> view;
    const AlphabetLetterModel* letter;
    Subscription clicked;
  };

  void ShowKeys();
  KeyboardLetterView* FindKey(const AlphabetLetterModel& letter) const;
  template <class Action>
  void AnimateKeyOn(AlphabetLetterState state);
  void ShowInProgressKeysAs(AlphabetLetterState state);
  void OnLetterButtonClicked(const AlphabetLetterModel& letter);

  IAlphabetService& _alphabetService;
  IMultimediaController& _multimediaController;
  GameplaySettingModel& _gameplaySettingModel;

  Ref<GameplayKeyboardView> _view;
  std::shared_ptr<IGameSession> _gameSession;
  std::vector<Key> _keys;  // line by line
  std::vector<Subscription> _reactions;
  Subscription _arrowClicked;
  PlayerInput<char16_t> _key;
  PlayerInput<ArrowDirection> _arrow;
};

}  // namespace game
