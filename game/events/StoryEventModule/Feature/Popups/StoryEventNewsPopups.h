#pragma once

#include "game/base/GameCommon/Infrastructure/SimpleTapPopup.h"
#include "game/events/StoryEventModule/Feature/StoryEventTools.h"
#include "game/shop/AdMediatorModule/Infrastructure/IGameplayAdManager.h"

// Popups that tell how an event begins and ends. `EventTools` is what they need of its kind.
namespace game {

struct StoryEventNewsPopupView final : SimpleTapPopupView {
  static inline const ComponentClass<StoryEventNewsPopupView> registered;
};

template <class EventTools>
class StoryEventWelcomePopupPresenter final : public StoryEventScreen<StoryEventNewsPopupView> {
 public:
  StoryEventWelcomePopupPresenter(PopupServices& services, EventTools& tools)
      : StoryEventScreen(services, tools, PopupStyle{StoryEventRemoteResourceNames::WelcomePopup}.IgnoringFirstTaps()) {
  }

 protected:
  void Prepare(StoryEventNewsPopupView& view) override {
    Tools().analytics.SendEventStartedPopUpShown(StoryEvent());
    OnTap(view.closeButton, [this] { Close(); });
  }
};

// Tells analytics how an event ended, and what the player did about it.
class StoryEventEndReport {
 public:
  StoryEventEndReport(StoryEventTools& tools, StoryEventEndPopupType type) : _tools(tools), _type(type) {}

  void Shown(const BaseStoryEventModel& event) const;
  void Action(const BaseStoryEventModel& event, StoryEventEndPopupAction action) const;

 private:
  StoryEventTools& _tools;
  const StoryEventEndPopupType _type;
};

// The album is complete, or the time is up.
class BaseStoryEventEndPopupPresenter : public StoryEventScreen<StoryEventNewsPopupView> {
 protected:
  BaseStoryEventEndPopupPresenter(PopupServices& services, StoryEventTools& tools, PopupStyle style,
                                  StoryEventEndPopupType type)
      : StoryEventScreen(services, tools, std::move(style).IgnoringFirstTaps()), _report(tools, type) {}

  void Prepare(StoryEventNewsPopupView& view) override;

 private:
  const StoryEventEndReport _report;
};
template <class EventTools>
struct StoryEventEndPopupPresenter final : BaseStoryEventEndPopupPresenter {
  StoryEventEndPopupPresenter(PopupServices& services, EventTools& tools)
      : BaseStoryEventEndPopupPresenter(services, tools, {StoryEventRemoteResourceNames::EndPopup},
                                        StoryEventEndPopupType::Completed) {}
};
template <class EventTools>
struct StoryEventTimeIsUpPopupPresenter final : BaseStoryEventEndPopupPresenter {
  StoryEventTimeIsUpPopupPresenter(PopupServices& services, EventTools& tools)
      : BaseStoryEventEndPopupPresenter(
            services, tools, {StoryEventRemoteResourceNames::TimeIsUpPopup, AudioSoundParams::StoryEventTimeIsUp},
            StoryEventEndPopupType::NotCompleted) {}
};

struct StoryEventTimeIsUpProposalPopupView final : PopupView {
  void Bind(Fields& fields) override;

  // A chapter that has no mark is a warning in the log.
  void SetCompletedChapter(int completedChapterNumber, bool completed);

  Ref<engine::Button> continueButton, endButton;
  std::vector<Ref<SceneObject>> completedChapterObjects;  // the ticks, in the order of the chapters
  static inline const ComponentClass<StoryEventTimeIsUpProposalPopupView> registered;
};

// The time is up, and an ad would bring another day. Whoever opened the popup does what the player chose.
class BaseStoryEventTimeIsUpProposalPopupPresenter
    : public StoryEventScreen<StoryEventTimeIsUpProposalPopupView, StoryEventTimeIsUpProposalResult> {
 protected:
  BaseStoryEventTimeIsUpProposalPopupPresenter(PopupServices& services, StoryEventTools& tools, IGameplayAdManager& ads,
                                               std::string placement)
      : StoryEventScreen(
            services, tools,
            PopupStyle{StoryEventRemoteResourceNames::TimeIsUpProposalPopup, AudioSoundParams::StoryEventTimeIsUp}
                .IgnoringFirstTaps()),
        _report(tools, StoryEventEndPopupType::ExtraDayProposition),
        _ads(ads),
        _placement(std::move(placement)) {}

  void Prepare(StoryEventTimeIsUpProposalPopupView& view) override;

 private:
  Task<> WatchAd(CancellationToken token);
  void Answer(StoryEventEndPopupAction action, StoryEventTimeIsUpProposalResult answer);

  const StoryEventEndReport _report;
  IGameplayAdManager& _ads;
  const std::string _placement;
  bool _isWatching = false;
};
template <class EventTools>
struct StoryEventTimeIsUpProposalPopupPresenter final : BaseStoryEventTimeIsUpProposalPopupPresenter {
  StoryEventTimeIsUpProposalPopupPresenter(PopupServices& services, EventTools& tools, IGameplayAdManager& ads)
      : BaseStoryEventTimeIsUpProposalPopupPresenter(services, tools, ads, EventTools::kExtraDayPlacement) {}
};

}  // namespace game
