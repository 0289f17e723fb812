/*
 * Declares the tutorials around the play, multiplayer and profile buttons. The two play button
 * tutorials share one base and differ only in their type and step name. The other two lead through
 * popups and need the navigation to open them and the tutorial service to mark themselves as
 * completed. In all of them InitializeTutorial prepares the items, the steps then use them, and
 * Dispose may come at any point in between.
 */
#pragma once

#include "game/lobby/Lobby/Feature/Tutorials/BaseLobbyTutorial.h"
#include "game/play/TutorialModule/Infrastructure/ITutorialService.h"

// Tutorials that point at the buttons of the lobby.
namespace game {

// A frame and a hand on the play button, until the next press anywhere.
class BaseLobbyPlayButtonTutorial : public BaseLobbyTutorial {
 public:
  // Inside the class the bare name TutorialType finds this method, so the return type has to be
  // written with its namespace.
  game::TutorialType TutorialType() const override { return _tutorialType; }

 protected:
  // Protected: the type and the step name are fixed by the subclasses, which otherwise add
  // nothing.
  BaseLobbyPlayButtonTutorial(std::shared_ptr<TutorialServices> services, game::TutorialType tutorialType,
                              std::string stepName)
      : BaseLobbyTutorial(std::move(services)), _tutorialType(tutorialType), _stepName(std::move(stepName)) {}

  // A single name for the single step.
  std::vector<std::string> GetTutorialStepsNames() override { return {_stepName}; }
  std::vector<Step> GetTutorialSteps() override;
  Task<> InitializeTutorial(CancellationToken token) override;

 private:
  Task<> ShowPlayButtonHighlight(CancellationToken token);

  const game::TutorialType _tutorialType;
  const std::string _stepName;
  // Filled by InitializeTutorial and used by the step without a check, as is the hint below.
  Ref<IHighlightObjectTutorialItem> _highlight;
  Ref<IInteractiveHintTutorialItem> _hint;
};
// LobbyTutorialTriggers picks this one after exactly one completed level, with the shorter delay
// before it.
class LobbyAutoPlayTapButtonTutorial final : public BaseLobbyPlayButtonTutorial {
 public:
  explicit LobbyAutoPlayTapButtonTutorial(std::shared_ptr<TutorialServices> services)
      : BaseLobbyPlayButtonTutorial(std::move(services), TutorialType::AutoPlayTapButton, "018_start 2nd tutorial") {}
};
// Chosen after exactly two completed levels, with the longer delay. What it shows is the same as
// in the first.
class LobbyAutoPlayTapButtonTimeoutTutorial final : public BaseLobbyPlayButtonTutorial {
 public:
  explicit LobbyAutoPlayTapButtonTimeoutTutorial(std::shared_ptr<TutorialServices> services)
      : BaseLobbyPlayButtonTutorial(std::move(services), TutorialType::AutoPlayTapButtonTimeout,
                                    "032_start 3nd level") {}
};

// Welcomes to the duels, and opens their button. It counts as seen from its gift on: nobody gets that twice.
class LobbyMultiplayerTapButtonTutorial final : public BaseLobbyTutorial {
 public:
  LobbyMultiplayerTapButtonTutorial(std::shared_ptr<TutorialServices> services, INavigation& navigation,
                                    ITutorialService& tutorialService)
      : BaseLobbyTutorial(std::move(services)), _navigation(navigation), _tutorialService(tutorialService) {}
  // In front of :: only types and namespaces are looked up, so here the bare name means the type
  // although the method is called the same.
  game::TutorialType TutorialType() const override { return TutorialType::MultiplayerTapButton; }
  // Overridden because an open popup belongs to the navigation and would outlast the base class's
  // cleanup.
  void Dispose() override;

 protected:
  std::vector<std::string> GetTutorialStepsNames() override;
  std::vector<Step> GetTutorialSteps() override;
  // The steps consist of popups and a call to the button, so there are no items to create.
  Task<> InitializeTutorial(CancellationToken) override { return CompletedTask(); }

 private:
  // Shows one popup at a time: there is room for a single route, and a second call during the
  // first would overwrite it.
  Task<> ShowOwnPopup(Route route, NavigationOptions options, CancellationToken token);

  INavigation& _navigation;
  ITutorialService& _tutorialService;
  // Holds a value while a popup of this tutorial is open, or after its wait was broken off, until
  // Dispose takes it.
  std::optional<Route> _activeRoute;
};

// Leads into the profile. It counts as seen from its beginning on: nobody is led there twice.
class LobbyProfileTutorialPresenter final : public BaseLobbyTutorial {
 public:
  LobbyProfileTutorialPresenter(std::shared_ptr<TutorialServices> services, INavigation& navigation,
                                ITutorialService& tutorialService)
      : BaseLobbyTutorial(std::move(services)), _navigation(navigation), _tutorialService(tutorialService) {}
  game::TutorialType TutorialType() const override { return TutorialType::Profile; }

 protected:
  std::vector<std::string> GetTutorialStepsNames() override;
  std::vector<Step> GetTutorialSteps() override;
  // Also blocks input for the lobby. UnblockInput in the last step, or Dispose if it comes sooner,
  // ends that.
  Task<> InitializeTutorial(CancellationToken token) override;

 private:
  // Keeps the lobby's popup beneath the new one and ends when the new one has closed.
  Task<> ShowOnTop(Route route, CancellationToken token);
  // Ends after the button has been clicked, so the next popup follows the click.
  Task<> WaitForTap(CancellationToken token);

  INavigation& _navigation;
  ITutorialService& _tutorialService;
  Ref<IHighlightObjectTutorialItem> _highlight;
  // The area that takes the player's tap in place of the blocked lobby.
  Ref<IInteractableTutorialItem> _tapArea;
};

}  // namespace game
