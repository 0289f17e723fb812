#pragma once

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
    _container = containerView.Owner();
    _context = &gameplayContext;
  }
  // Each session of a level comes here; the last one counts.
  void SetGameSession(std::shared_ptr<IGameSession> gameSession) { _gameSession = std::move(gameSession); }

 protected:
  using BaseTutorialPresenter::BaseTutorialPresenter;

  // Most tutorials that open a popup have no items.
  Task<> InitializeTutorial(CancellationToken) override { return CompletedTask(); }

  // Makes an item, above those made before it.
  template <class T>
  Task<Ref<T>> Create(std::string itemName, CancellationToken token) {
    return CreateItem<T>(std::move(itemName), _container, std::move(token));
  }
  const Ref<SceneObject>& Container() const { return _container; }
  IGameplayContext& Context() const { return *_context; }
  IGameSession& GameSession() const { return *_gameSession; }
  LevelModel& Level() const { return *_gameSession->Level(); }
  std::string Text(const std::string& textId, const std::vector<std::string>& arguments = {}) const {
    return Services().l12.Format(textId, arguments).value_or("");
  }
  static void PlayOpenToolTipSound(IMultimediaController& multimediaController) {
    multimediaController.PlaySound(AudioSoundParams::HintToggle);
    multimediaController.PlayHapticFeedback(VibrationPattern::LightImpact);
  }

 private:
  Ref<SceneObject> _container;
  IGameplayContext* _context = nullptr;
  std::shared_ptr<IGameSession> _gameSession;
};

}  // namespace game
