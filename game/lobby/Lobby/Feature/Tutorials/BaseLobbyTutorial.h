/*
 * Gives the lobby's tutorials what they share: access to the other presenters, a block on input
 * and a way to show a popup and wait for it. Initialize must come first, because Lobby and
 * BlockInput rely on the context it stores. The block lives in an ActionDisposable, so releasing
 * it takes no more than dropping that object. Dispose does so before the base class cleans up.
 */
#pragma once

#include "game/base/GameCommon/Infrastructure/ActionDisposable.h"
#include "game/base/NavigationModule/Infrastructure/INavigation.h"
#include "game/lobby/Lobby/Infrastructure/LobbyPresenters.h"
#include "game/play/TutorialModule/Infrastructure/BaseTutorialPresenter.h"

namespace game {

// Names of the items that only the lobby's tutorials use.
struct LobbyTutorialItemNames {
  static constexpr char HighlightPlayButtonLobbyV1TutorialItem[] = "HighlightPlayButtonLobbyV1TutorialItem";
  static constexpr char HighlightPlayButtonWithoutPointerLobbyV1TutorialItem[] =
      "HighlightPlayButtonWithoutPointerLobbyV1TutorialItem";
  static constexpr char HighlightOfferSectionLobbyV1TutorialItem[] = "HighlightOfferSectionLobbyV1TutorialItem";
  static constexpr char HighlightOfferSectionLobbyV1WithHeaderTutorialItem[] =
      "HighlightOfferSectionLobbyV1WithHeaderTutorialItem";
  static constexpr char HighlightDailyMissionOfferLobbyV2TutorialItem[] =
      "HighlightDailyMissionOfferLobbyV2TutorialItem";
  static constexpr char HighlightDailyMissionCornerButtonLobbyV2TutorialItem[] =
      "HighlightDailyMissionCornerLobbyV2TutorialItem";
  static constexpr char HighlightProfileIconButtonTutorialItem[] = "HighlightProfileIconButtonTutorialItem";
};

// Base of the tutorials of the lobby. What keeps the player's taps from the lobby ends with the tutorial at the latest.
class BaseLobbyTutorial : public BaseTutorialPresenter {
 public:
  // Stores only a pointer to the context, which therefore has to outlive the tutorial's use of it.
  void Initialize(TutorialContainerView& containerView, ILobbyContext& lobbyContext) {
    SetContainer(containerView.Owner());
    _lobbyContext = &lobbyContext;
  }
  void Dispose() override {
    // Covers a tutorial that was cancelled or failed between BlockInput and its own UnblockInput.
    UnblockInput();
    BaseTutorialPresenter::Dispose();
  }

 protected:
  using BaseTutorialPresenter::BaseTutorialPresenter;

  // Dereferences without a check, so it must not be called before Initialize.
  ILobbyContext& Lobby() const { return *_lobbyContext; }
  void BlockInput() {
    IScreenLockController& screenLock = Lobby().ScreenLockController();
    screenLock.RequestBlockInput();
    // The lambda refers to the presenter itself, not to the local name, so it stays usable after
    // this method returns. On a second call the new request is made first, and then the old
    // ActionDisposable is replaced and gives its own back.
    _inputBlock = std::make_unique<ActionDisposable>([&screenLock] { screenLock.RequestUnblockInput(); });
  }
  // Does nothing when no block is held, so it may be called more often than BlockInput.
  void UnblockInput() { _inputBlock.reset(); }
  // Ends when the popup has closed.
  Task<> ShowPopup(INavigation& navigation, Route route, NavigationOptions options, CancellationToken token) {
    co_await navigation.NavigateAndWaitForClose(route, std::move(options), std::move(token));
  }

 private:
  ILobbyContext* _lobbyContext = nullptr;
  std::unique_ptr<ActionDisposable> _inputBlock;
};

}  // namespace game
