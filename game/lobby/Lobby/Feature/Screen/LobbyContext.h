/*
 * Declares the object that holds the lobby's presenters together and shows them to each other
 * through ILobbyContext. The presenters arrive ready-made from outside; InitializeAsync connects
 * them to the views of one popup, and Dispose is the counterpart at the end. Tutorials and event
 * widgets are given the context itself, so they can reach any presenter it exposes without knowing
 * how it was built. The presenters are shared, while the managers, the factory and the prefab
 * loaders are only borrowed.
 */
#pragma once

#include "game/base/Core/Infrastructure/IGameObjectFactory.h"
#include "game/duels/MultiplayerCore/Infrastructure/IMultiplayerFeatureStatus.h"
#include "game/levels/JourneyCoreModule/Infrastructure/ILevelProgressManager.h"
#include "game/levels/LevelsModule/Infrastructure/GameResultData.h"
#include "game/lobby/Lobby/Feature/Buttons/PlayButtonsViewFactory.h"
#include "game/lobby/Lobby/Feature/Screen/JourneyPopupView.h"

namespace game {

// Makes the parts of the lobby and puts them on its popup.
class LobbyContext final : public Object, public ILobbyContext {
 public:
  // The shared pointers must not be null: neither the constructor nor the accessors check them,
  // and the first use would dereference nothing. What comes by reference has to outlive the
  // context.
  LobbyContext(std::shared_ptr<ILobbyPlayButtonPresenter> playButton,
               std::shared_ptr<ILobbyMultiplayerButtonPresenter> multiplayerButton,
               std::shared_ptr<ILobbyLevelsGalleryPresenter> levelsGallery,
               std::shared_ptr<ILobbyCharacterPresenter> character, std::shared_ptr<ILobbyTutorialPresenter> tutorial,
               std::shared_ptr<IStoreButtonPresenter> storeButton,
               std::shared_ptr<IJourneyOffersPresenter> journeyOffers,
               std::shared_ptr<IScreenLockController> screenLock,
               std::shared_ptr<IProfileButtonIconPresenter> profileButton,
               std::shared_ptr<ILobbyEventWidgetsPresenter> eventWidgets, ILevelProgressManager& levelProgressManager,
               IMultiplayerFeatureStatus& multiplayerFeatureStatus, IGameObjectFactory& gameObjectFactory,
               JourneyCentralPanelPrefabsLoader& panelPrefabsLoader, PlayButtonPrefabsLoader& buttonPrefabsLoader);

  // Await this before using the presenters through the accessors. They can be reached earlier, but
  // have not been given their views by then.
  Task<> InitializeAsync(Ref<JourneyPopupView> popupView, GameResultData gameResult, CancellationToken token);
  // Ends the presenters' work but keeps the pointers, so the accessors still return the same
  // objects afterwards.
  void Dispose();

  // The accessors are const and still return a mutable presenter, since a const shared_ptr fixes
  // the pointer and not the object behind it. The returned reference doesn't keep the presenter
  // alive, so it shouldn't be kept longer than the context.
  ILobbyPlayButtonPresenter& LobbyPlayButtonPresenter() const override { return *_playButton; }
  ILobbyMultiplayerButtonPresenter& LobbyMultiplayerButtonPresenter() const override { return *_multiplayerButton; }
  ILobbyLevelsGalleryPresenter& LobbyLevelsGalleryPresenter() const override { return *_levelsGallery; }
  ILobbyCharacterPresenter& LobbyCharacterPresenter() const override { return *_character; }
  ILobbyTutorialPresenter& LobbyTutorialPresenter() const override { return *_tutorial; }
  IStoreButtonPresenter& StoreButtonPresenter() const override { return *_storeButton; }
  IJourneyOffersPresenter& JourneyOffersPresenter() const override { return *_journeyOffers; }
  IScreenLockController& ScreenLockController() const override { return *_screenLock; }
  IProfileButtonIconPresenter& ProfileButtonIconPresenter() const override { return *_profileButton; }
  ILobbyEventWidgetsPresenter& LobbyEventWidgetsPresenter() const override { return *_eventWidgets; }

 private:
  // Loads the panel prefabs before it picks one, so it can be awaited on its own without
  // preparation.
  Task<Ref<JourneyCentralPanelView>> CreateCentralPanel(CancellationToken token);
  // After a won level the character still stands on that one, ready to go on.
  void PlaceCharacter(const GameResultData& gameResult);
  // Takes the popup by reference, which is enough because it runs to its end without suspending.
  void ShowOffers(JourneyPopupView& popupView);

  // Const pointers: a presenter can't be exchanged during the context's life, so references to it
  // stay valid that long.
  const std::shared_ptr<ILobbyPlayButtonPresenter> _playButton;
  const std::shared_ptr<ILobbyMultiplayerButtonPresenter> _multiplayerButton;
  const std::shared_ptr<ILobbyLevelsGalleryPresenter> _levelsGallery;
  const std::shared_ptr<ILobbyCharacterPresenter> _character;
  const std::shared_ptr<ILobbyTutorialPresenter> _tutorial;
  const std::shared_ptr<IStoreButtonPresenter> _storeButton;
  const std::shared_ptr<IJourneyOffersPresenter> _journeyOffers;
  const std::shared_ptr<IScreenLockController> _screenLock;
  const std::shared_ptr<IProfileButtonIconPresenter> _profileButton;
  const std::shared_ptr<ILobbyEventWidgetsPresenter> _eventWidgets;
  // Asked twice on the way in: for the levels of the gallery, and for random mode when the
  // character is placed.
  ILevelProgressManager& _levelProgressManager;
  IMultiplayerFeatureStatus& _multiplayerFeatureStatus;
  IGameObjectFactory& _gameObjectFactory;
  // Used only while InitializeAsync runs, as is the loader below.
  JourneyCentralPanelPrefabsLoader& _panelPrefabsLoader;
  PlayButtonPrefabsLoader& _buttonPrefabsLoader;
};

}  // namespace game
