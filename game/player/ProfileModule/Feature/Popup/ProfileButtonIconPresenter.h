#pragma once

#include "content/GameplaySettings.pb.h"
#include "engine/core/Container.h"
#include "game/base/GameCommon/Infrastructure/IMultimediaController.h"
#include "game/base/NavigationModule/Infrastructure/INavigation.h"
#include "game/levels/JourneyCoreModule/Infrastructure/IJourneyProgressModel.h"
#include "game/online/ProjectItems/Infrastructure/CmsCollections.h"
#include "game/player/GameplayNotifications/Infrastructure/IGameplayNotifications.h"
#include "game/player/MainCharacterModule/Infrastructure/ICharacterController.h"
#include "game/player/MainCharacterModule/Infrastructure/IFrameController.h"
#include "game/player/ProfileModule/Infrastructure/IProfileButtonIconPresenter.h"
#include "game/player/ProfileModule/Infrastructure/IProfileService.h"

namespace game {

// Shows who the player is, and a red dot when something new waits in the profile. Players can open it once its tutorial
// has led them there.
class ProfileButtonIconPresenter final : public Object, public IProfileButtonIconPresenter {
 public:
  ProfileButtonIconPresenter(INavigation& navigation, IMultimediaController& multimediaController,
                             IProfileService& profileService, const GameplaySettings& settings,
                             ICharacterController& characterController, IFrameController& frameController,
                             IJourneyProgressModel& journeyProgressModel, IGameplayNotifications& notifications)
      : _navigation(navigation),
        _multimediaController(multimediaController),
        _profileService(profileService),
        _settings(settings),
        _characterController(characterController),
        _frameController(frameController),
        _journeyProgressModel(journeyProgressModel),
        _notifications(notifications) {}

  void Initialize(ProfileButtonView& view) override;
  Ref<engine::Rect> ButtonInteractionAreaTransform() const override { return _view->ButtonInteractionAreaTransform(); }
  void ClickButton() override { _view->ClickButton(); }
  engine::Vector2 GetButtonPosition() const override { return _view->GetButtonPosition(); }
  void Dispose() override;

 private:
  void ShowPlayer();
  void UpdateInteraction();
  Task<> OpenProfile();

  INavigation& _navigation;
  IMultimediaController& _multimediaController;
  IProfileService& _profileService;
  const GameplaySettings& _settings;
  ICharacterController& _characterController;
  IFrameController& _frameController;
  IJourneyProgressModel& _journeyProgressModel;
  IGameplayNotifications& _notifications;
  Ref<ProfileButtonView> _view;
  std::vector<Subscription> _subscriptions;
  std::shared_ptr<engine::IDisposable> _badge;
  bool _isDisposed = false;
};

}  // namespace game
