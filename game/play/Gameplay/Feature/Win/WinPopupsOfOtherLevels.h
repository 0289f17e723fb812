/*
 * Each popup here derives from the ordinary one and differs mainly in GoOn, which decides where
 * the next button leads. The two event popups share a base that takes their text prefix and album
 * as arguments, so that they differ in these and in whether the tournament comes first. The
 * tutorial popup also extends the quote animation, and keeps the highlight made there until GoOn
 * hides it.
 */
#pragma once

#include "game/base/NavigationModule/Infrastructure/NavigationRoutes.h"
#include "game/events/StoryEventModule/Infrastructure/IBaseStoryEventService.h"
#include "game/events/StoryEventModule/Infrastructure/IStoryEventLevels.h"
#include "game/online/RemoteResourcesModule/Infrastructure/IRemoteResourcesGroup.h"
#include "game/outside/ABTestingModule/Infrastructure/TutorialBehaviors.h"
#include "game/play/Gameplay/Feature/Win/GameplayWinPopupPresenter.h"

// The win popups of the levels that lead elsewhere than the journey's.
namespace game {

// Back to the calendar, where the day is won.
class DailyChallengeGameplayWinPopupPresenter final : public GameplayWinPopupPresenter {
 public:
  using GameplayWinPopupPresenter::GameplayWinPopupPresenter;

 protected:
  // Shows the tournament's popup if there is something to show, then opens the calendar with the
  // request to complete the selected day.
  Task<> GoOn(CancellationToken token) override;
};

// Has the picture and the words of the event, and leads back to its album.
class EventGameplayWinPopupPresenter : public GameplayWinPopupPresenter {
 protected:
  // `textPrefix` must end with a slash, as the event's name is appended to it directly. The
  // services are kept as references and must outlive the popup.
  EventGameplayWinPopupPresenter(PopupServices& services, std::shared_ptr<WinPopupServices> winPopupServices,
                                 IBaseStoryEventService& storyEventService,
                                 IStoryEventLevelService& storyEventLevelService,
                                 IRemoteResourcesGroupProvider& remoteResourcesGroupProvider, std::string textPrefix,
                                 game::Route album)
      : GameplayWinPopupPresenter(services, std::move(winPopupServices)),
        _storyEventService(storyEventService),
        _storyEventLevelService(storyEventLevelService),
        _remoteResourcesGroupProvider(remoteResourcesGroupProvider),
        _textPrefix(std::move(textPrefix)),
        _album(album) {}

  // Runs the ordinary preparation first, then adds the event's icon to the view's icon container.
  void Prepare(GameWinPopupView& view) override;
  // Those of an ordinary level where the event is over.
  std::string LevelCompleteTitle() const override;
  // Falls back on the ordinary text only without an event. Where the event is active but its text
  // is missing, the result is empty.
  std::string LevelCompletedText() const override;
  // Opens the album and asks it to play the progress of the last level. The tournament is left out
  // here; a popup that wants it awaits it before calling this.
  Task<> GoOn(CancellationToken token) override;

 private:
  // Gives the id of one of the event's texts, or an empty string where no event is active. Callers
  // must test for that before they look it up.
  std::string TextId(const std::string& name) const;

  // Asked anew at each use instead of keeping the event, since it may end while the popup lives.
  IBaseStoryEventService& _storyEventService;
  IStoryEventLevelService& _storyEventLevelService;
  // Finds the group that the event names; its icon is taken from what has been preloaded.
  IRemoteResourcesGroupProvider& _remoteResourcesGroupProvider;
  const std::string _textPrefix;
  // The route of the popup to which GoOn returns.
  const game::Route _album;
};
// The popup of story events, and the one of the two that lets the tournament show its result
// before the album opens.
class StoryEventGameplayWinPopupPresenter final : public EventGameplayWinPopupPresenter {
 public:
  // The Id names the kind of event, because both kinds use the same level service interface and
  // the type alone could not tell them apart.
  StoryEventGameplayWinPopupPresenter(PopupServices& services, std::shared_ptr<WinPopupServices> winPopupServices,
                                      IStoryEventService& storyEventService,
                                      engine::Id<StoryEventType::Story, IStoryEventLevelService> storyEventLevelService,
                                      IRemoteResourcesGroupProvider& remoteResourcesGroupProvider)
      : EventGameplayWinPopupPresenter(services, std::move(winPopupServices), storyEventService, storyEventLevelService,
                                       remoteResourcesGroupProvider, "story_event/",
                                       NavigationRoutes::StoryEventPopup) {}

 protected:
  Task<> GoOn(CancellationToken token) override;
};
// Takes GoOn as it is from the event base, so its next button leads straight to the album, without
// the tournament.
class HolidayStoryEventGameplayWinPopupPresenter final : public EventGameplayWinPopupPresenter {
 public:
  HolidayStoryEventGameplayWinPopupPresenter(PopupServices& services,
                                             std::shared_ptr<WinPopupServices> winPopupServices,
                                             IHolidayStoryEventService& storyEventService,
                                             engine::Id<StoryEventType::Holiday, IStoryEventLevelService> levels,
                                             IRemoteResourcesGroupProvider& remoteResourcesGroupProvider)
      : EventGameplayWinPopupPresenter(services, std::move(winPopupServices), storyEventService, levels,
                                       remoteResourcesGroupProvider, "holiday_story_event/",
                                       NavigationRoutes::HolidayStoryEventPopup) {}
};

// The very first level, which ends with the gift of its tutorial. After it comes the lobby or at once the next level.
class GameplayTutorialWinPopupPresenter final : public GameplayWinPopupPresenter {
 public:
  // The start level behaviour decides two things together: whether the next button is highlighted,
  // and whether the lobby follows.
  GameplayTutorialWinPopupPresenter(PopupServices& services, std::shared_ptr<WinPopupServices> winPopupServices,
                                    std::shared_ptr<TutorialServices> tutorialServices,
                                    ITutorialStartLevelBehavior& tutorialStartLevelBehavior)
      : GameplayWinPopupPresenter(services, std::move(winPopupServices)),
        _tutorials(std::move(tutorialServices)),
        _tutorialStartLevelBehavior(tutorialStartLevelBehavior) {}

 protected:
  // Lets the ordinary animation end before the highlight is made.
  Task<> ShowFinalQuoteAnimation(CancellationToken token) override;
  // Hides the highlight, shows the gift of the tutorial and then leaves, completing a tutorial
  // step on either side of the gift.
  Task<> GoOn(CancellationToken token) override;

 private:
  // Throws where the item can't be created, so it is to be called where a failure may be passed
  // over.
  Task<> ShowHighlight(CancellationToken token);
  // Does nothing where the popup was opened without a tutorial presenter among its parameters.
  void CompleteStep() const;

  const std::shared_ptr<TutorialServices> _tutorials;
  ITutorialStartLevelBehavior& _tutorialStartLevelBehavior;
  // Empty until ShowHighlight has made it, and it stays so where the highlight is switched off or
  // failed. Test it before use.
  Ref<BaseTutorialItemView> _highlight;
};

}  // namespace game
