#pragma once

#include "game/events/DailyChallengeModule/Infrastructure/IDailyChallengeWidgetPresenter.h"
#include "game/events/DailyMissionOfferModule/Infrastructure/IDailyMissionOfferSectionLobbyPresenter.h"
#include "game/events/StoryEventModule/Infrastructure/IBaseStoryEventService.h"
#include "game/events/Tournament/Infrastructure/ITournamentWidgetPresenter.h"
#include "game/lobby/Lobby/Feature/Tutorials/BaseLobbyTutorial.h"
#include "game/online/RemoteResourcesModule/Infrastructure/IRemoteResourcesGroup.h"

// Tutorials that introduce a widget of the lobby as soon as it opens.
namespace game {

// The missions fold out and in.
class LobbyDailyMissionOfferTutorialPresenter final : public BaseLobbyTutorial {
 public:
  LobbyDailyMissionOfferTutorialPresenter(std::shared_ptr<TutorialServices> services, INavigation& navigation)
      : BaseLobbyTutorial(std::move(services)), _navigation(navigation) {}
  game::TutorialType TutorialType() const override { return TutorialType::DailyMissionOffer; }
  void Dispose() override;

 protected:
  std::vector<std::string> GetTutorialStepsNames() override;
  std::vector<Step> GetTutorialSteps() override;
  Task<> InitializeTutorial(CancellationToken token) override;

 private:
  Task<> FoldOut(CancellationToken token);
  Task<> FoldIn(CancellationToken token);

  INavigation& _navigation;
  Ref<IInteractableTutorialItem> _missions;
  Ref<IInteractableTutorialItem> _foldButton;
  std::shared_ptr<IDailyMissionOfferSectionLobbyPresenter> _widget;
};

// The daily challenge opens.
class LobbyDailyChallengeOfferTutorialPresenter final : public BaseLobbyTutorial {
 public:
  LobbyDailyChallengeOfferTutorialPresenter(std::shared_ptr<TutorialServices> services, INavigation& navigation)
      : BaseLobbyTutorial(std::move(services)), _navigation(navigation) {}
  game::TutorialType TutorialType() const override { return TutorialType::DailyChallengeOfferLobby; }

 protected:
  std::vector<std::string> GetTutorialStepsNames() override { return {"070_dc popup show", "071_dc tap play"}; }
  std::vector<Step> GetTutorialSteps() override;
  Task<> InitializeTutorial(CancellationToken token) override;

 private:
  Task<> UnlockWidgetAndHighlight(CancellationToken token);

  INavigation& _navigation;
  Ref<IHighlightObjectTutorialItem> _highlight;
};

// Says where an event waits that has just begun. The highlight comes with the event's own pictures.
class BaseStoryEventOfferTutorial : public BaseLobbyTutorial {
 public:
  game::TutorialType TutorialType() const override { return _tutorialType; }
  void Dispose() override;

 protected:
  BaseStoryEventOfferTutorial(std::shared_ptr<TutorialServices> services, INavigation& navigation,
                              IBaseStoryEventService& storyEventService, IRemoteResourcesGroupProvider& groups,
                              game::TutorialType tutorialType, Route welcomePopup, std::string offerName,
                              std::vector<std::string> stepNames)
      : BaseLobbyTutorial(std::move(services)),
        _navigation(navigation),
        _storyEventService(storyEventService),
        _groups(groups),
        _tutorialType(tutorialType),
        _welcomePopup(std::move(welcomePopup)),
        _offerName(std::move(offerName)),
        _stepNames(std::move(stepNames)) {}

  std::vector<std::string> GetTutorialStepsNames() override { return _stepNames; }
  std::vector<Step> GetTutorialSteps() override;
  Task<> InitializeTutorial(CancellationToken token) override;

 private:
  Task<> HighlightWidget(CancellationToken token);

  INavigation& _navigation;
  IBaseStoryEventService& _storyEventService;
  IRemoteResourcesGroupProvider& _groups;
  const game::TutorialType _tutorialType;
  const Route _welcomePopup;
  const std::string _offerName;
  const std::vector<std::string> _stepNames;
  Ref<HighlightObjectTutorialItem> _highlight;
};
class LobbyStoryEventOfferTutorialPresenter final : public BaseStoryEventOfferTutorial {
 public:
  LobbyStoryEventOfferTutorialPresenter(std::shared_ptr<TutorialServices> services, INavigation& navigation,
                                        IStoryEventService& storyEventService, IRemoteResourcesGroupProvider& groups);
};
class LobbyV2HolidayStoryEventOfferTutorialPresenter final : public BaseStoryEventOfferTutorial {
 public:
  LobbyV2HolidayStoryEventOfferTutorialPresenter(std::shared_ptr<TutorialServices> services, INavigation& navigation,
                                                 IHolidayStoryEventService& storyEventService,
                                                 IRemoteResourcesGroupProvider& groups);
};

// The tournament opens.
class LobbyTournamentWelcomeTutorialPresenter final : public BaseLobbyTutorial {
 public:
  LobbyTournamentWelcomeTutorialPresenter(std::shared_ptr<TutorialServices> services, INavigation& navigation)
      : BaseLobbyTutorial(std::move(services)), _navigation(navigation) {}
  game::TutorialType TutorialType() const override { return TutorialType::WelcomeToTournament; }

 protected:
  std::vector<std::string> GetTutorialStepsNames() override {
    return {"170_tournament popup", "171_tournament unlocked"};
  }
  std::vector<Step> GetTutorialSteps() override;
  Task<> InitializeTutorial(CancellationToken token) override;

 private:
  INavigation& _navigation;
  std::shared_ptr<ITournamentWidgetPresenter> _widget;
};

// Leads into the first tournament.
class LobbyTournamentFirstEntryTutorialPresenter final : public BaseLobbyTutorial {
 public:
  explicit LobbyTournamentFirstEntryTutorialPresenter(std::shared_ptr<TutorialServices> services)
      : BaseLobbyTutorial(std::move(services)) {}
  game::TutorialType TutorialType() const override { return TutorialType::TournamentFirstEntry; }

 protected:
  std::vector<std::string> GetTutorialStepsNames() override { return {"172_tournament pointed finger"}; }
  std::vector<Step> GetTutorialSteps() override;
  Task<> InitializeTutorial(CancellationToken token) override;

 private:
  Task<> HighlightWidget(CancellationToken token);

  std::shared_ptr<ITournamentWidgetPresenter> _widget;
  Ref<IHighlightObjectTutorialItem> _highlight;
  Ref<IInteractableTutorialItem> _tapArea;
};

}  // namespace game
