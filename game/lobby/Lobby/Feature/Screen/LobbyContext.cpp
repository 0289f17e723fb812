/*
 * Builds the lobby on an open popup in one long pass. InitializeAsync first loads prefabs and
 * creates the central panel, then fills the levels gallery, and only after that hands the
 * remaining presenters their views. The order matters: the panel supplies views to the gallery and
 * the buttons, and the gallery supplies the level on which the character is placed. Dispose ends
 * the presenters it lists when the lobby goes away.
 */
#include "game/lobby/Lobby/Feature/Screen/LobbyContext.h"

#include "game/lobby/Lobby/Feature/Road/LobbyLevelsGalleryPresenter.h"
#include "game/shop/OffersModule/Infrastructure/OfferNames.h"

namespace game {

LobbyContext::LobbyContext(
    std::shared_ptr<ILobbyPlayButtonPresenter> playButton,
    std::shared_ptr<ILobbyMultiplayerButtonPresenter> multiplayerButton,
    std::shared_ptr<ILobbyLevelsGalleryPresenter> levelsGallery, std::shared_ptr<ILobbyCharacterPresenter> character,
    std::shared_ptr<ILobbyTutorialPresenter> tutorial, std::shared_ptr<IStoreButtonPresenter> storeButton,
    std::shared_ptr<IJourneyOffersPresenter> journeyOffers, std::shared_ptr<IScreenLockController> screenLock,
    std::shared_ptr<IProfileButtonIconPresenter> profileButton,
    std::shared_ptr<ILobbyEventWidgetsPresenter> eventWidgets, ILevelProgressManager& levelProgressManager,
    IMultiplayerFeatureStatus& multiplayerFeatureStatus, IGameObjectFactory& gameObjectFactory,
    JourneyCentralPanelPrefabsLoader& panelPrefabsLoader, PlayButtonPrefabsLoader& buttonPrefabsLoader)
    : _playButton(std::move(playButton)),
      _multiplayerButton(std::move(multiplayerButton)),
      _levelsGallery(std::move(levelsGallery)),
      _character(std::move(character)),
      _tutorial(std::move(tutorial)),
      _storeButton(std::move(storeButton)),
      _journeyOffers(std::move(journeyOffers)),
      _screenLock(std::move(screenLock)),
      _profileButton(std::move(profileButton)),
      _eventWidgets(std::move(eventWidgets)),
      _levelProgressManager(levelProgressManager),
      _multiplayerFeatureStatus(multiplayerFeatureStatus),
      _gameObjectFactory(gameObjectFactory),
      _panelPrefabsLoader(panelPrefabsLoader),
      _buttonPrefabsLoader(buttonPrefabsLoader) {}

// The popup, the game result and the token come by value because the coroutine still uses them
// after it has been suspended, when the caller's own may be gone. If one of the awaits throws, the
// steps below it don't run and the lobby stays partly set up.
Task<> LobbyContext::InitializeAsync(Ref<JourneyPopupView> popupView, GameResultData gameResult,
                                     CancellationToken token) {
  co_await _buttonPrefabsLoader.LoadPrefabsAsync(token);
  const Ref<JourneyCentralPanelView> panel = co_await CreateCentralPanel(token);
  // The panel is attached before any presenter gets a view from it.
  popupView->AttachCentralJourneyPanel(panel);

  LobbyLevelsGalleryModel gallery;
  gallery.galleryPanelView = panel->levelGalleryPanelView;
  gallery.upcomingFeaturesPreviewView = panel->upcomingFeaturesPreviewView;
  // Handed over before ShowOffers has run below, so the gallery can't count on these offers being
  // set up during its own InitializeAsync.
  gallery.journeyOffersPresenter = _journeyOffers;
  // The flag goes into the choice of levels as well as into the model, so both must come from the
  // same game result.
  gallery.levelModels = _levelProgressManager.GetRelevantJourneyLevels(gameResult.IsLevelChanged());
  gallery.isLevelChanged = gameResult.IsLevelChanged();
  gallery.flyingItemsLobbyContainer = popupView->holidayFlyingItemsContainer;
  gallery.token = token;
  // Has to finish before PlaceCharacter, which asks the gallery for its level items.
  co_await _levelsGallery->InitializeAsync(gallery);

  // Gets the same level models as the gallery, so that button and road work from one list.
  _playButton->Initialize(panel->buttonPlayContainer, gallery.levelModels);
  _multiplayerButton->Initialize(panel->multiplayerButtonContainer);
  PlaceCharacter(gameResult);
  ShowOffers(*popupView);
  _storeButton->Initialize(*panel->storeButtonView);
  _profileButton->Initialize(*popupView->profileButtonView);
  // The tutorials, like the event widgets below, get this context itself and reach the other
  // presenters through it.
  _tutorial->Initialize(*popupView->tutorialContainerView, *this);
  _screenLock->Initialize(*popupView);
  _eventWidgets->Initialize(*popupView->eventWidgetsView, *this);
}

Task<Ref<JourneyCentralPanelView>> LobbyContext::CreateCentralPanel(CancellationToken token) {
  co_await _panelPrefabsLoader.LoadPrefabsAsync(token);
  // The type is decided once, when the panel is created. If the feature is switched on or off
  // later, the panel that already stands doesn't change.
  const JourneyCentralPanelType type = _multiplayerFeatureStatus.IsFeatureEnabled()
                                           ? JourneyCentralPanelType::Multiplayer
                                           : JourneyCentralPanelType::Default;
  // Needs the loading above to be done, since the prefab is dereferenced without a check.
  co_return _gameObjectFactory.CreateFromComponentOnPrefab(*_panelPrefabsLoader.GetPrefab(type));
}

void LobbyContext::PlaceCharacter(const GameResultData& gameResult) {
  Ref<BaseLevelView> level = _levelsGallery->GetActiveLevelItem();
  // Without an active level item no level is marked as current and the character isn't initialized
  // at all.
  if (!level) return;
  // The character is set one level back only if the game was won, the level has changed and random
  // mode is off. With level 12 active after such a win, the item of index 11 is looked up and
  // becomes the current one. After a loss, the character is put on 12 itself.
  if (gameResult.IsWinner() && gameResult.IsLevelChanged() && !_levelProgressManager.IsRandomModeActive()) {
    const Ref<BaseLevelView> won = _levelsGallery->GetLevelItemByIndex(level->LevelIndex() - 1);
    // The previous level may have no item in the gallery, as before the first one. The active
    // level is then used after all.
    if (won) level = won;
  }
  level->SetCurrentLevel(true);
  _character->Initialize(level->CharacterContainer());
}

void LobbyContext::ShowOffers(JourneyPopupView& view) {
  using Config = OfferInitializationConfig;
  // Pairs each offer with its container on the popup and the states in which it is wanted. Several
  // offers share a container: both no-ads offers use one, and four others use widgetsContainer. A
  // new offer needs an entry here to be placed by this method.
  const std::vector<Config> configs = {
      {OfferNames::NoAdsOffer, view.noAdsOfferContainer, Config::ActiveAndNotCollected},
      {OfferNames::NoAdsTemporaryOffer, view.noAdsOfferContainer, Config::Any},
      {OfferNames::DailyChallengeOffer, view.widgetsContainer, Config::ActiveAndNotCollected},
      {OfferNames::DailyMissionOffer, view.dailyMissionOfferContainer, Config::ActiveAndNotCollected},
      {OfferNames::HolidayStoryEventOffer, view.widgetsContainer, Config::ActiveAndNotCollected},
      {OfferNames::StoryEventOffer, view.widgetsContainer, Config::ActiveAndNotCollected},
      {OfferNames::TournamentOffer, view.widgetsContainer, Config::ActiveAndNotCollected},
      {OfferNames::HolidayOffer, view.holidayOfferContainer, Config::ActiveAndNotCollected},
  };
  _journeyOffers->Initialize(configs, OfferPlacements::LobbyV1);
}

// Doesn't check how far InitializeAsync came, so a presenter listed here may be disposed without
// having been initialized. The gallery goes before the offers presenter that it was handed in its
// model.
void LobbyContext::Dispose() {
  _playButton->Dispose();
  _levelsGallery->Dispose();
  _character->Dispose();
  _tutorial->Dispose();
  _storeButton->Dispose();
  _profileButton->Dispose();
  _journeyOffers->Dispose();
  _multiplayerButton->Dispose();
}

}  // namespace game
