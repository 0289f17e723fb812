#pragma once

#include "game/base/NavigationModule/Infrastructure/Route.h"

namespace game {

// Every screen of the game.
struct NavigationRoutes {
  static inline const Route LoadingScene = Route::Scene("Loading Scene");
  static inline const Route LobbyScene = Route::Scene("Lobby Scene");
  static inline const Route GameplayScene = Route::Scene("Gameplay Scene");
  static inline const Route DailyChallengeGameplayScene = Route::Scene("Daily Challenge Gameplay Scene");
  static inline const Route MultiplayerGameplayScene = Route::Scene("Multiplayer Gameplay Scene");
  static inline const Route StoryEventGameplayScene = Route::Scene("Story Event Gameplay Scene");
  static inline const Route HolidayStoryEventGameplayScene = Route::Scene("Holiday Story Event Gameplay Scene");

  static inline const Route LoadingScenePopup = Route::Popup("Loading Scene Popup");
  static inline const Route LobbyV2JourneyPopup = Route::Popup("LobbyV2 Journey Popup");
  static inline const Route GameplayPopup = Route::Popup("Gameplay Popup");
  static inline const Route GameplaySettingsPopup = Route::Popup("Gameplay Settings Popup");
  static inline const Route GameplayTutorialSettingsPopup = Route::Popup("Gameplay Tutorial Settings Popup");
  static inline const Route GameplayGuidePopup = Route::Popup("Gameplay Guide Popup");
  static inline const Route LosePopup = Route::Popup("Lose Popup");
  static inline const Route WinPopup = Route::Popup("Win Popup");
  static inline const Route TutorialWinPopup = Route::Popup("Tutorial Win Popup");
  static inline const Route HardLevelPopup = Route::Popup("Hard Level Popup");
  static inline const Route HardLevelTutorialPopup = Route::Popup("Hard Level Tutorial Popup");
  static inline const Route StarLevelPopup = Route::Popup("Star Level Popup");
  static inline const Route GameplayTutorialPopup = Route::Popup("Gameplay Tutorial Popup");
  static inline const Route StarLevelTutorialPopup = Route::Popup("Star Level Tutorial Popup");
  static inline const Route TutorialWelcomePopup = Route::Popup("Tutorial Welcome Popup");
  static inline const Route TutorialGiftPopup = Route::Popup("Tutorial Gift Popup");
  static inline const Route TutorialSingleLockerPopup = Route::Popup("Tutorial Single Locker Popup");
  static inline const Route TutorialDoubleLockerPopup = Route::Popup("Tutorial Double Locker Popup");
  static inline const Route TutorialPicturePopup = Route::Popup("Tutorial Picture Popup");
  static inline const Route TutorialCornerPaperPopup = Route::Popup("Tutorial Corner Paper Popup");
  static inline const Route TutorialCountdownPopup = Route::Popup("Tutorial Countdown Popup");
  static inline const Route TutorialScratchPopup = Route::Popup("Tutorial Scratch Popup");
  static inline const Route MultiplayerGameplayPopup = Route::Popup("Multiplayer Gameplay Popup");
  static inline const Route MultiplayerGameplayResultPopup = Route::Popup("Multiplayer Gameplay Result Popup");
  static inline const Route MultiplayerTutorialGameplayResultPopup =
      Route::Popup("Multiplayer Tutorial Gameplay Result Popup");
  static inline const Route TurnChangePopup = Route::Popup("Turn Change Popup");
  static inline const Route BoostersSelectionPopup = Route::Popup("Boosters Selection Popup");
  static inline const Route BoosterSelectionPopupForTutorialPopup =
      Route::Popup("Booster Selection Popup For Tutorial Popup");
  static inline const Route MultiplayerTitlesResultPopup = Route::Popup("Multiplayer Titles Result Popup");
  static inline const Route LookingOpponentPopup = Route::Popup("Looking Opponent Popup");
  static inline const Route LookingOpponentPopupForTutorialPopup =
      Route::Popup("Looking Opponent Popup For Tutorial Popup");
  static inline const Route GameplayMultiplayerSettingsPopup = Route::Popup("Gameplay Multiplayer Settings Popup");
  static inline const Route MultiplayerWelcomePopup = Route::Popup("Multiplayer Welcome Popup");
  static inline const Route MultiplayerWelcomeGiftPopup = Route::Popup("Multiplayer Welcome Gift Popup");
  static inline const Route DuelEarlyTerminationPopup = Route::Popup("Duel Early Termination Popup");
  static inline const Route LobbySettingPopup = Route::Popup("Lobby Setting Popup");
  static inline const Route LanguagePopup = Route::Popup("Language Popup");
  static inline const Route DoNotSellPopup = Route::Popup("Do Not Sell Popup");
  static inline const Route LobbyAdventureCompletedPopup = Route::Popup("Lobby Adventure Completed Popup");
  static inline const Route ConfirmationChangeLanguagePopup = Route::Popup("Confirmation Change Language Popup");
  static inline const Route StarLevelOfferPopup = Route::Popup("Star Level Offer Popup Popup");
  static inline const Route IDFAPopup = Route::Popup("IDFA Popup");
  static inline const Route StorePopup = Route::Popup("Store Popup");
  static inline const Route StorePurchaseLoadingPopup = Route::Popup("Store Purchase Loading Popup");
  static inline const Route StorePurchaseStatusPopup = Route::Popup("Store Purchase Status Popup");
  static inline const Route StorePurchaseMultipleStatusPopup = Route::Popup("Store Purchase Multiple Status Popup");
  static inline const Route StorePurchaseDeferredPopup = Route::Popup("Store Purchase Deferred Popup");
  static inline const Route NoAdsPurchaseProposalPopup = Route::Popup("NoAds Purchase Proposal Popup");
  static inline const Route NoAdsTemporaryPurchaseProposalPopup =
      Route::Popup("NoAds Temporary Purchase Proposal Popup");
  static inline const Route NoAdsTemporarySpecialOfferPurchaseProposalPopup =
      Route::Popup("NoAds Temporary Special Offer Purchase Proposal Popup");
  static inline const Route AdBreakGameplayPopup = Route::Popup("Ad Break Gameplay Popup");
  static inline const Route GiftOfferRewardPopup = Route::Popup("Gift Offer Reward Popup");
  static inline const Route DailyMissionWelcomePopup = Route::Popup("Daily Mission Welcome Popup");
  static inline const Route DailyChallengeCalendarPopup = Route::Popup("Daily Challenge Calendar Popup");
  static inline const Route DailyChallengeWinPopup = Route::Popup("Daily Challenge Win Popup");
  static inline const Route DailyChallengePlayNewLevelPopup = Route::Popup("Daily Challenge Play New Level Popup");
  static inline const Route DailyChallengeWelcomePopup = Route::Popup("Daily Challenge Welcome Popup");
  static inline const Route StoryEventPopup = Route::Popup("Story Event Popup");
  static inline const Route StoryEventTimeIsUpProposalPopup = Route::Popup("Story Event Time Is Up Proposal Popup");
  static inline const Route StoryEventEndPopup = Route::Popup("Story Event End Popup");
  static inline const Route StoryEventTimeIsUpPopup = Route::Popup("Story Event Time Is Up Popup");
  static inline const Route StoryEventWinPopup = Route::Popup("Story Event Win Popup");
  static inline const Route StoryEventWelcomePopup = Route::Popup("Story Event Welcome Popup");
  static inline const Route StoryEventRewardPopup = Route::Popup("Story Event Reward Popup");
  static inline const Route HolidayStoryEventPopup = Route::Popup("Holiday Story Event Popup");
  static inline const Route HolidayStoryEventTimeIsUpProposalPopup =
      Route::Popup("Holiday Story Event Time Is Up Proposal Popup");
  static inline const Route HolidayStoryEventEndPopup = Route::Popup("Holiday Story Event End Popup");
  static inline const Route HolidayStoryEventTimeIsUpPopup = Route::Popup("Holiday Story Event Time Is Up Popup");
  static inline const Route HolidayStoryEventWinPopup = Route::Popup("Holiday Story Event Win Popup");
  static inline const Route HolidayStoryEventWelcomePopup = Route::Popup("Holiday Story Event Welcome Popup");
  static inline const Route HolidayStoryEventRewardPopup = Route::Popup("Holiday Story Event Reward Popup");
  static inline const Route HolidayStoryEventExchangePopup = Route::Popup("Holiday Story Event Exchange Popup");
  static inline const Route HolidayStoryEventTutorialRewardPopup =
      Route::Popup("Holiday Story Event Tutorial Reward Popup");
  static inline const Route HolidayStoryEventWarningPopup = Route::Popup("Holiday Story Event Warning Popup");
  static inline const Route HolidayFirstOfferPopup = Route::Popup("Holiday First Offer Popup");
  static inline const Route HolidayBestDealOfferPopup = Route::Popup("Holiday Best Deal Offer Popup");
  static inline const Route HolidayLastChanceOfferPopup = Route::Popup("Holiday Last Chance Offer Popup");
  static inline const Route LevelRewardPopup = Route::Popup("Level Reward Popup");
  static inline const Route LobbyLoading = Route::Popup("Lobby Loading Popup");
  static inline const Route ForceUpdatePopup = Route::Popup("Force Update Popup");
  static inline const Route UpdatePopup = Route::Popup("Update Popup");
  static inline const Route ConnectionLostInternetPopupPresenter =
      Route::Popup("Connection Lost Internet Popup Presenter");
  static inline const Route ConnectionLostInternetClosablePopupPresenter =
      Route::Popup("Connection Lost Internet Closable Popup Presenter");
  static inline const Route ErrorPopup = Route::Popup("Error Popup");
  static inline const Route ProfilePopup = Route::Popup("Profile Popup");
  static inline const Route ProfileRewardStatusPopup = Route::Popup("Profile Reward Status Popup");
  static inline const Route ProfileWelcomePopup = Route::Popup("Profile Welcome Popup");
  static inline const Route ProfileTutorialNamePopup = Route::Popup("Profile Tutorial Name Popup");
  static inline const Route ProfileTutorialTabsPopup = Route::Popup("Profile Tutorial Tabs Popup");
  static inline const Route TournamentWelcomePopup = Route::Popup("TournamentWelcomePopup");
  static inline const Route TournamentMainPopup = Route::Popup("TournamentsMainPopup");
  static inline const Route TournamentWinPopupFrame = Route::Popup("TournamentWinPopupFrame");
  static inline const Route TournamentEndPopup = Route::Popup("TournamentsEndPopup");
  static inline const Route TournamentStreakSavedPopup = Route::Popup("TournamentStreakSavedPopup");
};

}  // namespace game
