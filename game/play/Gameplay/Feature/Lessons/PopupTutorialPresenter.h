/*
 * Turns a popup into a tutorial of one step, which opens the popup by its route and ends once it
 * has closed. The type, the step name and the route come in through the constructor, so one class
 * serves many lessons.
 */
#pragma once

#include "game/base/NavigationModule/Infrastructure/INavigation.h"
#include "game/play/Gameplay/Feature/Tutorials/BaseGameplayTutorial.h"

namespace game {

// Explains a mechanic or a type of level in a popup when the player first meets it.
class PopupTutorialPresenter final : public BaseGameplayTutorial {
 public:
  PopupTutorialPresenter(game::TutorialType tutorialType, std::string stepName, Route popup,
                         std::shared_ptr<TutorialServices> services, INavigation& navigation)
      : BaseGameplayTutorial(std::move(services)),
        _tutorialType(tutorialType),
        _stepName(std::move(stepName)),
        _popup(popup),
        _navigation(navigation) {}
  game::TutorialType TutorialType() const override { return _tutorialType; }

 protected:
  std::vector<std::string> GetTutorialStepsNames() override { return {_stepName}; }
  std::vector<Step> GetTutorialSteps() override {
    return {[this](CancellationToken) { return ShowPopup(); }};
  }

 private:
  Task<> ShowPopup() {
    // The level is read when the step runs, not when the presenter is made. It travels under the
    // key from which TutorialIntroPopupPresenter reads the level to choose its cipher images.
    NavigationOptions options({{kLevelParameter, GameSession().Level()}});
    co_await _navigation.NavigateAndWaitForClose(_popup, options.KeepMemory());
  }

  const game::TutorialType _tutorialType;
  const std::string _stepName;
  const Route _popup;
  INavigation& _navigation;
};

}  // namespace game
