#pragma once

#include "game/base/GameCommon/Infrastructure/ActionDisposable.h"
#include "game/base/GameCommon/Infrastructure/AudioSoundParams.h"
#include "game/base/GameCommon/Infrastructure/IMultimediaController.h"
#include "game/play/Gameplay/Infrastructure/IGameplayContext.h"
#include "game/play/TutorialModule/Infrastructure/BaseTutorialPresenter.h"
#include "game/play/TutorialModule/Infrastructure/TutorialContainerView.h"

namespace game {

// Base of the tutorials of the play screen. They run on top of the level in play.
class BaseGameplayTutorial : public BaseTutorialPresenter {
 public:
  void Initialize(TutorialContainerView& containerView, IGameplayContext& gameplayContext) {
    SetContainer(containerView.Owner());
    _context = &gameplayContext;
  }
  // Each session of a level comes here; the last one counts.
  void SetGameSession(std::shared_ptr<IGameSession> gameSession) { _gameSession = std::move(gameSession); }

 protected:
  using BaseTutorialPresenter::BaseTutorialPresenter;

  // Most tutorials that open a popup have no items.
  Task<> InitializeTutorial(CancellationToken) override { return CompletedTask(); }

  IGameplayContext& Context() const { return *_context; }
  IGameSession& GameSession() const { return *_gameSession; }
  LevelModel& Level() const { return *_gameSession->Level(); }
  // For a lesson that waits for a tap of its own: nobody can type until then, and the keys say so.
  [[nodiscard]] ActionDisposable ShowClosedKeys() const {
    const std::shared_ptr<IGameplayKeyboardPresenter> keyboard = _context->KeyboardPresenter();
    keyboard->ShowClosed(true);
    return ActionDisposable([keyboard] { keyboard->ShowClosed(false); });
  }
  static void PlayOpenToolTipSound(IMultimediaController& multimediaController) {
    multimediaController.Play(AudioSoundParams::HintToggle, VibrationPattern::LightImpact);
  }

 private:
  IGameplayContext* _context = nullptr;
  std::shared_ptr<IGameSession> _gameSession;
};

}  // namespace game
