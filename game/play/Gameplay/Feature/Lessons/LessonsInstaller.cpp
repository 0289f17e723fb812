/*
 * Registers popups under their routes, and the tutorials that open them. Lessons that consist of a
 * popup alone are rows of one table: each row yields a popup bound to its route and a
 * PopupTutorialPresenter that navigates to the same route. The scroll tutorial has a class of its
 * own and is bound apart from the table. The remaining popups get a route here but no tutorial.
 */
#include "game/play/Gameplay/Feature/Lessons/LessonsInstaller.h"

#include "game/base/NavigationModule/Infrastructure/NavigationRoutes.h"
#include "game/base/NavigationModule/Infrastructure/RouteBinding.h"
#include "game/play/Gameplay/Feature/Lessons/ContentOverflowTutorialPresenter.h"
#include "game/play/Gameplay/Feature/Lessons/LevelIntroPopups.h"
#include "game/play/Gameplay/Feature/Lessons/PopupTutorialPresenter.h"
#include "game/play/Gameplay/Feature/Lessons/TutorialIntroPopups.h"

namespace game {
namespace {

using Routes = NavigationRoutes;
using Sounds = AudioSoundParams;

// The route doubles as the id of the binding, which is what tells apart the many popups bound to
// the one INavigationRoutePresenter interface.
void BindPopup(Module& module, const Route& route, const PopupStyle& style) {
  // The style is captured by value, since the factory can run long after the caller's temporary
  // style is gone. The other constructor arguments are left to the container.
  const auto create = [style](engine::Container& requester) {
    return requester.Create<TutorialIntroPopupPresenter>(style);
  };
  module.Share<INavigationRoutePresenter>().ToFactory(create).AsTransient().WithId(route);
}

// A tutorial that is nothing but a popup.
struct Lesson {
  TutorialType type;
  const char* stepName;
  // Used twice, as the id of the popup's binding and as the destination of the tutorial, so the
  // two cannot drift apart.
  Route popup;
  // A row that gives only a path leaves the sound and the vibration at the defaults of PopupStyle;
  // the hard and star level rows name their own.
  PopupStyle style;
};
const Lesson kLessons[] = {
    {TutorialType::SingleLocker,
     "038_tutorial single lock",
     Routes::TutorialSingleLockerPopup,
     {"Popups/Tutorial/TutorialSingleLockerPopup"}},
    {TutorialType::DoubleLocker,
     "042_tutorial double lock",
     Routes::TutorialDoubleLockerPopup,
     {"Popups/Tutorial/TutorialDoubleLockerPopup"}},
    {TutorialType::Picture,
     "036_tutorial picture",
     Routes::TutorialPicturePopup,
     {"Popups/Tutorial/TutorialPicturePopup"}},
    {TutorialType::CornerPaper,
     "045_tutorial cornerpaper",
     Routes::TutorialCornerPaperPopup,
     {"Popups/Tutorial/TutorialCornerPaperPopup"}},
    {TutorialType::Countdown,
     "046_tutorial countdowns",
     Routes::TutorialCountdownPopup,
     {"Popups/Tutorial/TutorialCountdownPopup"}},
    {TutorialType::Scratch,
     "044_tutorial scratches",
     Routes::TutorialScratchPopup,
     {"Popups/Tutorial/TutorialScratchesPopup"}},
    {TutorialType::HardLevel,
     "040_hard tutorial",
     Routes::HardLevelTutorialPopup,
     {"Popups/Tutorial/HardLevelTutorialPopup", Sounds::HardLevelStart, VibrationPattern::Warning}},
    {TutorialType::StarLevel,
     "060_star lvl tutorial",
     Routes::StarLevelTutorialPopup,
     {"Popups/Tutorial/StarLevelTutorialPopup", Sounds::StarLevelStart, VibrationPattern::Warning}},
};

void BindLesson(Module& module, const Lesson& lesson) {
  BindPopup(module, lesson.popup, lesson.style);
  // Captures the row by reference, which holds only because kLessons has static storage. A Lesson
  // from a local variable would be gone by the time the factory runs.
  const auto create = [&lesson](engine::Container& requester) {
    return requester.Create<PopupTutorialPresenter>(lesson.type, std::string(lesson.stepName), lesson.popup);
  };
  // Bound without an id, so the lessons stand side by side under BaseGameplayTutorial and are told
  // apart by their TutorialType.
  module.Bind<BaseGameplayTutorial>().ToFactory(create).AsTransient();
}

}  // namespace

void LessonsInstaller::InstallBindings(Module& module) const {
  for (const Lesson& lesson : kLessons) BindLesson(module, lesson);
  module.Bind<BaseGameplayTutorial>().To<ContentOverflowTutorialPresenter>().AsTransient();
  BindPopup(module, Routes::TutorialWelcomePopup, {"Popups/Tutorial/TutorialWelcomePopup"});
  // This popup and the two below have presenter classes that fix their own style, so the route is
  // all they need here.
  BindScreen<TutorialGiftPopupPresenter>(module, Routes::TutorialGiftPopup);
  BindScreen<HardLevelPopupPresenter>(module, Routes::HardLevelPopup);
  BindScreen<StarLevelPopupPresenter>(module, Routes::StarLevelPopup);
}

}  // namespace game
