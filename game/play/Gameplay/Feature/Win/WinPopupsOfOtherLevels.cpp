/*
 * Changes single steps of the ordinary win popup for daily challenges, events and the tutorial,
 * and calls the base for what stays the same. Event popups look up the active event whenever they
 * need its picture or words, and fall back on the base's texts where there is none. The next
 * button ends in GoOn, which first awaits what is still to be shown and navigates last.
 */
#include "game/play/Gameplay/Feature/Win/WinPopupsOfOtherLevels.h"

#include "game/base/Helpers/Infrastructure/Attempt.h"
#include "game/base/NavigationModule/Infrastructure/NavigationParams.h"
#include "game/play/Gameplay/Feature/Tutorials/GameplayTutorialItems.h"
#include "game/play/Gameplay/Infrastructure/IGameplayTutorialPresenter.h"

namespace game {

Task<> DailyChallengeGameplayWinPopupPresenter::GoOn(CancellationToken token) {
  // Awaited first, since the tournament popup has to be closed before the calendar opens.
  co_await TryShowTournamentWinFlow(token);
  const NavigationOptions options({{NavigationParams::CompleteSelectedDay, true}});
  co_await ReturnTo(NavigationRoutes::DailyChallengeCalendarPopup, options, token);
}

void EventGameplayWinPopupPresenter::Prepare(GameWinPopupView& view) {
  GameplayWinPopupPresenter::Prepare(view);
  const auto event = _storyEventService.ActiveStoryEvent();
  // Without an event, or with one that names no resource group, the icon is left out and the popup
  // is otherwise the ordinary one.
  if (!event || event->remoteResourcesGroup.empty()) return;
  _remoteResourcesGroupProvider.GetGroup(event->remoteResourcesGroup)
      .InstantiatePreloadedGameObject("WinPopupIcon", view.iconsContainerTransform);
}

std::string EventGameplayWinPopupPresenter::TextId(const std::string& name) const {
  // Joins prefix, event and name: "story_event/", "spring" and "completed_text" give
  // "story_event/spring/win_popup/completed_text". An empty result tells the callers that no event
  // is active.
  const auto event = _storyEventService.ActiveStoryEvent();
  return event ? _textPrefix + event->eventName + "/win_popup/" + name : "";
}

std::string EventGameplayWinPopupPresenter::LevelCompleteTitle() const {
  const std::string id = TextId("complete_level_number_text");
  if (id.empty()) return GameplayWinPopupPresenter::LevelCompleteTitle();
  // The number comes from the event's own chapter, not from the level model. An id without a text
  // gives an empty title.
  const int levels = _storyEventLevelService.GetLastCompletedChapterLevelNumber();
  return Services().l12.Format(id, {std::to_string(levels)}).value_or("");
}

std::string EventGameplayWinPopupPresenter::LevelCompletedText() const {
  const std::string id = TextId("completed_text");
  return id.empty() ? GameplayWinPopupPresenter::LevelCompletedText() : Services().l12[id].value_or("");
}

Task<> EventGameplayWinPopupPresenter::GoOn(CancellationToken token) {
  return ReturnTo(_album, NavigationOptions({{NavigationParams::PlayLastLevelProgress, true}}), std::move(token));
}

Task<> StoryEventGameplayWinPopupPresenter::GoOn(CancellationToken token) {
  co_await TryShowTournamentWinFlow(token);
  co_await EventGameplayWinPopupPresenter::GoOn(token);
}

Task<> GameplayTutorialWinPopupPresenter::ShowFinalQuoteAnimation(CancellationToken token) {
  co_await GameplayWinPopupPresenter::ShowFinalQuoteAnimation(token);
  // Comes after the quote, so that the button is pointed out only once the quote has been shown.
  // ShowHighlight throws where its item can't be created, hence the Attempt around it.
  if (_tutorialStartLevelBehavior.IsActive()) co_await Attempt(ShowHighlight(token), token);
}

Task<> GameplayTutorialWinPopupPresenter::ShowHighlight(CancellationToken token) {
  const auto prefab = co_await _tutorials->items->Create(GameplayTutorialItemNames::HighlightWinPopupNextButton, token);
  // The popup may have been closed while the item loaded. Checked before the null test, so that a
  // cancelled load is not reported as a missing highlight.
  engine::ThrowIfCancelled(token);
  if (!prefab) throw std::logic_error("The highlight of the next button was not created");
  _highlight = engine::Instantiate(_tutorials->container, prefab, PopupView()->Owner());
  // Only an item that can point at something gets a target, and it gets it before it is shown.
  // Others appear where they were instantiated.
  if (const auto highlight = dynamic_cast<IHighlightObjectTutorialItem*>(_highlight.Get()))
    highlight->SetTarget(PopupView()->centerNextButtonTransform->WorldPosition());
  _highlight->Show(token);
}

Task<> GameplayTutorialWinPopupPresenter::GoOn(CancellationToken token) {
  // One step is completed before the gift is shown and another after it, so the two calls are no
  // repetition.
  CompleteStep();
  if (_highlight) _highlight->Hide(token);
  co_await Attempt(_tutorials->manager.ShowCompleteResult(TutorialType::BasicGameplay, token), token);
  CompleteStep();
  // The same switch that allowed the highlight decides the way on: active leads to the lobby,
  // otherwise the gameplay scene opens again.
  if (_tutorialStartLevelBehavior.IsActive())
    co_await NavigateToLobby(token);
  else
    co_await WinServices().transitions.Navigate(NavigationRoutes::GameplayScene);
}

void GameplayTutorialWinPopupPresenter::CompleteStep() const {
  if (const auto tutorial = Parameter(kTutorialPresenterParameter)) tutorial->CompleteCustomTutorialStep();
}

}  // namespace game
