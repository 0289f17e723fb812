#pragma once

#include "game/base/Core/Infrastructure/PrefabLoaderBase.h"
#include "game/levels/UpcomingFeaturesPreviewModule/Infrastructure/UpcomingFeaturesPreviewView.h"
#include "game/lobby/Lobby/Feature/Road/LevelGalleryPanelView.h"
#include "game/lobby/Lobby/Feature/Widgets/EventWidgetsView.h"
#include "game/lobby/Lobby/Infrastructure/LobbyPresenters.h"

namespace game {

// How the lobby comes on the screen: at once, or as the first screen after the start.
enum class PopupAnimationType { Idle = 0, Transition = 1 };
inline constexpr RouteParameter<PopupAnimationType> kPopupAnimationTypeParameter{"PopupAnimationType"};

// The road with its buttons. There is one with a place for duels and one without.
class JourneyCentralPanelView final : public engine::Component {
 public:
  static inline const engine::ComponentClass<JourneyCentralPanelView> registered;

  engine::Ref<engine::SceneObject> buttonPlayContainer;
  engine::Ref<engine::SceneObject> multiplayerButtonContainer;  // nothing without duels
  engine::Ref<LevelGalleryPanelView> levelGalleryPanelView;
  engine::Ref<UpcomingFeaturesPreviewView> upcomingFeaturesPreviewView;
  engine::Ref<StoreButtonView> storeButtonView;

  void Bind(engine::Fields& fields) override {
    fields("buttonPlayContainer", buttonPlayContainer)("levelGalleryPanelView", levelGalleryPanelView);
    fields("upcomingFeaturesPreviewView", upcomingFeaturesPreviewView)("storeButtonView", storeButtonView);
    fields.Optional("multiplayerButtonContainer", multiplayerButtonContainer);
  }
};

enum class JourneyCentralPanelType { Default = 0, Multiplayer = 1 };

class JourneyCentralPanelPrefabsLoader final
    : public ManualPrefabLoaderBase<JourneyCentralPanelType, JourneyCentralPanelView> {
 public:
  using ManualPrefabLoaderBase::ManualPrefabLoaderBase;

 protected:
  std::map<JourneyCentralPanelType, std::string> PrefabPaths() const override {
    return {{JourneyCentralPanelType::Default, "Popups/JourneyCentralPanel/LobbyV1/RoadmapDefault"},
            {JourneyCentralPanelType::Multiplayer, "Popups/JourneyCentralPanel/LobbyV1/RoadmapCombined"}};
  }
};

// The whole lobby.
class JourneyPopupView final : public engine::Component, public IInputBlockable {
 public:
  static inline const engine::ComponentClass<JourneyPopupView> registered;

  engine::Event<> SettingMenuClicked;

  void AttachCentralJourneyPanel(engine::Ref<JourneyCentralPanelView> centralPanelView);

  // Ends a little before the animation does.
  engine::Task<> PlayShowAnimationAsync(PopupAnimationType animationType, engine::CancellationToken token);
  engine::Task<> PlayCloseAnimationStateAsync(engine::CancellationToken token);
  void BlockInput() override { inputBlocker->SetCatchesTaps(true); }
  void UnblockInput() override { inputBlocker->SetCatchesTaps(false); }

  engine::Ref<TutorialContainerView> tutorialContainerView;
  engine::Ref<ProfileButtonView> profileButtonView;
  engine::Ref<EventWidgetsView> eventWidgetsView;
  engine::Ref<engine::SceneObject> noAdsOfferContainer;
  engine::Ref<engine::SceneObject> widgetsContainer;
  engine::Ref<engine::SceneObject> dailyMissionOfferContainer;
  engine::Ref<engine::SceneObject> holidayOfferContainer;
  engine::Ref<engine::Rect> holidayFlyingItemsContainer;

  void Bind(engine::Fields& fields) override;
  void OnEnable() override;
  void OnDisable() override { _settingsClicked.Unsubscribe(); }

 private:
  engine::Ref<engine::Button> settingButton;
  engine::Ref<engine::SceneObject> centerPanelContainer;
  engine::Ref<engine::Animator> animator;
  engine::Ref<engine::Image> inputBlocker;
  engine::Subscription _settingsClicked;
};

}  // namespace game
