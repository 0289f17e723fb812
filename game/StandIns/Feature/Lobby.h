#pragma once

#include "engine/widgets/Button.h"
#include "game/GameCommon/Infrastructure/IGlobalStateManager.h"
#include "game/GameCommon/Infrastructure/IMultimediaController.h"
#include "game/GameCommon/Infrastructure/ISceneLoader.h"
#include "game/NavigationModule/Infrastructure/NavigationRoutePresenter.h"
#include "game/SceneTransitionModule/Infrastructure/ISceneTransitionService.h"

namespace game::stand_ins {

// The lobby as long as there is nothing but play: a part of its scene.
class LobbyView final : public engine::Component {
 public:
  void Bind(engine::Fields& fields) override;
  void Inject(engine::Container& container) override;
  void OnCreate() override;

 private:
  engine::Ref<engine::Button> playButton;
  ISceneTransitionService* _transitions = nullptr;
  IMultimediaController* _multimediaController = nullptr;
  engine::Subscription _played;
};

// At the start of the game nobody else has loaded the lobby's scene.
class LobbyPresenter final : public NavigationRoutePresenter {
 public:
  LobbyPresenter(IGlobalStateManager& globalStateManager, ISceneLoader& sceneLoader,
                 IMultimediaController& multimediaController)
      : _globalStateManager(globalStateManager),
        _sceneLoader(sceneLoader),
        _multimediaController(multimediaController) {}

 protected:
  engine::Task<> AfterInit() override;

 private:
  IGlobalStateManager& _globalStateManager;
  ISceneLoader& _sceneLoader;
  IMultimediaController& _multimediaController;
};

// Binds the lobby's presenter, its transition and its composite command.
struct LobbyInstaller {
  void InstallBindings(engine::Container& project) const;
};

}  // namespace game::stand_ins
