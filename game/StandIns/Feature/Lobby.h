#pragma once

#include "engine/widgets/Button.h"
#include "engine/widgets/Text.h"
#include "game/base/GameCommon/Infrastructure/IGlobalStateManager.h"
#include "game/base/GameCommon/Infrastructure/IMultimediaController.h"
#include "game/base/GameCommon/Infrastructure/ISceneLoader.h"
#include "game/base/LocalizationService/Infrastructure/IL12.h"
#include "game/base/NavigationModule/Infrastructure/NavigationRoutePresenter.h"
#include "game/base/SceneTransitionModule/Infrastructure/ISceneTransitionService.h"
#include "game/levels/JourneyCoreModule/Infrastructure/ILevelProgressManager.h"

namespace game::stand_ins {

// The lobby as long as there is nothing but play: a part of its scene.
class LobbyView final : public engine::Component {
 public:
  void Bind(engine::Fields& fields) override;
  void Inject(engine::Container& container) override;
  void OnCreate() override;

 private:
  void NameLevel();

  engine::Ref<engine::Button> playButton;
  engine::Ref<engine::Text> playText;
  ISceneTransitionService* _transitions = nullptr;
  IMultimediaController* _multimediaController = nullptr;
  ILevelProgressManager* _journey = nullptr;
  IL12* _l12 = nullptr;
  engine::Subscription _played, _languageChanged;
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
