/*
 * Layers the album tutorials: the lowest class turns assets of the active event into cards inside
 * the album and disposes of them, the next one plays a list of cards in order, and the final
 * classes supply step names, a tutorial type and the number of days. The chapter pointer skips the
 * middle layer and acts back on the album. Initialize() gives the cards their container, so it has
 * to precede their creation.
 */
#pragma once

#include "engine/core/Vector2.h"
#include "game/base/GameCommon/Infrastructure/PopupServices.h"
#include "game/events/StoryEventModule/Feature/StoryEventTools.h"
#include "game/play/TutorialModule/Infrastructure/BaseTutorialPresenter.h"

// The lessons of albums. Their cards come with the event.
namespace game {

// What lessons need of an album.
class IStoryEventAlbum {
 public:
  virtual ~IStoryEventAlbum() = default;
  virtual Ref<SceneObject> TutorialParentTransform() const = 0;
  virtual engine::Vector2 PlayButtonPosition() const = 0;
  // As if the player had tapped the tab.
  virtual void SelectTabVirtually(int index) = 0;
};

class BaseAlbumTutorialPresenter : public BaseTutorialPresenter {
 public:
  // Before it plays.
  virtual void Initialize(IStoryEventAlbum& album) { SetContainer(album.TutorialParentTransform()); }
  void Dispose() override;

 protected:
  using Card = Ref<InteractableTutorialItemView>;

  BaseAlbumTutorialPresenter(std::shared_ptr<TutorialServices> services, StoryEventTools& tools)
      : BaseTutorialPresenter(std::move(services)), _tools(tools) {}

  // A tutorial that lacks a card isn't begun.
  Card CreateCard(const std::string& name, const LocalizationArgs& localizationArgs = {});

 private:
  StoryEventTools& _tools;
  // Holds each card that CreateCard() made until Dispose(). Derived classes keep further
  // references but needn't dispose of them.
  std::vector<Card> _cards;
};

// Explains an album with four cards, when the player opens the first one of its kind.
class BaseStoryEventAlbumTutorialPresenter : public BaseAlbumTutorialPresenter {
 protected:
  BaseStoryEventAlbumTutorialPresenter(std::shared_ptr<TutorialServices> services, StoryEventTools& tools,
                                       IPopupFeedback& feedback)
      : BaseAlbumTutorialPresenter(std::move(services), tools), _feedback(feedback) {}

  std::vector<Step> GetTutorialSteps() override;
  Task<> InitializeTutorial(CancellationToken token) override;
  // How long the event lasts.
  virtual int TotalEventDays() const = 0;

 private:
  Task<> ShowCard(Card card, CancellationToken token);

  IPopupFeedback& _feedback;
  // In the order of the resource names, which is how a step finds its card. The base disposes of
  // the cards themselves.
  std::vector<Card> _steps;
};

// Takes its number of days from the lifetime of the running story event, not from the time left,
// so a late start of the tutorial doesn't lower it.
class StoryEventAlbumTutorialPresenter final : public BaseStoryEventAlbumTutorialPresenter {
 public:
  StoryEventAlbumTutorialPresenter(std::shared_ptr<TutorialServices> services, StoryTools& tools,
                                   IPopupFeedback& feedback)
      : BaseStoryEventAlbumTutorialPresenter(std::move(services), tools, feedback), _storyEvent(tools.event) {}

  game::TutorialType TutorialType() const override { return TutorialType::StoryEventAlbum; }

 protected:
  std::vector<std::string> GetTutorialStepsNames() override;
  int TotalEventDays() const override;

 private:
  IBaseStoryEventService& _storyEvent;
};

// Differs from the plain story album in a last step that has no card, and in counting its days
// from the time that is left.
class HolidayStoryEventAlbumTutorialPresenter final : public BaseStoryEventAlbumTutorialPresenter {
 public:
  HolidayStoryEventAlbumTutorialPresenter(std::shared_ptr<TutorialServices> services, HolidayTools& tools,
                                          IPopupFeedback& feedback)
      : BaseStoryEventAlbumTutorialPresenter(std::move(services), tools, feedback), _holiday(tools.holiday) {}

  game::TutorialType TutorialType() const override { return TutorialType::HolidayStoryEventAlbum; }

 protected:
  std::vector<Step> GetTutorialSteps() override;
  std::vector<std::string> GetTutorialStepsNames() override;
  // Those that are left besides today.
  int TotalEventDays() const override;

 private:
  IHolidayStoryEventService& _holiday;
};

// Leads from the first whole picture to the next chapter.
class HolidayChapterPointerPresenter final : public BaseAlbumTutorialPresenter {
 public:
  HolidayChapterPointerPresenter(std::shared_ptr<TutorialServices> services, HolidayTools& tools)
      : BaseAlbumTutorialPresenter(std::move(services), tools) {}

  // Keeps the album besides passing it on, because the pointer needs its button position and,
  // later, its tabs.
  void Initialize(IStoryEventAlbum& album) override;
  game::TutorialType TutorialType() const override { return TutorialType::HolidayStoryEventChapter; }

 protected:
  std::vector<Step> GetTutorialSteps() override;
  std::vector<std::string> GetTutorialStepsNames() override { return {"holiday pointer shown"}; }
  Task<> InitializeTutorial(CancellationToken token) override;

 private:
  Task<> Point(CancellationToken token);

  // Not owned, and null until Initialize(). The album has to outlive the tutorial, which uses it
  // again after the player has interacted with the card.
  IStoryEventAlbum* _album = nullptr;
  // Set by InitializeTutorial(), which has to come before the step that shows it.
  Card _pointer;
};

}  // namespace game
