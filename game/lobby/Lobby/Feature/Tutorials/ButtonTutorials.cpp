/*
 * Holds the steps of three kinds of tutorial: the highlighted play button, the welcome to
 * multiplayer and the tour to the profile. Each hands over a list of step functions that return
 * tasks; the items they show are created beforehand in InitializeTutorial. Popups are shown
 * through ShowPopup of the base, so such a step lasts until its popup has closed. Two of the
 * tutorials mark themselves as completed in the middle of their run or at its start, not at the
 * end.
 */
#include "game/lobby/Lobby/Feature/Tutorials/ButtonTutorials.h"

#include "game/base/NavigationModule/Infrastructure/NavigationRoutes.h"
#include "game/duels/MultiplayerCore/Infrastructure/IMultiplayerFeatureStatus.h"

namespace game {

// The lambda isn't a coroutine itself but returns the task of a member function. That task needs
// the tutorial to stay alive, not the lambda.
std::vector<BaseTutorialPresenter::Step> BaseLobbyPlayButtonTutorial::GetTutorialSteps() {
  return {[this](auto token) { return ShowPlayButtonHighlight(token); }};
}

Task<> BaseLobbyPlayButtonTutorial::InitializeTutorial(CancellationToken token) {
  _highlight = co_await Create<IHighlightObjectTutorialItem>(
      LobbyTutorialItemNames::HighlightPlayButtonLobbyV1TutorialItem, token);
  _hint = co_await Create<IInteractiveHintTutorialItem>(TutorialItemNames::InteractiveHintAnimationTutorialItem, token);
}

Task<> BaseLobbyPlayButtonTutorial::ShowPlayButtonHighlight(CancellationToken token) {
  const ILobbyPlayButtonPresenter& button = Lobby().LobbyPlayButtonPresenter();
  // The positions are read when the step runs, not when the items are created, so they fit the
  // button as it stands then.
  _highlight->SetTarget(button.GetButtonPosition());
  _hint->SetTarget(button.GetButtonRightPosition());
  _hint->SetRotation(180, 180, 195);
  // The hint's wait decides how long the step lasts, and the highlight is tied to it.
  co_await ShowDuring(_hint->ShowAndWaitForInteraction(token), token, _highlight);
}

// One name for each step of GetTutorialSteps, in the same order. A step added or moved there needs
// the same change here.
std::vector<std::string> LobbyMultiplayerTapButtonTutorial::GetTutorialStepsNames() {
  return {"101_duel start screen", "102_duel welcome reward", "103_duel feature button activate"};
}
std::vector<BaseTutorialPresenter::Step> LobbyMultiplayerTapButtonTutorial::GetTutorialSteps() {
  // The second step runs after this function has returned, so its lambda takes a copy along.
  constexpr WelcomeGiftPopupOptions kGift{100, 1};
  return {[this](auto token) {
            return ShowOwnPopup(NavigationRoutes::MultiplayerWelcomePopup, NavigationOptions().KeepMemory(), token);
          },
          [this, kGift](auto token) {
            // Stands before the popup is opened. Placed after it, a cancel while the gift is
            // showing would leave the tutorial uncompleted.
            _tutorialService.CompleteTutorial(TutorialType());
            return ShowOwnPopup(NavigationRoutes::MultiplayerWelcomeGiftPopup,
                                NavigationOptions({{kWelcomeGiftPopupOptions, kGift}}).KeepMemory(), token);
          },
          [this](auto) {
            // Reached only once the gift popup has closed, since the step before lasts that long.
            Lobby().LobbyMultiplayerButtonPresenter().UnlockButton();
            return CompletedTask();
          }};
}

Task<> LobbyMultiplayerTapButtonTutorial::ShowOwnPopup(Route route, NavigationOptions options,
                                                       CancellationToken token) {
  // Noted before the await, so that Dispose knows which popup to close if the tutorial ends while
  // it is open.
  _activeRoute = route;
  co_await ShowPopup(_navigation, route, options, token);
  // Skipped when the await throws. The route then stays noted, and Dispose tries to close the
  // popup.
  _activeRoute.reset();
}

void LobbyMultiplayerTapButtonTutorial::Dispose() {
  BaseLobbyTutorial::Dispose();
  // The exchange empties the field before closing, so a second Dispose finds no route and doesn't
  // try again.
  if (const auto route = std::exchange(_activeRoute, std::nullopt)) _navigation.TryToClose(*route);
}

std::vector<std::string> LobbyProfileTutorialPresenter::GetTutorialStepsNames() {
  return {"150_tutorial profile vexlo", "151_tutorial profile icon", "152_tutorial profile tap",
          "153_tutorial profile name", "154_tutorial profile character"};
}
std::vector<BaseTutorialPresenter::Step> LobbyProfileTutorialPresenter::GetTutorialSteps() {
  return {[this](auto token) { return ShowOnTop(NavigationRoutes::ProfileWelcomePopup, token); },
          [this](auto token) {
            // The step ends at once and leaves the highlight on, so that it is still there while
            // the next step waits for the tap.
            _highlight->Show(token);
            return CompletedTask();
          },
          [this](auto token) { return WaitForTap(token); },
          [this](auto token) {
            // Taken away before the name popup opens, as nothing points at the button any more.
            _highlight->Hide(token);
            return ShowOnTop(NavigationRoutes::ProfileTutorialNamePopup, token);
          },
          [this](auto token) {
            // The block from InitializeTutorial holds through the first four steps and is released
            // just before the last popup opens.
            UnblockInput();
            return ShowOnTop(NavigationRoutes::ProfileTutorialTabsPopup, token);
          }};
}

Task<> LobbyProfileTutorialPresenter::InitializeTutorial(CancellationToken token) {
  // Comes before the first await, so the tutorial counts as completed even if creating the items
  // is cancelled or fails.
  _tutorialService.CompleteTutorial(TutorialType());
  // Set before the items are created, so that taps are already held off during that wait.
  BlockInput();
  _highlight = co_await Create<IHighlightObjectTutorialItem>(
      LobbyTutorialItemNames::HighlightProfileIconButtonTutorialItem, token);
  _tapArea = co_await Create<IInteractableTutorialItem>(TutorialItemNames::InteractableScreenTutorialItem, token);
  _highlight->SetTarget(Lobby().ProfileButtonIconPresenter().GetButtonPosition());
}

Task<> LobbyProfileTutorialPresenter::WaitForTap(CancellationToken token) {
  IProfileButtonIconPresenter& button = Lobby().ProfileButtonIconPresenter();
  co_await _tapArea->ShowAndWaitForInteract(button.ButtonInteractionAreaTransform(), token);
  // The tap is caught by the tutorial's own tap area, so the button is clicked from here to do its
  // usual work.
  button.ClickButton();
}

Task<> LobbyProfileTutorialPresenter::ShowOnTop(Route route, CancellationToken token) {
  return ShowPopup(_navigation, route, NavigationOptions().KeepMemory().OnTop(), std::move(token));
}

}  // namespace game
