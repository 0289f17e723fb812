/*
 * Builds and plays the tutorial cards of the albums. InitializeTutorial() creates the cards from
 * the preloaded assets of the active event, and GetTutorialSteps() wraps them in functions that
 * run later and wait until the player interacts. The cards all go through CreateCard(), which
 * remembers them for Dispose(). The holiday album adds a step without a card, and the pointer uses
 * a single card and then switches the album's tab.
 */
#include "game/events/StoryEventModule/Feature/Album/StoryEventAlbumTutorials.h"

#include "game/base/GameCommon/Infrastructure/AudioSoundParams.h"

namespace game {

using Names = HolidayStoryEventRemoteResourceNames;

BaseAlbumTutorialPresenter::Card BaseAlbumTutorialPresenter::CreateCard(const std::string& name,
                                                                        const LocalizationArgs& localizationArgs) {
  const auto event = _tools.event.ActiveStoryEvent();
  const Card card = event ? _tools.groups.GetGroup(event->remoteResourcesGroup)
                                .InstantiatePreloadedGameObject<InteractableTutorialItemView>(name, Container())
                          : Card();
  // A missing event and a missing asset both arrive here as an empty card. Throwing ends
  // InitializeTutorial() before a step can refer to it.
  if (!card) throw std::runtime_error("The event has no " + name);
  card->LocalizationComponent()->Localize(Services().l12, localizationArgs);
  _cards.push_back(card);
  return card;
}

void BaseAlbumTutorialPresenter::Dispose() {
  BaseTutorialPresenter::Dispose();
  // The list is emptied before the cards are disposed of, so a second Dispose() finds none left.
  for (const Card& card : std::exchange(_cards, {}))
    if (card) card->Dispose();
}

Task<> BaseStoryEventAlbumTutorialPresenter::InitializeTutorial(CancellationToken) {
  const LocalizationArgs args{{"TotalEventDays", std::to_string(TotalEventDays())}};
  // Cards of an earlier run are dropped, because the steps pick theirs by index and would
  // otherwise find the old ones first.
  _steps.clear();
  for (const std::string& name : Names::AllAlbumTutorialResourcesNames) _steps.push_back(CreateCard(name, args));
  return CompletedTask();
}

std::vector<BaseTutorialPresenter::Step> BaseStoryEventAlbumTutorialPresenter::GetTutorialSteps() {
  std::vector<Step> steps;
  // The index is captured, not the card, so _steps is read only when the step runs.
  // InitializeTutorial() must have filled it by then, in the order of the same names.
  for (size_t i = 0; i < Names::AllAlbumTutorialResourcesNames.size(); ++i)
    steps.push_back([this, i](CancellationToken token) { return ShowCard(_steps[i], token); });
  return steps;
}

// The card is taken by value, so the coroutine holds its own reference while it waits.
Task<> BaseStoryEventAlbumTutorialPresenter::ShowCard(Card card, CancellationToken token) {
  co_await card->ShowAndWaitForInteract(token);
  _feedback.Play(AudioSoundParams::GameButtonClick, VibrationPattern::Selection);
}

std::vector<std::string> StoryEventAlbumTutorialPresenter::GetTutorialStepsNames() {
  return {"133_tutorial story how it works", "134_tutorial story open image", "135_tutorial event 5 pages",
          "136_tutorial story limited time"};
}

int StoryEventAlbumTutorialPresenter::TotalEventDays() const {
  return dynamic_cast<const StoryEventModel&>(*_storyEvent.ActiveStoryEvent()).lifetime;
}

std::vector<BaseTutorialPresenter::Step> HolidayStoryEventAlbumTutorialPresenter::GetTutorialSteps() {
  std::vector<Step> steps = BaseStoryEventAlbumTutorialPresenter::GetTutorialSteps();
  steps.push_back([](CancellationToken) { return CompletedTask(); });  // the gift, which the album brings afterwards
  return steps;
}

std::vector<std::string> HolidayStoryEventAlbumTutorialPresenter::GetTutorialStepsNames() {
  return {"192_tutorial holiday  how it works", "193_tutorial holiday each part", "194_tutorial holiday open image",
          "195_tutorial holiday limited time", "196_tutorial holiday get present"};
}

int HolidayStoryEventAlbumTutorialPresenter::TotalEventDays() const {
  // Division cuts off the started day: 200000 seconds left give 2, and less than 86400 give 0. An
  // active event is required.
  return static_cast<int>(_holiday.ActiveHolidayEvent()->timeLeft->Value() / 86400);
}

void HolidayChapterPointerPresenter::Initialize(IStoryEventAlbum& album) {
  BaseAlbumTutorialPresenter::Initialize(album);
  _album = &album;
}

Task<> HolidayChapterPointerPresenter::InitializeTutorial(CancellationToken) {
  _pointer = CreateCard(Names::ChapterTutorialStep1);
  // The album comes from Initialize(), which therefore has to run first.
  _pointer->SetTarget(_album->PlayButtonPosition());
  return CompletedTask();
}

std::vector<BaseTutorialPresenter::Step> HolidayChapterPointerPresenter::GetTutorialSteps() {
  return {[this](CancellationToken token) { return Point(token); }};
}

Task<> HolidayChapterPointerPresenter::Point(CancellationToken token) {
  co_await _pointer->ShowAndWaitForInteract(token);
  _album->SelectTabVirtually(1);
}

}  // namespace game
