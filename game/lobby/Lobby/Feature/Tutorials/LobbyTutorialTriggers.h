#pragma once

#include "content/GameplaySettings.pb.h"
#include "game/base/NavigationModule/Infrastructure/INavigation.h"
#include "game/duels/MultiplayerCore/Infrastructure/IMultiplayerFeatureStatus.h"
#include "game/levels/JourneyCoreModule/Infrastructure/ILevelProgressManager.h"
#include "game/lobby/Lobby/Infrastructure/ILobbyActionService.h"
#include "game/lobby/Lobby/Infrastructure/LobbyPresenters.h"
#include "game/online/ProjectItems/Infrastructure/CmsCollections.h"
#include "game/outside/ABTestingModule/Infrastructure/TutorialBehaviors.h"
#include "game/play/TutorialModule/Infrastructure/ITutorialManager.h"
#include "game/shop/OffersModule/Infrastructure/IOfferManager.h"

namespace game {

// Starts the tutorials of the lobby where they are due.
class LobbyTutorialTriggers final : public Object {
 public:
  LobbyTutorialTriggers(ITutorialManager& tutorialManager, ILobbyActionService& lobbyActionService,
                        ILevelProgressManager& levelProgressManager, GameplaySettings& gameplaySettings,
                        IMultiplayerFeatureStatus& multiplayerFeatureStatus,
                        ITutorialStartLevelBehavior& tutorialStartLevelBehavior, INavigation& navigation)
      : _tutorialManager(tutorialManager),
        _lobbyActionService(lobbyActionService),
        _levelProgressManager(levelProgressManager),
        _gameplaySettings(gameplaySettings),
        _multiplayerFeatureStatus(multiplayerFeatureStatus),
        _tutorialStartLevelBehavior(tutorialStartLevelBehavior),
        _navigation(navigation) {}

  // Registers what each action of the queues tries.
  void Initialize(ILobbyContext& lobbyContext);

 private:
  // The action waits for the tutorial, which needs the rule besides its own condition.
  template <class Action>
  void Register(TutorialType tutorialType, std::function<bool()> rule = nullptr);
  // A hint on the play button for those who wait. The action ends when it shows.
  Task<> TryShowPlayButtonTutorial(CancellationToken token);
  // What comes after the missions also waits for their gift.
  Task<> TryShowDailyMissions(CancellationToken token);

  ITutorialManager& _tutorialManager;
  ILobbyActionService& _lobbyActionService;
  ILevelProgressManager& _levelProgressManager;
  GameplaySettings& _gameplaySettings;
  IMultiplayerFeatureStatus& _multiplayerFeatureStatus;
  ITutorialStartLevelBehavior& _tutorialStartLevelBehavior;
  INavigation& _navigation;
  ILobbyContext* _lobbyContext = nullptr;
};

// The two tutorials that wait for an offer: it must be in this state.
class OfferTutorialActivationCondition : public ITutorialActivationCondition {
 public:
  game::TutorialType TutorialType() const override { return _tutorialType; }
  bool CheckActivationCondition() override { return _offerManager.GetOfferState(_offerName) == _state; }

 protected:
  OfferTutorialActivationCondition(IOfferManager& offerManager, game::TutorialType tutorialType, std::string offerName,
                                   OfferState state)
      : _offerManager(offerManager), _tutorialType(tutorialType), _offerName(std::move(offerName)), _state(state) {}

 private:
  IOfferManager& _offerManager;
  const game::TutorialType _tutorialType;
  const std::string _offerName;
  const OfferState _state;
};
class DailyMissionTutorialActivationCondition final : public OfferTutorialActivationCondition {
 public:
  explicit DailyMissionTutorialActivationCondition(IOfferManager& offerManager);
};
class DailyChallengeTutorialActivationCondition final : public OfferTutorialActivationCondition {
 public:
  explicit DailyChallengeTutorialActivationCondition(IOfferManager& offerManager);
};

}  // namespace game
