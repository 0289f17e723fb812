#pragma once

#include "game/base/GameCommon/Infrastructure/IScreenLockController.h"
#include "game/levels/LevelsModule/Infrastructure/JourneyLevelModel.h"
#include "game/lobby/Lobby/Infrastructure/GameModeType.h"
#include "game/play/TutorialModule/Infrastructure/TutorialContainerView.h"
#include "game/play/TutorialModule/Infrastructure/TutorialType.h"
#include "game/player/ProfileModule/Infrastructure/IProfileButtonIconPresenter.h"
#include "game/shop/OffersModule/Infrastructure/IOfferPresenter.h"
#include "game/shop/OffersModule/Infrastructure/OfferInitializationConfig.h"
#include "game/shop/StoreModule/Infrastructure/IStoreButtonPresenter.h"

// The parts of the lobby, as its queues, tutorials and other screens see them. Each visit makes new ones.
namespace game {

class BaseLevelView;
class EventWidgetsView;
class ILobbyContext;
struct LobbyLevelsGalleryModel;

enum class PlayButtonState { Enabled, Pressed };

// The one button that goes on with the journey.
class ILobbyPlayButtonPresenter {
 public:
  virtual ~ILobbyPlayButtonPresenter() = default;
  // At the first tap only.
  Event<> PlayButtonClicked;

  virtual PlayButtonState State() const = 0;
  // `levelModels` are those of the road.
  virtual void Initialize(Ref<SceneObject> container, const std::vector<JourneyLevelModel>& levelModels) = 0;
  virtual engine::Vector2 GetButtonPosition() const = 0;
  virtual engine::Vector2 GetButtonRightPosition() const = 0;
  virtual void Dispose() = 0;
};

// The way into a duel, where there are duels.
class ILobbyMultiplayerButtonPresenter {
 public:
  virtual ~ILobbyMultiplayerButtonPresenter() = default;
  Event<> DuelButtonClicked;

  virtual void Initialize(Ref<SceneObject> buttonContainer) = 0;
  virtual void UnlockButton() = 0;
  virtual void Dispose() = 0;
};

// The stones of the road around the player.
class ILobbyLevelsGalleryPresenter {
 public:
  virtual ~ILobbyLevelsGalleryPresenter() = default;
  // The player took the offer of a star level; `isPaidEntry` if for an ad.
  Event<bool> StarLevelActivated;

  virtual Task<> InitializeAsync(LobbyLevelsGalleryModel galleryModel) = 0;
  virtual Ref<BaseLevelView> GetLevelItemByIndex(int levelIndex) const = 0;
  // The level to play next; nothing where there is none.
  virtual Ref<BaseLevelView> GetActiveLevelItem() const = 0;
  virtual void Dispose() = 0;
};

// The character on the road.
class ILobbyCharacterPresenter {
 public:
  virtual ~ILobbyCharacterPresenter() = default;
  virtual void Initialize(Ref<SceneObject> container) = 0;
  // Takes the character from its stone, and puts it on one, without a jump.
  virtual void DetachCharacter() = 0;
  virtual void AttachCharacter(Ref<SceneObject> container) = 0;
  virtual void Dispose() = 0;
};

// Plays the tutorials of the lobby.
class ILobbyTutorialPresenter {
 public:
  virtual ~ILobbyTutorialPresenter() = default;
  virtual void Initialize(TutorialContainerView& containerView, ILobbyContext& lobbyContext) = 0;
  // Ends with the tutorial, also where that is skipped; at once where the lobby has no such tutorial.
  virtual Task<> PlayTutorial(TutorialType tutorialType, CancellationToken token) = 0;
  virtual void SkipCurrentTutorial() = 0;
  virtual void Dispose() = 0;
};

// The offers that the lobby shows.
class IJourneyOffersPresenter {
 public:
  virtual ~IJourneyOffersPresenter() = default;
  virtual void Initialize(const std::vector<OfferInitializationConfig>& configs, const std::string& placement) = 0;
  // Nothing where the lobby does not show the offer, or shows it by another kind of presenter.
  virtual Ref<SceneObject> GetOfferContainer(const std::string& offerName) const = 0;
  virtual std::shared_ptr<IOfferPresenter> GetOfferPresenter(const std::string& offerName) const = 0;
  template <class T>
  std::shared_ptr<T> GetOfferPresenter(const std::string& offerName) const {
    return std::dynamic_pointer_cast<T>(GetOfferPresenter(offerName));
  }
  virtual void Dispose() = 0;
};

// The row of widgets for events.
class ILobbyEventWidgetsPresenter {
 public:
  virtual ~ILobbyEventWidgetsPresenter() = default;
  virtual void Initialize(EventWidgetsView& view, ILobbyContext& lobbyContext) = 0;
  // Ends at once where the row has no such widget.
  virtual Task<> ScrollToWidgetSmoothAsync(std::string offerName, float seconds, CancellationToken token) = 0;
};

// All of them together. It belongs to the lobby's popup and ends with it: what goes on by itself is cancelled first.
class ILobbyContext {
 public:
  virtual ~ILobbyContext() = default;
  virtual ILobbyPlayButtonPresenter& LobbyPlayButtonPresenter() const = 0;
  virtual ILobbyMultiplayerButtonPresenter& LobbyMultiplayerButtonPresenter() const = 0;
  virtual ILobbyLevelsGalleryPresenter& LobbyLevelsGalleryPresenter() const = 0;
  virtual ILobbyCharacterPresenter& LobbyCharacterPresenter() const = 0;
  virtual ILobbyTutorialPresenter& LobbyTutorialPresenter() const = 0;
  virtual IStoreButtonPresenter& StoreButtonPresenter() const = 0;
  virtual IJourneyOffersPresenter& JourneyOffersPresenter() const = 0;
  // Keeps the player's taps from the lobby.
  virtual IScreenLockController& ScreenLockController() const = 0;
  virtual IProfileButtonIconPresenter& ProfileButtonIconPresenter() const = 0;
  virtual ILobbyEventWidgetsPresenter& LobbyEventWidgetsPresenter() const = 0;
};

}  // namespace game
