#pragma once

#include "engine/animation/Animator.h"
#include "engine/widgets/Button.h"
#include "game/base/GameCommon/Infrastructure/IGlobalStateManager.h"
#include "game/base/GameCommon/Infrastructure/IMultimediaController.h"
#include "game/base/GameCommon/Infrastructure/LocalizationTextComponent.h"
#include "game/base/NavigationModule/Infrastructure/PopupPresenter.h"
#include "game/base/SceneTransitionModule/Infrastructure/ISceneTransitionService.h"
#include "game/play/Gameplay/Infrastructure/IGameplayManager.h"
#include "game/play/Gameplay/Infrastructure/ReviveService.h"

// The popups around a level, as plain as they can be: one class for all, and a template for each.
namespace game::stand_ins {

class PlainPopupView final : public engine::Component {
 public:
  engine::Task<> Animate(engine::AnimationId trigger);
  // Without buttons it goes by itself.
  bool HasButtons() const { return !buttons.empty(); }
  // Ends with the next tap on a button, with its name.
  engine::Task<std::string> WaitForButton();
  // Does nothing where the template has no such text.
  void SetText(const std::string& name, const std::string& text);

  void Bind(engine::Fields& fields) override;

  engine::Ref<LocalizationTextComponent> localizationTextComponent;
  engine::Ref<engine::Button> reviveButton;
  std::string sound;

 private:
  engine::Ref<engine::Animator> animator;
  std::vector<engine::Ref<engine::Button>> buttons;
};

// Shows the level, and does what the name of the tapped button says.
class PlainPopup final : public PopupPresenter<PlainPopupView> {
 public:
  PlainPopup(IPopupsViewsSpawner& spawner, IGlobalStateManager& globalStateManager, IL12& l12,
             IMultimediaController& multimedia, ISceneTransitionService& transitions,
             IRestartLevelService& restartLevelService, ReviveService& reviveService)
      : PopupPresenter(spawner),
        _globalStateManager(globalStateManager),
        _l12(l12),
        _multimedia(multimedia),
        _transitions(transitions),
        _restartLevelService(restartLevelService),
        _reviveService(reviveService) {}

 protected:
  std::string PopupViewPrefabKey() const override;
  engine::Task<> AfterInit() override;
  engine::Task<> BeforeClose() override;

 private:
  void ShowLevel(const LevelModel& level);
  engine::Task<> Run();
  void Process(const std::string& button);

  IGlobalStateManager& _globalStateManager;
  IL12& _l12;
  IMultimediaController& _multimedia;
  ISceneTransitionService& _transitions;
  IRestartLevelService& _restartLevelService;
  ReviveService& _reviveService;
};

}  // namespace game::stand_ins
