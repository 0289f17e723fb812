#pragma once

#include "game/base/GameCommon/Infrastructure/Popup.h"
#include "game/base/SceneTransitionModule/Infrastructure/ISceneTransitionService.h"
#include "game/play/Gameplay/Infrastructure/IGameplayManager.h"
#include "game/play/Gameplay/Infrastructure/LosePopupResult.h"
#include "game/play/Gameplay/Infrastructure/ReviveService.h"

// The popups around a level, as plain as they can be: one class for all, and a template for each.
namespace game::stand_ins {

struct PlainPopupView final : PopupView {
  void Bind(engine::Fields& fields) override;
  // Does nothing where the template has no such text.
  void SetText(const std::string& name, const std::string& text);

  std::string sound;
  std::vector<engine::Ref<engine::Button>> buttons;  // without any, the popup goes by itself
  engine::Ref<engine::Button> reviveButton;

  static inline const engine::ComponentClass<PlainPopupView> registered;
};

// Shows the level, and does what the name of the tapped button says.
class PlainPopup final : public Popup<PlainPopupView, LosePopupResult> {
 public:
  PlainPopup(PopupServices& services, ISceneTransitionService& transitions, IRestartLevelService& restartLevelService,
             ReviveService& reviveService)
      : Popup(services, {"", "", VibrationPattern::None}),
        _transitions(transitions),
        _restartLevelService(restartLevelService),
        _reviveService(reviveService) {}

 protected:
  std::string PopupViewPrefabKey() const override;
  void Prepare(PlainPopupView& view) override;
  engine::Task<> Run(engine::CancellationToken token) override;

 private:
  void ShowLevel(PlainPopupView& view, const LevelModel& level);
  void Process(const std::string& button);

  ISceneTransitionService& _transitions;
  IRestartLevelService& _restartLevelService;
  ReviveService& _reviveService;
};

}  // namespace game::stand_ins
