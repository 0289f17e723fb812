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
class JourneyCentralPanelView final : public Component {
 public:
  static inline const ComponentClass<JourneyCentralPanelView> registered;

  Ref<SceneObject> buttonPlayContainer;
  Ref<SceneObject> multiplayerButtonContainer;  // nothing without duels
  Ref<LevelGalleryPanelView> levelGalleryPanelView;
  Ref<UpcomingFeaturesPreviewView> upcomingFeaturesPreviewView;
  Ref<StoreButtonView> storeButtonView;

  void Bind(Fields& fields) override {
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
class JourneyPopupView final : public Component, public IInputBlockable {
 public:
  static inline const ComponentClass<JourneyPopupView> registered;

  Event<> SettingMenuClicked;

  void AttachCentralJourneyPanel(Ref<JourneyCentralPanelView> centralPanelView);

  // Ends a little before the animation does.
  Task<> PlayShowAnimationAsync(PopupAnimationType animationType, CancellationToken token);
  Task<> PlayCloseAnimationStateAsync(CancellationToken token);
  void BlockInput() override { inputBlocker->SetCatchesTaps(true); }
  void UnblockInput() override { inputBlocker->SetCatchesTaps(false); }

  Ref<TutorialContainerView> tutorialContainerView;
  Ref<ProfileButtonView> profileButtonView;
  Ref<EventWidgetsView> eventWidgetsView;
  Ref<SceneObject> noAdsOfferContainer;
  Ref<SceneObject> widgetsContainer;
  Ref<SceneObject> dailyMissionOfferContainer;
  Ref<SceneObject> holidayOfferContainer;
  Ref<engine::Rect> holidayFlyingItemsContainer;

  void Bind(Fields& fields) override;
  void OnEnable() override;
  void OnDisable() override { _settingsClicked.Unsubscribe(); }

 private:
  Ref<engine::Button> settingButton;
  Ref<SceneObject> centerPanelContainer;
  Ref<engine::Animator> animator;
  Ref<engine::Image> inputBlocker;
  Subscription _settingsClicked;
};

}  // namespace game
