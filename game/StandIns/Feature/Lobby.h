#pragma once

#include "engine/widgets/Button.h"
#include "engine/widgets/Text.h"
#include "game/GameCommon/Infrastructure/IGlobalStateManager.h"
#include "game/GameCommon/Infrastructure/IMultimediaController.h"
#include "game/GameCommon/Infrastructure/ISceneLoader.h"
#include "game/JourneyCoreModule/Infrastructure/ILevelProgressManager.h"
#include "game/LocalizationService/Infrastructure/IL12.h"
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
