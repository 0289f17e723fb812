/*
 * Declares the presenter of the lobby's duel button, which listens to the currency manager and the
 * lobby's actions and raises DuelButtonClicked for others to act on. Initialize has to come first,
 * since the private methods use the button without checking it. Dispose ends the subscriptions.
 */
#pragma once

#include "game/base/GameCommon/Infrastructure/IMultimediaController.h"
#include "game/duels/MultiplayerCore/Infrastructure/IMultiplayerFeatureStatus.h"
#include "game/duels/MultiplayerCore/Infrastructure/IMultiplayerLevelProgressManager.h"
#include "game/levels/JourneyCoreModule/Infrastructure/ILevelProgressManager.h"
#include "game/lobby/Lobby/Feature/Buttons/PlayButtonsViewFactory.h"
#include "game/lobby/Lobby/Infrastructure/ILobbyActionService.h"
#include "game/lobby/Lobby/Infrastructure/LobbyPresenters.h"
#include "game/play/TutorialModule/Infrastructure/ITutorialManager.h"
#include "game/player/Coins/Infrastructure/ICurrencyManager.h"

namespace game {

// Holds references only, so the services passed in must outlive it. What it owns itself is the
// list of subscriptions, whose handlers capture this.
class LobbyMultiplayerButtonPresenter final : public ILobbyMultiplayerButtonPresenter {
 public:
  LobbyMultiplayerButtonPresenter(IMultiplayerFeatureStatus& multiplayerFeatureStatus,
                                  PlayButtonsViewFactory& playButtonsViewFactory, ICurrencyManager& currencyManager,
                                  ILevelProgressManager& levelProgressManager,
                                  IMultimediaController& multimediaController,
                                  IMultiplayerLevelProgressManager& duelProgress, ITutorialManager& tutorialManager,
                                  ILobbyActionService& lobbyActionService, IL12& l12)
      : _multiplayerFeatureStatus(multiplayerFeatureStatus),
        _playButtonsViewFactory(playButtonsViewFactory),
        _currencyManager(currencyManager),
        _levelProgressManager(levelProgressManager),
        _multimediaController(multimediaController),
        _duelProgress(duelProgress),
        _tutorialManager(tutorialManager),
        _lobbyActionService(lobbyActionService),
        _l12(l12) {}

  // Creates the button under the given container, or nothing at all where the feature is off.
  void Initialize(Ref<SceneObject> buttonContainer) override;
  // May be called whether or not there is a button.
  void UnlockButton() override;
  // Clearing the list drops the tap and currency handlers, which would otherwise call into a
  // presenter that is gone.
  void Dispose() override { _subscriptions.clear(); }

 private:
  // Sets XP, badge and lock once, from Initialize; later only the XP text follows changes by
  // itself.
  void ShowState();
  // Writes the balance as the currency manager gives it, without what is still pending.
  void ShowXp();
  // Takes over what the last duel left; the amount is negative for a lost one.
  int ApplyPendingXp();
  // Only raises the event after sound and vibration; opening the duel is up to the subscriber.
  void ProcessClick();

  IMultiplayerFeatureStatus& _multiplayerFeatureStatus;
  PlayButtonsViewFactory& _playButtonsViewFactory;
  ICurrencyManager& _currencyManager;
  ILevelProgressManager& _levelProgressManager;
  IMultimediaController& _multimediaController;
  IMultiplayerLevelProgressManager& _duelProgress;
  ITutorialManager& _tutorialManager;
  ILobbyActionService& _lobbyActionService;
  IL12& _l12;

  Ref<DuelPlayLevelButton> _button;  // nothing where there are no duels
  // Tap and currency handlers; the two action reactions are not kept here.
  std::vector<Subscription> _subscriptions;
};

}  // namespace game
