#pragma once

#include "game/base/GameCommon/Infrastructure/PopupServices.h"
#include "game/base/NavigationModule/Infrastructure/INavigation.h"
#include "game/base/SceneTransitionModule/Infrastructure/ISceneTransitionService.h"
#include "game/events/Tournament/Feature/Widget/TournamentWidgetView.h"
#include "game/events/Tournament/Infrastructure/ITournamentEndHandlerProcess.h"
#include "game/events/Tournament/Infrastructure/ITournamentInteractor.h"
#include "game/events/Tournament/Infrastructure/ITournamentOfferService.h"
#include "game/events/Tournament/Infrastructure/ITournamentSessionModel.h"
#include "game/events/Tournament/Infrastructure/ITournamentSettingsProvider.h"
#include "game/events/Tournament/Infrastructure/ITournamentWidgetPresenter.h"
#include "game/play/TutorialModule/Infrastructure/ITutorialManager.h"
#include "game/player/UserProfile/Infrastructure/IUserProfile.h"
#include "game/shop/OffersModule/Infrastructure/BaseOfferPresenter.h"

namespace game {

// The way from the lobby to the tournament: a tap goes to the level that joins it, to its board, or to its result.
class TournamentWidgetPresenter final
    : public BaseOfferPresenter<TournamentWidgetView, ITournamentOfferService, ITournamentWidgetPresenter> {
 public:
  TournamentWidgetPresenter(ITournamentSessionModel& sessionModel, ITournamentSettingsProvider& settingsProvider,
                            ITournamentInteractor& interactor, INavigation& navigation, IPopupFeedback& feedback,
                            IMultimediaController& multimediaController, IL12& l12,
                            ISceneTransitionService& sceneTransitionService,
                            ITournamentEndHandlerProcess& endHandlerProcess, ITutorialManager& tutorialManager,
                            IUserProfile& userProfile)
      : _sessionModel(sessionModel),
        _settingsProvider(settingsProvider),
        _interactor(interactor),
        _navigation(navigation),
        _feedback(feedback),
        _multimediaController(multimediaController),
        _l12(l12),
        _sceneTransitionService(sceneTransitionService),
        _endHandlerProcess(endHandlerProcess),
        _tutorialManager(tutorialManager),
        _userProfile(userProfile) {}

  engine::Vector2 HeaderTransformPosition() const override { return View()->HeaderTransform().WorldPosition(); }
  Task<> UnlockOfferAsync(CancellationToken token) override;
  void SimulateButtonClick() override { OnButtonClicked(); }

 protected:
  void Initialize() override;

 private:
  void UpdateWidgetDisplay();
  void ShowPlace();
  void UpdateTimer();
  bool HasNeverPlayed() const;

  void OnButtonClicked();
  void NavigateToGameplay();
  Task<> ShowTournamentPopup(CancellationToken token);

  ITournamentSessionModel& _sessionModel;
  ITournamentSettingsProvider& _settingsProvider;
  ITournamentInteractor& _interactor;
  INavigation& _navigation;
  IPopupFeedback& _feedback;
  IMultimediaController& _multimediaController;
  IL12& _l12;
  ISceneTransitionService& _sceneTransitionService;
  ITournamentEndHandlerProcess& _endHandlerProcess;
  ITutorialManager& _tutorialManager;
  IUserProfile& _userProfile;
  bool _isUnlocked = false;  // by the welcome, which goes on a moment longer
};

}  // namespace game
