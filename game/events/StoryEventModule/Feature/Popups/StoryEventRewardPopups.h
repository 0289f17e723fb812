#pragma once

#include "game/events/StoryEventModule/Feature/StoryEventTools.h"
#include "game/player/RewardsModule/Infrastructure/IRewardPrefabProvider.h"
#include "game/player/RewardsModule/Infrastructure/RewardBoxView.h"

// Popups that show what the player has got in an event. All of it is paid already; where nothing can be shown, they
// close at once.
namespace game {

struct StoryEventRewardPopupView final : PopupView {
  void Bind(Fields& fields) override;

  Ref<engine::Button> continueButton;
  Ref<RewardBoxView> box;
  Ref<engine::Text> titleText;
  Ref<SceneObject> chaptersPanel;  // all pictures of a complete album
  static inline const ComponentClass<StoryEventRewardPopupView> registered;
};

// The box opens, by itself or at a tap, and the next tap takes what is in it.
class BaseStoryEventRewardPopupPresenter : public StoryEventScreen<StoryEventRewardPopupView> {
 protected:
  BaseStoryEventRewardPopupPresenter(PopupServices& services, StoryEventTools& tools,
                                     IRewardPrefabProvider& rewardPrefabProvider, std::string prefab,
                                     bool opensByItself)
      : StoryEventScreen(services, tools, {std::move(prefab)}),
        _rewardPrefabProvider(rewardPrefabProvider),
        _opensByItself(opensByItself) {}

  void Prepare(StoryEventRewardPopupView& view) override;
  Task<> Run(CancellationToken token) override;
  virtual std::vector<Ref<BaseRewardView>> GetRewards(const std::map<std::string, int>& rewards) {
    return _rewardPrefabProvider.GetRewards(rewards);
  }

 private:
  Task<> WaitForTap(CancellationToken token);

  IRewardPrefabProvider& _rewardPrefabProvider;
  const bool _opensByItself;
};

// A whole story.
struct StoryEventRewardPopupPresenter final : BaseStoryEventRewardPopupPresenter {
  StoryEventRewardPopupPresenter(PopupServices& services, StoryTools& tools,
                                 IRewardPrefabProvider& rewardPrefabProvider)
      : BaseStoryEventRewardPopupPresenter(services, tools, rewardPrefabProvider,
                                           StoryEventRemoteResourceNames::RewardPopup, false) {}
};

// A chapter of a holiday, or its end.
class HolidayStoryEventRewardPopupPresenter final : public BaseStoryEventRewardPopupPresenter {
 public:
  HolidayStoryEventRewardPopupPresenter(PopupServices& services, HolidayTools& tools,
                                        IRewardPrefabProvider& rewardPrefabProvider)
      : BaseStoryEventRewardPopupPresenter(services, tools, rewardPrefabProvider,
                                           StoryEventRemoteResourceNames::RewardPopup, true) {}

 protected:
  void Prepare(StoryEventRewardPopupView& view) override;
};

// The finds that come with the lessons. Each holiday may have its own pictures for them, once its baskets are there.
class HolidayStoryEventTutorialRewardPopupPresenter final : public BaseStoryEventRewardPopupPresenter {
 public:
  HolidayStoryEventTutorialRewardPopupPresenter(PopupServices& services, HolidayTools& tools,
                                                IRewardPrefabProvider& rewardPrefabProvider,
                                                engine::Container& container)
      : BaseStoryEventRewardPopupPresenter(services, tools, rewardPrefabProvider,
                                           HolidayStoryEventRemoteResourceNames::TutorialRewardPopup, true),
        _container(container) {}

 protected:
  std::vector<Ref<BaseRewardView>> GetRewards(const std::map<std::string, int>& rewards) override;

 private:
  engine::Container& _container;
};

struct StoryEventExchangePopupView final : PopupView {
  void Bind(Fields& fields) override;

  Ref<engine::Button> continueButton;
  Ref<SceneObject> rewardPanel;
  static inline const ComponentClass<StoryEventExchangePopupView> registered;
};

// The lamps for the finds that were left.
class HolidayStoryEventExchangePopupPresenter final : public StoryEventScreen<StoryEventExchangePopupView> {
 public:
  HolidayStoryEventExchangePopupPresenter(PopupServices& services, HolidayTools& tools,
                                          IRewardPrefabProvider& rewardPrefabProvider)
      : StoryEventScreen(services, tools,
                         PopupStyle{HolidayStoryEventRemoteResourceNames::ExchangePopup}.IgnoringFirstTaps()),
        _rewardPrefabProvider(rewardPrefabProvider) {}

 protected:
  void Prepare(StoryEventExchangePopupView& view) override;

 private:
  IRewardPrefabProvider& _rewardPrefabProvider;
};

}  // namespace game
